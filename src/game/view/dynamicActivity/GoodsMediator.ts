import { CmdCode } from '@gen/net';
import type { TitleResInfoItem } from '@/game/view/common/item/TitleResInfoItem';
import type { Box, Image, UIComponent, View } from '@/qj/engine';
import { BaseActivityMediator } from './BaseActivityMediator';

interface GoodsUI extends View {
  boxTop: Box;
  imgPage: Image;
  viewRes: TitleResInfoItem;
  btnTips: UIComponent;
  /** Its rows take `{ goods, info }`. */
  list: UIComponent & { array: readonly object[] };
}

/** The shop of an activity: a list with the goods of one table, below what pays for them. */
export abstract class GoodsMediator<UI extends GoodsUI> extends BaseActivityMediator<UI, string | undefined> {
  protected abstract readonly table: string;
  protected abstract readonly currency: number;

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.GetDynamicActivityInfo];
  }

  override onInitUI() {
    const { viewRes, btnTips } = this.ui;
    btnTips.visible = false;
    viewRes.dataSource = this.currency;
  }

  override draw() {
    const info = this.activity!;
    this.ui.list.array = info.getRefs(this.table).map(goods => ({ goods, info }));
  }
}
