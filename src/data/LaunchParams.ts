import { LocalStorage } from '@/qj/engine/LocalStorage';
import { LoginLog } from '@/qj/util/LogMgr';

const UUID_KEY = 'vesk_app_uuid';

interface DeviceInfo {
  device_id: string;
  /** Heights of what the phone covers at the top and the bottom of the screen. */
  topHeight: string;
  bottomHeight: string;
  [name: string]: unknown;
}

/** What the app shell or the page's address says about this start. */
export class LaunchParams {
  static readonly _url = {
    channelId: 'innerdev01',
    verType: '',
    native: '',
    web: '',
    deviceInfo: undefined as DeviceInfo | undefined,
    autoLogin: false as boolean | string,
    debug: false as boolean | string,
    memory: '',
    local: false as boolean | string,
    /** Player id of the friend whose invitation led here. */
    invite: '',
  };

  static parse(queryText: string) {
    const record = LaunchParams._url;
    LaunchParams.query(queryText, (value, key) => {
      if (key === 'deviceParams') record.deviceInfo = readDevice(value);
      else if (key !== 'deviceInfo' && Object.hasOwn(record, key)) Object.assign(record, { [key]: value });
    });
    record.deviceInfo ??= readDevice('{}');
  }

  static query(text: string, callback: (value: string, key: string) => void) {
    new URLSearchParams(text).forEach((value, key) => {
      callback(value, key);
    });
  }

  /** Gives the device an id that outlives restarts, unless the shell gave one. */
  static initUUID() {
    const device = LaunchParams._url.deviceInfo!;
    if (device.device_id) return;
    device.device_id = LocalStorage.getItem(UUID_KEY) || LaunchParams.generateUUID();
    LocalStorage.setItem(UUID_KEY, device.device_id);
  }

  static generateUUID() {
    return 'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, place => {
      const digit = Math.floor(Math.random() * 16);
      return (place === 'x' ? digit : (digit & 3) + 8).toString(16);
    });
  }
}

function readDevice(json: string): DeviceInfo {
  let given: Record<string, unknown> = {};
  try {
    given = JSON.parse(json) ?? {};
  } catch (fault) {
    LoginLog.error(`deviceParams: ${fault}`);
  }
  return {
    ...given,
    device_id: String(given.device_id || ''),
    topHeight: String(given.topHeight || '0'),
    bottomHeight: String(given.bottomHeight || '0'),
  };
}
