import { GlobalData } from '@/data/GlobalData';
import { Http } from '@/qj/engine';
import { BeLog } from '@/qj/util/LogMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { GameConfig } from './GameConfig';
import { LaunchParams } from './LaunchParams';

/** On a slow phone each request costs as much as a picture, so events go together after this time. */
const COLLECT_MS = 3000;

/** Tells the log service, where the channel has one, what happens in the client. */
export class LogEvent {
  /** Number of the current session: whoever goes back to the login screen begins another one. */
  static sessionIdNum = 1;

  private static waiting: object[] = [];

  static send(event: string, detail: object = {}) {
    if (!GameConfig.logUrl) return;
    if (!LogEvent.waiting.length) setTimeout(LogEvent.post, COLLECT_MS);
    LogEvent.waiting.push({
      event,
      detail,
      time: TimerUtils.serverTime,
      session: LogEvent.sessionIdNum,
      player: GlobalData.player.playerId,
    });
  }

  private static readonly post = () => {
    const { channelId, deviceInfo } = LaunchParams._url;
    const events = JSON.stringify(LogEvent.waiting);
    LogEvent.waiting = [];
    Http.post(GameConfig.logUrl, {
      events,
      device: deviceInfo?.device_id ?? '',
      channel: channelId,
      version: GameConfig.VersionName,
    }).catch(fault => BeLog.warn(`${events}: ${fault}`));
  };
}
