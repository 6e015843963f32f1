import { AD_SECONDS } from '@/game/view/ad/adRules';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';

/** As long as the city's own ads take. */
/** More than there are, and longer than their names. */
const TOPICS = 50;
const LONGEST_TOPIC = 100;

const state = {
  /** When the running ad began; 0 for none. */
  adBegan: 0,
  /** Ads that were watched and not rewarded yet. */
  adsWatched: 0,
  /** Topics of which the platform may tell the player. */
  subscriptions: [] as string[],
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

export function beginAd(player: Player) {
  player.adBegan = player.now;
}

export function endAd(customer: Player) {
  const watched = customer.adBegan > 0 && customer.now - customer.adBegan >= AD_SECONDS * 1000;
  customer.adBegan = 0;
  if (!watched) refuse(ResultCode.badRequest);
  customer.adsWatched++;
}

export function grantAds(player: Player, count: number) {
  player.adsWatched += count;
}

/** Every reward for an ad takes one that was really watched. */
export function spendAd(customer: Player) {
  if (!customer.adsWatched) refuse(ResultCode.notCollected);
  customer.adsWatched--;
}

export function subscribe(customer: Player, topic: string) {
  if (topic.length > LONGEST_TOPIC) refuse(ResultCode.badRequest);
  customer.subscriptions = [...new Set([...customer.subscriptions, topic])].slice(-TOPICS);
}

export const isSubscribed = (player: Player, topic: string) => player.subscriptions.includes(topic);

export const platform = feature(FOR_ALL, state, {});
