/*
 * Keeps a player's home: its level, the text shown there, the rubbish left by guests, the likes
 * and the lists of calls, with a second set of counters under homeDay. The handlers change name,
 * text and level, while features that deal with guests write to the same fields and use
 * describeHome and countsOf for their answers. A watcher joins the likes and the moments of the
 * rubbish into one key, so a change in either pushes a fresh description to the owner.
 */
import { CmdCode, type net } from '@gen/net';
import { HomeLevelRefMgr } from '@/data/ref/HomeLevelRefMgr';
import { ManorFurnitureRefMgr } from '@/data/ref/ManorFurnitureRefMgr';
import { ManorSuitRefMgr } from '@/data/ref/ManorSuitRefMgr';
import { CONTENT_LENGTH } from '@/game/view/home/homeRules';
import { onChange } from '../changes';
import { checkText } from '../checkText';
import { ofToday } from '../days';
import { FOR_ALL, feature } from '../feature';
import { toItems } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { checkWords } from './player';
import { mansionNameOf, renameMansion } from './profile';
import { favoriteOf } from './soulmate';

interface Visit {
  playerId: number;
  time: number;
}

const state = {
  home: {
    level: 1,
    content: '',
    garbage: [] as net.ICmdGarbage[],
    likes: 0,
    lastPrankTime: 0,
    /** Where he was and who was here, the latest first. */
    visited: [] as Visit[],
    visitors: [] as Visit[],
  },
  homeDay: ofToday({ liked: [] as number[], pranks: 0, helps: 0, beLiked: 0, bePranked: 0 }),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

export const homeLevelOf = (player: Player) => player.home.level;

export function describeHome(host: Player): net.ICmdHomeVO {
  const { level, content, garbage } = host.home;
  const favorite = favoriteOf(host);
  return { level, content, garbage, name: mansionNameOf(host), soulmates: favorite ? [favorite.soulmateRefId] : [] };
}

/** What a home has seen, and what a guest has done today. */
export const countsOf = ({ playerId, home, homeDay }: Player, { home: own, homeDay: day }: Player) => ({
  likeCount: day.liked.length,
  prankCount: day.pranks,
  helpCount: day.helps,
  lastPrankTime: own.lastPrankTime,
  totalBeLikeCount: home.likes,
  beLikeCount: homeDay.beLiked,
  bePrankCount: homeDay.bePranked,
  meLike: day.liked.includes(playerId),
});

/**
 * Host and guest are the same player here, so the counts of a guest and those of a home come from
 * one record.
 */
const describeOwn = (player: Player) => ({ home: describeHome(player), count: countsOf(player, player) });

/** Whoever is at home sees at once what guests do there. */
onChange(
  ({ home }) => [home.likes, ...home.garbage.map(({ addTime }) => addTime)].join(),
  player => player.push(CmdCode.HomeBc, describeOwn(player)),
);

/** The player's own home. */
export const home = feature(FOR_ALL, state, {
  HomeInfo: describeOwn,

  // Length and wording are checked on the trimmed text. An unchanged name skips both the word
  // check and the renaming. The text is stored last, so a refused name leaves the old text in
  // place.
  HomeSave(player, { home: { name, content } }) {
    const text = (content ?? '').trim();
    if (text.length > CONTENT_LENGTH) refuse(ResultCode.chatLength, `${CONTENT_LENGTH}`);
    checkText(text);
    if (name !== mansionNameOf(player)) {
      checkWords(name ?? '');
      renameMansion(player, name!);
    }
    player.home.content = text;
  },

  // The row for level + 1 holds both the price and the new level: at level 3 it is row 4, and no
  // such row means the top is reached. Each item of the cost is counted before paying, so that a
  // shortage is answered with homeCost.
  HomeLevelUp(player) {
    const next = HomeLevelRefMgr.it.getHomeLevelRef(player.home.level + 1) ?? refuse(ResultCode.homeTopLevel);
    const isShort = toItems([next.cost]).some(({ itemRefId, count }) => player.count(itemRefId) < count);
    if (isShort) refuse(ResultCode.homeCost);
    player.pay(next.cost);
    player.home.level = next.level;
    return { level: next.level };
  },

  // A suit of which he owns nothing is still listed, with empty ids. If a suit has the pieces 11,
  // 12 and 13 and he owns 11 and 13, its ids are 11 and 13.
  HomeFurnitureSuit: player => ({
    suit: ManorSuitRefMgr.it.getRefs().map(({ id: suitRefId }) => {
      const pieces = ManorFurnitureRefMgr.it.getRefs().filter(({ suitId }) => suitId === suitRefId);
      return { suitRefId, ids: pieces.map(({ refId }) => refId).filter(refId => player.count(refId) > 0) };
    }),
  }),
});
