import type { Socket } from 'node:net';
import { deflateRawSync } from 'node:zlib';
import { CmdCode, net } from '@gen/net';
import type { WebSocket } from 'ws';
import { AppendId } from '@/qj/net/envelope';
import { TimerUtils } from '@/qj/util/TimerUtils';
import type { World } from './World';

const COMPRESS_FROM = 1024;
const MOST_BITS = 15;

/**
 * Level 3 takes half of the time, for a twentieth more to send. Most of the rest went into room for texts that are much
 * longer.
 */
function squeeze(data: Uint8Array) {
  const windowBits = Math.min(Math.ceil(Math.log2(data.length)), MOST_BITS);
  return deflateRawSync(data, { level: 3, windowBits, memLevel: windowBits - 7, chunkSize: data.length });
}

/** What each envelope weighs besides its data. */
const ENVELOPE = 20;
const weightOf = ({ data }: Draft) => ENVELOPE + (data?.length ?? 0);
/** A client that leaves more bytes of replies than this unconfirmed has to log in again after a lost line. */
const KEPT_AT_MOST = 256 * 1024;
/** So long after his line was cut somebody gets all that was said meanwhile; later he asks for everything. */
const LISTENS_MS = 10 * 60_000;
/** Who leaves more than this unread is not there. */
const UNREAD_AT_MOST = 4 * 1024 * 1024;

const HOUR = 3600_000;
export const hourOf = (time: number) => Math.floor(time / HOUR);
const hourOfDay = (hour: number) => hourOf(hour * HOUR - TimerUtils.zeroPoint(hour * HOUR));

/** An envelope without its number; a push has no clientIndex either. */
export interface Draft {
  messageId: number;
  clientIndex?: number;
  data?: Uint8Array;
  errorCode?: number;
  appendItem?: net.ICmdAppendItem[];
}

export function seal({ messageId, clientIndex = 0, data, errorCode, appendItem }: Draft, serverIndex = 0) {
  const compress = !!data && data.length >= COMPRESS_FROM;
  return net.ServerCmdData.encode({
    messageId,
    clientIndex,
    serverIndex,
    data: compress ? squeeze(data) : data,
    result: errorCode === undefined,
    appendData: appendItem && { appendItem },
    compress,
    errorCode,
  }).finish();
}

/** A client's socket, and the line below it. */
export type Wire = WebSocket & { line: Socket };

/** What is sent together leaves in one go: most changes tell several things, and each way out takes its time. */
export function deliver(socket: Wire | undefined, ...messages: Uint8Array[]) {
  if (!socket) return;
  if (socket.bufferedAmount > UNREAD_AT_MOST) return socket.terminate();
  socket.line.cork();
  for (const bytes of messages) socket.send(bytes);
  socket.line.uncork();
}

export interface Sent {
  index: number;
  clientIndex: number;
  bytes: Uint8Array;
}

/** What he has heard of others. Thousands share one text, so each has his own envelope only while it is on its way. */
class Heard implements Sent {
  constructor(
    readonly index: number,
    readonly draft: Draft,
  ) {}

  get clientIndex() {
    return this.draft.clientIndex ?? 0;
  }

  get bytes() {
    return seal(this.draft, this.index);
  }
}

const sizeOf = (sent: readonly Sent[]) =>
  sent.reduce((sum, one) => sum + (one instanceof Heard ? weightOf(one.draft) : one.bytes.length), 0);

export interface SavedSession {
  session: { hour: number; confirmed: number };
  /** By their numbers. */
  sent?: Record<number, Omit<Sent, 'bytes'> & { bytes: string }>;
}

/** So many texts about others go out at once. */
const TOLD_AT_ONCE = 100;
const hearers: Session[] = [];

/** Thousands may hear of one change: some at a time, so that others get their answers in between. */
function tellHearers() {
  try {
    for (let told = 0; hearers.length && told < TOLD_AT_ONCE; ) {
      const hearer = hearers.shift()!;
      if (hearer.socket) told += hearer.tellHeard();
    }
  } finally {
    // Whoever fails keeps nobody else from hearing. Behind a flush all of them would gather.
    const [next] = hearers;
    if (next) setImmediate(() => next.whenSafe(tellHearers));
  }
}

/**
 * One login of a player. It numbers what goes out and keeps it until the client has it: after a lost line the client
 * gets what it missed, and a request that it repeats is answered from here instead of being run again.
 */
export class Session {
  socket?: Wire;
  /** The hour, counted from 1970, of which the client was told last. */
  hour: number;
  /** The number of the last envelope. */
  last: number;
  /** The client has every envelope up to this one. */
  private confirmed: number;
  private sent: Sent[];
  /** How many bytes wait to be confirmed. */
  private kept: number;
  /** What was said, until it is his turn to hear it or his line is back: thousands who are away share one text. */
  private heard: Draft[] = [];
  private heardBytes = 0;
  private cutAt?: number;

