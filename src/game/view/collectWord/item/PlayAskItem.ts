/*
 * Shows one player who can be asked for the chosen word, with his last answer and the wait until
 * he may be asked again. setData stores the target; update draws what depends on the word, wires
 * the button and starts a timer. Each second the timer runs check, which redraws the button and
 * the countdown and stops the timer when the wait is over. The chosen word comes from the proxy,
 * so update has to run again when it changes.
 */
import { CmdCode, net } from '@gen/net';
import { PlayAskItemUI } from '@gen/ui/collectWord/item/PlayAskItemUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { bindHead } from '../bindHead';
import { CollectWordProxy } from '../CollectWordProxy';
import { wordName } from '../giveWord';

/** Somebody whom the player can ask for the chosen word, and what he said when he kept it. */
export class PlayAskItem extends PlayAskItemUI {
  private target!: net.CmdCollectWordAskTarget;
  /**
   * Kept for check, which the timer calls without arguments.
   */
  private activityId = '';

  setData(target: net.CmdCollectWordAskTarget) {
    this.target = target;
    this.viewHead.setData(target.playerPersonality);
    this.viewHead.setVip(target.vipLevel);
    bindHead(this.viewHead, target.targetId);
    this.lbName.text = target.targetName;
  }

  update(activityId: string) {
    this.activityId = activityId;
    const { targetId, haveCount } = this.target;
    const itemId = CollectWordProxy.re.curSelectWordId ?? 0;
    const answer = CollectWordProxy.re.getAnswer(activityId, targetId, itemId);
    const text = haveCount > 0 ? Language.m260 : Language.m261;
    this.lbHave.text = StringUtil.format(text, wordName(itemId));
    this.lbHave.color = haveCount > 0 ? '#4ab335' : '#e75642';
    this.lbAnswer.text = answer ?? '';
    this.btnAsk.onClick(({ target }) => {
      // A running wait is reported first, then a target who lacks the word, who gets the same text
      // that the row already shows. Only after both tests does the request go out.
      if (CollectWordProxy.re.isAskRunning(activityId, targetId, itemId)) return UIHelper.showTips(Language.w244);
      if (!haveCount) return UIHelper.showTips(this.lbHave.text);
      BeMgr.it.bindCode(target, CmdCode.CollectWordAsk);
      const type = net.CmdCollectWordAskType.Type_Direct_Ask;
      CollectWordProxy.re.sendCollectWordAsk(activityId, targetId, itemId, type);
    });
    // The loop starts before the first check because check clears it when there is no wait. The
    // other way round, it would be left running for another second.
    this.timer.loop(1000, this.check);
    this.check();
  }

  /**
   * An arrow function in a field keeps "this" and stays the same object, so that clear finds the
   * callback given to loop.
   */
  private readonly check = () => {
    const { targetId, haveCount } = this.target;
    const end = CollectWordProxy.re.getAskEnd(this.activityId, targetId, CollectWordProxy.re.curSelectWordId ?? 0);
    const left = end - TimerUtils.serverTime;
    const isWaiting = left > 0;
    // Green needs both: no wait and a target who has the word. With a wait the button is grey even
    // if he has it.
    this.btnAsk.skin = !isWaiting && haveCount > 0 ? 'btn-green' : 'btn-grey';
    this.btnAsk.label = isWaiting ? Language.w244 : Language.w238;
    this.lbTime.text = isWaiting ? TimerUtils.countDown(left) : '';
    if (!isWaiting) this.timer.clear(this.check);
  };
}
