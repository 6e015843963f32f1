import { StringUtil, type Words } from '@/qj/util/StringUtil';
import { RESULT_CODES } from '../ref/ResultCodeRef.gen.ts';

type Codes = typeof RESULT_CODES;
type Reason = keyof Codes;
/** What the player reads for a code. */
type Tip<Code> = Extract<Codes[Reason], readonly [Code, string]>[1];

export const ResultCode = Object.fromEntries(
  Object.entries(RESULT_CODES).map(([reason, [code]]) => [reason, code]),
) as { [Name in Reason]: Codes[Name][0] };

export class Refusal extends Error {
  constructor(
    readonly code: number,
    readonly text?: string,
  ) {
    super(`Refused with ${code}`);
  }
}

const TIPS = new Map<number, string>(Object.values(RESULT_CODES) as [number, string][]);

/** Ends a request; nothing that it changed stays. Words go into the tip's places: who is refused reads the whole tip. */
export function refuse<Code extends number>(code: Code, ...words: Words<Tip<Code>>): never {
  throw new Refusal(code, words.length ? StringUtil.format(TIPS.get(code)!, ...words) : undefined);
}
