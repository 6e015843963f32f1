/*
 * Merges the account, the chosen server's id and facts about build, channel and browser into one
 * flat record.
 */
import type { net } from '@gen/net';
import { GameConfig } from '@/data/GameConfig';
import { LaunchParams } from '@/data/LaunchParams';
import { SdkUtils } from '@/data/SdkUtils';
import type { Account } from './services';

/** What the client tells a game server about itself. */
export function clientRecord(account: Account, serverId: number): net.ICmdClientVO {
  // Read anew at each call, so the launch parameters must be parsed by then.
  const { channelId, deviceInfo } = LaunchParams._url;
  // The account is spread first, so a field named below wins over one of the same name.
  return {
    ...account,
    serverId,
    curVersion: GameConfig.VersionName,
    mac: '',
    bigChannel: channelId,
    smallChannel: GameConfig.smallChannelSimpleName,
    smallChannelPack: GameConfig.channelPackage,
    browserType: navigator.userAgent,
    phonePlatform: navigator.platform,
    packageName: SdkUtils.packageName,
    deviceId: deviceInfo?.device_id,
    clientResVer: GameConfig.productVersion,
    clientPkgVer: SdkUtils.versionName,
  };
}
