/*
 * Sends the chosen gender to the server and takes gender and avatar from the reply into the
 * player's data. Nothing is changed locally beforehand, so the old figure stays until the reply
 * comes.
 */
import { CmdCode, type net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { PlayerProxy } from '@/data/PlayerProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** The figure as which the player goes through the city. */
export class ChangeProxy extends BaseProxy {
  static readonly NAME = 'ChangeProxy';
  static get re() {
    return proxy(ChangeProxy);
  }

  sendChangeFigure(gender: net.CmdGenderEnum) {
    return NetClient.it.askOnce(CmdCode.ChangeFigure, { gender }, reply => {
      GlobalData.player.gender = reply.gender;
      PlayerProxy.re.wear(reply.avatar);
    });
  }
}
