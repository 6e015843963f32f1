import type { net } from '@gen/net';
import type { DramaActRef, DramaRef } from '@gen/refs';
import { Language } from '@/data/Language';
import { BuildingStarNewRankRefMgr } from '@/data/ref/BuildingStarNewRankRefMgr';
import { DramaRefMgr } from '@/data/ref/DramaRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { lookScores } from '@/game/view/dress/dressRules';

type Partner = net.ICmdBuildingStarNewPartner;
type Scheme = Pick<net.ICmdBuildingStarNewScheme, 'clothingRefId' | 'partner'>;

/** The servers whose players meet in an audition. */
export const CITIES = [1, 2, 3, 5];
/** So many partners work backstage. */
export const TEAM = 5;
export const STAMINA = 10;
export const STARS = 3;

/** By their ids from 1 on. */
export const PERSONALITIES = [Language.x160, Language.x161, Language.x162];
/** What people of a trade are like, in the order of the trades. */
const OF_TRADE = [[1], [1, 2], [2, 3], [3], [2, 3], [1, 3], [2], [1, 2]];

/** What a point of the dressing room counts on the stage. */
export const POINTS = 10;
const MATCH = 200;
const STAR = 50;
const QUALITY = 30;

const idsOf = (cell: string) => cell.split('#').map(Number);
export const stylesOf = ({ styles }: DramaRef) => idsOf(styles);
export const wantedPersonalities = ({ personalities }: DramaRef) => idsOf(personalities);
export const personalitiesOf = (talentRefId: number) =>
  OF_TRADE[TalentRefMgr.it.getTalentRefById(talentRefId)!.trade - 1]!;

/** The clothes of a scheme count by the styles that the drama asks for. */
export function clothingScore(look: readonly number[], drama: DramaRef) {
  const scores = lookScores(look);
  return POINTS * stylesOf(drama).reduce((sum, style) => sum + scores[style - 1]!, 0);
}

/** What somebody adds backstage, in hundredths of a per cent: stars and quality help those whose nature fits. */
export function partnerBonus({ talentRefId, star }: Partner, drama: DramaRef) {
  const wanted = wantedPersonalities(drama);
  const matches = personalitiesOf(talentRefId).filter(one => wanted.includes(one)).length;
  const { order } = TalentRefMgr.it.getTalentRefById(talentRefId)!;
  return matches ? matches * MATCH + star * STAR + order * QUALITY : order * QUALITY;
}

export function judgeScheme({ clothingRefId, partner }: Scheme, drama: DramaRef) {
  const clothing = clothingScore(clothingRefId ?? [], drama);
  const percent = (partner ?? []).reduce((sum, one) => sum + partnerBonus(one, drama), 0);
  return {
    clothingScore: clothing,
    partnerPercent: percent,
    totalScore: Math.round(clothing * (1 + percent / 10_000)),
  };
}

const EXTRAS = ['一棵树', '会动的树', '半朵云', '路人甲', '路人乙', '一扇门', '打呼的观众', '没台词的猫'];

/** Who plays what: the drama's own roles first, then those whom every play needs. */
export function roleName(drama: DramaRef, rank: number) {
  const ref = BuildingStarNewRankRefMgr.it.getRef(rank);
  if (!ref) return Language.x183;
  const role = DramaRefMgr.it.getRoles(drama.refId)[ref.difficulty - 1];
  return ref.difficulty === rank && role ? role.name : EXTRAS[rank % EXTRAS.length]!;
}

const PASSING = [2000, 6000, 10_000, 15_000];
const STAR_STEP = 0.3;

/** What the audience expects of an act. */
export const passingScore = ({ refId, drama }: DramaActRef) =>
  PASSING[DramaRefMgr.it.getActs(drama).findIndex(act => act.refId === refId)]!;

/** 0 for an act that has failed. */
export const starsOf = (act: DramaActRef, score: number) =>
  Math.max(0, Math.min(STARS, 1 + Math.floor((score / passingScore(act) - 1) / STAR_STEP)));

const LEADS = 6;
/** The greater the role, the more of the applause is his. */
export const roleBonus = (rank: number) => (rank > 0 && rank <= LEADS ? 1 + (LEADS + 1 - rank) * 0.05 : 1);
