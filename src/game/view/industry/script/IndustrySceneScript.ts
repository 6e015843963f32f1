import { CmdCode } from '@gen/net';
import { isEvening } from '@/data/isEvening';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { BuildingFurnitureRefMgr } from '@/data/ref/BuildingFurnitureRefMgr';
import { TempleRefMgr } from '@/data/ref/TempleRefMgr';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { percent } from '@/game/view/building/incomeSections';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { LuckyCatProxy } from '@/game/view/luckyCat/LuckyCatProxy';
import { TempleProxy } from '@/game/view/temple/TempleProxy';
import type { Notification } from '@/qj/facade/Notification';
import { SMediator } from '@/qj/window/SMediator';
import { IndustryProxy } from '../IndustryProxy';
import type { Room } from '../item/Room';

/** Keeps the picture of the player's own shop as it is, or as it would be with the furniture he looks at. */
export class IndustrySceneScript extends SMediator<Room> {
  static readonly NAME = 'IndustrySceneScript';

  private shopId = 0;
  private preview = 0;
  private workerNum = 0;

  override listNotificationInterests() {
    return [
      CmdCode.BuildingFurnitureSet,
      CmdCode.IndustryRecruitment,
      CmdCode.BuildingLevelUp,
      CmdCode.ResetIndustry,
      CmdCode.LuckyCatInfo,
      CmdCode.LuckyCatBell,
      NotifyName.IndustryFurniturePreview,
    ];
  }

  override handleNotification(notification: Notification) {
    const isPreview = notification.getName() === NotifyName.IndustryFurniturePreview;
    this.preview = isPreview ? notification.getBody<number>() : 0;
    const { workerNum } = this;
    this.draw();
    if (this.workerNum > workerNum) this.owner.arrive(this.shopId, this.workerNum - workerNum);
  }

  override flush(shopId: number) {
    this.shopId = shopId;
    this.preview = 0;
    this.draw();
  }

  private async pickUpBell() {
    const { reward } = await LuckyCatProxy.re.sendLuckyCatBell(this.shopId);
    showReward(reward);
    const isLast = !BuildingProxy.re.boughtShops.some(({ refId }) => LuckyCatProxy.re.hasBell(refId));
    UIHelper.showTips(isLast ? Language.m80 : Language.m81);
  }

  private greet(refId: number) {
    const { name } = TempleRefMgr.it.getSpirit(refId)!;
    const help = percent(TempleProxy.re.getIncomeRatio(this.shopId));
    UIHelper.showTips(`${name}：${TempleProxy.re.getLine(refId, isEvening() ? 'evening' : 'morning')}（收入${help}）`);
  }

  private draw() {
    const { shopId, preview } = this;
    const { level, workerNum } = BuildingProxy.re.getIndustryInfoVO(shopId)!;
    this.workerNum = workerNum;
    const slots = new Set(BuildingFurnitureRefMgr.it.getRefsOfBuilding(shopId).map(({ slotId }) => slotId));
    const placed = [...slots].map(slotId => IndustryProxy.re.getSlotFurnitureId(slotId));
    // Later ones take the place of earlier ones.
    this.owner.show({ shopId, level, workerNum, furniture: [...placed, preview].filter(Boolean) });
    const keeper = TempleProxy.re.getKeeper(shopId);
    if (keeper) this.owner.putKeeper(keeper.art, () => this.greet(keeper.refId));
    if (LuckyCatProxy.re.hasBell(shopId)) this.owner.putBell(() => this.pickUpBell());
  }
}
