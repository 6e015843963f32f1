/*
 * Works out the words of an event from its table row: the coloured lines of what it demands, the
 * text of its outcome and the rewards worth showing. The functions depend on their arguments and
 * the tables alone.
 */
import type { net } from '@gen/net';
import type { BuildingRandomEventRef } from '@gen/refs';
import { Country, eBUILDING_RANDOM_EVENT_TYP, eCURRENCY_INITIAL_TYPE, Gender } from '@/data/constants';
import { Language } from '@/data/Language';
import { ATTR_TYPE } from '@/game/view/fight/ResultType';

const plain = (text: string) => `<font color='#94674A'>${text}</font>`;
const key = (text: string) => `<font color='#1EA009'>${text}</font>`;

/** What an event asks of the person who is sent. */
export function requirements({
  country,
  sex,
  configType,
}: Pick<BuildingRandomEventRef, 'country' | 'sex' | 'configType'>) {
  // Country, then sex, then attribute. A field that is 0 adds no line, so an event without demands
  // gives an empty list.
  const lines: string[] = [];
  if (country) lines.push(plain(Language.p281) + key(Country[country]!) + plain(Language.p282));
  if (sex) lines.push(plain(Language.p281) + key(Gender[sex]!) + plain(Language.p283));
  if (configType) lines.push(key(ATTR_TYPE.ATTR_STR_MAP[configType]!) + plain(Language.p284));
  return lines;
}

type Outcomes = Pick<BuildingRandomEventRef, 'type' | 'result1' | 'result2' | 'text1' | 'text2'>;

export function resultText({ type, result1, result2, text1, text2 }: Outcomes, success: boolean, chosen: number) {
  // For a choice, 1 gives `result1` and another non-zero number gives `result2`, whatever
  // `success` says. With 0 the success texts are used.
  if (type === eBUILDING_RANDOM_EVENT_TYP.choice && chosen) return chosen === 1 ? result1 : result2;
  return success ? text1 : text2;
}

/** The council's experience goes without a word. */
export function shownReward(reward: readonly net.CmdItemVO[]) {
  // Only the first stack is found, so a second one stays in the list. If there is none, -1 matches
  // no index and everything is kept.
  const exp = reward.findIndex(({ itemRefId }) => itemRefId === eCURRENCY_INITIAL_TYPE.MANAGER_EXP);
  return reward.filter((_, index) => index !== exp);
}
