import { Scope } from '@/qj/util/Scope';

type WhoIsOut = () => readonly number[];

const duties = new Map<string, WhoIsOut>();

/**
 * A feature that sends talents away for a while tells here who is out, with the word that marks them in lists:
 *
 *     addDuty('采购中', () => SuperFactoryProxy.re.travellers);
 *
 * Its server side tells the same by `onDuty`. They keep their shop and their place in the battle line-up meanwhile.
 */
export function addDuty(word: string, whoIsOut: WhoIsOut) {
  duties.set(word, whoIsOut);
  Scope.onEnd(() => duties.delete(word));
}

/** Where a talent is, such as "采购中"; nothing for who is free to be sent. Every list of whom to send asks this. */
export function dutyOf(talentRefId: number) {
  for (const [word, whoIsOut] of duties) if (whoIsOut().includes(talentRefId)) return word;
  return undefined;
}
