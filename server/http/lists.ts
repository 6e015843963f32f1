/*
 * Small services that answer from the site's shared state or from the fields they are sent.
 */
import { replaceShieldWorld } from '@/data/shieldWords';
import type { Notice, RemoteConfig, ServerRecord } from '@/login/services';
import { serverLog } from '../engine/Connection';
import type { Service } from '.';

export const config: Service = (): RemoteConfig => ({ openRegister: true });

/**
 * A missing or false token has no owner, so the list is then asked for with undefined instead of
 * an open id.
 */
export const servers: Service = ({ accounts, servers }, fields): ServerRecord[] =>
  servers.list(accounts.ownerOf(fields.get('token') ?? ''));

export const notices: Service = ({ notices, servers }): Notice[] => notices.at(servers.first.now);

/** As mini-game hosts answer: content 0 for words that may be written. */
export const words: Service = (_site, fields) => ({
  code: 200,
  content: replaceShieldWorld(true, fields.get('words') ?? '').result ? 0 : 1,
});

/**
 * A field that was sent twice is logged with its last value.
 */
export const log: Service = (_site, fields) => {
  serverLog.debug(Object.fromEntries(fields));
  return {};
};
