import { ItemBoxExtUI } from '@gen/ui/item/item/ItemBoxExtUI';
import { ItemBoxUI } from '@gen/ui/item/item/ItemBoxUI';
import { eUSE_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { openView } from '@/game/view/common/openView';
import type { ClickEvent } from '@/qj/engine';
import { ItemUtils } from '../ItemUtils';
import type { ItemVO } from '../ItemVO';

/** How large counts are, and how small they may get on the screen: boxes are scaled as a whole. */
const COUNT = { size: 26, least: 20 };

/** An item in its frame. A tap shows what it is. */
export class ItemBox extends ItemBoxUI {
  item?: ItemVO;
  /** A good of the silk road: a tap shows what it costs where. */
  isSilkRoadItem = false;
  private ext?: ItemBoxExtUI;
  private tipsEnabled = true;
  private operationShown = false;

  constructor() {
    super();
    this.showTipsEnable = true;
  }

  setData(item: ItemVO) {
    this.item = item;
    this.imgQuality.skin = PathUtil.getItemQualityBg(item.order);
    this.imgIcon.skin = item.getItemIcon();
    this.setLabNum(MathUtil.brief(item.count));
    this.markOperation();
  }

  setLabNum(text: string) {
    this.labNum.fontSize = Math.max(COUNT.size, Math.round(COUNT.least / this.scale.x));
    this.labNum.text = text;
  }

  /** Off where a tap on the box means something else, such as a row's reward being claimed. */
  get showTipsEnable() {
    return this.tipsEnabled;
  }
  set showTipsEnable(value: boolean) {
    this.tipsEnabled = value;
    this.onClick(value ? this.showDetail : null);
  }

  /** Marks what can be done with the item; its detail then offers to do it. */
  get showOperation() {
    return this.operationShown;
  }
  set showOperation(value: boolean) {
    this.operationShown = value;
    this.markOperation();
  }

  private markOperation() {
    const useType = this.operationShown && this.item?.getItemConfig()?.useType;
    if (useType && !this.ext) this.ext = this.addChild(new ItemBoxExtUI());
    if (!this.ext) return;
    this.ext.visible = !!useType;
    this.ext.lbOperation.text = useType === eUSE_TYPE.compose ? Language.hx4 : Language.BtnText.Use;
  }

  private readonly showDetail = (event: ClickEvent) => {
    if (this.item && this.isSilkRoadItem) {
      openView(async () => (await import('@/game/view/silkRoad/PriceDialog')).PriceDialog, this.item.itemRefId);
    } else if (this.item) ItemUtils.showCustomItemDetailWithLog(this.item, event, this.operationShown);
  };
}
