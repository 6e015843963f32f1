/*
 * Checks the growth figures against worked examples, and the reading of attribute cells. `figures`
 * takes each example along the same path: base set, own and team sources, then total and power.
 * The tables are loaded first, since the growth figures are worked out from them.
 */
import { beforeAll, expect, test } from 'vitest';
import { eAttributeType } from '@/data/constants';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { FightAttributionVO } from '../fight/FightAttributionVO';
import { type GrownTalent, TalentAttrUtil } from './TalentAttrUtil';

const { operate, minAtk, maxAtk, crit } = eAttributeType;

/**
 * The starting point of the examples: each spreads it and changes one field, so that a difference
 * in the result belongs to that field.
 */
const fresh: GrownTalent = {
  talentRefId: 300002,
  level: 1,
  starRefId: 0,
  studyInfo: { studyLevel: 0, studyStep: 0, studyStepFailure: 0 },
  trainingInfo: [],
  skillInfos: [],
  aureoles: [],
  potentialStep: 0,
  proficiencyLevel: 0,
  bookLevel: 0,
};

/**
 * By default the team is the talent alone, so a bond that needs a second person adds nothing.
 */
function figures(talent: GrownTalent, team = [talent]) {
  const sources = [...TalentAttrUtil.getOwnSources(talent), ...TalentAttrUtil.getTeamSources(team)(talent.talentRefId)];
  const total = TalentAttrUtil.getTotal(TalentAttrUtil.getBase(talent), sources);
  return { operate: total.getAttrVOByType(operate).attrNum, power: TalentAttrUtil.getPower(total) };
}

beforeAll(loadTablesFromDisk);

test('figures of worked examples', () => {
  // Born with 700 operate, 60 attack and 840 life, aptitude 110.
  expect(figures(fresh)).toEqual({ operate: 770, power: 770 + 5 * (52 + 79) + (739 + 1108) / 2 - 0.5 });
  // Ten levels more double the 770 of level 1.
  expect(figures({ ...fresh, level: 11 }).operate).toBe(1540);
  expect(figures({ ...fresh, trainingInfo: [{ attr: 1, value: 100 }] }).operate).toBe(870);
  // A full star: 800 on top, and a tenth of his own.
  expect(figures({ ...fresh, starRefId: 5 }).operate).toBe(770 + 77 + 800);
  // A bond with his father: ten per cent, as soon as both are here.
  expect(figures(fresh, [fresh, { ...fresh, talentRefId: 300057 }]).operate).toBe(847);
});

test('sets read from cells have an entry for everything', () => {
  // Three types are given; `operate` is not among them and still has an entry, of 0.
  const set = FightAttributionVO.parseByArr('2:80,3:120:500,6:0:300');
  expect(set.getAttrVOByType(operate).attrNum).toBe(0);
  expect(set.getNotEmptyAttributions().map(({ attrRefId }) => attrRefId)).toEqual([minAtk, maxAtk, crit]);
  // Called twice to show that the ratio counts once: 120 and 500 in ten thousand make 126, however
  // often it is asked for.
  set.calculateSelfRatio().calculateSelfRatio();
  expect(set.getAttrVOByType(maxAtk)).toMatchObject({ attrNum: 126, minRefId: minAtk });
  expect(set.getAttrVOByType(crit).getShowValue()).toBe('3%');
});
