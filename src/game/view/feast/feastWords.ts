import { FeastWordRefMgr } from '@/data/ref/FeastGardenRefMgr';

/** What a row of the feast's words says of somebody. */
export const wordOf = (refId: number, name: string) =>
  FeastWordRefMgr.it.getWord(refId)!.text.replaceAll('{name}', name);
export const heardOf = (refId: number, name: string) =>
  FeastWordRefMgr.it.getWord(refId)!.heard.replaceAll('{name}', name);
export const sayingFor = (kind: string, turn = 0) => {
  const words = FeastWordRefMgr.it.getWords(kind);
  return words[turn % words.length]!.text;
};
