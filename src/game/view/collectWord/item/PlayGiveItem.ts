/*
 * Shows one player to whom the chosen word can be given, and how often he has been given words
 * before. setData stores and draws the person; update reads the chosen word from the proxy and
 * sets up the button for it. The gift itself is left to giveWord, which asks for confirmation
 * first.
 */
import { net } from '@gen/net';
import { PlayGiveItemUI } from '@gen/ui/collectWord/item/PlayGiveItemUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { StringUtil } from '@/qj/util/StringUtil';
import { bindHead } from '../bindHead';
import { CollectWordProxy } from '../CollectWordProxy';
import { giveWord } from '../giveWord';

/** Somebody to whom the player can give the chosen word. */
export class PlayGiveItem extends PlayGiveItemUI {
  private target!: net.CmdCollectWordGiveTarget;

  setData(target: net.CmdCollectWordGiveTarget) {
    this.target = target;
    this.viewHead.setData(target.fromPlayerPersonality);
    this.viewHead.setVip(target.vipLevel);
    bindHead(this.viewHead, target.targetId);
    this.lbName.text = target.targetName;
    this.lbTimes.text = `送过他 ${StringUtil.format(Language.l80, target.giveTimes)}`;
  }

  update(activityId: string) {
    const { targetId, targetName: name } = this.target;
    // With nothing chosen the id is 0, and the count for that id decides about the button like any
    // other.
    const itemId = CollectWordProxy.re.curSelectWordId ?? 0;
    const isHeld = ItemUtils.getResItemNum(itemId) > 0;
    this.btnGive.skin = isHeld ? 'btn-yellow' : 'btn-grey';
    // The target here is the clicked button and hides the person's field of the same name; his id
    // and name were taken out above for that reason.
    this.btnGive.onClick(({ target }) => {
      if (!isHeld) return UIHelper.showTips(Language.p852);
      const type = net.CmdCollectWordGiveType.Type_Direct_Give;
      // No uid is passed, since no request stands behind a direct gift.
      giveWord({ activityId, targetId, name, itemId, type }, target);
    });
  }
}
