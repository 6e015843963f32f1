/*
 * Draws new talents by chance, against tickets or free once in a while. drawTalent first settles
 * the grade, with a counter of misses for each type, and then picks a person of that grade, where
 * wishes weigh more. TalentRecruit makes all its draws before anyone joins, because the first draw
 * and the announcements depend on who was there before. Wishes stay in recruiting, while
 * recruitedToday remembers which of them came today.
 */
import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { TalentRecruitRefMgr } from '@/data/ref/TalentRecruitRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { drawPrize, timesOf } from '@/game/view/draw/drawRules';
import {
  candidates,
  FREE_EVERY_MS,
  recruitPool,
  ticketsForDiamonds,
  WISH_WEIGHT,
  WISHES,
} from '@/game/view/talentRecruit/recruitRules';
import { draw } from '@/qj/util/chance';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { post } from '../chat/channels';
import { ofToday } from '../days';
import { type Door, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { countOf, tally } from '../stats';
import { payDraws, ticketsPaid } from './draw';
import { joinTalent } from './talent';

const { RollingAndWorld } = net.ChatChannel;
const { zeroPoint } = TimerUtils;
const TICKET = 0;
/** People of this grade are the talk of the city when they come. */
const RAREST = 5;
/** The first promise is kept sooner: nobody waits twenty times for the first star of his city. */
const HEAD_START = 10;

/**
 * The index in misses is the recruit type, so the ticket pool, type 0, starts at 10 and the other
 * at 0.
 */
const state = {
  recruiting: { freeTime: 0, misses: [HEAD_START, 0], wishIds: [] as number[] },
  recruitedToday: ofToday({ recruitedIds: [] as number[] }),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/**
 * Both times fall back to the same midnight on the day of registration, which is what the flag
 * tells.
 */
const ticketsADay = ({ now, registerTime }: Player) => ticketsForDiamonds(zeroPoint(now) === zeroPoint(registerTime));

function describe(player: Player): net.ICmdTalentRecruitState {
  const { recruiting, recruitedToday } = player;
  // An allowance of 50 with 20 already paid for today leaves 30.
  const ticketsLeft = ticketsADay(player) - ticketsPaid(player, recruitPool(TICKET).key);
  return { ...recruiting, recruitedIds: recruitedToday.recruitedIds, ticketsLeft };
}

/** Who may come to him: also a partner or a wish whom his level would not bring yet. */
const visitors = ({ level, talents, recruiting }: Pick<Player, 'level' | 'talents' | 'recruiting'>) =>
  candidates(level, [...Object.keys(talents).map(Number), ...recruiting.wishIds]);

/** Who comes next. Wishes change who of a grade comes, not which grade. The first one ever is nobody he knows. */
export function drawTalent(player: Parameters<typeof visitors>[0], type: number, isFirst = false) {
  const { misses, wishIds } = player.recruiting;
  const drawn = drawPrize(recruitPool(type), misses[type]!);
  // Stored at once, since several draws in a row each continue from the counter that the one
  // before has left.
  misses[type] = drawn.misses;
  const people = visitors(player).filter(talent => talent.order === drawn.prize.grade);
  const strangers = people.filter(({ refId }) => !player.talents[refId]);
  // If he already knows everybody of the grade, the first draw falls back to all of them, so the
  // choice isn't narrowed to nobody.
  const guests = isFirst && strangers.length ? strangers : people;
  // If WISH_WEIGHT were 5, one wish among six guests would weigh 5 against 5 for the others
  // together and come half the time.
  return draw(guests, ({ refId }) => (wishIds.includes(refId) ? WISH_WEIGHT : 1)).refId;
}

const door: Door = {
  fnId: eOpenRefId.talentRecruit,
  looks: ['TalentRecruitInfo'],
  others: { TalentRecruitWish: eOpenRefId.talentRecruitWish },
};

export const talentRecruit = feature(door, state, {
  TalentRecruitInfo: player => ({ state: describe(player) }),

  TalentRecruit(player, { type, costType }) {
    const { recruiting, recruitedToday } = player;
    if (!TalentRecruitRefMgr.it.getRecruitRef(type)) refuse(ResultCode.badRequest);
    const times = timesOf(costType);
    if (costType === net.WishTreeCostType.FreeSummon) {
      if (type !== TICKET || player.now < recruiting.freeTime) refuse(ResultCode.recruitNotFree);
      // The next free draw counts from this one, not from the moment it became free.
      recruiting.freeTime = player.now + FREE_EVERY_MS;
    } else payDraws(player, { ...recruitPool(type), paidADay: ticketsADay(player) }, times);
    // Has to be read before the tally below raises the count. Of several draws at once, just the
    // one with index 0 is treated as the first.
    const isFirst = !countOf(player, 'talentRecruits');
    const drawn = Array.from({ length: times }, (_, i) => drawTalent(player, type, isFirst && !i));
    const wished = drawn.filter(refId => recruiting.wishIds.includes(refId));
    // The set keeps a wish that came twice from being listed twice.
    recruitedToday.recruitedIds = [...new Set([...recruitedToday.recruitedIds, ...wished])];
    tally(player, 'talentRecruits', times);
    // Runs before joinTalent, which would make everybody look known. The set announces someone
    // drawn twice a single time.
    for (const refId of new Set(drawn)) {
      const { name, order } = TalentRefMgr.it.getTalentRefById(refId)!;
      if (order === RAREST && !player.talents[refId]) post(player, RollingAndWorld, 'recruit', player.nickname, name);
    }
    // The draws join in turn: of a new talent drawn twice, the first enters service and the second
    // brings fragments.
    return { reward: drawn.flatMap(refId => joinTalent(player, refId)), state: describe(player) };
  },

  TalentRecruitWish(player, { refId, wished }) {
    const { recruiting, recruitedToday } = player;
    // Leaving out refId first means that repeating a wish neither doubles it nor counts against
    // the limit.
    const others = recruiting.wishIds.filter(id => id !== refId);
    if (wished) {
      if (!visitors(player).some(talent => talent.refId === refId)) refuse(ResultCode.badRequest);
      if (others.length >= WISHES) refuse(ResultCode.wishesFull);
    } else if (recruitedToday.recruitedIds.includes(refId)) refuse(ResultCode.wishFulfilled);
    recruiting.wishIds = wished ? [...others, refId] : others;
    return { state: describe(player) };
  },
});
