import { GameConfig } from '@/data/GameConfig';
import { Http } from '@/qj/engine/Http';
import { LoginLog } from '@/qj/util/LogMgr';
import type { RemoteConfig } from './services';

/** Fetches what the operator can change without a new client. The build's own settings hold until it is there. */
export async function loadRemoteConfig() {
  try {
    const config = await Http.get<RemoteConfig>(`${GameConfig.serviceUrl}config`);
    GameConfig.gameConfigInfo = { ...config };
    GameConfig.openRegister = config.openRegister === true;
  } catch (fault) {
    LoginLog.warn(`remote configuration: ${fault}`);
  }
}
