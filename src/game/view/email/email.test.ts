/*
 * Plays the mailbox client against a test server. Each test makes a new player, puts letters into
 * that player's save on the server and then acts through `EmailProxy` as the game would. Results
 * are read on both sides: the proxy's letter list, and the item counts in the save. A change made
 * on the server reaches the proxy only as a push, so the list may be read only after `listen` has
 * returned.
 */
import { CmdCode } from '@gen/net';
import { sendEmail, writeEmail } from '@server/features/email';
import { tips, useTestServer } from '@server/testing';
import { readWords } from '@server/words';
import { beforeAll, expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { SoulmateClothingRefMgr } from '@/data/ref/SoulmateClothingRefMgr';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetClient } from '@/qj/net/NetClient';
import { isComplete } from '../dress/suitRules';
import { worthOf } from '../item/worth';
import { EmailProxy } from './EmailProxy';
import { isDone } from './emailRules';

const { DIAMONDS } = eCURRENCY_INITIAL_TYPE;
const COINS = 200011;
const city = useTestServer();

beforeAll(() => AppFacade.it.registerProxy(EmailProxy));

/**
 * An attachment is a list of cells joined by commas, each with the item id second and the amount
 * third: `1_200011_2` holds two of `COINS`. Without one, the letter has nothing to receive.
 */
const letter = (title: string, attachment = '') => ({ title, content: '…', attachment });
/** All that the server has told me by now is applied. */
const listen = () => NetClient.it.send(CmdCode.HeartBeat);

/**
 * Renews the proxies before the login and reads `re` only afterwards, so that a test works with
 * the current mailbox. `write` closes over this one player.
 */
async function newPlayer() {
  AppFacade.it.renewProxies();
  const { saved } = await city.newPlayer();
  const { re } = EmailProxy;
  await re.sendEmailList();
  const write = async (...letters: ReturnType<typeof letter>[]) => {
    // The letters go straight into the save, without a request from the client.
    city.server.world.change(saved, () => {
      for (const one of letters) sendEmail(saved, one);
    });
    await listen();
    // Takes as many ids from the front of the list as letters were written, which counts on new
    // letters standing first. Tests that need one particular letter look it up by its title
    // instead.
    return re.emails.slice(0, letters.length).map(({ emailId }) => emailId);
  };
  return { saved, re, write };
}

test('what is in letters is received once, and only then can they be deleted', async () => {
  const { saved, re, write } = await newPlayer();
  // Counts are compared with what the player had before, so coins from elsewhere don't matter.
  const had = saved.count(COINS);
  const ids = await write(letter('甲', `1_${COINS}_2`), letter('乙', `1_${COINS}_3`), letter('丙'));
  const full = re.emails.find(({ title }) => title === '甲')!.emailId;
  await expect(re.sendEmailDelete(full)).rejects.toThrow();
  // Without an id, deletion passes over letters that aren't done: 甲 and 乙 still hold coins and 丙
  // is unread, so all three ids must remain.
  await re.sendEmailDelete();
  expect(re.emails.map(({ emailId }) => emailId)).toEqual(expect.arrayContaining(ids));

  await re.sendEmailReceive(full);
  await expect(re.sendEmailReceive(full)).rejects.toThrow();
  // One tip for the refused deletion, one for the second attempt to receive.
  expect(tips).toHaveLength(2);
  const { receiveIds } = await re.sendEmailReceive();
  expect(receiveIds).not.toContain(full);
  // The two letters bring 2 + 3 = 5 coins. It is a lower bound, so coins from other letters
  // received in the same sweep do no harm.
  expect([saved.count(COINS) - had >= 5, re.canReceive]).toEqual([true, false]);

  // The emptied letters may go now; 丙 was never opened and stays.
  await re.sendEmailDelete();
  expect(re.emails.map(({ title }) => title)).toEqual(['丙']);
});

