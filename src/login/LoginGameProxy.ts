import { CmdCode, net } from '@gen/net';
import { GlobalData, Player } from '@/data/GlobalData';
import { AppFacade } from '@/qj/facade/AppFacade';
import { BaseProxy, type InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { LoginOver } from '@/qj/net/Refusal';
import { LoginLog } from '@/qj/util/LogMgr';
import { safely } from '@/qj/util/safely';
import { TimerUtils } from '@/qj/util/TimerUtils';

interface Entrance {
  /** The account has a player here: his models ask at once, without waiting for the login. */
  isKnown?: boolean;
  askGender?: () => Promise<net.CmdGenderEnum>;
  /** Called when the server has let him in. */
  entered?: () => void;
}

const askNobody = async () => net.CmdGenderEnum.FEMALE;

/** Makes the account a player of one game server. */
export class LoginGameProxy extends BaseProxy {
  static readonly NAME = 'LoginGameProxy';
  static get re() {
    return proxy(LoginGameProxy);
  }

  /** Proves to the platform's services who is playing. */
  session = { serverId: 0, playerId: 0, sessionId: '' };

  /** Registers whoever is new here. Afterwards the models know what they need. */
  async login(clientVO: net.ICmdClientVO, { isKnown, askGender = askNobody, entered }: Entrance = {}) {
    const login = NetClient.it.send(CmdCode.PlayerLogin, { clientVO });
    const early = isKnown ? this.askForModels() : undefined;
    early?.catch(() => {});
    const known = await login;
    const { player, sessionId, serverTime } = known.player
      ? known
      : await NetClient.it.send(CmdCode.PlayerReg, { clientVO, gender: await askGender() });
    GlobalData.player = new Player(player!);
    TimerUtils.serverTime = serverTime;
    this.session = { serverId: clientVO.serverId, playerId: player!.playerId, sessionId };
    entered?.();
    await (known.player && early ? early : this.askForModels());
  }

  /** What the models want to know before the player sees them. One that fails is missing; the others go on. */
  private async askForModels() {
    const ask = async ({ cmdCode, fn }: InitReqFn) => {
      try {
        fn(await NetClient.it.send(cmdCode));
      } catch (fault) {
        if (fault instanceof LoginOver) throw fault;
        LoginLog.error(`${CmdCode[cmdCode]}: ${fault}`);
      }
    };
    const wanted: InitReqFn[] = [];
    for (const proxy of AppFacade.it.proxies()) safely(() => wanted.push(...[proxy.getInitReqFns()].flat()));
    await Promise.all(wanted.map(ask));
  }
}
