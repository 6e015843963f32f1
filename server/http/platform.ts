import { appendFileSync, statSync } from 'node:fs';
import { Language } from '@/data/Language';
import { beginAd, endAd, subscribe } from '../features/platform';
import type { Player } from '../Player';
import { payOrder } from '../purchases';
import { Refusal } from '../refuse';
import type { Service } from '.';

/** What the platform does for a player who is in the game: his session proves who he is. */
const forPlayer =
  (act: (player: Player, fields: URLSearchParams) => unknown): Service =>
  ({ servers }, fields) => {
    const login = servers.session(fields);
    if (!login) return { fault: Language.b34 };
    let answer: unknown;
    try {
      login.world.change(login.player, () => {
        answer = act(login.player, fields);
      });
    } catch (fault) {
      if (fault instanceof Refusal) return { fault: Language.p1 };
      throw fault;
    }
    return answer ?? {};
  };

const SLOW_SECONDS = 10;

export const adBegin = forPlayer(beginAd);
export const adEnd = forPlayer(endAd);
/** The money may take a while, as it does at a real till. */
export const pay = forPlayer((player, fields) =>
  payOrder(player, fields.get('gameOrderId') ?? '', fields.get('slowly') ? SLOW_SECONDS : 0),
);
export const subscription = forPlayer((player, fields) => subscribe(player, fields.get('topic') ?? ''));

const LONGEST_FEEDBACK = 300;
/** Bytes of it that anybody will ever read. */
const FEEDBACK_KEPT = 4 * 1024 * 1024;

/** Kept in a file for whoever runs the server. */
export const feedback: Service = (site, fields) => {
  const login = site.servers.session(fields);
  const words = (fields.get('words') ?? '').trim();
  if (!login || !words || words.length > LONGEST_FEEDBACK) return { fault: Language.p515 };
  const size = statSync(site.feedbackFile, { throwIfNoEntry: false })?.size ?? 0;
  if (size > FEEDBACK_KEPT) return { fault: '意见箱塞满了，过几天再来吧' };
  const { playerId, nickname } = login.player;
  appendFileSync(site.feedbackFile, `${JSON.stringify({ time: login.world.now, playerId, nickname, words })}\n`);
  return { thanks: '感谢您的反馈，我们会尽快处理' };
};
