import { StringUtil } from '@/qj/util/StringUtil';
import { RESULT_CODES } from '../ref/ResultCodeRef.gen.ts';

type Reason = keyof typeof RESULT_CODES;

export const ResultCode = Object.fromEntries(
  Object.entries(RESULT_CODES).map(([reason, [code]]) => [reason, code]),
) as Record<Reason, number>;

export class Refusal extends Error {
  constructor(
    readonly code: number,
    readonly text?: string,
  ) {
    super(`Refused with ${code}`);
  }
}

const TIPS = new Map<number, string>(Object.values(RESULT_CODES) as [number, string][]);

/** Ends a request; nothing that it changed stays. The value goes into the tip's {0}: who is refused reads the whole tip. */
export function refuse(code: number, value?: string): never {
  throw new Refusal(code, value && StringUtil.format(TIPS.get(code)!, value));
}
