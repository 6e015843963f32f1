/*
 * Shows one request for a word and lets the player give it or refuse. setData stores the request
 * and draws it; update then wires the two buttons, which need the activity id as well. The state
 * of the request decides whether the buttons or one of the two result marks can be seen. Giving
 * goes through the shared confirmation of giveWord, while a refusal is sent at once.
 */
import { CmdCode, net } from '@gen/net';
import { CollectWordApplyItemUI } from '@gen/ui/collectWord/item/CollectWordApplyItemUI';
import { Language } from '@/data/Language';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { bindHead } from '../bindHead';
import { CollectWordProxy } from '../CollectWordProxy';
import { giveWord, wordName } from '../giveWord';

const { Type_Not_Handle, Type_Give, Type_Refuse } = net.CmdCollectWordApplyType;

/** Somebody who would like to have a word of the player's. */
export class CollectWordApplyItem extends CollectWordApplyItemUI {
  private apply!: net.CmdCollectWordApply;

  /**
   * Has to run before update, which reads the stored request.
   */
  setData(apply: net.CmdCollectWordApply, index: number) {
    this.apply = apply;
    const { fromId, fromPlayerName, itemId, state, text } = apply;
    const isOpen = state === Type_Not_Handle;
    const count = ItemUtils.getResItemNum(itemId);
    // A settled request is dimmed whatever its place. Of the open ones only index 0 is
    // highlighted: index 0 gets "card-hot", index 3 gets "card".
    this.imgCard.skin = !isOpen ? 'card-off' : index ? 'card' : 'card-hot';
    this.viewHead.setData(apply.fromPlayerPersonality);
    this.viewHead.setVip(apply.vipLevel);
    bindHead(this.viewHead, fromId);
    this.lbName.text = fromPlayerName;
    this.lbDate.text = TimerUtils.timeFormat(apply.time, 'yyyy-MM-dd');
    // The asker's own text comes first; an empty one is replaced by a standard phrase with the
    // word's name.
    this.lbText.text = text || `${Language.w241}“${wordName(itemId)}”`;
    this.lbHave.text = `你有 ${count} 个`;
    this.lbHave.color = count ? '#1EA009' : '#EE423F';
    this.tile.setData(itemId);
    this.btnGive.visible = this.btnRefuse.visible = isOpen;
    // Having none of the word outranks the place in the list, so even the first row turns grey at
    // a count of 0.
    this.btnGive.skin = !count ? 'btn-grey' : index ? 'btn-green' : 'btn-yellow';
    this.imgGive.visible = state === Type_Give;
    this.imgRefuse.visible = state === Type_Refuse;
  }

  update(activityId: string) {
    const { fromId: targetId, fromPlayerName: name, itemId, applyUid: uid } = this.apply;
    const type = net.CmdCollectWordGiveType.Type_Apply_Give;
    // The uid of the request goes along, which ties the gift to this request and sets it apart
    // from a direct one.
    this.btnGive.onClick(({ target }) => giveWord({ activityId, targetId, name, itemId, type, uid }, target));
    this.btnRefuse.onClick(({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.CollectWordApplyRefuse);
      CollectWordProxy.re.sendCollectWordApplyRefuse(activityId, uid);
    });
  }
}
