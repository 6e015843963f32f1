/*
 * Runs isOwnPage over pairs of host and origin; no server is needed, since it reads nothing but
 * these two headers.
 */
import type { IncomingMessage } from 'node:http';
import { hostname } from 'node:os';
import { expect, test } from 'vitest';
import { isOwnPage } from '.';

// The origin 'null' is no address and gives an empty name, which differs from localhost. A missing
// host is read as the name "undefined", which is not local either.
test.each([
  ['localhost:8080', undefined, true],
  ['localhost:8080', 'http://localhost:5173', true],
  ['192.168.1.7:8080', 'http://192.168.1.7:8080', true],
  ['[::1]:8080', 'http://[::1]:8080', true],
  [hostname(), `http://${hostname()}`, true],
  ['localhost:8080', 'http://shop.example', false],
  ['localhost:8080', 'null', false],
  // A foreign name that was made to point here, as page and as address.
  ['shop.example:8080', 'http://shop.example:8080', false],
  ['shop.example:8080', undefined, false],
  [undefined, undefined, false],
])('who asks %s from a page of %s is answered: %s', (host, origin, isOwn) => {
  expect(isOwnPage({ headers: { host, origin } } as IncomingMessage)).toBe(isOwn);
});
