import { CmdCode, net } from '@gen/net';
import { GlobalData, Player } from '@/data/GlobalData';
import { AppFacade } from '@/qj/facade/AppFacade';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** Makes the account a player of one game server. */
export class LoginGameProxy extends BaseProxy {
  static readonly NAME = 'LoginGameProxy';
  static get re() {
    return proxy(LoginGameProxy);
  }

  /** Registers whoever is new here. */
  async login(clientVO: net.ICmdClientVO) {
    const known = await NetClient.it.send(CmdCode.PlayerLogin, { clientVO });
    const { player } = known.player
      ? known
      : await NetClient.it.send(CmdCode.PlayerReg, { clientVO, gender: net.CmdGenderEnum.FEMALE });
    GlobalData.player = new Player(player!);
  }

  /** What the models want to know before the player sees them. */
  async askForModels() {
    const asked = AppFacade.it.proxies().flatMap(proxy => proxy.getInitReqFns());
    await Promise.all(
      asked.map(async ({ cmdCode, fn }) => fn(await NetClient.it.send(cmdCode as typeof CmdCode.HeartBeat))),
    );
  }
}
