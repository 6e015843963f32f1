import { CmdCode } from '@gen/net';
import { CollectWordGiveSubUI } from '@gen/ui/collectWord/CollectWordGiveSubUI';
import { ECollectWordGiveOrAsk } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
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
    this.ui.btnGo.onClick(() => this.go());
  }

  override byTabChanged() {
    this.draw();
  }

  override draw() {
    this.ui.list.array = CollectWordProxy.re.getRefMgr(this.getArgs()).getExchangeRefs();
    this.ui.chosen.setData(Language.m258);
  }

  private go() {
    const word = CollectWordProxy.re.curSelectWordId;
    if (!word) return UIHelper.showTips(Language.m258);
    if (!ItemUtils.getResItemNum(word)) return UIHelper.showTips(Language.p346);
    ViewMgr.it.push(CollectWordGiveOrAsk, [this.getArgs(), Give]);
  }
}
