import { net } from '@gen/net';
import { eAttributeType } from '@/data/constants';
import type { FightAttributionVO } from '@/game/view/fight/FightAttributionVO';
import { TalentAttrUtil } from '@/game/view/talent/TalentAttrUtil';
import type { Stationed } from '@/game/view/talent/talentIncome';
import type { TalentState } from './features/talent';
import type { Player } from './Player';

type Bonus = (player: Player, talentRefId: number) => FightAttributionVO;

const bonuses = new Map<string, Bonus>();
const teamBonuses = new Map<string, (player: Player) => FightAttributionVO>();

/** A feature adds to talents' attributes. Its client side adds the same by `FightUtil.addSource`. */
export const onTalentAttrs = (name: string, bonus: Bonus) => bonuses.set(name, bonus);
/** The same for what all of a player's talents have alike: it is worked out once for them. */
export const onTeamAttrs = (name: string, bonus: (player: Player) => FightAttributionVO) =>
  teamBonuses.set(name, bonus);

/** The figures of a player's talents as they are at this moment. */
export function talentTeam(one: Player) {
  const { talents } = one as Player & TalentState;
  const team = Object.entries(talents).map(([id, talent]) => ({ talentRefId: Number(id), ...talent }));
  const members = new Map(team.map(talent => [talent.talentRefId, talent]));
  const sourcesOf = TalentAttrUtil.getTeamSources(team);
  const shared = [...teamBonuses].map(([name, bonus]) => ({ name, set: bonus(one) }));

  /** What he has by himself, and all that adds to it. */
  function partsOf(talentRefId: number) {
    const talent = members.get(talentRefId)!;
    const own = [...TalentAttrUtil.getOwnSources(talent), ...sourcesOf(talentRefId), ...shared];
    const others = [...bonuses].map(([name, bonus]) => ({ name, set: bonus(one, talentRefId) }));
    return { base: TalentAttrUtil.getBase(talent), sources: [...own, ...others] };
  }

  const known = new Map<number, FightAttributionVO>();
  function attrsOf(talentRefId: number) {
    let attrs = known.get(talentRefId);
    if (!attrs) {
      const { base, sources } = partsOf(talentRefId);
      attrs = TalentAttrUtil.getTotal(base, sources);
      known.set(talentRefId, attrs);
    }
    return attrs;
  }

  const powerOf = (talentRefId: number) => TalentAttrUtil.getPower(attrsOf(talentRefId));
  const sum = (talentRefIds: number[]) => talentRefIds.reduce((total, id) => total + powerOf(id), 0);
  const lineUp = team.filter(({ onBattle }) => onBattle).map(({ talentRefId }) => talentRefId);
  return {
    partsOf,
    attrsOf,
    powerOf,
    /** Who is in the battle line-up. */
    lineUp,
    /** 势力 of the line-up. */
    get power() {
      return sum(lineUp);
    },
    /** For the shop that he is stationed in. */
    stationed(talentRefId: number): Stationed {
      const skills = members.get(talentRefId)!.skillInfos;
      return {
        talentRefId,
        operate: attrsOf(talentRefId).getAttrVOByType(eAttributeType.operate).attrNum,
        buildingSkill: skills.find(skill => skill.skillType === net.CmdTalentSkillType.buildingSkill)?.level ?? 0,
      };
    },
  };
}

export type TalentTeam = ReturnType<typeof talentTeam>;