  constructor(
    { session: { hour, confirmed }, sent = {} }: SavedSession,
    /** Lets something out once what it tells of is on disk. */
    readonly whenSafe: World['whenSafe'],
    /** What is said reaches him, now or when his line is back. A server that starts doesn't know what was said last. */
    public hears = false,
  ) {
    this.hour = hour;
    this.confirmed = confirmed;
    this.sent = Object.values(sent)
      .filter(({ index }) => index > confirmed)
      .map(({ bytes, ...rest }) => ({ ...rest, bytes: Buffer.from(bytes, 'base64') }));
    this.kept = sizeOf(this.sent);
    this.last = this.sent.at(-1)?.index ?? confirmed;
  }

  /** Called now and then while his line is cut. */
  wait(now: number) {
    this.cutAt ??= now;
    if (this.hears && now - this.cutAt >= LISTENS_MS) this.stopHearing();
  }

  private stopHearing() {
    this.hears = false;
    this.heard = [];
    this.dropNews();
  }

  hear(drafts: Draft[]) {
    if (!this.hears) return;
    const waits = this.heard.length > 0;
    if (!waits) this.heardBytes = 0;
    this.heard.push(...drafts);
    for (const draft of drafts) this.heardBytes += weightOf(draft);
    if (!this.socket) {
      if (this.heardBytes > KEPT_AT_MOST) this.stopHearing();
    } else if (!waits && hearers.push(this) === 1) setImmediate(tellHearers);
  }

  tellHeard() {
    const { heard } = this;
    this.heard = [];
    const { last } = this;
    if (heard.length) this.send(heard.map((draft, i) => new Heard(last + 1 + i, draft)));
    return heard.length;
  }

  /** Numbers envelopes that are about to be sent, after all that was heard before. */
  prepare(drafts: Draft[]): Sent[] {
    this.tellHeard();
    return drafts.map((draft, i) => {
      const index = this.last + 1 + i;
      return { index, clientIndex: draft.clientIndex ?? 0, bytes: seal(draft, index) };
    });
  }

  send(prepared: Sent[]) {
    this.sent.push(...prepared);
    this.last = prepared.at(-1)?.index ?? this.last;
    this.kept += sizeOf(prepared);
    if (this.kept > KEPT_AT_MOST) this.dropNews();
    let surplus = 0;
    for (let { kept } = this; kept > KEPT_AT_MOST; surplus++) kept -= this.sent[surplus]!.bytes.length;
    if (surplus) this.confirm(this.sent[surplus - 1]!.index);
    if (prepared.length) this.deliver(prepared);
  }

  /** Only replies are kept: without them a request would be run again. */
  private dropNews() {
    this.sent = this.sent.filter(({ clientIndex }) => clientIndex);
    this.kept = sizeOf(this.sent);
  }

  private deliver(sent: Sent[]) {
    const { socket } = this;
    if (socket) this.whenSafe(() => deliver(socket, ...sent.map(({ bytes }) => bytes)));
  }

  confirm(index: number) {
    if (index <= this.confirmed) return;
    this.confirmed = index;
    const waiting = this.sent.findIndex(sent => sent.index > index);
    this.kept -= sizeOf(this.sent.splice(0, waiting < 0 ? this.sent.length : waiting));
  }

  /** Answers a request that was answered before. */
  repeat(clientIndex: number) {
    const sent = this.sent.find(sent => sent.clientIndex === clientIndex);
    if (sent) this.deliver([sent]);
    return !!sent;
  }

  /** Whether a client can go on that has everything up to the index. */
  goesOnFrom(index: number) {
    if (index < this.confirmed) return false;
    this.confirm(index);
    this.last = Math.max(this.last, index);
    this.cutAt = undefined;
    return true;
  }

  /** What the client lacks. A number that is left out tells him that more was said than is kept. */
  catchUp() {
    this.tellHeard();
    if (!this.hears) this.last++;
    this.hears = true;
    return this.sent.map(({ bytes }) => bytes);
  }

  /** Tells of every hour that began since the last one the client knows of; of a day at most. */
  strike(now: number) {
    const hour = hourOf(now);
    const serverTime = { id: AppendId.serverTime, data: net.CmdInt64.encode({ value: now }).finish() };
    const drafts: Draft[] = [];
    for (let begun = Math.max(this.hour + 1, hour - 23); begun <= hour; begun++) {
      const data = net.CmdHourRefreshBC.encode({ hour: hourOfDay(begun) }).finish();
      drafts.push({ messageId: CmdCode.HourRefreshBc, data, appendItem: [serverTime] });
    }
    this.hour = hour;
    this.send(this.prepare(drafts));
  }

  /** What was sent before a change need not be written with it again. */
  save(prepared: Sent[], before = this.sent): SavedSession {
    const { hour, confirmed } = this;
    const sent = [...before, ...prepared].map(({ index, clientIndex, bytes }) => [
      index,
      { index, clientIndex, bytes: Buffer.from(bytes.buffer, bytes.byteOffset, bytes.length).toString('base64') },
    ]);
    return { session: { hour, confirmed }, sent: Object.fromEntries(sent) };
  }
}
