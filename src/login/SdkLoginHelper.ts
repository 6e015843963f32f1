import { GameConfig } from '@/data/GameConfig';
import { Language } from '@/data/Language';
import { Http } from '@/qj/engine/Http';
import { visit } from '@/qj/util/visit';
import { AccountManager } from './AccountManager';
import { LoginFault } from './LoginFault';
import { SdkPlatform } from './SdkPlatform';
import type { Account, Fault } from './services';

const REGISTER_URL = () => `${GameConfig.serviceUrl}register`;

/** The account's way in: what the platform or the player shows is checked by the login-check service. */
export class SdkLoginHelper {
  /** The account of this page, else what the platform remembers of this device. Who is new plays as a guest. */
  static async login() {
    const { token } = AccountManager.ins();
    try {
      const account = token ? await ask(GameConfig.checkUserLoginUrl, { token }) : await ask(REGISTER_URL(), {});
      take(account, !token);
    } catch (fault) {
      // A token that is refused would be refused for ever.
      if (fault instanceof LoginFault && fault.message === Language.p522) {
        AccountManager.ins().account = undefined;
        SdkPlatform.instance.logout();
        SdkPlatform.instance.forgetGuest();
      }
      throw fault;
    }
  }

  static async loginWith(account: string, password: string) {
    take(await ask(GameConfig.checkUserLoginUrl, { account, password, device: SdkPlatform.instance.device }), false);
  }

  /** A guest who takes a name keeps what he has. */
  static async register(account: string, password: string) {
    const token = SdkPlatform.instance.getLoginToken();
    const named = await ask(REGISTER_URL(), { account, password, token });
    // Where storage is full since, his new token has the room of the old one.
    SdkPlatform.instance.forgetGuest();
    take(named, false);
  }
}

function take(account: Account, isNewGuest: boolean) {
  AccountManager.ins().account = account;
  SdkPlatform.instance.keepLogin(account.token, isNewGuest);
  SdkPlatform.instance.device = account.device;
}

async function ask(url: string, fields: Record<string, string>): Promise<Account> {
  // A service that is broken may answer anything.
  const answer = await visit().during(Http.post<Partial<Account & Fault>>(url, fields).catch(() => null));
  if (typeof answer?.fault === 'string') throw new LoginFault(answer.fault);
  if (typeof answer?.openId !== 'string' || typeof answer.token !== 'string') throw new LoginFault(Language.p523);
  return answer as Account;
}
