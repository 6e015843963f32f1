/*
 * Shows the rows of words of one activity and leads from the chosen word to the window that lists
 * whom to ask. The choice lives in curSelectWordId of the proxy, which the give page reads as
 * well, so the two pages share it. A click without a choice ends in a tip; otherwise go asks the
 * server first and pushes the window afterwards.
 */
import { CmdCode } from '@gen/net';
import { CollectWordAskSubUI } from '@gen/ui/collectWord/CollectWordAskSubUI';
import { ECollectWordGiveOrAsk } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { CollectWordGiveOrAsk } from '../CollectWordGiveOrAsk';
import { CollectWordProxy } from '../CollectWordProxy';

const { Ask } = ECollectWordGiveOrAsk;

/** The player picks a word that he looks for. */
export class CollectWordAskSub extends BaseSubMediator<CollectWordAskSubUI, string> {
  static readonly NAME = 'CollectWordAskSub';

  init() {
    this.setViewComponent(new CollectWordAskSubUI());
  }

  override listNotificationInterests() {
    return [NotifyName.CollectWordSelectWord, CmdCode.ItemBc];
  }

  override onInitUI() {
    this.ui.list.renderHandler = (cell, _, row) => {
      cell.setData(row);
      cell.update(this.getArgs(), Ask);
    };
    this.ui.btnGo.onClick(event => this.go(event));
  }

  /**
   * The shared choice may have changed while another tab was in front, so the page is drawn anew.
   */
  override byTabChanged() {
    this.draw();
  }

  override draw() {
    this.ui.list.array = CollectWordProxy.re.getRefMgr(this.getArgs()).getExchangeRefs();
    this.ui.chosen.setData(Language.m259);
  }

  /** Whom he has asked lately must be known before the list shows. */
  private async go({ target }: ClickEvent) {
    const { re } = CollectWordProxy;
    const word = re.curSelectWordId;
    if (!word) return UIHelper.showTips(Language.m259);
    const activityId = this.getArgs();
    BeMgr.it.bindCode(target, CmdCode.CollectWordAskTimeInfo);
    BeMgr.it.bindView(CollectWordGiveOrAsk.NAME, BeTransVO.create(target));
    // Both requests leave at once, but only the one with false is waited for; the answer to the
    // other may come later.
    const friends = re.sendCollectWordAskTimeInfo(activityId, false, word);
    re.sendCollectWordAskTimeInfo(activityId, true, word);
    await friends;
    // The page may have been closed during the wait, and then no window must pop up.
    if (this.isOpen) ViewMgr.it.push(CollectWordGiveOrAsk, [activityId, Ask]);
  }
}
