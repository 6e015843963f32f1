/*
 * Fills a short scene from the broadcast of a city's rise, which is its whole argument: the refId
 * finds picture and name, and the push itself brings the intimacy and the items gained.
 */
import type { net } from '@gen/net';
import { GlobalTalentEffectViewUI } from '@gen/ui/globalTalent/GlobalTalentEffectViewUI';
import { eOpenRefId } from '@/data/constants';
import { GlobalTalentCityRefMgr } from '@/data/ref/GlobalTalentRefs';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** A city has risen, and everybody there remembers who helped. */
export class GlobalTalentEffectView extends BaseMediator<GlobalTalentEffectViewUI, net.CmdGlobalTalentCityLevelUpBC> {
  static readonly NAME = 'GlobalTalentEffectView';
  static readonly fnId = eOpenRefId.globalTalent;

  init() {
    this.toMoment();
    this.setViewComponent(new GlobalTalentEffectViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { city, intimacyReward, levelReward } = this.getArgs();
    // The push must carry the city: its refId and new level are read with no fallback.
    const { refId, level } = city!;
    // The click is on the whole view, so a tap on the scene closes it.
    ui.onClick(() => this.onBtnClose());
    ui.imgCity.skin = `ui/globalTalent/banner/${refId}.png`;
    ui.lbCity.text = `${GlobalTalentCityRefMgr.it.getCityRefById(refId)!.name}繁华升至${level}级`;
    ui.lbIntimacy.text = `全城名士亲密度+${intimacyReward}`;
    ui.listReward.array = ItemUtils.server2itemList(levelReward);
  }
}
