import { GlobalData } from '@/data/GlobalData';
import { Http } from '@/qj/engine';
import { BeLog } from '@/qj/util/LogMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { GameConfig } from './GameConfig';
import { LaunchParams } from './LaunchParams';

/** Tells the log service, where the channel has one, what happens in the client. */
export class LogEvent {
  /** Number of the current session: whoever goes back to the login screen begins another one. */
  static sessionIdNum = 1;

  static send(event: string, detail: object = {}) {
    if (!GameConfig.logUrl) return;
    const { channelId, deviceInfo } = LaunchParams._url;
    Http.post(GameConfig.logUrl, {
      event,
      detail: JSON.stringify(detail),
      time: TimerUtils.serverTime,
      session: LogEvent.sessionIdNum,
      player: GlobalData.player.playerId,
      device: deviceInfo?.device_id ?? '',
      channel: channelId,
      version: GameConfig.VersionName,
    }).catch(fault => BeLog.warn(`${event}: ${fault}`));
  }
}
