import { CmdCode } from '@gen/net';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** Small facts that the server keeps for the player, so that they outlive the phone: the saved flags. */
export class PlayerAppendInfoProxy extends BaseProxy {
  static readonly NAME = 'PlayerAppendInfoProxy';
  static get re() {
    return proxy(PlayerAppendInfoProxy);
  }

  /** Values as JSON, by key. */
  private values = new Map<string, string>();

  override getInitReqFns() {
    return new InitReqFn(CmdCode.PlayerAppendInfoList, ({ info }) => {
      this.values = new Map(info.map(({ key, value }) => [key, value]));
    });
  }

  getJson<Value>(key: string, otherwise: Value): Value {
    const value = this.values.get(key);
    return value === undefined ? otherwise : JSON.parse(value);
  }

  /** Whether the key has not been marked yet on this day of the server. */
  getIsDayFirst(key: string) {
    return !TimerUtils.isToday(this.getJson(key, 0));
  }

  sendDayFirst(key: string) {
    return this.sendPlayerAppendInfoSave(key, String(TimerUtils.serverTime));
  }

  /** The notification bears the key, so that the badges which read it are checked again. */
  async sendPlayerAppendInfoSave(key: string, json: string) {
    await NetClient.it.send(CmdCode.PlayerAppendInfoSave, { info: { key, value: json } });
    this.values.set(key, json);
    this.sendNotification(CmdCode.PlayerAppendInfoSave, key);
  }
}
