import { net } from '@gen/net';
import type { BattleSkillRef } from '@gen/refs';
import { BattleSkillRefMgr } from '@/data/ref/BattleSkillRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { chance } from './chance';

/** Who fights, with the figures that decide. Ranges are drawn from; shares are ten-thousandths. */
export interface Fighter {
  talentRefId: number;
  name: string;
  level: number;
  star: number;
  /** Of his own skill. */
  skillLevel: number;
  attack: readonly [low: number, high: number];
  life: readonly [low: number, high: number];
  crit: number;
  /** Against crits. */
  calm: number;
  damageAdd: number;
  damageDel: number;
}

export interface Team {
  player: net.IBattlePlayerInfo;
  fighters: readonly Fighter[];
}

/** Well-matched teams are done in so many rounds, whatever their figures. */
const ROUNDS = 3.3;
/** From this round on every blow weighs more, so that nobody fights for ever. */
const TIRED = 3;
/** In ten-thousandths of the life that the target began with: nobody falls at the first blow. */
const HEAVIEST = 5500;
const CRIT = 2;
/** A blow is over when so little of it is left. */
const SPENT = 0.25;
/** Everybody can strike lucky. */
const LUCKY = 1000;
const LUCK = [0.6, 1.4] as const;
/** A whole team has better days and worse ones. */
const SPIRIT = [0.8, 1.2] as const;
/** Whoever is so many times stronger strikes harder by this power of it: luck decides between equals. */
const SUPERIORITY = 0.5;
const SHARE = 10000;
/** A fighter uses a skill every third turn. */
const SKILL_TURNS = 3;

/** `BattleSkillRef.reach`. */
const Reach = { foe: 1, foes: 2, weakest: 3, friends: 4, self: 5 };

/** A fighter on the square. */
interface Standing {
  fighter: Fighter;
  id: string;
  side: number;
  hp: number;
  maxHp: number;
  atk: number;
  turn: number;
}

/** The same teams and the same seed give the same battle. */
export function fight(self: Team, enemy: Team, seed: number): net.ICmdBattleResultInfo {
  const battle = new Battle([self, enemy], chance(seed));
  const [ours, theirs] = battle.sides.map(side => side.map(describe));
  const reportInfo = battle.run();
  return {
    selfLineup: { player: self.player, talent: ours! },
    enemyLineup: { player: enemy.player, talent: theirs! },
    reportInfo,
    isVictory: battle.standing(0).length > 0,
  };
}

const describe = ({ id, hp, maxHp, atk, fighter }: Standing): net.IBattleTalentInfo => {
  const { name, talentRefId, level, star } = fighter;
  return { id, name, talentRefId, level, star, hp, maxHp, atk };
};

/** What a team is able to do on an average day. */
function strengthOf({ fighters }: Team) {
  const sum = (figure: 'attack' | 'life') =>
    fighters.flatMap(one => one[figure]).reduce((total, end) => total + end, 1);
  return Math.sqrt(sum('attack') * sum('life'));
}

class Battle {
  readonly sides: Standing[][];
  /** Life that a point of each side's attack takes. */
  private readonly weights: number[];
  private round = 0;

  constructor(
    teams: Team[],
    private readonly draw: () => number,
  ) {
    this.sides = teams.map(({ fighters }, side) => {
      const spirit = this.between(SPIRIT);
      return fighters.map((fighter, i) => this.enter(fighter, side, i, spirit));
    });
    const sum = (figure: 'hp' | 'atk') => this.sides.flat().reduce((total, one) => total + one[figure], 0);
    const weight = sum('hp') / sum('atk') / ROUNDS;
    const superiority = (strengthOf(teams[0]!) / strengthOf(teams[1]!)) ** SUPERIORITY;
    this.weights = [weight * superiority, weight / superiority];
  }

  run() {
    const report: net.IBattleReportInfo[] = [];
    const begins = this.draw() < 0.5 ? 1 : 0;
    while (!this.isOver) {
      this.round++;
      // The sides take turns, and so does who begins.
      const [one, other] = this.round % 2 === begins ? this.sides : this.sides.toReversed();
      const order = Array.from({ length: Math.max(one!.length, other!.length) }, (_, i) => [one![i], other![i]]);
      for (const fighter of order.flat()) {
        if (fighter && fighter.hp > 0 && !this.isOver) report.push(this.act(fighter));
      }
    }
    return report;
  }

  standing(side: number) {
    return this.sides[side]!.filter(({ hp }) => hp > 0);
  }

