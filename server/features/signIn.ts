/*
 * Runs two sign-in calendars: presents for the first seven days, and a monthly calendar that opens
 * once those are claimed. Claiming an early present also signs the current day in the month, so
 * the later calendar does not show it as missed. A monthly sign-in is chosen from `SIGN` by its
 * type, whose handler checks, records the day and returns the reward for `MonthSignIn` to grant. A
 * payment earns the day's reward a second time, and dawn mails it if it was not collected.
 */
import { CmdCode } from '@gen/net';
import { eReceiveStatus } from '@/data/constants';
import { MonthSignInRefMgr, SevenSignRefMgr } from '@/data/ref/WelfareRefs';
import { dateOf, MAKE_UP_COST, monthOf, SignType } from '@/game/view/welfare/calendarRules';
import { onDawn } from '../days';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { countOf, onStat } from '../stats';
import { sendEmail } from './email';
import { suitCell } from './suit';

const state = {
  /** Of the first seven days, those whose reward was claimed. */
  sevenDays: [] as number[],
  monthSign: {
    month: 0,
    days: [] as number[],
    /** Of them those on which he took one of the first seven presents instead of the calendar's. */
    welcomed: [] as number[],
    /** The day on which he has paid something, and whether he took that day's row once more. */
    paidDay: 0,
    isPaidTaken: false,
  },
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/** The calendar of the month in which the player is. */
function calendarOf({ monthSign, now }: Player) {
  const month = monthOf(now);
  // The month is renewed when somebody first asks in it, not by a timer. Code that needs the
  // current month must therefore come through here before touching `monthSign`.
  if (monthSign.month !== month)
    Object.assign(monthSign, { month, days: [], welcomed: [], paidDay: 0, isPaidTaken: false });
  return monthSign;
}

const today = ({ now }: Player) => dateOf(now).day;

/** The calendar follows on the first seven days. Until then each of them signs it, too. */
const hasCalendar = ({ sevenDays }: Player) => sevenDays.length >= SevenSignRefMgr.it.getRefs().length;

const rewardOf = (day: number) => MonthSignInRefMgr.it.getMonthSignInRefById(day)!.reward;

/** Nobody misses days before he came to the city. */
function missedDays(player: Player) {
  const { month, days } = calendarOf(player);
  // Whoever registered on the 10th of this month has no missed day before the 10th. In later
  // months counting starts at 1.
  const first = monthOf(player.registerTime) === month ? dateOf(player.registerTime).day : 1;
  // Today is left out, as it can still be signed: from 10 to today's 13 gives 10, 11 and 12. On
  // the day of registration the list is empty.
  const past = Array.from({ length: Math.max(today(player) - first, 0) }, (_, i) => first + i);
  // The order stays oldest first, which making up relies on.
  return past.filter(day => !days.includes(day));
}

function againState(player: Player) {
  const { days, paidDay, isPaidTaken } = calendarOf(player);
  const day = today(player);
  // The second reward needs a payment today, today's own signature and the opened calendar, so
  // signing must come before it.
  if (paidDay !== day || !days.includes(day) || !hasCalendar(player)) return eReceiveStatus.cannotReceive;
  return isPaidTaken ? eReceiveStatus.received : eReceiveStatus.canReceive;
}

onStat((player, stat) => {
  if (stat !== 'yuanPaid') return;
  const month = calendarOf(player);
  // The first payment of a day opens the second reward. Later ones that day leave `isPaidTaken`
  // alone, so paying twice does not give it twice.
  if (month.paidDay !== today(player)) Object.assign(month, { paidDay: today(player), isPaidTaken: false });
  player.push(CmdCode.MonthSignInAgainBc, {});
});

/** What a payment has earned is not lost with the day. */
onDawn('signAgain', player => {
  // Read directly, because `calendarOf` would clear the month on its first day, and with it the
  // paid day still to be mailed.
  const { days, paidDay, isPaidTaken } = player.monthSign;
  // A `paidDay` of 0 means that nothing was paid in that month.
  if (!paidDay || isPaidTaken || !days.includes(paidDay) || !hasCalendar(player)) return;
  // `paidDay` itself stays, so without this mark the next dawn would send the same reward again.
  player.monthSign.isPaidTaken = true;
  sendEmail(player, {
    title: '签到的另一份',
    content: `${paidDay}日那天您充过值，那一格还多一份，没来得及领，替您收好了。`,
    attachment: rewardOf(paidDay),
  });
});

const SIGN: Record<number, (player: Player) => string> = {
  [SignType.today](player) {
    const { days } = calendarOf(player);
    if (days.includes(today(player))) refuse(ResultCode.alreadyTaken);
    days.push(today(player));
    return rewardOf(today(player));
  },
  [SignType.again](player) {
    const status = againState(player);
    // Both states refuse, but the player is told whether he has had it already or has not earned
    // it yet.
    if (status === eReceiveStatus.received) refuse(ResultCode.alreadyTaken);
    if (status !== eReceiveStatus.canReceive) refuse(ResultCode.notCollected);
    player.monthSign.isPaidTaken = true;
    return rewardOf(today(player));
  },
  [SignType.makeUp](player) {
    // The oldest missed day is made up first. With none missing the request ends before anything
    // is paid.
    const day = missedDays(player)[0] ?? refuse(ResultCode.badRequest);
    player.pay(MAKE_UP_COST);
    // `missedDays` has already gone through `calendarOf`, so these are the days of the current
    // month.
    player.monthSign.days.push(day);
    return rewardOf(day);
  },
};

export const signIn = feature(FOR_ALL, state, {
  SevenDaySignInfo: player => ({
    cumulativeLoginDays: countOf(player, 'loginDays'),
    receivedRefId: player.sevenDays,
  }),

  SevenDaySign(player, { refId }) {
    const row = SevenSignRefMgr.it.getSevenSignRefById(refId) ?? refuse(ResultCode.badRequest);
    if (player.sevenDays.includes(refId)) refuse(ResultCode.alreadyTaken);
    // The third present needs three login days. It may be claimed later than that, and also before
    // the second.
    if (refId > countOf(player, 'loginDays')) refuse(ResultCode.notCollected);
    player.sevenDays.push(refId);
    const { days, welcomed } = calendarOf(player);
    // Several presents may be claimed on one day, and the day must still be listed once, since the
    // length of `days` is reported as progress.
    for (const list of [days, welcomed]) if (!list.includes(today(player))) list.push(today(player));
    const clothes = suitCell(player, row.suitId, row.maleSuitId);
    return { receivedRefId: player.sevenDays, reward: player.grant([row.reward, clothes].filter(Boolean).join(',')) };
  },

  MonthSignInInfo(player) {
    const { days, welcomed } = calendarOf(player);
    const day = today(player);
    return {
      progressRefId: days.length,
      todayRefId: day,
      currRefId: day,
      signIn: days.includes(day),
      signInAgain: againState(player),
      signedRefIds: days,
      missedRefIds: missedDays(player),
      welcomedRefIds: welcomed,
    };
  },

  MonthSignIn(player, { type }) {
    if (!hasCalendar(player)) refuse(ResultCode.notCollected);
    // `hasOwn` keeps names inherited from the object prototype from passing as a type of sign-in.
    const sign = Object.hasOwn(SIGN, type) ? SIGN[type]! : refuse(ResultCode.badRequest);
    return { type, reward: player.grant(sign(player)) };
  },
});
