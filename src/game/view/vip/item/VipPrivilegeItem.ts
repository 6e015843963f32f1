import { VipPrivilegeItemUI } from '@gen/ui/vip/item/VipPrivilegeItemUI';

const AROUND = 16;

/** What a VIP level allows, as high as its text. */
export class VipPrivilegeItem extends VipPrivilegeItemUI {
  setData({ text, isNew }: { text: string; isNew: boolean }) {
    this.lbText.innerHTML = text;
    this.imgNew.visible = isNew;
    this.height = this.lbText.height + AROUND;
  }
}
