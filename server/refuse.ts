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

/** Ends a request; nothing that it changed stays. The text goes with codes whose tip has a {0}. */
export function refuse(code: number, text?: string): never {
  throw new Refusal(code, text);
}
