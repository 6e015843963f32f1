import type { net } from '@gen/net';
import { eAttributeType } from '@/data/constants';
import { Language } from '@/data/Language';
import { FettersSkillRefMgr } from '@/data/ref/FettersSkillRefMgr';
import {
  TalentAureoleRefMgr,
  TalentPotentialRefMgr,
  TalentProficiencyRefMgr,
  TalentSkillTypeRefMgr,
  TalentStudyRefMgr,
} from '@/data/ref/TalentGrowthRefs';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { TalentStarRefMgr } from '@/data/ref/TalentStarRefMgr';
import { FightAttributionVO } from '../fight/FightAttributionVO';

// The formulas of a talent's figures, the same for the server that pays and fights and the screens that explain.

/** How far a talent has grown: the server's saved record and the wire's are both of this form. */
export interface Growth {
  level: number;
  /** His row in the star table. */
  starRefId: number;
  studyInfo: net.ICmdStudyInfo;
  trainingInfo: net.ICmdTrainingInfo[];
  skillInfos: net.ICmdTalentSkillInfo[];
  aureoles: net.ICmdTalentAureole[];
  potentialStep: number;
  proficiencyLevel: number;
  bookLevel: number;
}

export interface GrownTalent extends Growth {
  talentRefId: number;
}

/** Where attributes come from. Features add theirs by `FightUtil.addSource` and, on the server, `onTalentAttrs`. */
export interface AttrSource {
  name: string;
  set: FightAttributionVO;
}

const { operate, minAtk, maxAtk, minHp, maxHp, crit, def, damageAdd, damageDel } = eAttributeType;
/** Each level adds a tenth of what he came with. */
const PER_LEVEL = 10;
/** What a point of each attribute is worth in power. The two ends of a range count half each. */
const WORTH = [
  [operate, 1],
  [minAtk, 5],
  [maxAtk, 5],
  [minHp, 0.5],
  [maxHp, 0.5],
] as const;
const SHARES = [crit, def, damageAdd, damageDel];
/** What an entry of the talent book gives everybody, by grade and level, in ten-thousandths. */
const BOOK_RATIO = [0, 10, 15, 20, 30, 40];

const parsed = new Map<string, FightAttributionVO>();
/** A cell's set; shared, so it is only read. */
const cell = (text: string) => {
  if (!parsed.has(text)) parsed.set(text, FightAttributionVO.parseByArr(text));
  return parsed.get(text)!;
};
const none = new FightAttributionVO();
const everything = (ratio: number) => {
  const set = new FightAttributionVO();
  for (const [type] of WORTH) set.add(type, 0, ratio);
  return set;
};

const bookRatio = ({ talentRefId, bookLevel }: Pick<GrownTalent, 'talentRefId' | 'bookLevel'>) =>
  BOOK_RATIO[TalentRefMgr.it.getTalentRefById(talentRefId)!.order]! * bookLevel;

/** What an entry of the talent book gives, in words. */
export const bookText = (talent: Parameters<typeof bookRatio>[0]) =>
  `全体伙伴 经营 攻击 生命 +${bookRatio(talent) / 100}%`;

const potentials = [none];
/** What all lit points of the star maps give together. */
function potentialUpTo(step: number) {
  for (let next = potentials.length; next <= step; next++) {
    const { effect } = TalentPotentialRefMgr.it.getPotentialRef(next)!;
    potentials.push(new FightAttributionVO().addTo(potentials[next - 1]!).addTo(cell(effect)));
  }
  return potentials[step]!;
}

export class TalentAttrUtil {
  /** 资质, in per cent of what is usual. */
  static getQualification({ talentRefId, proficiencyLevel }: Pick<GrownTalent, 'talentRefId' | 'proficiencyLevel'>) {
    const { order } = TalentRefMgr.it.getTalentRefById(talentRefId)!;
    return 90 + 10 * order + TalentProficiencyRefMgr.it.getProficiencyRef(proficiencyLevel)!.qualification;
  }