  private get isOver() {
    return !this.standing(0).length || !this.standing(1).length;
  }

  private between([low, high]: readonly [number, number]) {
    return low + (high - low) * this.draw();
  }

  private pick<One>(list: readonly One[]) {
    return list[Math.floor(this.draw() * list.length)]!;
  }

  private enter(fighter: Fighter, side: number, i: number, spirit: number): Standing {
    const hp = Math.max(Math.round(this.between(fighter.life)), 1);
    const atk = Math.max(Math.round(this.between(fighter.attack) * spirit), 1);
    const turn = Math.floor(this.draw() * (SKILL_TURNS - 1));
    return { fighter, id: `${'se'[side]}${i + 1}`, side, hp, maxHp: hp, atk, turn };
  }

  private act(one: Standing) {
    const skill = ++one.turn % SKILL_TURNS === 0 && this.skillOf(one.fighter);
    return skill ? this.perform(one, skill) : this.attack(one);
  }

  /** What one of them can't take reaches the next: a master among beginners is not held up by one foe at a time. */
  private attack(one: Standing): net.IBattleReportInfo {
    const foes = this.standing(1 - one.side);
    const whole = this.plainBlow(one) * this.between(LUCK);
    const atkInfo: net.IBattleAtkInfo[] = [];
    for (let rest = 1; rest > SPENT && foes.length; ) {
      const target = this.pick(foes);
      foes.splice(foes.indexOf(target), 1);
      const isCrit = this.draw() * SHARE < LUCKY + one.fighter.crit - target.fighter.calm;
      const defBeforeHp = target.hp;
      rest *= 1 - hurt(target, whole * rest * (isCrit ? CRIT : 1));
      const damage = defBeforeHp - target.hp;
      atkInfo.push({ atkId: one.id, defId: target.id, damage, defBeforeHp, defAfterHp: target.hp });
    }
    return { reportType: net.ReportType.atk, atkInfo };
  }

  private plainBlow({ atk, side, fighter }: Standing) {
    const hurry = 1 + Math.max(this.round - TIRED, 0) / 2;
    return atk * this.weights[side]! * (1 + fighter.damageAdd / SHARE) * hurry;
  }

  private perform(one: Standing, skill: BattleSkillRef): net.IBattleReportInfo {
    const life = (this.plainBlow(one) * skill.life) / 100;
    const targets = this.reached(one, skill.reach).map((target): net.IBattleEffectTargetInfo => {
      const [beforeHp, beforeAtk] = [target.hp, target.atk];
      if (life < 0) hurt(target, -life);
      else target.hp = Math.min(Math.round(target.hp + life), target.maxHp);
      target.atk = Math.max(Math.round((target.atk * (100 + skill.attack)) / 100), 1);
      const { hp: afterHp, atk: afterAtk } = target;
      const [changeHp, changeAtk] = [afterHp - beforeHp, afterAtk - beforeAtk];
      return { targetId: target.id, beforeHp, afterHp, changeHp, beforeAtk, afterAtk, changeAtk };
    });
    const level = Math.max(one.fighter.skillLevel, 1);
    const effectInfo = { casterId: one.id, skillId: skill.refId, level, targets };
    return { reportType: net.ReportType.effect, effectInfo };
  }

  /** His own, or one that everybody of his trade knows. Who is no talent has learnt none. */
  private skillOf({ talentRefId }: Fighter) {
    const talent = TalentRefMgr.it.getTalentRefById(talentRefId);
    if (!talent) return undefined;
    const own = BattleSkillRefMgr.it.getSkillRef(talentRefId)!;
    return this.pick([own, this.pick(BattleSkillRefMgr.it.getSkillsOfTrade(talent.trade))]);
  }

  private reached(one: Standing, reach: number) {
    const [friends, foes] = [this.standing(one.side), this.standing(1 - one.side)];
    if (reach === Reach.foe) return [this.pick(foes)];
    if (reach === Reach.foes) return foes;
    if (reach === Reach.friends) return friends;
    if (reach === Reach.self) return [one];
    return friends.sort((a, b) => a.hp / a.maxHp - b.hp / b.maxHp).slice(0, 1);
  }
}

/** Answers which part of the damage the target has taken. */
function hurt(target: Standing, damage: number) {
  const { hp, maxHp, fighter } = target;
  const felt = Math.max(Math.round((damage * SHARE) / (SHARE + fighter.damageDel)), 1);
  const taken = Math.min(felt, Math.ceil((maxHp * HEAVIEST) / SHARE), hp);
  target.hp -= taken;
  return taken / felt;
}
