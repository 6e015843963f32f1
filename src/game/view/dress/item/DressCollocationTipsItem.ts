/*
 * Shows a recommended piece with the number owned and a button that follows its state.
 * `getButtonState` works the state out of the bag and the current look, for the label as well as
 * for the click. A missing piece leads to its details, and one that is owned but not worn is put
 * on through global events, so the row does not change the look itself.
 */
import type { ClothingRef } from '@gen/refs';
import { DressCollocationTipsItemUI } from '@gen/ui/dress/item/DressCollocationTipsItemUI';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { EventCenter } from '@/qj/facade/EventCenter';
import { DressProxy } from '../DressProxy';
import { DressUtil } from '../DressUtil';

enum State {
  get,
  putOn,
  worn,
}

/**
 * Each entry is copied onto the button as a whole, so its keys must be names of the button's
 * properties. A new state needs an entry here.
 */
const LOOKS = {
  [State.get]: { label: Language.p314, skin: 'btn-yellow' },
  [State.putOn]: { label: Language.p313, skin: 'btn-green' },
  [State.worn]: { label: Language.p312, skin: 'btn-grey' },
};

/** A recommended piece: to get, to put on, or worn already. */
export class DressCollocationTipsItem extends DressCollocationTipsItemUI {
  private refId = 0;

  /** Without `action` the row only tells of the piece. */
  setData({ refId, name }: ClothingRef, action = true) {
    // Kept for the handlers, which run long after `setData` and ask for the state again.
    this.refId = refId;
    const item = new ItemVO(refId, ItemProxy.re.getCount(refId));
    this.txtName.text = name;
    this.txtNum.text = `${Language.p492}：${item.count}`;
    this.item.setData(item);
    this.item.showTipsEnable = false;
    this.btnAction.visible = action;
    Object.assign(this.btnAction, LOOKS[this.getButtonState()]);
    this.boxItem.onClick(event => this.openDetail(event));
    this.btnAction.onClick(event => this.act(event));
  }

  getButtonState() {
    // Owning is asked first: a piece that is not in the bag is to get, whatever the look says.
    if (!ItemProxy.re.hasItem(this.refId)) return State.get;
    return DressProxy.re.isDressClothes(this.refId) ? State.worn : State.putOn;
  }

  private openDetail({ target }: ClickEvent) {
    BeMgr.it.bindView('DressDetailView', BeTransVO.create(target));
    DressUtil.openDressDetailView(this.refId);
  }

  private act(event: ClickEvent) {
    // The state is worked out anew at the click, as the piece may have been gained or put on since
    // the row was filled.
    const state = this.getButtonState();
    if (state === State.get) return this.openDetail(event);
    if (state === State.worn) return UIHelper.showTips(Language.p315);
    EventCenter.eventAll(NotifyName.DRESS_PUT_ON_CLOTHES, [this.refId]);
    EventCenter.eventAll(NotifyName.DRESS_SUIT_ON_REFRESH, [this.refId]);
  }
}
