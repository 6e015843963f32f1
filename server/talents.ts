import { net } from '@gen/net';
import { eAttributeType } from '@/data/constants';
import type { FightAttributionVO } from '@/game/view/fight/FightAttributionVO';
import { type AttrSource, type GrownTalent, TalentAttrUtil } from '@/game/view/talent/TalentAttrUtil';
import type { Stationed } from '@/game/view/talent/talentIncome';
import { forReading } from './engine/Remembered';
import type { Player } from './Player';

type Bonus = (player: Player, talentRefId: number) => FightAttributionVO;

const bonuses = new Map<string, Bonus>();
const teamBonuses = new Map<string, (player: Player) => FightAttributionVO>();

/** A feature adds to talents' attributes. Its client side adds the same by `FightUtil.addSource`. */
export const onTalentAttrs = (name: string, bonus: Bonus) => bonuses.set(name, bonus);
/** The same for what all of a player's talents have alike: it is worked out once for them. */
export const onTeamAttrs = (name: string, bonus: (player: Player) => FightAttributionVO) =>
  teamBonuses.set(name, bonus);

/** The pet or vehicle that goes with a talent, as his record names it; 0 for none. */
export function idWith(player: Player, kind: 'pets' | 'vehicles', talentRefId: number) {
  const all = forReading(() => Object.entries<{ talentRefId: number }>(player[kind]));
  return Number(all.find(([, one]) => one.talentRefId === talentRefId)?.[0] ?? 0);
}

/** The figures of a player's talents as they are at this moment. */
export class TalentTeam {
  /** Who is in the battle line-up. */
  readonly lineUp: number[];
  private readonly members: ReadonlyMap<number, GrownTalent>;
  private readonly sourcesOf: ReturnType<typeof TalentAttrUtil.getTeamSources>;
  private readonly shared: AttrSource[];
  private readonly known = new Map<number, FightAttributionVO>();

  constructor(private readonly one: Player) {
    const { talents } = one;
    const team = Object.entries(talents).map(([id, talent]) => ({ talentRefId: Number(id), ...talent }));
    this.members = new Map(team.map(talent => [talent.talentRefId, talent]));
    this.sourcesOf = TalentAttrUtil.getTeamSources(team);
    this.shared = [...teamBonuses].map(([name, bonus]) => ({ name, set: bonus(one) }));
    this.lineUp = team.filter(({ onBattle }) => onBattle).map(({ talentRefId }) => talentRefId);
  }

  /** What he has by himself, and all that adds to it. */
  readonly partsOf = (talentRefId: number) => {
    const talent = this.members.get(talentRefId)!;
    const own = [...TalentAttrUtil.getOwnSources(talent), ...this.sourcesOf(talentRefId), ...this.shared];
    const others = [...bonuses].map(([name, bonus]) => ({ name, set: bonus(this.one, talentRefId) }));
    return { base: TalentAttrUtil.getBase(talent), sources: [...own, ...others] };
  };

  attrsOf(talentRefId: number) {
    let attrs = this.known.get(talentRefId);
    if (!attrs) {
      const { base, sources } = this.partsOf(talentRefId);
      attrs = TalentAttrUtil.getTotal(base, sources);
      this.known.set(talentRefId, attrs);
    }
    return attrs;
  }

  readonly powerOf = (talentRefId: number) => TalentAttrUtil.getPower(this.attrsOf(talentRefId));

  /** 势力 of the line-up. */
  get power() {
    return this.lineUp.reduce((total, id) => total + this.powerOf(id), 0);
  }

  /** For the shop that he is stationed in. */
  stationed(talentRefId: number): Stationed {
    const skills = this.members.get(talentRefId)!.skillInfos;
    return {
      talentRefId,
      operate: this.attrsOf(talentRefId).getAttrVOByType(eAttributeType.operate).attrNum,
      buildingSkill: skills.find(skill => skill.skillType === net.CmdTalentSkillType.buildingSkill)?.level ?? 0,
    };
  }
}

export const talentTeam = (player: Player) => new TalentTeam(player);
