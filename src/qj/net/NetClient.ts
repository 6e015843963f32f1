import { type BcTypes, CmdCode, type CmdTypes, net, pushOf, replyOf, requestOf } from '@gen/net';
import { inflateSync } from 'fflate';
import { beginSeen } from '@/qj/engine/ahead';
import { AppFacade } from '@/qj/facade/AppFacade';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { NetLog } from '@/qj/util/LogMgr';
import { Scope } from '@/qj/util/Scope';
import { safely } from '@/qj/util/safely';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { AppendId, MAX_REQUEST } from './envelope';
import { Line, OPENING, PATIENCE } from './Line';
import type { MessageClass } from './Message';
import { LoginOver, Refusal } from './Refusal';

/** Milliseconds before each attempt to reconnect; the last one goes on. */
const RETRY_AFTER = [0, 500, 1000, 2000, 5000];

/** A push that comes late is no clock that was set back. */
const SET_BACK_MS = 60_000;

/** `lost`: reconnecting by itself. `ended`: only a new login helps. */
type LinkState = 'online' | 'lost' | 'ended';

interface Session {
  playerId: number;
  sessionId: string;
  clientVO: net.ICmdClientVO;
}

interface Waiting {
  code: number;
  isOnce: boolean;
  /** News have come since. */
  isBegun?: boolean;
  data?: Uint8Array;
  req: object & { operationId?: number; uiPath?: string };
  resolve(reply: object): void;
  reject(refusal: Refusal): void;
  /** Told when it is settled. */
  ends: (() => void)[];
}

type Cmd = keyof CmdTypes;
type Reply<C extends Cmd> = CmdTypes[C]['rsp'];
type Take<C extends Cmd> = (reply: Reply<C>) => unknown;

// biome-ignore lint/complexity/noBannedTypes: tells whether a message can do without any field
type Given<C extends Cmd, More extends unknown[] = []> = {} extends CmdTypes[C]['req']
  ? [req?: CmdTypes[C]['req'], ...More]
  : [req: CmdTypes[C]['req'], ...More];

/** The one connection to the game server. It mends itself: a request has its effect once, and its reply arrives. */
export class NetClient {
  static readonly it = new NetClient();

  /** Milliseconds between two heart beats. */
  heartBeat = 30_000;
  /** Told when the line is lost, when it is back, and when it is given up. */
  onLink: (state: LinkState) => void = () => {};

  private url = '';
  private line?: Line;
  private online = false;
  private session?: Session;
  private clientIndex = 0;
  /** The last envelope that came. */
  private serverIndex = 0;
  private readonly waiting = new Map<number, Waiting>();
  private readonly hearers = new Map<number, ((message: object) => void)[]>();
  private failures = 0;
  private retry?: ReturnType<typeof setTimeout>;
  private beat?: ReturnType<typeof setInterval>;

  get isOnline() {
    return this.online;
  }

  /** Whether the server could be reached. Ends the login before. */
  connect(url: string) {
    this.close();
    this.url = url;
    return new Promise<boolean>(resolve => {
      const opened = () => {
        this.start();
        resolve(true);
      };
      this.open(opened, () => resolve(false));
    });
  }

  /** For whoever looks at the game again: he waits neither for the next attempt nor for a line that died in his pocket. */
  hurry() {
    const patience = this.online ? 2 * this.heartBeat : OPENING;
    if (!this.session || (this.line && this.line.silence < patience)) return;
    this.failures = 0;
    this.lose();
  }

  /** Another number whenever the server has said something. */
  get heard() {
    return this.serverIndex;
  }

  /** Ends the login. Whatever was asked ends with it. */
  close() {
    this.stop();
    this.session = undefined;
    this.serverIndex = 0;
    for (const index of [...this.waiting.keys()]) this.settle(index, new LoginOver());
  }

  /** Brings the reply, or a Refusal that nobody has to catch. */
  send<C extends Cmd>(code: C, ...[given]: Given<C>): Promise<Reply<C>> {
    return this.request(code, given);
  }

  private request<C extends Cmd>(code: C, given?: Given<C>[0], isOnce = false): Promise<Reply<C>> {
    return new Promise((resolve, reject) =>
      beginSeen(() => {
        const type = requestOf(code);
        if (!type) throw new Error(`There is no request ${code}`);
        const req = given ?? new type();
        AppFacade.it.sendNotification(QJNotifyName.SEND_BE_NET_ADD_CMD, { cmdCode: code, req });
        const index = ++this.clientIndex;
        const data = this.encode(type, req);
        const settled = { resolve: resolve as (reply: object) => void, reject, ends: [] };
        this.waiting.set(index, { code, isOnce, data, req, ...settled });
        if (!data) this.settle(index);
        else if (this.online) this.transmit(index);
      }),
    );
  }

