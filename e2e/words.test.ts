/*
 * Lets two phones play friends who trade a word: one asks, the other gives, and the first then
 * completes the sentence. Both players are prepared through `world.change`, and the counts are
 * read from their objects, while asking, giving and exchanging go through the screens. The
 * activity begins before the phones enter again, and the words are dealt after both have opened
 * its page.
 */
import type { Player } from '@server/Player';
import { expect, test } from 'vitest';
import { SENTENCES, wordId } from '../ref/collectWords';
import { useGame } from './useGame';

declare const window: { game: { views(): string[] } };

const city = useGame();

const MAIN = 'CollectWordMain';
const DIALOG = 'CollectWordExchange';
const PEOPLE = 'CollectWordGiveOrAsk';
/**
 * The sentence is picked by its first character; `WORDS` holds one id for each of its characters,
 * in order.
 */
const [SENTENCE] = Object.keys(SENTENCES).filter(sentence => sentence.startsWith('灯'));
const WORDS = [...SENTENCE!].map(wordId);

test('of two friends one lacks a word, and the other has it twice', async () => {
  const { world } = city.server;
  const [{ phone: mine, player: me }, { phone: theirs, player: friend }] = [
    await city.newPlayer(),
    await city.newPlayer(),
  ];
  // Runs once in each direction, so that each has the other as a friend.
  for (const [one, other] of [[me, friend] as const, [friend, me] as const])
    world.change(one, () => {
      Object.assign(one, {
        level: 106,
        sevenDays: [1, 2, 3, 4, 5, 6, 7],
        friends: [other.playerId],
      });
    });
  city.begin('words-snow');
  for (const phone of [mine, theirs]) {
    await phone.enterAgain();
    // One window greets everybody, whichever it is.
    await phone.page.waitForFunction(() => window.game?.views().length > 1);
    await phone.dismiss((await phone.views()).at(-1)!, 'btnClose');
    await phone.tap('MainCityView', 'boxRolling');
    await phone.sees('ActivityListDialog');
    await phone.tap('ActivityListDialog', 'main');
    await phone.sees(MAIN);
  }
  // Whatever the day has brought.
  const wanted = WORDS[0]!;
  // Deals two of each listed word and none of the sentence's other words. So `me` lacks `wanted`
  // alone, and `friend` has two of it and nothing else of the sentence.
  const drawer = (one: Player, words: number[]) =>
    world.change(one, () => {
      for (const word of WORDS) one.hold(word, words.includes(word) ? 2 : 0);
    });
  drawer(me, WORDS.slice(1));
  drawer(friend, [wanted]);
  await mine.tap(MAIN, 'list.0.btnGo');
  await mine.tap(DIALOG, 'boxPage.0.btnGo');
  await mine.tap(PEOPLE, 'listAsk.0.btnAsk');

  await theirs.tap(MAIN, 'btnApply');
  await theirs.shows(DIALOG, 'boxPage.0.list.0.btnGive');
  await theirs.tap(DIALOG, 'boxPage.0.list.0.btnGive');
  await theirs.tap('CommonAlertDialog', 'btnConfirm');
  await expect.poll(() => me.count(wanted)).toBe(1);
  // Two less the one given away.
  expect(friend.count(wanted)).toBe(1);

  await mine.dismiss(PEOPLE, 'btnClose');
  await mine.dismiss(DIALOG, 'btnClose');
  await mine.tap(MAIN, 'list.0.btnGo');
  await mine.sees('ItemRewardDialog');
  // The exchange has used up the word received: from 1 back to 0.
  expect(me.count(wanted)).toBe(0);
  expect([mine, theirs].flatMap(({ faults }) => faults)).toEqual([]);
}, 180_000);
