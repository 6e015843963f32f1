import { CmdCode, net, replyOf, requestOf } from '@gen/net';
import log from 'loglevel';
import { Language } from '@/data/Language';
import type { UserType } from '@/login/services';
import { AppendId } from '@/qj/net/envelope';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { loginHooks } from '../changes';
import type { Accounts } from '../http/accounts';
import type { Player } from '../Player';
import { Refusal, ResultCode, refuse } from '../refuse';
import type { GameServers } from './GameServers';
import { type Draft, deliver, seal, type Wire } from './Session';
import type { World } from './World';

export const serverLog = log.getLogger('server');

const KICKED_BY_OTHER_DEVICE = 0;
const KICK = seal({
  messageId: CmdCode.PlayerKickBc,
  data: net.CmdPlayerKickBC.encode({ type: KICKED_BY_OTHER_DEVICE }).finish(),
});

export type Handler = (player: Player, req: object) => object | undefined;

/** One socket: lets a player in, then hands his requests to the features. */
export class Connection {
  private player?: Player;

  /** Requests that need no player. They may be repeated on a new line, so their replies are not kept. */
  private readonly doors: { [code: number]: (req: never) => object } = {
    [CmdCode.HeartBeat]: () => ({ systemStamp: this.world.now }),
    [CmdCode.PlayerLogin]: (req: net.CmdPlayerLoginReqMsg) => this.login(req),
    [CmdCode.PlayerReg]: (req: net.CmdPlayerRegReqMsg) => this.register(req),
    [CmdCode.PlayerReconnect]: (req: net.CmdPlayerReconnectReqMsg) => this.resume(req),
  };

  private world: World;

  constructor(
    private readonly servers: GameServers,
    private readonly accounts: Accounts,
    private readonly handlers: Map<number, Handler>,
    private readonly socket: Wire,
  ) {
    this.world = servers.first;
    socket.on('message', data => this.receive(data as Buffer));
    socket.on('close', () => this.leave());
    socket.on('error', fault => serverLog.warn('A line broke:', fault.message));
  }

  private receive(bytes: Uint8Array) {
    const request = readEnvelope(bytes);
    if (!request) return;
    const { player } = this;
    const door = this.doors[request.messageId];
    const session = player?.session;
    const isSeated = session?.socket === this.socket;
    const isIn = !door && isSeated;
    // Heart beats tell, too, what has arrived: who only listens leaves nothing behind. Nobody has what was never sent.
    if (isSeated) session.confirm(Math.min(request.confirmed, session.last));
    if (isIn && session.repeat(request.clientIndex)) return;
    try {
      if (door) this.send(replyTo(request, door(messageOf(request) as never)));
      else if (isIn) this.world.change(player!, () => player!.send(replyTo(request, this.run(player!, request))));
      else refuse(ResultCode.notLoggedIn);
    } catch (fault) {
      const refusal = { ...explain(fault), messageId: request.messageId, clientIndex: request.clientIndex };
      if (isIn) session.send(session.prepare([refusal]));
      else this.send(refusal);
    }
  }

  private run(player: Player, request: Request) {
    const handler = this.handlers.get(request.messageId) ?? refuse(ResultCode.unknownRequest);
    return handler(player, messageOf(request));
  }

  /** Its number is that of the last envelope before it. */
  private send(draft: Draft) {
    const last = this.player?.session?.last;
    this.world.whenSafe(() => deliver(this.socket, seal(draft, last)));
  }

  private login({ clientVO }: net.CmdPlayerLoginReqMsg): net.ICmdPlayerLoginRspMsg {
    const player = this.knock(clientVO);
    const serverTime = this.world.now;
    if (!player) return { sessionId: '', playerId: 0, serverTime };
    this.enter(player, clientVO.userType);
    return { sessionId: player.sessionId, playerId: player.playerId, serverTime, player };
  }

  /** Asking again, after a reply that got lost, brings the player who was made then. */
  private register({ clientVO, gender }: net.CmdPlayerRegReqMsg): net.ICmdPlayerRegRspMsg {
    if (!(gender in net.CmdGenderEnum)) refuse(ResultCode.badRequest);
    const player = this.knock(clientVO) ?? this.world.register(clientVO.openId, gender);
    this.enter(player, clientVO.userType);
    return { sessionId: player.sessionId, serverTime: this.world.now, player };
  }

