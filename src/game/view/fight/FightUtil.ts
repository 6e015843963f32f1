import type { eAttributeType } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { AppFacade } from '@/qj/facade/AppFacade';
import { BuildingUtil } from '../building/BuildingUtil';
import { type AttrSource, type Growth, TalentAttrUtil } from '../talent/TalentAttrUtil';
import { TalentInfoVO } from '../talent/TalentInfoVO';
import { TalentProxy } from '../talent/TalentProxy';
import { attrShowValue, FightAttributionVO } from './FightAttributionVO';

type Bonus = (talentRefId: number) => FightAttributionVO;

interface Figures {
  sources: AttrSource[];
  total: FightAttributionVO;
  power: number;
}

const nobody: Figures = { sources: [], total: new FightAttributionVO(), power: 0 };

/** The player's strength in figures. */
export class FightUtil {
  private static readonly bonuses = new Map<string, Bonus>();
  /** One redraw asks for the same figures many times; whatever comes after it sees them anew. */
  private static readonly _talentFightAttribution = new Map<number, Figures>();
  private static isAnnounced = false;
  private static teamSources?: ReturnType<typeof TalentAttrUtil.getTeamSources>;

  /**
   * A feature adds to talents' attributes, under the name that players read:
   *
   *     FightUtil.addSource(Language.w35, talentRefId => vehicleAttrs(VehicleProxy.re.getVehicleOf(talentRefId)));
   *
   * Its server side adds the same by `onTalentAttrs`. Call `FightUtil.changed()` when it changes.
   */
  static addSource(name: string, bonus: Bonus) {
    FightUtil.bonuses.set(name, bonus);
  }

  /** What the talents of the battle line-up are worth together. */
  static getTotalTalentPower() {
    return TalentProxy.re.getTypeTalentInfoVOs1(true).reduce((sum, { power }) => sum + power, 0);
  }

  static getTalentPower(talentRefId: number) {
    return FightUtil.figuresOf(talentRefId).power;
  }

  static getTalentFightValue(talentRefId: number, type: eAttributeType) {
    return FightUtil.getTalentAttrs(talentRefId).getAttrVOByType(type).attrNum;
  }

  /** All attributes of a talent, with all that adds to them. */
  static getTalentAttrs(talentRefId: number) {
    return FightUtil.figuresOf(talentRefId).total;
  }

  /** Where they come from. */
  static getTalentSources(talentRefId: number) {
    return FightUtil.figuresOf(talentRefId).sources;
  }

  /** A share is given as a fraction. */
  static getAttrShowValue(type: eAttributeType, value: number) {
    return attrShowValue(type, value);
  }

  static type2ChineseName(type: eAttributeType) {
    return Language.propName[type] ?? '';
  }

  /** Coins a second of all shops. */
  static getBuildingTotalDollarProfit() {
    return Math.floor(BuildingUtil.getCityIncome() / 60);
  }

  /** Talents or what adds to them changed. All who show or use their strength hear of it, once a turn. */
  static changed() {
    FightUtil.forget();
    if (FightUtil.isAnnounced) return;
    FightUtil.isAnnounced = true;
    queueMicrotask(() => {
      FightUtil.isAnnounced = false;
      AppFacade.it.sendNotification(NotifyName.FIGHT_ATTR_CHANGE);
    });
  }

  private static forget() {
    FightUtil._talentFightAttribution.clear();
    FightUtil.teamSources = undefined;
  }

  /** A talent's figures if he had grown like this: what a step would bring, before it is paid for. */
  static getFiguresIf(talentRefId: number, changed: Partial<Growth>) {
    const { re } = TalentProxy;
    const talent = Object.assign(new TalentInfoVO(), re.getTalentInfoVO(talentRefId), changed);
    const team = re.talentInfoVOs.map(other => (other.talentRefId === talentRefId ? talent : other));
    return FightUtil.compute(talent, TalentAttrUtil.getTeamSources(team));
  }

  private static figuresOf(talentRefId: number): Figures {
    const known = FightUtil._talentFightAttribution.get(talentRefId);
    if (known) return known;
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId);
    if (!talent) return nobody;
    if (!FightUtil.teamSources) {
      FightUtil.teamSources = TalentAttrUtil.getTeamSources(TalentProxy.re.talentInfoVOs);
      queueMicrotask(FightUtil.forget);
    }
    const figures = FightUtil.compute(talent, FightUtil.teamSources);
    FightUtil._talentFightAttribution.set(talentRefId, figures);
    return figures;
  }

  private static compute(talent: TalentInfoVO, teamSources: ReturnType<typeof TalentAttrUtil.getTeamSources>): Figures {
    const { talentRefId } = talent;
    const base = TalentAttrUtil.getBase(talent);
    const bonuses = [...FightUtil.bonuses].map(([name, bonus]) => ({ name, set: bonus(talentRefId) }));
    const sources = [...TalentAttrUtil.getOwnSources(talent), ...teamSources(talentRefId), ...bonuses];
    const total = TalentAttrUtil.getTotal(base, sources);
    return { sources: [{ name: Language.w39, set: base }, ...sources], total, power: TalentAttrUtil.getPower(total) };
  }
}
