import { GameConfig } from '@/data/GameConfig';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { PlatformSdkHelper } from '@/login/PlatformSdkHelper';
import type { TextInput } from '@/qj/engine';

/** Hands what the player wrote to the people who run the game, and thanks him. Whether they have it. */
export async function sendFeedback({ text, prompt }: TextInput, thanks?: string) {
  const words = text.trim();
  if (!words) return UIHelper.showTips(prompt);
  const answer = await PlatformSdkHelper.call<{ thanks: string }>(GameConfig.fanKuiUrl, { words });
  UIHelper.showTips(answer ? (thanks ?? answer.thanks) : Language.p1);
  return !!answer;
}