  /** The account's player in the city that it asks for. */
  private knock(clientVO: net.CmdClientVO) {
    this.accounts.check(clientVO);
    this.leave();
    this.player = undefined;
    this.world = this.servers.enter(clientVO.serverId);
    const player = this.world.findAccount(clientVO.openId);
    if (player && isBanned(player)) refuse(ResultCode.banned, banText(player));
    return player;
  }

  private enter(player: Player, userType: UserType) {
    const before = player.session?.socket;
    this.world.change(player, () => {
      player.userType = userType;
      player.startSession();
      greet(player);
    });
    if (before && before !== this.socket) {
      before.send(KICK);
      before.close();
    }
    this.sit(player);
  }

  private resume({ playerId, sessionId, severIndex, clientVO }: net.CmdPlayerReconnectReqMsg) {
    const world = this.servers.again(clientVO.serverId);
    const player = world?.players.get(playerId);
    const isHis = player?.sessionId === sessionId;
    // Who was away when another device took over reads it now.
    if (!isHis || isBanned(player) || !player.session?.goesOnFrom(severIndex))
      return { result: false, messages: player?.session && !isHis ? [KICK] : [] };
    this.world = world!;
    player.session.socket?.terminate();
    // He may have been away for days.
    this.world.change(player, () => greet(player));
    return { result: true, messages: this.sit(player) };
  }

  /** Returns what was said before he came. Whoever logs in asks for everything anyway. */
  private sit(player: Player) {
    if (this.player !== player) this.leave();
    this.player = player;
    const missed = player.session!.catchUp();
    player.session!.socket = this.socket;
    return missed;
  }

  private leave() {
    const { player } = this;
    if (!player || player.session?.socket !== this.socket) return;
    player.session.socket = undefined;
    try {
      this.world.change(player, () => {
        player.lastOfflineTime = this.world.now;
      });
    } catch (fault) {
      // Nobody asked, so nobody is told; a full disk must not stop the others.
      serverLog.error(fault);
    }
  }
}

/** Whoever comes in, be it that his line is back. */
function greet(player: Player) {
  for (const hook of loginHooks) hook(player);
  // What his absence brought comes once, also to who comes in by a second door.
  player.lastOfflineTime = player.now;
}

type Request = Pick<net.ClientCmdData, 'messageId' | 'clientIndex' | 'data'> & { confirmed: number };

function readEnvelope(bytes: Uint8Array): Request | undefined {
  try {
    const envelope = net.ClientCmdData.decode(bytes);
    const { serverIndex } = net.ClientStamp.decode(envelope.appendData);
    return { ...envelope, confirmed: serverIndex };
  } catch (fault) {
    serverLog.warn('An envelope that cannot be read:', (fault as Error).message);
  }
}

function messageOf({ messageId, data }: Request) {
  try {
    return requestOf(messageId)!.decode(data);
  } catch {
    return refuse(ResultCode.badRequest);
  }
}

const replyTo = ({ messageId, clientIndex }: Request, reply: object | undefined): Draft => ({
  messageId,
  clientIndex,
  data: replyOf(messageId)!
    .encode(reply ?? {})
    .finish(),
});

const isBanned = ({ bannedUntil, now }: Player) => bannedUntil > now;

function banText({ bannedUntil, bannedFor }: Player) {
  const isForEver = bannedUntil === Number.MAX_SAFE_INTEGER;
  const end = isForEver ? Language.p517 : TimerUtils.timeFormat(bannedUntil, 'yyyy-MM-dd hh:mm');
  return `${Language.p518}${end}<br>原因：${bannedFor || '违反用户协议'}`;
}

function explain(fault: unknown) {
  if (!(fault instanceof Refusal)) {
    serverLog.error(fault);
    return { errorCode: ResultCode.serverFault };
  }
  const text = fault.text && net.CmdString.encode({ value: fault.text }).finish();
  return { errorCode: fault.code, appendItem: text ? [{ id: AppendId.text, data: text }] : undefined };
}
