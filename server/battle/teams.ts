import { net } from '@gen/net';
import { eAttributeType } from '@/data/constants';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { TalentStarRefMgr } from '@/data/ref/TalentStarRefMgr';
import type { FightAttributionVO } from '@/game/view/fight/FightAttributionVO';
import { TalentAttrUtil } from '@/game/view/talent/TalentAttrUtil';
import type { Player } from '../Player';
import { type TalentTeam, talentTeam } from '../talents';
import type { Fighter, Team } from './fight';

const { minAtk, maxAtk, minHp, maxHp, crit, def, damageAdd, damageDel } = eAttributeType;
/** So many stand on the square. Those behind them lend them their strength. */
const PLACES = 5;

function figures(attrs: FightAttributionVO, times: number) {
  const amount = (type: eAttributeType) => attrs.getAttrVOByType(type).attrNum * times;
  const share = (type: eAttributeType) => attrs.getAttrVOByType(type).tenThousand;
  return {
    attack: [amount(minAtk), amount(maxAtk)],
    life: [amount(minHp), amount(maxHp)],
    crit: share(crit),
    calm: share(def),
    damageAdd: share(damageAdd),
    damageDel: share(damageDel),
  } satisfies Partial<Fighter>;
}

const sum = (powers: readonly { power: number }[]) => powers.reduce((total, { power }) => total + power, 0);

/** A player's line-up as it is now: the strongest stand in front, or those whom he sends. */
export function teamOf(one: Player, sent?: readonly number[]): Team {
  const team = talentTeam(one);
  const lineUp = team.lineUp.map(id => ({ id, power: team.powerOf(id) })).sort((a, b) => b.power - a.power);
  const front = sent ? lineUp.filter(({ id }) => sent.includes(id)) : lineUp.slice(0, PLACES);
  return describe(one, team, front, sum(lineUp));
}

/** Some of his people on their own, whether they are in the line-up or not. */
export function squadOf(one: Player, talentRefIds: readonly number[]): Team {
  const team = talentTeam(one);
  const squad = talentRefIds.map(id => ({ id, power: team.powerOf(id) }));
  return describe(one, team, squad, sum(squad));
}

/** The same people, so many times as strong. */
export const strengthened = ({ player, fighters }: Team, times: number): Team => ({
  player: { ...player, power: Math.round(player.power * times) },
  fighters: fighters.map(one => ({
    ...one,
    attack: [one.attack[0] * times, one.attack[1] * times],
    life: [one.life[0] * times, one.life[1] * times],
  })),
});

function describe(one: Player, team: TalentTeam, front: readonly { id: number; power: number }[], power: number): Team {
  const { talents } = one;
  const { playerId, nickname, identityRefId, level, playerPersonality } = one;
  const avatar = playerPersonality.find(({ type }) => type === net.CmdPlayerPersonalityType.avatar)?.refId ?? 1;
  return {
    player: {
      ...{ playerId, serverId: one.world.serverId, nickname, power, identityRefId },
      ...{ figure: `${avatar}`, level, playerPersonality },
    },
    fighters: front.map(({ id }) => {
      const { level, skillInfos, starRefId } = talents[id]!;
      const skill = skillInfos.find(({ skillType }) => skillType === net.CmdTalentSkillType.battleSkill);
      return {
        talentRefId: id,
        name: TalentRefMgr.it.getTalentRefById(id)!.name,
        level,
        star: TalentStarRefMgr.it.getTalentStarRef2ById(id, starRefId)!.star,
        skillLevel: skill?.level ?? 0,
        ...figures(team.attrsOf(id), power / sum(front)),
      };
    }),
  };
}

export interface Made {
  nickname: string;
  /** The avatar of his head. */
  figure: number;
  level: number;
  /** 势力 of all of them together: a player's team of the same strength wins half of the time. */
  power: number;
  talentRefIds: readonly number[];
  /** Nobody's rank when nothing is said: whom the city knows needs none. */
  identityRefId?: number;
  /** For somebody of a neighbouring town. */
  playerId?: number;
  serverId?: number;
  playerPersonality?: net.ICmdPlayerPersonality[];
}

/** An opponent who is no player: somebody at the end of a chapter, a customer, a boss. */
export function madeTeam({ talentRefIds, power, figure, identityRefId = 0, ...made }: Made): Team {
  const { nickname, level, playerId = 0, serverId = 1, playerPersonality } = made;
  const isTalent = (id: number) => !!TalentRefMgr.it.getTalentRefById(id);
  return {
    player: { playerId, serverId, nickname, power, identityRefId, figure: `${figure}`, level, playerPersonality },
    fighters: talentRefIds.map(talentRefId => {
      // Somebody whom nobody can hire fights like one of his people.
      const model = isTalent(talentRefId) ? talentRefId : talentRefIds.find(isTalent)!;
      const attrs = TalentAttrUtil.getBase({ talentRefId: model, level: 1, proficiencyLevel: 0 });
      return {
        ...{ talentRefId, level, star: 0, skillLevel: 0 },
        name: TalentRefMgr.it.getTalentRefById(talentRefId)?.name ?? nickname,
        ...figures(attrs, power / talentRefIds.length / TalentAttrUtil.getPower(attrs)),
      };
    }),
  };
}
