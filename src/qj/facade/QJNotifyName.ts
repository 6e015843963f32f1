import type { EQJWinType } from '@/qj/window/EQJWinType';

/** The framework's own signals. */
export const QJNotifyName = {
  /** The server refused a request: body the result code, type the text that came with it. */
  NetError: 'NetError',
  /** The same, with the request's code. */
  REFUSED: 'REFUSED',
  /** The line was cut for so long that nobody has kept what was said. */
  MISSED: 'MISSED',
  /** Open screens may show what isn't so any more. */
  RENEW: 'RENEW',
  /** A badge lights at this moment: body its controller. */
  BADGE_DUE: 'BADGE_DUE',
  SEND_BE_NET_ADD_CMD: 'SEND_BE_NET_ADD_CMD',
  SEND_BE_NET_REMOVE_CMD: 'SEND_BE_NET_REMOVE_CMD',
  SEND_BE_OPEN_CMD: 'SEND_BE_OPEN_CMD',
  SEND_BE_CLOSE_CMD: 'SEND_BE_CLOSE_CMD',
  SEND_BE_NET_REWARD_CMD: 'SEND_BE_NET_REWARD_CMD',
  SEND_BE_NET_BIND_VIEW_CMD: 'SEND_BE_NET_BIND_VIEW_CMD',
  SEND_BE_NET_BIND_CODE_CMD: 'SEND_BE_NET_BIND_CODE_CMD',
} as const;

/** The name raised, with the view's NAME, when a window of that type has opened. */
export const getOpenName = (type: EQJWinType) => `OPEN_${type}`;
