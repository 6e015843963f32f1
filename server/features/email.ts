import { CmdCode, type net } from '@gen/net';
import { EmailState, hasAttachment, isDone } from '@/game/view/email/emailRules';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { onLogin } from '../changes';
import { onDay } from '../days';
import { withoutDouble } from '../dress/doubles';
import { FOR_ALL, feature } from '../feature';
import { listOf } from '../grow';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { isResident } from '../residents';
import { onStat } from '../stats';
import { pickUnheard, readWords } from '../words';

const DAY = TimerUtils.oneDayMilliseconds;
const KEPT_DAYS = 30;
const KEPT_AT_MOST = 200;

const state = {
  emails: listOf({
    emailId: 0,
    title: '',
    content: '',
    attachment: '',
    senderId: 0,
    sendTime: 0,
    expireTime: 0,
    state: EmailState.unread as number,
  }),
  /** Years in this city that were celebrated by a letter. */
  yearsCelebrated: 0,
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

interface Letter {
  title: string;
  content: string;
  /** A reward cell. */
  attachment?: string;
  senderId?: number;
  /** When it has nothing to say any more. */
  expireTime?: number;
}

type Envelope = Pick<Letter, 'senderId' | 'expireTime'>;

const LETTERS = readWords<'from' | 'when' | 'title' | 'text' | 'attachment'>('mails');

/**
 * Puts a letter into a player's box, from any feature. What comes in the same words as one that still holds something is
 * laid into that one.
 */
export function sendEmail(player: Player, letter: Letter) {
  if (isResident(player)) return;
  const { title, content, attachment = '', senderId = 0, expireTime = player.now + KEPT_DAYS * DAY } = letter;
  const same = (email: Player['emails'][number]) =>
    email.title === title && email.content === content && email.senderId === senderId && hasAttachment(email);
  const earlier = attachment ? player.emails.find(same) : undefined;
  const emails = player.emails.filter(email => email !== earlier);
  const email = {
    emailId: earlier?.emailId ?? player.newId(),
    title,
    content,
    attachment: earlier ? `${earlier.attachment},${attachment}` : attachment,
    senderId,
    sendTime: player.now,
    expireTime,
    state: EmailState.unread,
  };
  emails.push(email);
  // A full box loses the oldest letter that nobody needs any more.
  const spare = emails.length > KEPT_AT_MOST ? emails.find(isDone) : undefined;
  player.emails = emails.filter(other => other !== spare);
  player.push(CmdCode.EmailAddBc, { email });
}

/** A letter of `server/words/mails.tsv`, by what it is sent for: one that he doesn't have yet. Values fill its {places}. */
export function writeEmail(
  player: Player,
  when: string,
  values: Record<string, string | number> = {},
  envelope?: Envelope,
) {
  const letters = LETTERS.filter(letter => letter.when === when);
  const received = player.emails.map(({ content }) => content);
  const letter = pickUnheard(letters, received);
  if (!letter) throw new Error(`No letter for ${when}`);
  write(player, letter, values, envelope);
}

/** Of places up to this one the letters speak in words of their own. */
const PLACES = [
  [1, '第一'],
  [3, '前三'],
  [10, '前十'],
  [Number.POSITIVE_INFINITY, '其余'],
] as const;

/** A letter for whoever has won a place in a contest. */
export function writePlace(player: Player, contest: string, count: number, values: Record<string, string | number>) {
  const [, words] = PLACES.find(([last]) => count <= last)!;
  writeEmail(player, `${contest} ${words}`, { count, ...values });
}

function write(
  player: Player,
  letter: (typeof LETTERS)[number],
  values: Record<string, string | number>,
  envelope: Envelope = {},
) {
  const fill = (text: string) => text.replace(/\{(\w+)\}/g, (place, key) => `${values[key] ?? place}`);
  sendEmail(player, {
    title: fill(letter.title),
    content: `${fill(letter.text)}\n—— ${fill(letter.from)}`,
    attachment: fill(letter.attachment),
    ...envelope,
  });
}

/** Letters go after their time. What was still in them is handed over, and the player is told. */
function clear(player: Player) {
  const old = player.emails.filter(({ expireTime }) => expireTime <= player.now);
  if (!old.length) return;
  player.emails = player.emails.filter(email => !old.includes(email));
  const left = old.filter(hasAttachment);
  if (!left.length) return;
  unpack(player, left);
  const titles = left.map(({ title }) => `“${title}”`).join('、');
  sendEmail(player, {
    title: '替您拆了几封信',
    content: `${titles}到期了，信里的东西一样没少，都放进您包里了。\n—— 星光小城`,
  });
}

/** Hands over what letters hold, one thing after the other: clothes may have come by another way since, or twice. */
const unpack = (player: Player, emails: net.ICmdEmailVO[]) =>
  emails
    .flatMap(({ attachment }) => attachment!.split(','))
    .flatMap(reward => player.grant(withoutDouble(player, reward)));

onDay('email', player => clear(player));

onStat((player, stat, value, rise) => {
  if (stat === 'chapters') {
    for (let chapter = value - rise + 1; chapter <= value; chapter++) {
      for (const letter of LETTERS) if (letter.when.startsWith(`第${chapter}章之后`)) write(player, letter, {});
    }
  }
  if (stat !== 'loginDays') return;
  if (value === 1) writeEmail(player, '第一次进城');
  const years = Math.floor((player.now - player.registerTime) / (365 * DAY));
  if (years > player.yearsCelebrated) {
    player.yearsCelebrated = years;
    writeEmail(player, '进城满一年');
  }
});

onLogin(player => {
  const away = (player.now - player.lastOfflineTime) / DAY;
  if (away >= 7) writeEmail(player, away >= 30 ? '三十天没来' : '七天没来');
});

/** The letter that a request names, or all that fit when it names none. */
function chosen(player: Player, emailId: number | null | undefined, fits: (email: net.ICmdEmailVO) => boolean) {
  if (!emailId) return player.emails.filter(fits);
  const email = player.emails.find(each => each.emailId === emailId) ?? refuse(ResultCode.emailGone);
  return fits(email) ? [email] : [];
}

export const email = feature(FOR_ALL, state, {
  EmailList(player) {
    clear(player);
    return { email: player.emails };
  },

  EmailRead(player, { emailId }) {
    for (const email of chosen(player, emailId, ({ state }) => state === EmailState.unread)) {
      email.state = EmailState.read;
    }
    return { emailId };
  },

  EmailReceive(player, { emailId }) {
    const emails = chosen(player, emailId, hasAttachment);
    if (emailId && !emails.length) refuse(ResultCode.alreadyTaken);
    for (const email of emails) email.state = EmailState.received;
    return { receiveIds: emails.map(email => email.emailId), reward: unpack(player, emails) };
  },

  EmailDelete(player, { emailId }) {
    const emails = chosen(player, emailId, email => (emailId ? !hasAttachment(email) : isDone(email)));
    if (emailId && !emails.length) refuse(ResultCode.emailFull);
    player.emails = player.emails.filter(email => !emails.includes(email as (typeof player.emails)[number]));
    return { deleteIds: emails.map(email => email.emailId) };
  },
});
