/*
 * Shows one place of the shared market: who holds it, how strong he is, and what a successful
 * attack would bring. Name and income of the stall are set once, while all that concerns the
 * holder is drawn again from the point, which KFStallVO updates in place. The button closes this
 * view and hands the same arguments to KFStallChallengeView, so both work on the same point.
 */
import { CmdCode } from '@gen/net';
import { KFStallSingleInfoViewUI } from '@gen/ui/stall/kfStall/KFStallSingleInfoViewUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { startLook } from '@/game/view/dress/dressRules';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { KFStallChallengeView, type StallTarget } from './KFStallChallengeView';
import { KFStallProxy } from './KFStallProxy';
import { lootOf } from './stallRules';

/** Somebody of whom nothing is known. */
const SHADOW = 0x5a3a6e;

/** Who holds a place in the market of all towns, for whoever thinks of taking it back. */
export class KFStallSingleInfoView extends BaseMediator<KFStallSingleInfoViewUI, StallTarget> {
  static readonly NAME = 'KFStallSingleInfoView';

  init() {
    this.toDialog();
    this.setViewComponent(new KFStallSingleInfoViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.KfStallInfo, CmdCode.KfStallUpdateBc];
  }

  override askServer() {
    KFStallProxy.re.sendKFStallInfo(this.getArgs().stallVo.refId);
  }

  override onInitUI() {
    const { btnGo, imgCoin, lbStall, lbIncome } = this.ui;
    const { stallVo, rank } = this.getArgs();
    lbStall.text = stallVo.ref.name;
    imgCoin.skin = stallVo.incomeIcon;
    lbIncome.text = `${stallVo.getRankIncome(rank)}/${Language.p150}`;
    btnGo.label = Language.p714;
    UIHelper.bindClick(btnGo, () => {
      this.onBtnClose();
      ViewMgr.it.push(KFStallChallengeView, this.getArgs());
    });
  }

  override draw() {
    const { ui } = this;
    // StallTarget allows the point to be missing, but this view can't be drawn without one.
    const point = this.getArgs().stallPointVO!;
    // Just the first item of the reward counts for the loot; an empty reward gives a loot reckoned
    // from 0.
    const [item] = ItemUtils.server2itemList(point.reward);
    ui.lbHolder.text = point.holder;
    ui.lbGuild.text = point.guildName;
    ui.lbLoot.text = lootOf(item?.count ?? 0, GameUtil.getConstantRefNumber('kfSuccessLootPercent')).toLocaleString(
      'en',
    );
    ui.lbPower.text = MathUtil.brief(point.getPower());
    // A place without a holder gets 0 instead of an end time.
    ui.lbLeft.setData(point.playerId ? GameUtil.longToNumber(point.endTime) : 0);
    const isKnown = point.clothingRefIds.length > 0;
    // Set in both cases, since the same box is drawn again when the holder changes: white takes
    // the shadow off once his clothes are known.
    ui.boxFemale.tint = isKnown ? 0xffffff : SHADOW;
    DressHelper.putModelWithClothes(ui.boxFemale, isKnown ? point.clothingRefIds : startLook(false));
  }
}
