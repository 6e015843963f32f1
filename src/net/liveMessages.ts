import { net } from '@gen/net';

/** All messages by their names. The entry loads this module before anything else. */
Object.assign(globalThis, { net });
