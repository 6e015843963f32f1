import { net } from '@gen/net';
import type { eAttributeType } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { AppFacade } from '@/qj/facade/AppFacade';
import { Scope } from '@/qj/util/Scope';
import { type AttrSource, type GrownTalent, type Growth, TalentAttrUtil } from '../talent/TalentAttrUtil';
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
  /** Those in the player's service, by their rows. `TalentProxy` keeps them. */
  static talents: ReadonlyMap<number, net.CmdTalentInfo> = new Map();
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
    Scope.onEnd(() => FightUtil.bonuses.delete(name));
  }

  /** What the talents of the battle line-up are worth together. */
  static getTotalTalentPower() {
    const lineUp = [...FightUtil.talents.values()].filter(({ onBattle }) => onBattle);
    return lineUp.reduce((sum, { talentRefId }) => sum + FightUtil.getTalentPower(talentRefId), 0);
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
    const talent = Object.assign(new net.CmdTalentInfo(), FightUtil.talents.get(talentRefId), changed);
    const team = new Map(FightUtil.talents).set(talentRefId, talent);
    return FightUtil.compute(talent, TalentAttrUtil.getTeamSources([...team.values()]));
  }

  private static figuresOf(talentRefId: number): Figures {
    const known = FightUtil._talentFightAttribution.get(talentRefId);
    if (known) return known;
    const talent = FightUtil.talents.get(talentRefId);
    if (!talent) return nobody;
    if (!FightUtil.teamSources) {
      FightUtil.teamSources = TalentAttrUtil.getTeamSources([...FightUtil.talents.values()]);
      queueMicrotask(FightUtil.forget);
    }
    const figures = FightUtil.compute(talent, FightUtil.teamSources);
    FightUtil._talentFightAttribution.set(talentRefId, figures);
    return figures;
  }

  private static compute(talent: GrownTalent, teamSources: ReturnType<typeof TalentAttrUtil.getTeamSources>): Figures {
    const { talentRefId } = talent;
    const base = TalentAttrUtil.getBase(talent);
    const bonuses = [...FightUtil.bonuses].map(([name, bonus]) => ({ name, set: bonus(talentRefId) }));
    const sources = [...TalentAttrUtil.getOwnSources(talent), ...teamSources(talentRefId), ...bonuses];
    const total = TalentAttrUtil.getTotal(base, sources);
    return { sources: [{ name: Language.w39, set: base }, ...sources], total, power: TalentAttrUtil.getPower(total) };
  }
}
