/*
 * Shows the rows of words of one activity and opens the list of receivers for the chosen word.
 * Unlike the ask page it waits for no answer before the push. isGone sets the chosen word against
 * the bag, and both draw and go rely on it, so the colour of the button and the effect of a click
 * agree.
 */
import { CmdCode } from '@gen/net';
import { CollectWordGiveSubUI } from '@gen/ui/collectWord/CollectWordGiveSubUI';
import { ECollectWordGiveOrAsk } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { CollectWordGiveOrAsk } from '../CollectWordGiveOrAsk';
import { CollectWordProxy } from '../CollectWordProxy';

const { Give } = ECollectWordGiveOrAsk;

/** The player picks a word that he can spare. */
export class CollectWordGiveSub extends BaseSubMediator<CollectWordGiveSubUI, string> {
  static readonly NAME = 'CollectWordGiveSub';

  init() {
    this.setViewComponent(new CollectWordGiveSubUI());
  }

  override listNotificationInterests() {
    return [NotifyName.CollectWordSelectWord, CmdCode.CollectWordGive, CmdCode.ItemBc];
  }

  override onInitUI() {
    this.ui.list.renderHandler = (cell, _, row) => {
      cell.setData(row);
      cell.update(this.getArgs(), Give);
    };
    this.ui.btnGo.onClick(event => this.go(event));
  }

  override byTabChanged() {
    this.draw();
  }

  override draw() {
    this.ui.list.array = CollectWordProxy.re.getRefMgr(this.getArgs()).getExchangeRefs();
    this.ui.chosen.setData(Language.m258);
    this.ui.btnGo.skin = this.isGone ? 'btn-grey' : 'btn-yellow';
  }

  /** The player has given away the last one of the chosen word. */
  private get isGone() {
    const word = CollectWordProxy.re.curSelectWordId;
    // No choice does not count as gone: the button then stays yellow and a click brings the tip. A
    // chosen word with 0 in the bag gives true.
    return !!word && !ItemUtils.getResItemNum(word);
  }

  private go({ target }: ClickEvent) {
    if (!CollectWordProxy.re.curSelectWordId) return UIHelper.showTips(Language.m258);
    // The grey skin is only a picture and does not stop the click, so it is dropped here, without
    // a tip.
    if (this.isGone) return;
    BeMgr.it.bindView(CollectWordGiveOrAsk.NAME, BeTransVO.create(target));
    ViewMgr.it.push(CollectWordGiveOrAsk, [this.getArgs(), Give]);
  }
}