  /** For claims and purchases: while the same request is on its way, asking again does nothing. */
  sendOnce<C extends Cmd>(code: C, ...given: Given<C>): Promise<Reply<C>> {
    const data = this.encode(requestOf(code)!, given[0] ?? {})?.join();
    const isAsked = [...this.waiting.values()].some(asked => asked.code === code && asked.data?.join() === data);
    return isAsked ? Promise.reject(new Refusal()) : this.request(code, given[0], true);
  }

  /** What a purchase or a claim changes comes before its reply: its price is paid, and the goods are not there yet. */
  get isHalfDone() {
    return [...this.waiting.values()].some(({ isOnce, isBegun }) => isOnce && isBegun);
  }

  /** The number of the last request. */
  get asked() {
    return this.clientIndex;
  }

  /** Ends when all that was asked after that request is answered, and whoever asked has taken it. */
  answersSince(asked: number) {
    const open = [...this.waiting].filter(([index]) => index > asked);
    const ends = open.map(([, one]) => new Promise<void>(end => one.ends.push(end)));
    return ends.length ? Promise.all(ends).then(() => new Promise<void>(taken => setTimeout(taken))) : undefined;
  }

  /**
   * Ends when all that is asked by now is answered, and all that is asked right after one of these answers. Answers that
   * come together lead to the same requests: each of those is waited for once, and `known` from then on.
   */
  lastAnswers(since = 0, known = new Set<Waiting>()): Promise<unknown> | undefined {
    const open = [...this.waiting].filter(([index, one]) => index > since && !known.has(one));
    const ends = open.map(async ([, one]) => {
      known.add(one);
      const asked = await new Promise<number>(end => one.ends.push(() => end(this.asked)));
      await new Promise(taken => setTimeout(taken));
      await this.lastAnswers(asked, known);
    });
    return ends.length ? Promise.all(ends) : undefined;
  }

  /** Sends, lets `take` apply the whole reply and waits for it, then notifies with the same code. */
  ask<C extends Cmd>(code: C, ...[req, take]: Given<C, [take?: Take<C>]>) {
    return this.tell(code, this.send(code, ...([req] as Given<C>)), take);
  }

  /** The same by `sendOnce`. Where the new state comes before the reply, there is nothing to take. */
  askOnce<C extends Cmd>(code: C, ...[req, take]: Given<C, [take?: Take<C>]>) {
    return this.tell(code, this.sendOnce(code, ...([req] as Given<C>)), take);
  }

  private async tell<C extends Cmd>(code: C, coming: Promise<Reply<C>>, take?: Take<C>) {
    const reply = await coming;
    await take?.(reply);
    AppFacade.it.sendNotification(code, reply);
    return reply;
  }

  /** Hears every push of a code. */
  on<C extends keyof BcTypes>(code: C, caller: unknown, handler: (message: BcTypes[C]['message']) => void) {
    const hear = (message: object) => handler.call(caller, message as BcTypes[C]['message']);
    this.hearers.set(code, [...(this.hearers.get(code) ?? []), hear]);
    Scope.onEnd(() => this.hearers.set(code, this.hearers.get(code)?.filter(other => other !== hear) ?? []));
  }

  private open(opened: () => void, failed = () => {}) {
    const lost = () => {
      this.lose();
      failed();
    };
    this.line = new Line(this.url, { opened, received: data => this.receive(data), lost });
  }

  private start() {
    clearTimeout(this.retry);
    this.online = true;
    this.failures = 0;
    for (const index of this.waiting.keys()) this.transmit(index);
    this.sendHeartBeat();
    this.beat = setInterval(() => this.sendHeartBeat(), this.heartBeat);
  }

  private stop() {
    this.online = false;
    clearInterval(this.beat);
    clearTimeout(this.retry);
    this.line?.close();
    this.line = undefined;
  }

  private async sendHeartBeat() {
    TimerUtils.serverTime = (await this.send(CmdCode.HeartBeat)).systemStamp;
  }

  private lose() {
    const wasOnline = this.online;
    this.stop();
    if (this.session) {
      const pause = RETRY_AFTER[Math.min(this.failures++, RETRY_AFTER.length - 1)];
      this.retry = setTimeout(() => this.open(() => this.askToResume(this.session!)), pause);
      if (wasOnline) this.onLink('lost');
    } else if (wasOnline) {
      this.end();
    }
  }

  private end() {
    this.close();
    this.onLink('ended');
  }

  private askToResume(session: Session) {
    const data = net.CmdPlayerReconnectReqMsg.encode({ ...session, severIndex: this.serverIndex }).finish();
    const envelope = { messageId: CmdCode.PlayerReconnect, clientIndex: 0, data };
    this.line!.send(net.ClientCmdData.encode(envelope).finish());
    // Until the answer can be read, nothing else that comes counts as one.
    this.retry = setTimeout(() => this.lose(), PATIENCE);
  }

