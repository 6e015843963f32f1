/*
 * Shows one past gift from the player's side, whether he gave the word or received it. That side,
 * worked out from the stored record, picks the other person's head and name, the text and the
 * favour on the button: a giver may ask for something back, a receiver may give in return. setData
 * draws the record and update adds the new mark and the click. The button leads to the operate
 * dialog, which gets the activity, the mode and the record.
 */
import { CmdCode, type net } from '@gen/net';
import { CollectWordRecordItemUI } from '@gen/ui/collectWord/item/CollectWordRecordItemUI';
import { ECollectWordGiveOrAsk } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { ERPIconType } from '@/qj/redpoint/badges';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { bindHead } from '../bindHead';
import { CollectWordProxy } from '../CollectWordProxy';
import { CollectWordRecordOperate } from '../CollectWordRecordOperate';

/** A word between the player and somebody else, and the favour that may follow. */
export class CollectWordRecordItem extends CollectWordRecordItemUI {
  private swap!: net.CmdCollectWordSwap;

  setData(swap: net.CmdCollectWordSwap) {
    // Stored first because isGiver reads it on the next line.
    this.swap = swap;
    const { isGiver } = this;
    this.viewHead.setData(isGiver ? swap.toPlayerPersonality : swap.fromPlayerPersonality);
    this.viewHead.setVip(isGiver ? swap.toVipLevel : swap.fromVipLevel);
    bindHead(this.viewHead, isGiver ? swap.toId : swap.fromId);
    this.lbName.text = isGiver ? swap.toPlayerName : swap.fromPlayerName;
    this.lbDeed.text = isGiver ? Language.m263 : Language.m264;
    this.lbText.text = isGiver ? '' : swap.text;
    this.lbDate.text = TimerUtils.timeFormat(swap.time, 'yyyy-MM-dd');
    this.tile.setData(swap.itemId);
    this.imgAsk.visible = isGiver && swap.ask;
    this.imgGive.visible = !isGiver && swap.give;
    // Each side has its own flag, and the button goes once that side's favour is done. A giver
    // with ask set sees the ask mark instead, whatever the give flag says.
    this.btnGo.visible = isGiver ? !swap.ask : !swap.give;
    this.btnGo.skin = isGiver ? 'btn-blue' : 'btn-green';
    this.btnGo.label = isGiver ? Language.w238 : '回赠';
  }

  private get isGiver() {
    return this.swap.fromId === GlobalData.player.playerId;
  }

  update(activityId: string) {
    const { swap, isGiver } = this;
    const { re } = CollectWordProxy;
    // Records whose uid is in the proxy's log list carry the "new" icon; the others have it taken
    // off by the same call.
    RPMgr.setIcon(re.getSwapLogUids(activityId).includes(swap.uid), this, ERPIconType.NewIcon);
    this.btnGo.onClick(async ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.CollectWordAskTimeTargetInfo);
      BeMgr.it.bindView(CollectWordRecordOperate.NAME, BeTransVO.create(target));
      // Only asking needs facts about the other player, so the giver waits for them before the
      // dialog opens. A receiver goes straight on to it.
      if (isGiver) await re.sendCollectWordAskTimeTargetInfo(activityId, swap.toId);
      const { Ask, Give } = ECollectWordGiveOrAsk;
      ViewMgr.it.push(CollectWordRecordOperate, [activityId, isGiver ? Ask : Give, swap]);
    });
  }
}
