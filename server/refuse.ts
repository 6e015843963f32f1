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

/** Ends a request; nothing that it changed stays. Values go into the tip's places: who is refused reads the whole tip. */
export function refuse(code: number, ...values: (string | number)[]): never {
  throw new Refusal(code, values.length ? StringUtil.format(TIPS.get(code)!, ...values) : undefined);
}