  private resume(envelope: net.ServerCmdData) {
    // The server has failed, such as on a full disk: the login is still there.
    if (!envelope.result) return this.lose();
    const { result, messages } = unpack(envelope, net.CmdPlayerReconnectRspMsg);
    const isAll = this.serverIndex + messages.length >= envelope.serverIndex;
    for (const message of messages) this.receive(message);
    // A kick ends it with a word of its own.
    if (!result) return this.session && this.end();
    this.serverIndex = Math.max(this.serverIndex, envelope.serverIndex);
    this.start();
    this.onLink('online');
    if (!isAll) AppFacade.it.sendNotification(QJNotifyName.MISSED);
  }

  private encode(type: MessageClass, req: object) {
    try {
      const data = type.encode(req).finish();
      if (data.length < MAX_REQUEST / 2) return data;
      NetLog.error(`${type.name} is not sent: ${data.length} bytes`);
    } catch (fault) {
      NetLog.error(`${type.name} is not sent:`, fault);
    }
  }

  private transmit(index: number) {
    const { code, data, req } = this.waiting.get(index)!;
    const { operationId, uiPath } = req;
    const appendData = net.ClientStamp.encode({ serverIndex: this.serverIndex, operationId, uiPath }).finish();
    const envelope = { messageId: code, clientIndex: index, data, appendData, clientTime: Date.now() };
    this.line!.send(net.ClientCmdData.encode(envelope).finish());
  }

  private receive(bytes: Uint8Array) {
    try {
      const envelope = net.ServerCmdData.decode(bytes);
      const { messageId: code } = envelope;
      if (code === CmdCode.PlayerReconnect) return this.resume(envelope);
      this.serverIndex = Math.max(this.serverIndex, envelope.serverIndex);
      if (envelope.clientIndex) this.takeReply(envelope);
      else this.takePush(envelope);
    } catch (fault) {
      NetLog.error('A message that cannot be read:', fault);
    }
  }

  private takeReply(envelope: net.ServerCmdData) {
    const index = envelope.clientIndex;
    const asked = this.waiting.get(index);
    if (asked?.code !== envelope.messageId) return;
    let refusal: Refusal | undefined;
    try {
      if (envelope.result) {
        const reply = unpack(envelope, replyOf(asked.code)!);
        this.keepSession(asked, reply);
        this.announceReward(asked, reply);
        asked.resolve(reply);
      } else {
        const text = appended(envelope, AppendId.text, net.CmdString);
        refusal = new Refusal(envelope.errorCode);
        AppFacade.it.sendNotification(QJNotifyName.NetError, envelope.errorCode, text);
        AppFacade.it.sendNotification(QJNotifyName.REFUSED, asked.code);
      }
    } finally {
      this.settle(index, refusal);
    }
  }

  /** With what a login brought, a lost line is taken up again. */
  private keepSession({ code, req }: Waiting, reply: object) {
    if (code !== CmdCode.PlayerLogin && code !== CmdCode.PlayerReg) return;
    const { clientVO } = req as net.ICmdPlayerLoginReqMsg;
    const { sessionId, playerId, player } = reply as Partial<net.CmdPlayerLoginRspMsg>;
    if (sessionId) this.session = { sessionId, playerId: playerId ?? player!.playerId, clientVO };
  }

  /** The window that shows a reward belongs to the click that earned it. */
  private announceReward({ req: { operationId } }: Waiting, { reward }: { reward?: unknown[] }) {
    if (operationId && reward?.length)
      AppFacade.it.sendNotification(QJNotifyName.SEND_BE_NET_REWARD_CMD, { operationId });
  }

  private takePush(envelope: net.ServerCmdData) {
    const { messageId: code } = envelope;
    const type = pushOf(code);
    if (!type) return NetLog.error(`There is no push ${code}`);
    const message = unpack(envelope, type);
    for (const asked of this.waiting.values()) asked.isBegun = true;
    const now = appended(envelope, AppendId.serverTime, net.CmdInt64);
    const ahead = TimerUtils.serverTime - (now ?? TimerUtils.serverTime);
    if (now && (ahead < 0 || ahead > SET_BACK_MS)) TimerUtils.serverTime = now;
    if (code === CmdCode.PlayerKickBc) this.close();
    for (const hear of this.hearers.get(code) ?? []) safely(() => hear(message));
  }

  /** Done with a request, one way or another; one that has its reply keeps it. */
  private settle(index: number, refusal = new Refusal()) {
    const { code, reject, ends } = this.waiting.get(index)!;
    this.waiting.delete(index);
    reject(refusal);
    for (const end of ends) end();
    AppFacade.it.sendNotification(QJNotifyName.SEND_BE_NET_REMOVE_CMD, { messageId: code });
  }
}

function unpack<T>({ data, compress }: net.ServerCmdData, type: MessageClass<T>) {
  return type.decode(compress ? inflateSync(data) : data);
}

function appended<V>({ appendData }: net.ServerCmdData, id: number, type: MessageClass<{ value: V }>) {
  const item = appendData?.appendItem.find(item => item.id === id);
  return item && type.decode(item.data).value;
}
