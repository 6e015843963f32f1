import type { net } from '@gen/net';

// What the channel's services answer. All of them speak JSON.

/** Index into the words for a server's state. */
export enum eServerState {
  soon,
  maintained,
  good,
  full,
  closed,
}

export interface ServerRecord {
  id: number;
  name: string;
  /** Its short name, for lists that hold several servers. */
  showServerName: string;
  state: eServerState;
  /** 1 for a recommended server. */
  commend: number;
  /** Index into the words for new and busy servers. */
  status: number;
  openTime: number;
  /** Where it is reached; an empty one stands for the host of the service itself. */
  address: string;
  /** The account's player there, if it has one. */
  role?: { nickname: string; level: number };
}

export enum UserType {
  player = 1,
  /** May send GM commands. */
  tester = 2,
}

export interface Account extends Pick<net.ICmdClientVO, 'openId' | 'userType' | 'loginCheckTime' | 'sign'> {
  /** Logs the device in again later. */
  token: string;
  /** Shows later that the account was used on this device. */
  device: string;
}

/** The words that say why a service refuses. */
export interface Fault {
  fault: string;
}

export interface Notice {
  id: number;
  /** Index into the words for kinds of notices. */
  kind: number;
  title: string;
  /** HTML of the game's labels. */
  text: string;
  /** First and last moment in which it is shown. */
  from: number;
  to: number;
}

/** What the operator can change without a new client. */
export interface RemoteConfig {
  openRegister: boolean;
}
