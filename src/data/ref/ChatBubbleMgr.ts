/*
 * Gives out the chat bubble rows as one list, without lookup by id.
 */
import { refMgr } from './RefMgr';

export const ChatBubbleMgr = refMgr('ChatBubbleRef', ({ rows }) => ({ getAllBubbleRef: () => rows }));
