/*
 * Decides which badges of the soulmates are lit and names the paths on which views look for them.
 * Views and checks build their paths with the same functions in RPSoulmatePath, so a change there
 * reaches both. The controller lists the messages that call for a new check, SoulmateFn goes
 * through the friends and switches each path, and the last lines hook the shops and the daily flag
 * into the shared rechecks. Which clothes were looked at is kept in the player's saved info.
 */
import { CmdCode } from '@gen/net';
import { CommonName, eOpenRefId, eShopId, eCURRENCY_INITIAL_TYPE as Item, RPPath } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { SoulmateClothingRefMgr } from '@/data/ref/SoulmateClothingRefMgr';
import { VipModuleChallengeCountRefMgr } from '@/data/ref/VipModuleChallengeCountRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { rechecks } from '@/game/view/redPoint/rechecks';
import { ShopProxy } from '@/game/view/shop/ShopProxy';
import { soulmateHoneyCtrl } from '@/game/view/soulmateHoney/soulmateHoneyCtrl';
import { RPMeetPath, soulmateMeetCtrl } from '@/game/view/soulmateMeet/soulmateMeetCtrl';
import { eRpSkinType } from '@/qj/redpoint/badges';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { SoulmateProxy } from './SoulmateProxy';
import { skillCost, TOP_SKILL_LEVEL } from './soulmateRules';

const { p2, p3 } = RPPathMgr;
const entry = RPPathMgr.prePath(eOpenRefId.soulmate);
/**
 * The check below does not switch this path itself; what is lit for one soulmate lies on the paths
 * under it.
 */
const one = (soulmateRefId: number) => p3(entry, RPPath.SOULMATE_MAIN, soulmateRefId);

export const RPSoulmatePath = {
  one,
  touch: (soulmateRefId: number) => p2(one(soulmateRefId), RPPath.SOULMATE_RELATIONSHIP),
  letters: (soulmateRefId: number) => p2(one(soulmateRefId), RPPath.SOULMATE_MAIN_YJ),
  skills: (soulmateRefId: number) => p2(one(soulmateRefId), RPPath.SOULMATE_RELATIONSHIP_SKILL),
  clothes: (soulmateRefId: number) => p2(one(soulmateRefId), RPPath.SOULMATE_CLOTHING),
  /** One has never won against him. */
  games: (soulmateRefId: number) => p2(one(soulmateRefId), RPPath.SOULMATE_PLAYER_GAME),
  soulmateMeetShopPath: RPMeetPath.shop,
  honeyShop: p2(entry, RPPath.SOULMATE_MH_SHOP),
  /** All energy is there, and more would be lost. */
  outing: p2(entry, RPPath.SOULMATE_YYTD_RP_COUNT),
};

/**
 * Read anew at each call, since the list grows by saving; before the first save it is empty.
 */
const seenClothes = () => PlayerAppendInfoProxy.re.getJson<number[]>(CommonName.SoulmateClothes, []);

/** Clothes that came with a letter, until the player has looked at them. */
export function isNewClothing(clothingRefId: number) {
  const { soulmateRefId } = SoulmateClothingRefMgr.it.getSoulmateClothingRefById(clothingRefId)!;
  // What he wears has been seen, even if its id was not saved.
  const isWorn = SoulmateProxy.re.getInfo(soulmateRefId)?.clothingRefId === clothingRefId;
  return !isWorn && ItemUtils.getResItemNum(clothingRefId) > 0 && !seenClothes().includes(clothingRefId);
}

export function lookAtClothing(clothingRefId: number) {
  // Keeps an id from being saved twice, and sends nothing for clothes that are not owned.
  if (!isNewClothing(clothingRefId)) return;
  // The whole list is sent, old ids included, as it is stored under one name.
  const seen = JSON.stringify([...seenClothes(), clothingRefId]);
  PlayerAppendInfoProxy.re.sendPlayerAppendInfoSave(CommonName.SoulmateClothes, seen);
}

