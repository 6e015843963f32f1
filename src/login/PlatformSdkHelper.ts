import { Http } from '@/qj/engine/Http';
import { LoginLog } from '@/qj/util/LogMgr';
import { LoginGameProxy } from './LoginGameProxy';

/** Calls the platform's services on behalf of the player in the game. */
export class PlatformSdkHelper {
  /** The answer, or nothing when the service refuses. */
  static async call<Answer extends object>(url: string, fields: Record<string, string | number> = {}) {
    try {
      const answer = await Http.post<Answer & { fault?: string }>(url, { ...LoginGameProxy.re.session, ...fields });
      if (!answer.fault) return answer;
      LoginLog.warn(`${url}: ${answer.fault}`);
    } catch (fault) {
      LoginLog.warn(String(fault));
    }
  }
}