  /** What he has by himself: born with, grown by level and aptitude. */
  static getBase(talent: Pick<GrownTalent, 'talentRefId' | 'level' | 'proficiencyLevel'>) {
    const ref = TalentRefMgr.it.getTalentRefById(talent.talentRefId)!;
    const growth = ((PER_LEVEL + talent.level - 1) / PER_LEVEL) * (TalentAttrUtil.getQualification(talent) / 100);
    const grown = (value: number) => Math.floor(value * growth);
    return new FightAttributionVO()
      .add(operate, grown(ref.operate))
      .add(minAtk, grown(ref.atk * 0.8))
      .add(maxAtk, grown(ref.atk * 1.2))
      .add(minHp, grown(ref.hp * 0.8))
      .add(maxHp, grown(ref.hp * 1.2));
  }

  /** What he has learnt. */
  static getOwnSources(talent: GrownTalent): AttrSource[] {
    const star = TalentStarRefMgr.it.getTalentStarRef2ById(talent.talentRefId, talent.starRefId);
    const training = new FightAttributionVO();
    for (const { attr, value } of talent.trainingInfo) training.add(attr as number, value);
    const aureoles = new FightAttributionVO();
    for (const { refId, level } of talent.aureoles) {
      aureoles.addTo(cell(TalentAureoleRefMgr.it.getAureoleRef(refId)!.effect), level);
    }
    const skills = new FightAttributionVO();
    for (const { skillType, level } of talent.skillInfos) {
      skills.addTo(cell(TalentSkillTypeRefMgr.it.getTypeRef(skillType)!.effect), level);
    }
    return [
      { name: Language.w31, set: cell(star?.effect ?? '') },
      { name: '研读', set: cell(TalentStudyRefMgr.it.getStudyRef(talent.studyInfo.studyLevel)!.effect) },
      { name: Language.w34, set: training },
      { name: '潜能', set: potentialUpTo(talent.potentialStep) },
      { name: Language.w32, set: aureoles },
      { name: Language.w44, set: skills },
    ];
  }

  /** What an entry of the talent book gives to everybody. */
  static getBookSet(talent: Pick<GrownTalent, 'talentRefId' | 'bookLevel'>) {
    return everything(bookRatio(talent));
  }

  /** What the talents of a player do for one another: the book for everybody, bonds for those whom they join. */
  static getTeamSources(team: readonly Pick<GrownTalent, 'talentRefId' | 'bookLevel'>[]) {
    const book = everything(team.reduce((sum, talent) => sum + bookRatio(talent), 0));
    const owned = new Set(team.map(({ talentRefId }) => talentRefId));
    const bonds = new Map<number, FightAttributionVO>();
    for (const { condition, effect } of FettersSkillRefMgr.it.getAllRefs()) {
      if (!condition.every(id => owned.has(id))) continue;
      for (const id of condition) bonds.set(id, (bonds.get(id) ?? new FightAttributionVO()).addTo(cell(effect)));
    }
    return (talentRefId: number): AttrSource[] => [
      { name: Language.w38, set: book },
      { name: Language.w43, set: bonds.get(talentRefId) ?? none },
    ];
  }

  /** Shares raise what he has by himself, amounts come on top. */
  static getTotal(base: FightAttributionVO, sources: readonly AttrSource[]) {
    const flat = new FightAttributionVO();
    for (const { set } of sources) flat.addTo(set);
    const total = new FightAttributionVO();
    for (const { attrRefId, attrNum, tenThousand } of flat.attrs) {
      const own = base.getAttrVOByType(attrRefId).attrNum;
      if (attrRefId >= crit) total.add(attrRefId, 0, tenThousand);
      else total.add(attrRefId, Math.floor((own * (10000 + tenThousand)) / 10000 + attrNum));
    }
    return total;
  }

  /** 势力: attributes by their worth, raised by crit and the like. */
  static getPower(total: FightAttributionVO) {
    const worth = WORTH.reduce((sum, [type, worth]) => sum + total.getAttrVOByType(type).attrNum * worth, 0);
    const shares = SHARES.reduce((sum, type) => sum + total.getAttrVOByType(type).tenThousand, 0);
    return Math.floor((worth * (10000 + shares)) / 10000);
  }
}
