import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { ResultCodeRefMgr } from '@/data/ref/ResultCodeRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { GuideMediator } from '@/game/view/guide/GuideMediator';
import { AppFacade } from '@/qj/facade/AppFacade';
import { BaseCommand } from '@/qj/facade/BaseCommand';
import type { Notification } from '@/qj/facade/Notification';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';

/** A refusal that says nothing to the player. */
const SILENT = 1000;
/** One that has to be read at leisure: until when and why the player is banned. */
const BANNED = 1011;

/** The word for every refused request, and the tutorial's beginning and end. */
export class GameCmd extends BaseCommand {
  static readonly NAME = 'GameCmd';
  static readonly names = [QJNotifyName.NetError, NotifyName.GuideInit, NotifyName.GuideClear];

  execute(notification: Notification) {
    switch (notification.getName()) {
      case NotifyName.GuideInit:
        return AppFacade.it.registerMediator(new GuideMediator());
      case NotifyName.GuideClear:
        return AppFacade.it.removeMediator(GuideMediator.NAME);
      default:
        this.showError(notification.getBody<number>(), notification.getType());
    }
  }

  private showError(code: number, text?: string) {
    if (code === SILENT) return;
    if (code === BANNED && text) return void UIHelper.showGameTipsDialog({ content: text });
    const tip = ResultCodeRefMgr.it.getResultCodeRefById(code)?.tip;
    // A tip with a place in it is the server's to fill.
    const known = tip !== undefined && !tip.includes('{0}');
    UIHelper.showTips(known ? tip : text || `${Language.w70}${code}`);
  }
}
