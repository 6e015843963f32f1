import type { FeastEventRef } from '@gen/refs';
import { FeastWordRefMgr } from '@/data/ref/FeastGardenRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { type Deed, PAY } from './feastRules';

/** What a row of the feast's words says of somebody. */
export const wordOf = (refId: number, name: string) =>
  FeastWordRefMgr.it.getWord(refId)!.text.replaceAll('{name}', name);
export const heardOf = (refId: number, name: string) =>
  FeastWordRefMgr.it.getWord(refId)!.heard.replaceAll('{name}', name);
export const sayingFor = (kind: string) => FeastWordRefMgr.it.getWords(kind)[0]!.text;

/** Who contests the first choice at a table; nobody at most. */
export const rivalsOf = ({ rivals }: FeastEventRef) =>
  rivals
    .split('|')
    .filter(Boolean)
    .map(id => TalentRefMgr.it.getTalentRefById(Number(id))!.name)
    .join('和');

export const payOf = (deed: Deed) => `花瓣${PAY[deed][0]}，积分${PAY[deed][1]}`;
