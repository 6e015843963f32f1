import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { SdkPlatform } from '@/login/SdkPlatform';
import { visit } from '@/qj/util/visit';

const isYes = (value: unknown) => Number(value) === 1;

/** Plays an ad; true when the player has watched it to its end. */
export function playAd() {
  const watched = new Promise<boolean>(resolve => {
    SdkPlatform.instance.watchAD(answer => {
      const { isAdReady, success } = typeof answer === 'string' ? JSON.parse(answer) : answer;
      if (!isYes(isAdReady)) UIHelper.showTips(Language.languageAD.adNotReady);
      resolve(isYes(success));
    });
  });
  return visit().during(watched);
}
