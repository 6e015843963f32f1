import { type eBUILDING_TUPE, eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { BuildingFurnitureRefMgr } from '@/data/ref/BuildingFurnitureRefMgr';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { SuitProxy } from '../dress/SuitProxy';
import { GuildProxy } from '../guild/GuildProxy';
import { skillIncomeRatio } from '../guild/guildSkills';
import { IndustryProxy } from '../industry/IndustryProxy';
import { ItemUtils } from '../item/ItemUtils';
import { catRatio } from '../luckyCat/catRules';
import { LuckyCatProxy } from '../luckyCat/LuckyCatProxy';
import { ManorProxy } from '../manor/ManorProxy';
import { ActivityProxy } from '../monthCard/ActivityProxy';
import { SoulmateProxy } from '../soulmate/SoulmateProxy';
import { TalentProxy } from '../talent/TalentProxy';
import { talentOperate, talentSkill } from '../talent/talentIncome';
import { TempleProxy } from '../temple/TempleProxy';
import { BuildingProxy } from './BuildingProxy';
import type { IndustryInfoVO } from './IndustryInfoVO';
import { extensionsFor, incomeOf, incomeParts, type Shop } from './shopIncome';

const { DOLLAR, RENOWN } = eCURRENCY_INITIAL_TYPE;

/** Figures of the player's shops. */
export class BuildingUtil {
  /** The tint of a house. What one will be that has not opened yet can be seen. */
  static tintOf(isAwake: boolean) {
    return isAwake ? 0xffffff : 0xbcb8d6;
  }

  /** The rows of a kind, in table order. */
  static getBuildingRef(type: eBUILDING_TUPE) {
    return BuildingRefMgr.it.getAllRefs().filter(row => row.type === type);
  }

  /** Where somebody idle could work. */
  static getShopsWithRoom() {
    const { boughtShops } = BuildingProxy.re;
    const busy = new Set(boughtShops.flatMap(({ stationed }) => stationed));
    if (TalentProxy.re.getTalentRefIds().every(id => busy.has(id))) return [];
    return boughtShops.filter(({ talentInfo }) => talentInfo.some(({ unlock, refId }) => unlock && refId < 0));
  }

  /** Of these shops, the one where he would earn most. */
  static getBestShopWithRoom() {
    const busy = new Set(BuildingProxy.re.boughtShops.flatMap(({ stationed }) => stationed));
    const idle = TalentProxy.re.talentInfoVOs.filter(({ talentRefId }) => !busy.has(talentRefId));
    const gainOf = (shop: IndustryInfoVO) => {
      const parts = BuildingUtil.getIncomeParts(shop);
      const skill = Math.max(...idle.map(one => talentOperate(one) + talentSkill(one, shop.refId)));
      return incomeOf({ ...parts, skill: parts.skill + skill }) - incomeOf(parts);
    };
    return BuildingUtil.getShopsWithRoom()
      .map(shop => ({ shop, gain: gainOf(shop) }))
      .sort((a, b) => b.gain - a.gain)[0]?.shop;
  }

  /** Where a shop's income comes from; `changed` tells what it would be otherwise. */
  static getIncomeParts(shop: IndustryInfoVO, changed: Partial<Shop> = {}) {
    const { refId, level, workerNum: workers, decorateRefId: decoration, stationed } = shop;
    const talents = stationed.flatMap(id => TalentProxy.re.getTalentInfoVO(id) ?? []);
    const { furniture } = IndustryProxy.re;
    const { identityRefId, managerLevel } = GlobalData.player;
    const ratios = {
      manorRatio: ManorProxy.re.incomeRatio,
      clothesRatio: SuitProxy.re.getIncomeRatio(refId),
      guildRatio: skillIncomeRatio(GuildProxy.re.technology.guildTechnologyInfoData),
      soulmateRatio: SoulmateProxy.re.getIncomeRatio(refId),
      templeRatio: TempleProxy.re.getIncomeRatio(refId),
      catRatio: LuckyCatProxy.re.incomeRatio,
      cardRatio: ActivityProxy.re.incomeRatio,
    };
    const owner = { identityRefId, managerLevel, ...ratios };
    return incomeParts({ refId, level, workers, talents, furniture, decoration, ...changed }, owner);
  }

  /** Coins a minute. */
  static getShopIncome(shop: IndustryInfoVO, changed?: Partial<Shop>) {
    return incomeOf(BuildingUtil.getIncomeParts(shop, changed));
  }

  /** Coins a minute that a cat of this level adds to all shops. */
  static getCatIncome(level: number) {
    const incomes = BuildingProxy.re.boughtShops.map(shop => {
      const parts = BuildingUtil.getIncomeParts(shop);
      return incomeOf({ ...parts, cat: catRatio(level) }) - incomeOf({ ...parts, cat: 0 });
    });
    return incomes.reduce((sum, income) => sum + income, 0);
  }

  /** Coins a minute of a shop that is still for sale: it comes with its counter. */
  static getFirstIncome(refId: number) {
    const [counter] = BuildingFurnitureRefMgr.it.getRefsOfBuilding(refId);
    const furniture = [...IndustryProxy.re.furniture, counter!.refId];
    return BuildingUtil.getShopIncome(BuildingProxy.re.getIndustryInfoVO(refId)!, { furniture });
  }

  /** Coins a minute of the whole city. */
  static getCityIncome() {
    return BuildingProxy.re.boughtShops.reduce((sum, shop) => sum + BuildingUtil.getShopIncome(shop), 0);
  }

  /** Coins a second of the whole city. */
  static getBuildingTotalDollarProfit() {
    return Math.floor(BuildingUtil.getCityIncome() / 60);
  }

  /** How many extensions in a row the player can pay now. */
  static getExtensions(shop: IndustryInfoVO) {
    const [coins, renown] = [DOLLAR, RENOWN].map(ItemUtils.getResItemNum);
    return extensionsFor(shop, coins!, renown!);
  }

  /** A shop's picture grows with its level. */
  static getLook({ ref, level }: IndustryInfoVO) {
    const stage = level >= 30 ? 3 : level >= 10 ? 2 : 1;
    return ref.imgBuilding.replace(/\d$/, String(stage));
  }
}
