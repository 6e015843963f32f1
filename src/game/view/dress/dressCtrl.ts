/*
 * Decides which badges of the wardrobe are lit and under which paths they hang. `RPDressPath`
 * gives views the same paths that `DressFn` toggles, so both must be built by the same helpers.
 * The checks read the current state from DressProxy, SuitProxy and ItemProxy and keep nothing
 * between runs. `DressCtrl` names the messages that concern them and lets others run single
 * checks. Suits have two branches, one below the clothes and one for the home, which get the same
 * answers.
 */
import { CmdCode } from '@gen/net';
import type { ClothingSuitRef } from '@gen/refs';
import { eOpenRefId } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { eRpSkinType } from '@/qj/redpoint/badges';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { DressProxy } from './DressProxy';
import { SuitProxy } from './SuitProxy';

const { fnId, fnId2, p2, p3, p4 } = RPPathMgr;
const CLOTHES = fnId2(eOpenRefId.leaf, eOpenRefId.LEAF_CLOTHES);
/** The suits are reached through the clothes, and from the home by themselves. */
const SUITS = p2(CLOTHES, fnId(eOpenRefId.Dress_Suit));
const HOME_SUITS = fnId2(eOpenRefId.leaf, eOpenRefId.Dress_Suit);
const BASES = [SUITS, HOME_SUITS];
/**
 * Takes the place of an id in the paths that speak for all types or suits together. An entry whose
 * real id is 0 would collide with it.
 */
const ALL = '0';

/**
 * Rewards have a branch of their own, whereas training hangs directly below the base by collection
 * and suit, so the two can be lit independently.
 */
const rewardOf = (base: string, { suitTypeRefId, refId }: ClothingSuitRef) => p4(base, 'Reward', suitTypeRefId, refId);
const trainingOf = (base: string, { suitTypeRefId, refId }: ClothingSuitRef) => p3(base, suitTypeRefId, refId);

export const RPDressPath = {
  newClothes: p2(CLOTHES, 'new'),
  /** By main type; without one, all together. */
  decompose: (mainType: number | string = ALL) => p4(CLOTHES, 'box', 'decompose', mainType),
  suitReward: (suit: ClothingSuitRef) => rewardOf(SUITS, suit),
  /** Some suit can be trained. */
  anyTraining: p2(SUITS, ALL),
  suitTraining: (suit: ClothingSuitRef) => trainingOf(SUITS, suit),
  // Level and stage are two ends below the path of `suitTraining`, one for each way to train a
  // suit.
  suitLevel: (suit: ClothingSuitRef) => p2(trainingOf(SUITS, suit), 'lv'),
  suitStage: (suit: ClothingSuitRef) => p2(trainingOf(SUITS, suit), 'stage'),
};

class DressFn extends RPBaseFn {
  protected onCheck() {
    this.checkRedPoint();
    this.checkDecompose();
    this.checkSuit();
    return true;
  }

  /**
   * With `force` the badge is lit even if no new clothes are found.
   */
  checkRedPoint(force = false) {
    const skinType = eRpSkinType.newType;
    this.toggle(force || DressProxy.re.checkHasNewClothes(), RPDressPath.newClothes, { skinType });
  }

  /**
   * One copy of a piece is always kept, so a type counts only when some piece is there more than
   * once: with counts 1 and 3 it is lit, with 1 and 1 it is not.
   */
  checkDecompose() {
    let any = false;
    for (const { refId: type } of DressProxy.re.getTypeList()) {
      const has = DressProxy.re.getMyClothesByType(type).some(({ refId }) => ItemProxy.re.getCount(refId) > 1);
      // Every type is toggled, even after one was found, because the badges of types without
      // copies must go out again.
      this.toggle(has, RPDressPath.decompose(type));
      any ||= has;
    }
    this.toggle(any, RPDressPath.decompose());
  }

  /**
   * Each suit is judged once and the answer written below both bases. The sums are gathered along
   * the way and toggled after the loop, so they also go out when there is no suit at all.
   */
  private checkSuit() {
    let [anyReward, anyUpgrade] = [false, false];
    for (const suit of DressProxy.re.getMySuit()) {
      const reward = !!DressProxy.re.getSuitInfo(suit.refId)?.canReward;
      const level = SuitProxy.re.canLevelUp(suit);
      const stage = SuitProxy.re.canStageUp(suit);
      for (const base of BASES) {
        this.toggle(reward, rewardOf(base, suit));
        this.toggle(level, p2(trainingOf(base, suit), 'lv'));
        this.toggle(stage, p2(trainingOf(base, suit), 'stage'));
      }
      // `||=` keeps a sum lit once some suit has lit it, whatever the later suits say.
      anyReward ||= reward;
      anyUpgrade ||= level || stage;
    }
    for (const base of BASES) {
      this.toggle(anyReward, p3(base, 'Reward', ALL));
      // For the base below the clothes this is the path that `anyTraining` hands out.
      this.toggle(anyUpgrade, p2(base, ALL));
    }
  }
}

/** Badges of the wardrobe: new pieces, copies to take apart, suits to be rewarded and trained. */
class DressCtrl extends RPBaseCtrl {
  protected readonly fn = new DressFn(this, eOpenRefId.leaf);
  protected readonly causes = [
    CmdCode.ItemBc,
    NotifyName.DRESS_CLOTHES_CHANGED,
    CmdCode.NewClothingBc,
    CmdCode.ClickNewClothing,
    CmdCode.ClothingSuitActiveBc,
    CmdCode.ClothingSuitReward,
    CmdCode.ClothingSuitLevelUp,
    CmdCode.ClothingSuitStageUp,
  ];

  checkRedPoint(force?: boolean) {
    this.fn.checkRedPoint(force);
  }

  checkDecompose() {
    this.fn.checkDecompose();
  }

  getPath() {
    return RPDressPath.newClothes;
  }

  getDressBoxPath() {
    return p2(CLOTHES, 'box');
  }

  getDressSuitBasePath() {
    return SUITS;
  }

  getDressSuitBasePath2() {
    return HOME_SUITS;
  }
}

export const dressCtrl = new DressCtrl();
