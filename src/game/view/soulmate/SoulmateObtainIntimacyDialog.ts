/*
 * Lists four ways to win a soulmate's favour: greeting, gifts, a game and an outing. Each row
 * carries its own text, state and open function, so the list needs to know nothing of the way
 * behind it. Three of them lead to other views; the greeting is done right here, through
 * SoulmateProxy, and ends with his answer.
 */
import { CmdCode } from '@gen/net';
import { SoulmateObtainIntimacyDialogUI } from '@gen/ui/soulmate/SoulmateObtainIntimacyDialogUI';
import { eGetWayType } from '@/data/constants';
import { intimacyOf } from '@/data/ref/SoulmateGiftRefMgr';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { GAME_INTIMACY } from '@/game/view/soulmateGame/gameReward';
import { SoulmateGameDialog } from '@/game/view/soulmateGame/SoulmateGameDialog';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { giftsFor } from './giveGift';
import type { SoulmateRow } from './item/SoulmateRowItem';
import { SoulmateGiftDialog } from './SoulmateGiftDialog';
import { SoulmateProxy } from './SoulmateProxy';
import { SoulmateUtil } from './SoulmateUtil';
import { MEETING_INTIMACY, TOUCH_INTIMACY } from './soulmateRules';

/** All that brings the player closer to a soulmate, and what is left of it today. */
export class SoulmateObtainIntimacyDialog extends BaseMediator<SoulmateObtainIntimacyDialogUI, number> {
  static readonly NAME = 'SoulmateObtainIntimacyDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SoulmateObtainIntimacyDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.SoulmateDailyTouch, CmdCode.SoulmateList];
  }

  override draw() {
    this.ui.list.array = this.ways;
  }

  /**
   * Built anew at every draw, so that isDone and the labels follow today's state in SoulmateProxy.
   */
  private get ways(): SoulmateRow[] {
    const refId = this.getArgs();
    const { re } = SoulmateProxy;
    const isGreeted = re.getInfo(refId)!.dailyTouch;
    // The best that one gift can do for him: gifts worth 5, 20 and 10 give 20. Math.max of nothing
    // is -Infinity, so giftsFor must not come back empty.
    const most = Math.max(...giftsFor(refId).map(gift => intimacyOf(gift, refId)));
    return [
      {
        picture: 'icon/waving-hand',
        name: '打招呼',
        note: `亲密+${TOUCH_INTIMACY}，一天一次`,
        label: isGreeted ? '打过了' : '招手',
        isDone: isGreeted,
        open: event => this.greet(event),
      },
      {
        picture: 'icon/wrapped-gift',
        name: '送礼',
        note: `一份最多亲密+${most}`,
        label: '挑礼物',
        open: () => ViewMgr.it.push(SoulmateGiftDialog, refId),
      },
      {
        picture: 'icon/game-die',
        name: '玩一局',
        note: `头一回赢他亲密+${GAME_INTIMACY}，一天一次`,
        label: '坐下',
        isDone: !re.games.canWinReward(refId),
        open: () => ViewMgr.it.push(SoulmateGameDialog, refId),
      },
      {
        picture: 'icon/umbrella',
        name: '出游',
        note: `遇见他一回，亲密+${MEETING_INTIMACY}`,
        label: '出门',
        // The outing is reached through GetWayMgr by its id, not pushed as a dialog from here like
        // gifts and game.
        open: event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.Yuan_You_Tian_Ding, event),
      },
    ];
  }

  private async greet({ target }: ClickEvent) {
    const refId = this.getArgs();
    // The level is taken before the request, because the greeting itself may raise it. tellCloser
    // gets this old level together with what was added.
    const { dailyTouch, intimacy } = SoulmateProxy.re.getInfo(refId)!;
    const { level } = intimacy!;
    // Asked again at the click, since the row keeps its open function after the greeting is done.
    if (dailyTouch) return UIHelper.showTips('今天打过招呼了，明天再来');
    BeMgr.it.bindCode(target, CmdCode.SoulmateDailyTouch);
    // His words come after the reply; a request that fails leaves him silent.
    await SoulmateProxy.re.sendDailyTouch(refId);
    SoulmateUtil.tellCloser(refId, level, TOUCH_INTIMACY, SoulmateUtil.getWord(refId, 'greeting'));
  }
}
