/*
 * Hands out login tickets and later checks them without keeping a list: the sign is an HMAC over
 * open id, user type and time, so check works it out again and compares.
 */
import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import type { net } from '@gen/net';
import { ResultCode, refuse } from './refuse';

const VALID = 24 * 3600_000;

export enum UserType {
  player = 1,
  /** May send GM commands. */
  tester = 2,
}

/** What an account shows to the game server, so that nobody can pass for another. */
export type Ticket = Pick<net.ICmdClientVO, 'openId' | 'userType' | 'loginCheckTime' | 'sign'>;

export class Accounts {
  /**
   * Made anew for each instance, so a ticket passes only with the instance that signed it.
   */
  private readonly secret = randomBytes(32);

  ticket(openId: string, userType = UserType.player): Ticket {
    const loginCheckTime = Date.now();
    return { openId, userType, loginCheckTime, sign: this.sign(openId, userType, loginCheckTime).toString('hex') };
  }

  check({ openId, userType, loginCheckTime, sign }: Ticket) {
    const due = this.sign(openId, userType, loginCheckTime);
    const shown = Buffer.from(sign, 'hex');
    // The lengths come first because timingSafeEqual throws when they differ, as with a sign cut
    // short.
    const genuine = shown.length === due.length && timingSafeEqual(shown, due);
    if (!genuine || Date.now() - loginCheckTime > VALID) refuse(ResultCode.signExpired);
  }

  private sign(...parts: unknown[]) {
    return createHmac('sha256', this.secret).update(JSON.stringify(parts)).digest();
  }
}
