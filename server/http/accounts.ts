import { createHmac, randomBytes, randomUUID, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';
import type { net } from '@gen/net';
import { UserType } from '@/login/services';
import { load, save } from '../engine/save';
import { ResultCode, refuse } from '../refuse';

const MINUTE = 60_000;
const TICKET_VALID = 24 * 60 * MINUTE;
const GUESSES = 5;
const GUESS_AGAIN_AFTER = 5 * MINUTE;

/** What an account shows to the game server, so that nobody can pass for another. */
export type Ticket = Pick<net.ICmdClientVO, 'openId' | 'userType' | 'loginCheckTime' | 'sign'>;

interface Named {
  openId: string;
  salt: string;
  hash: string;
}

interface Saved {
  secret: string;
  named: Record<string, Named>;
}

const lanes = [Promise.resolve(''), Promise.resolve('')];
let hashed = 0;

/** Two at a time: each takes long, and what players do waits in the same queue to be saved. */
function hashOf(password: string, salt: string) {
  const lane = hashed++ % lanes.length;
  const hash = async () =>
    (await promisify<string, string, number, Buffer>(scrypt)(password, salt, 32)).toString('hex');
  lanes[lane] = lanes[lane]!.then(hash, hash);
  return lanes[lane];
}

const same = (shown: string, due: string) => {
  const [a, b] = [Buffer.from(shown, 'hex'), Buffer.from(due, 'hex')];
  return a.length === b.length && timingSafeEqual(a, b);
};

/** Names with their passwords, and the signatures by which an account is known again. */
export class Accounts {
  private saved!: Saved;
  /** Wrong passwords in a row, by who tried them. */
  private readonly guesses = new Map<string, { count: number; last: number }>();

  constructor(private readonly file: string) {
    this.save(load(file) ?? { secret: randomBytes(32).toString('hex'), named: {} });
  }

  /** The new account's open id, or nothing when somebody has that name. A guest who takes a name keeps his. */
  async register(name: string, password: string, guest?: string) {
    const salt = randomBytes(16).toString('hex');
    const hash = await hashOf(password, salt);
    if (this.find(name)) return;
    const isGuest = guest && !Object.values(this.saved.named).some(({ openId }) => openId === guest);
    const openId = isGuest ? guest : randomUUID();
    this.save({ ...this.saved, named: { ...this.saved.named, [name]: { openId, salt, hash } } });
    return openId;
  }

  /** Whether so many wrong passwords were tried that the next one has to wait. */
  isGuessed(name: string, device: string) {
    const guesser = this.guesserOf(name, device);
    const { count, last } = this.guesses.get(guesser) ?? { count: 0, last: 0 };
    if (Date.now() - last > GUESS_AGAIN_AFTER) this.guesses.delete(guesser);
    return this.guesses.has(guesser) && count >= GUESSES;
  }

  /** The account's open id, or nothing when name or password are wrong. */
  async open(name: string, password: string, device: string) {
    const known = this.find(name);
    if (!known) return;
    // Counted before it is tried, so that many at once are no way around the limit.
    const guesser = this.guesserOf(name, device);
    this.guesses.set(guesser, { count: (this.guesses.get(guesser)?.count ?? 0) + 1, last: Date.now() });
    if (!same(await hashOf(password, known.salt), known.hash)) return;
    this.guesses.delete(guesser);
    return known.openId;
  }

  /** Strangers lock out strangers. The owner still gets in where he was before. */
  private guesserOf(name: string, device: string) {
    const known = this.find(name);
    return known && same(device, this.device(known.openId)) ? device : name;
  }

  /** Marks a device on which the account was used. It lets nobody in. */
  device(openId: string) {
    return this.sign('device', openId);
  }

  /** Keeps a device logged in. */
  token(openId: string) {
    return `${openId}.${this.sign('token', openId)}`;
  }

  /** Whose token it is; nothing for a false one. */
  ownerOf(token: string) {
    const [openId = '', sign = ''] = token.split('.');
    return same(sign, this.sign('token', openId)) ? openId : undefined;
  }

  ticket(openId: string, userType = UserType.player): Ticket {
    const loginCheckTime = Date.now();
    return { openId, userType, loginCheckTime, sign: this.sign('ticket', openId, userType, loginCheckTime) };
  }

  check({ openId, userType, loginCheckTime, sign }: Ticket) {
    const genuine = same(sign, this.sign('ticket', openId, userType, loginCheckTime));
    if (!genuine || Date.now() - loginCheckTime > TICKET_VALID) refuse(ResultCode.signExpired);
  }

  private find(name: string) {
    return Object.hasOwn(this.saved.named, name) ? this.saved.named[name] : undefined;
  }

  private sign(...parts: unknown[]) {
    return createHmac('sha256', this.saved.secret).update(JSON.stringify(parts)).digest('hex');
  }

  /** What can't be written has not happened. */
  private save(changed: Saved) {
    save(this.file, JSON.stringify(changed));
    this.saved = changed;
  }
}
