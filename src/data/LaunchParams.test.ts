/*
 * Starts the launch parameters several times on one shared record, so `start` clears the device
 * information first, since `parse` fills in defaults only where none is held. The first test
 * expects the defaults of `channelId` and `autoLogin` and has to run before the second, which
 * overwrites them.
 */
import { expect, test } from 'vitest';
import { LocalStorage } from '@/qj/engine/LocalStorage';
import { LoginLog } from '@/qj/util/LogMgr';
import { LaunchParams } from './LaunchParams';

const record = LaunchParams._url;
const start = (query: string) => {
  record.deviceInfo = undefined;
  LaunchParams.parse(query);
  LaunchParams.initUUID();
  return record.deviceInfo!;
};

test('a device without an id gets one that it keeps; an id from the shell wins', () => {
  const id = start('').device_id;
  expect(id).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/);
  expect(record).toMatchObject({ channelId: 'innerdev01', autoLogin: false, debug: false, local: false });
  expect(start('?deviceParams={"device_id":"shell"}').device_id).toBe('shell');
  // `initUUID` returns early for an id from the shell, so the stored one is not replaced by it.
  expect(LocalStorage.getItem('vesk_app_uuid')).toBe(id);
  expect(start('').device_id).toBe(id);
});

test('values stay texts; what names no field is dropped', () => {
  const device = start('?autoLogin=0&channelId=a%20b&deviceInfo=x&other=1&deviceParams={"bottomHeight":0,"os":"ios"}');
  expect(record).toMatchObject({ autoLogin: '0', channelId: 'a b' });
  expect(record).not.toHaveProperty('other');
  expect(device).toMatchObject({ topHeight: '0', bottomHeight: '0', os: 'ios' });
});

test('device information that cannot be read counts as none', () => {
  LoginLog.disableAll(false);
  // The first text throws while parsing, `null` becomes an empty object, and 7 has no fields to
  // spread.
  for (const text of ['{oops', 'null', '7']) expect(start(`?deviceParams=${text}`)).toMatchObject({ topHeight: '0' });
});
