import { ChatOutfitCardUI } from '@gen/ui/chat/item/ChatOutfitCardUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressModel } from '@/game/view/dress/DressModel';
import type { ChatShare } from '../chatShares';

/** How much of the figure shows: the head and what is worn around it. */
const SCALE = 0.3;
const TOP = 60;

/** An outfit that somebody shows in the chat. */
export class ChatOutfitCard extends ChatOutfitCardUI {
  private readonly model = this.boxModel.addChild(new DressModel());

  setData({ look, title, note, worth, open }: ChatShare, bubble: string, isOwn: boolean) {
    const { imgBubble, boxModel, model } = this;
    imgBubble.skin = bubble;
    imgBubble.scale.x = isOwn ? -1 : 1;
    imgBubble.x = isOwn ? this.width : 0;
    model.scale.set(SCALE);
    model.position.set((boxModel.width - model.width * SCALE) / 2, -TOP * SCALE);
    model.wear(look!);
    this.lbTitle.text = title;
    this.lbNote.text = note;
    this.lbWorth.text = worth;
    UIHelper.bindClick(this.btnOpen, open);
  }
}
