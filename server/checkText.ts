import { replaceShieldWorld } from '@/data/shieldWords';
import { ResultCode, refuse } from './refuse';

/** Refuses what nobody should have to read. What stands for pictures, such as "#12#", would hide the words beside it. */
export function checkText(text: string, reason: number = ResultCode.chatForbidden) {
  if (!replaceShieldWorld(true, text.replace(/#(\d+#)?/g, '')).result) refuse(reason);
}
