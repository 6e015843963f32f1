import { CmdCode, net, pushOf } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { ProductRefMgr } from '@/data/ref/ProductRefMgr';
import { eveningOf, type GuildEvent } from '@/game/view/guild/guildEvenings';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { nextRun, PLANS } from '../activities';
import { nextTurn } from '../buildingNewStar/season';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { payOrder, placeOrder } from '../purchases';
import { ResultCode, refuse } from '../refuse';
import { openByGm } from './funcOpen';
import { setGuideStep } from './guide';
import { beginChapter } from './mainline';
import { grantAds } from './platform';
import { showRedPoint } from './redPoint';
import { befriend } from './soulmate';

const { RENOWN } = eCURRENCY_INITIAL_TYPE;

/** What a tester can do to his own player and to the clock. */
const COMMANDS: Record<string, (player: Player, args: string[]) => void> = {
  /** item 100002 500 */
  item: (player, [id, count]) => player.grant(Number(id), Number(count)),
  /** level 20, with the renown that it takes */
  level: (player, [level]) => {
    player.level = number(level);
    const { targetRenown = 0 } = PlayerLevelRefMgr.it.getPlayerLevelRefById(player.level - 1) ?? {};
    player.hold(RENOWN, targetRenown);
  },
  /** chapter 56: its first stage */
  chapter: (player, [chapter]) => beginChapter(player, number(chapter)),
  /** soulmate 2 500: he is one from now on, and so much closer */
  soulmate: (player, [id, intimacy]) => befriend(player, number(id), number(intimacy)),
  /** reach 1201: the level from which on that function is open */
  reach: (player, [id]) => {
    player.level = Math.max(player.level, FunctionOpenRefMgr.it.getFunctionOpenRefById(number(id))!.level);
  },
  /** open 3646 */
  open: (player, [id]) => openByGm(player, number(id)),
  /** clock 90: so many minutes later, or earlier */
  clock: (player, [minutes]) => player.moveClock(number(minutes) * 60_000),
  /** days 7: the same hour so many days later, or earlier */
  days: (player, [days]) => player.moveClock(number(days) * TimerUtils.oneDayMilliseconds),
  /** activity spring: the day on which that activity begins next */
  activity: (player, [key]) =>
    player.moveClock(nextRun(PLANS.find(plan => plan.key === key)!, player.now).startTime - player.now),
  /** evening feastVote: the moment at which the guilds' calendar has it next */
  evening(player, [event]) {
    const { startTime, endTime } = eveningOf(event as GuildEvent, player.now);
    const next = startTime > player.now ? startTime : eveningOf(event as GuildEvent, endTime).startTime;
    player.moveClock(next - player.now);
  },
  /** theatre: the hour at which the audition of the star building ends, its drama does, or the next one begins */
  theatre: player => player.moveClock(nextTurn(player) - player.now),
  /** ban 30 刷屏: no login for so many minutes, and why; ban 0: for ever */
  ban(player, [minutes, ...reason]) {
    const length = number(minutes) * 60_000;
    player.bannedFor = reason.join(' ');
    player.bannedUntil = length ? player.now + length : Number.MAX_SAFE_INTEGER;
  },
  /** ads 3: so many ads count as watched */
  ads: (player, [count]) => grantAds(player, number(count)),
  /** pay 3: buys that product for money */
  pay(player, [id]) {
    const { refId, payType } = ProductRefMgr.it.getProductRefById(number(id))!;
    payOrder(player, placeOrder(player, payType, refId));
  },
  /** guide 0: the tutorial goes on after this step */
  guide: (player, [step]) => setGuideStep(player, number(step)),
  /** redPoint PuckyRed 1 */
  redPoint(player, [type, show]) {
    const kind = net.CmdRedPointType[type as keyof typeof net.CmdRedPointType];
    showRedPoint(player, { type: kind, show: !!number(show) });
  },
  /** push HourRefreshBc {"hour":5} */
  push(player, [name, message = '{}']) {
    const code = CmdCode[name as keyof typeof CmdCode];
    player.send({ messageId: code, data: pushOf(code)!.encode(JSON.parse(message)).finish() });
  },
};

function number(text?: string) {
  const value = Number(text);
  if (!Number.isSafeInteger(value)) throw new TypeError(`${text} is no whole number`);
  return value;
}

export const gm = feature(FOR_ALL, {
  GMCommand(player, { command, arg }) {
    if (!player.isTester) refuse(ResultCode.gmOnly);
    try {
      COMMANDS[command]!(player, arg);
    } catch {
      refuse(ResultCode.gmUnknown, `指令有误：${[command, ...arg].join(' ')}`);
    }
  },
});