class SoulmateFn extends RPBaseFn {
  protected onCheck() {
    // While the feature is closed, no path is switched.
    if (!this.isUse()) return false;
    const { re } = SoulmateProxy;
    const happiness = ItemUtils.getResItemNum(Item.THE_KEY_OF_MIND);
    for (const { soulmateRefId: id, dailyTouch, skill, receivedGameRewardTime } of re.friends) {
      this.toggle(!dailyTouch, RPSoulmatePath.touch(id));
      this.toggle(re.letters.countUnread(id) > 0, RPSoulmatePath.letters(id));
      this.toggle(!receivedGameRewardTime, RPSoulmatePath.games(id), { skinType: eRpSkinType.newType });
      // One skill that can be paid for is enough, and having exactly the cost counts; at the top
      // level money no longer matters.
      const canLearn = skill.some(({ level }) => level < TOP_SKILL_LEVEL && skillCost(level) <= happiness);
      this.toggle(canLearn, RPSoulmatePath.skills(id), { skinType: eRpSkinType.upType });
      const isNew = SoulmateClothingRefMgr.it.getClothesOf(id).some(({ refId }) => isNewClothing(refId));
      this.toggle(isNew, RPSoulmatePath.clothes(id), { skinType: eRpSkinType.newType });
    }
    const { it } = VipModuleChallengeCountRefMgr;
    // The limit depends on the VIP level; without an entry the energy does not count as full.
    const limit = it.getVipModuleChallengeCountRefById(GlobalData.player.vipLevel, Item.PHYSICAL);
    const isFull = !!limit && ItemUtils.getResItemNum(Item.PHYSICAL) >= limit.restoreLimit;
    // With no friends there is nobody to meet, so full energy lights nothing.
    this.toggle(re.friends.length > 0 && isFull, RPSoulmatePath.outing);
    this.checkHoneyShop();
    return true;
  }

  /** The best that the shop of the honey club has can be paid for. */
  checkHoneyShop() {
    // A shop that is not there yet gives an empty list, which puts the badge out.
    const goods = ShopProxy.re.getShopExchangeVO(eShopId.HoneyClubShop)?.getGoods() ?? [];
    // The highest price counts as the best. toSorted makes a copy, so the shop keeps its own
    // order.
    const [best] = goods.toSorted((a, b) => b.price().count - a.price().count);
    this.toggle(this.owner.isUse(eOpenRefId.mihui) && !!best?.isBuyable, RPSoulmatePath.honeyShop);
  }
}

/** Badges of the soulmates: who has not been greeted, who wrote, what they could learn, and the way out. */
class SoulmateCtrl extends RPBaseCtrl {
  protected readonly fn = new SoulmateFn(this, eOpenRefId.soulmate);
  /**
   * Each can change something that the check reads: items for costs, energy and clothes, the saved
   * info for clothes seen, and the games for the first win.
   */
  protected readonly causes = [
    CmdCode.ItemBc,
    CmdCode.PlayerAppendInfoSave,
    CmdCode.SoulmateList,
    CmdCode.SoulmateUnlockBc,
    CmdCode.SoulmateDailyTouch,
    CmdCode.SoulmateSkillLevelUp,
    CmdCode.SoulmateSkillUnlockBc,
    CmdCode.SoulmateChangeClothing,
    CmdCode.SoulmateLetterList,
    CmdCode.SoulmateLetterRead,
    CmdCode.SoulmateNewLetterBc,
    CmdCode.OthelloMoveCell,
    CmdCode.GuessColor,
    CmdCode.DotsBoxesMove,
    CmdCode.BlackJackAction,
  ];

  /** The player has looked in at the honey club today. */
  soulmateSamsungChallenge() {
    soulmateHoneyCtrl.throttle();
  }

  soulmateMeetShop() {
    soulmateMeetCtrl.throttle();
  }

  soulmateMHShop() {
    // Switches this one badge without going through all the friends.
    this.fn.checkHoneyShop();
  }
}

export const soulmateCtrl = new SoulmateCtrl();
rechecks.flags[CommonName.SoulmateMH] = () => soulmateCtrl.soulmateSamsungChallenge();
// Added to the list instead of replacing it, so the checks of other shops stay.
rechecks.shops.push(
  () => soulmateCtrl.soulmateMeetShop(),
  () => soulmateCtrl.soulmateMHShop(),
);
