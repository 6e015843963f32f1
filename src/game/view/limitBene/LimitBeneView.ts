/*
 * Shows the limited packs in tabs, one tab for each kind. `draw` reads the packs afresh from the
 * activity, marks the tabs where something free waits, and lists the packs of the selected tab.
 * Each entry carries `say`, through which a shaken item puts its sound into the speech bubble of
 * this view.
 */
import { CmdCode, net } from '@gen/net';
import { LimitBeneViewUI } from '@gen/ui/dynamicActivity/limitBene/LimitBeneViewUI';
import { eOpenRefId, eSystemType, LimitBeneType } from '@/data/constants';
import { SdkUtils } from '@/data/SdkUtils';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { getLeft } from '@/game/view/dynamicActivity/activityRewards';
import { FeastMediator } from '@/game/view/dynamicActivity/FeastMediator';
import { Image } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { LimitBeneVO } from './LimitBeneVO';
import type { LimitBeneRef } from './limitBeneRules';

/** Who keeps the shop. */
const KEEPER = { skin: 'ui/talent/large/300054.png', y: -10, width: 290, height: 483 };
/**
 * Made numeric to compare with `pack.kind` by `===`. A tab's position is an index into this array,
 * not the kind itself.
 */
const KINDS = Object.keys(LimitBeneType).map(Number);

/** Packs in their cloths. Whoever shakes one hears what may be in it. */
export class LimitBeneView extends FeastMediator<LimitBeneViewUI> {
  static readonly NAME = 'LimitBeneView';
  static readonly fnId = eOpenRefId.LimitBene;
  protected override readonly goneText = '包袱都背走啦';

  init() {
    this._atlasNames = ['activity', 'limitBene'];
    this.setViewComponent(new LimitBeneViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.limitBenefits;
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc];
  }

  override onInitUI() {
    const { tab, btnTips } = this.ui;
    this.drawFeast(0, this.ui.boxSpeech);
    this.ui.boxHost.addChild(Object.assign(new Image(), KEEPER));
    btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.limitBene;
    for (const kind of KINDS) tab.addItem(LimitBeneType[kind]!);
    // The first tab is selected before `onSelect` is set, so this selection does not call `draw`.
    tab.selectedIndex = 0;
    tab.onSelect = () => this.draw();
    this.say('想知道里头是什么？\n晃一晃，不要钱');
  }

  override draw() {
    const { tab, list } = this.ui;
    const info = this.activity!;
    // Packs sold for money drop out when recharging is hidden, and those without a product stay.
    const packs = new LimitBeneVO(info).packs.filter(({ productId }) => !productId || !SdkUtils.hideRecharge);
    // Free means neither a cost nor a product, with at least one left to take.
    const isFree = (pack: LimitBeneRef) => !pack.cost && !pack.productId && getLeft(info, LimitBeneVO.TABLE, pack) > 0;
    // Goes over all kinds, not just the open tab, and also passes false, so a mark goes away once
    // the present is taken. The index fits because the tabs were added in the order of `KINDS`.
    for (const [i, kind] of KINDS.entries())
      RPMgr.setIcon(
        packs.some(pack => pack.kind === kind && isFree(pack)),
        tab.items[i]!,
      );
    list.array = packs
      .filter(({ kind }) => kind === KINDS[tab.selectedIndex])
      .map(pack => ({ info, pack, say: (text: string) => this.say(text) }));
  }

  private say(text: string) {
    this.ui.lbSpeech.text = text;
  }
}