test('what comes in the same words before it was opened lies in one letter', async () => {
  const { saved, re, write } = await newPlayer();
  const had = saved.count(COINS);
  // Two separate writes with the same title and content: their coins add up to 2 + 3 = 5 in one
  // letter.
  for (const count of [2, 3]) await write(letter('甲', `1_${COINS}_${count}`));
  const [one, ...others] = re.emails.filter(({ title }) => title === '甲');
  expect(others).toEqual([]);
  await re.sendEmailReceive(one!.emailId);
  expect(saved.count(COINS) - had).toBe(5);
  // The first letter has been opened by now, so the same words start a second one.
  await write(letter('甲', `1_${COINS}_4`));
  expect(re.emails.filter(({ title }) => title === '甲')).toHaveLength(2);
});

test('clothes that came by another way since a letter was written are paid for', async () => {
  const { saved, re, write } = await newPlayer();
  const suit = ClothingSuitRefMgr.it.getRefs()[0]!;
  const [piece, other] = ClothingSuitRefMgr.it.getPieces(suit);
  const both = `5_${piece}_1,5_${other}_1`;
  const coat = SoulmateClothingRefMgr.it.getClothesOf(1)[3]!.refId;
  await write(letter('甲', both), letter('乙', both), letter('丙', `20_${suit.refId}_1`));
  await write(letter('丁', `7_${coat}_1`), letter('戊', `7_${coat}_1`));
  // Tells how many diamonds one letter brought. The arrays below list it first, and their elements
  // are evaluated in order, so the counts after it are those from after the receipt.
  const receive = async (wanted: string) => {
    const had = saved.count(DIAMONDS);
    await re.sendEmailReceive(re.emails.find(({ title }) => title === wanted)!.emailId);
    return saved.count(DIAMONDS) - had;
  };
  expect([await receive('甲'), saved.count(piece!), saved.count(other!)]).toEqual([0, 1, 1]);
  // Both pieces came with 甲, so 乙 pays their worth in diamonds and the counts stay at one.
  expect([await receive('乙'), saved.count(piece!), saved.count(other!)]).toEqual([worthOf(both), 1, 1]);
  // The suit completes what the two pieces began, and nothing is paid for those already owned.
  expect(await receive('丙')).toBe(0);
  expect(isComplete(suit, id => saved.count(id) > 0)).toBe(true);
  // A friend's clothes, too.
  expect([await receive('丁'), await receive('戊'), saved.count(coat)]).toEqual([0, 600, 1]);
});

test('a letter that runs out hands over what was in it, and says so', async () => {
  const { saved, re, write } = await newPlayer();
  await write(letter('甲', `1_${COINS}_2`));
  const had = saved.count(COINS);
  // The clock moves on 31 days, and the list is asked for again because the proxy still holds the
  // old one.
  city.clock.now += 31 * 86400_000;
  await re.sendEmailList();
  expect(re.emails.map(({ title }) => title)).not.toContain('甲');
  expect(re.emails.some(({ content }) => content.includes('甲'))).toBe(true);
  expect(saved.count(COINS)).toBeGreaterThanOrEqual(had + 2);
  // The letter that tells of it is not done, so the mailbox has something to show.
  expect(re.emails.every(isDone)).toBe(false);
});

test('every letter of the city holds things that exist', async () => {
  const { saved, re } = await newPlayer();
  // Leaves out rows whose attachment is a phrase instead of a list of cells.
  const known = readWords<'when' | 'attachment'>('mails').filter(({ attachment }) => attachment !== '装不下的原物');
  city.server.world.change(saved, () => {
    for (const { when } of known)
      writeEmail(saved, when, {
        count: 3,
        name: '阿七',
        guild: '商会',
        title: '好人',
        from: '18:00',
        to: '20:00',
        reward: '1_100002_1',
        theme: '灯会',
        price: '6',
        likes: 9,
      });
  });
  await listen();
  for (const { title, content, attachment } of re.emails) {
    expect(title + content).not.toMatch(/[{}]/);
    // Splitting an empty attachment gives one empty string, which the filter drops.
    for (const cell of attachment.split(',').filter(Boolean)) {
      expect(ItemRefMgr.it.getItemRef(Number(cell.split('_')[1])), `${title}: ${cell}`).toBeTruthy();
    }
  }
});
