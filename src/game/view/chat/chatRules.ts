/** What was said may be taken back for so many milliseconds. */
export const REGRET_MS = 120_000;
/** What stands in the place of a message that was taken back. */
export const TAKEN_BACK = '这句话被收回去了';

interface Said {
  msg: string;
  sendTime: number;
  isRevoke?: boolean | null;
}

/** What stands for a conversation: the last message that was not taken back, if there is one. */
export function lastWords(messages: readonly Said[]) {
  const last = messages.findLast(({ isRevoke }) => !isRevoke) ?? messages.at(-1);
  return last && { lastMsg: last.isRevoke ? TAKEN_BACK : last.msg, lastSendTime: last.sendTime };
}
