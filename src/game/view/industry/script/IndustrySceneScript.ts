/*
 * Draws a shop's room from what the proxies hold and answers clicks on the keeper, the lucky cat
 * and a lost bell. `flush` picks the shop, and from then on each notification listened to leads to
 * a full `draw` instead of a change to one part. Picking up the bell or touching the cat sends a
 * request and shows the reward from its reply. `workerNum` keeps the last drawn count, so that new
 * workers can be seen arriving.
 */
import { CmdCode } from '@gen/net';
import { isEvening } from '@/data/isEvening';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { TempleRefMgr } from '@/data/ref/TempleRefMgr';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { percent } from '@/game/view/building/incomeSections';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { bellsFor, TOUCHES_A_DAY } from '@/game/view/luckyCat/catRules';
import type { LuckyCat } from '@/game/view/luckyCat/item/LuckyCat';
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
  private cat?: LuckyCat;

  override listNotificationInterests() {
    return [
      CmdCode.BuildingFurnitureSet,
      CmdCode.IndustryRecruitment,
      CmdCode.BuildingLevelUp,
      CmdCode.ResetIndustry,
      CmdCode.LuckyCatInfo,
      CmdCode.LuckyCatBell,
      CmdCode.LuckyCatUnlockBc,
      NotifyName.IndustryFurniturePreview,
    ];
  }

  override handleNotification(notification: Notification) {
    const isPreview = notification.getName() === NotifyName.IndustryFurniturePreview;
    // Any other notification ends the preview, so after furniture is set the room shows what the
    // shop really has.
    this.preview = isPreview ? notification.getBody<number>() : 0;
    // Taken before `draw` overwrites the field. Going from 70 workers to 80 makes `arrive` get 10;
    // a smaller or equal count brings nobody in.
    const { workerNum } = this;
    this.draw();
    // Has to follow `draw`, which puts the cat in the room and sets `this.cat`.
    if (notification.getName() === CmdCode.LuckyCatUnlockBc) this.cat?.jumpIn();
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
    // Asked after the reply, not before, when this shop would still count as having its bell.
    const isLast = !BuildingProxy.re.boughtShops.some(({ refId }) => LuckyCatProxy.re.hasBell(refId));
    UIHelper.showTips(isLast ? '今天的铃铛都捡齐了，明天它还会弄丢的' : Language.m81);
  }

  private greet(refId: number) {
    const { name } = TempleRefMgr.it.getSpirit(refId)!;
    const help = percent(TempleProxy.re.getIncomeRatio(this.shopId));
    UIHelper.showTips(`${name}：${TempleProxy.re.getLine(refId, isEvening() ? 'evening' : 'morning')}（收入${help}）`);
  }

  private drawCat() {
    const { level, isThere, touchesLeft, bells } = LuckyCatProxy.re;
    if (!isThere) return;
    // At level 0 the label counts bells against `bellsFor(0)`, and the cat is drawn as if at level
    // 1. From level 1 on it counts touches, and the mood becomes `done` when none are left.
    const words = level ? `碰碰手气 ${touchesLeft}/${TOUCHES_A_DAY}` : `铃铛 ${bells}/${bellsFor(level)}`;
    const mood = level && !touchesLeft ? 'done' : 'hello';
    // The callback may name `cat` before it is assigned, because it runs only on a later click.
    const cat = this.owner.putCat(Math.max(level, 1), mood, words, () => this.touch(cat));
    this.cat = cat;
  }

  private async touch(cat: LuckyCat) {
    const { re } = LuckyCatProxy;
    if (!re.touchesLeft) return openView(async () => (await import('../../luckyCat/LuckyCatUnlock')).LuckyCatUnlock);
    const { isLucky, reward } = await re.sendTouch();
    showReward(reward);
    UIHelper.showTips(isLucky ? '它自己吓了一跳，尾巴粗了一圈。' : '肉垫是热的。柜台里叮了一声。');
    // The cat may have been removed while the reply was under way; then there is nothing left to
    // animate.
    if (cat.destroyed) return;
    await cat.react(isLucky ? 'lucky' : 'plain');
    // No touch command is among the interests, so the new number of touches is drawn from here,
    // once the reaction is over.
    this.draw();
  }

  private draw() {
    const { shopId, preview } = this;
    const { level, workerNum } = BuildingProxy.re.getIndustryInfoVO(shopId)!;
    this.workerNum = workerNum;
    const furniture = IndustryProxy.re.getFurnitureIn(shopId);
    // Later ones take the place of earlier ones.
    if (preview) furniture.push(preview);
    this.owner.show({ shopId, level, workerNum, furniture });
    const keeper = TempleProxy.re.getKeeper(shopId);
    if (keeper) this.owner.putKeeper(keeper.art, () => this.greet(keeper.refId));
    this.drawCat();
    if (LuckyCatProxy.re.hasBell(shopId)) this.owner.putBell(() => this.pickUpBell());
  }
}
