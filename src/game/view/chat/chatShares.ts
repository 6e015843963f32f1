import type { net } from '@gen/net';
import type { ClickEvent } from '@/qj/engine';

/** What a player shows to the others: a red packet, an outfit, a wish for help. */
export interface ChatShare {
  title: string;
  note: string;
  /** Small, below: what it is, and what it is worth. */
  kind: string;
  worth: string;
  /** The picture on the left. */
  skin: string;
  /** What is worn, for an outfit: its figure stands in place of the picture. */
  look?: readonly number[];
  /** On the button beside it; without one there is nothing to do. */
  label?: string;
  open(event: ClickEvent): void;
}

type Describe = (args: string[], chat: net.CmdChatVO) => ChatShare | undefined;

type OpenLine = (args: string[]) => void;

const shares = new Map<string, Describe>();
const lines = new Map<string, OpenLine>();

/**
 * Draws messages of a row of GameServerMsgRef as something that can be opened; a feature says so in its `routes.ts`:
 *
 *     joinChat('outfit', ([name, worn]) => ({ title: name, note: '今日穿搭', ..., open: () => openView(...) }));
 */
export const joinChat = (row: string, describe: Describe) => shares.set(row, describe);

/** Lets a line of the town lead to what it speaks of: `joinLine('suit', ([, name]) => openSuit(name))`. */
export const joinLine = (row: string, open: OpenLine) => lines.set(row, open);

export const lineOf = (row: string) => lines.get(row);

export const describeShare = (row: string, args: string[], chat: net.CmdChatVO) => shares.get(row)?.(args, chat);
