/*
 * Puts two phones into one town and lets them write to each other in public and alone, play a
 * prank and take a line back. What one of them does is checked on the screen of the other, so the
 * messages travel through the server. Rows of the lists are found by position, which is why the
 * steps depend on the order in which lines were written.
 */
import { expect, test } from 'vitest';
import { useGame } from './useGame';

const game = useGame();

const CHAT = 'ChatDialogView';

async function enterCity() {
  const { phone, player: me } = await game.newPlayer({ level: 12 });
  await phone.comeBack();
  const write = async (text: string) => {
    await phone.tap(CHAT, 'txtInput');
    await phone.page.keyboard.type(text);
    await phone.page.keyboard.press('Enter');
  };
  // Hangs the player and the way to write onto the phone itself, so one object stands for one
  // person.
  return Object.assign(phone, { me, write });
}

test('two players talk in the town, alone, one plays a prank, and one takes back what he said', async () => {
  // The two enter one after the other, as the second call starts when the first has finished.
  const [one, other] = [await enterCity(), await enterCity()];
  await one.tap('MainCityView', 'boxChat.聊天');
  await one.sees(CHAT);
  await one.tap(CHAT, 'tab.1');
  await one.write('有人在桥头吗 #1#');
  await one.shows(CHAT, 'boxChats.list.0.htmlText');

  await other.tap('MainCityView', 'boxChat.聊天');
  await other.sees(CHAT);
  await other.tap(CHAT, 'tab.1');
  expect(await other.reads(CHAT, 'boxChats.list.0.htmlText')).toContain('有人在桥头吗');
  await other.tap(CHAT, 'boxChats.list.0.viewHead');
  await other.tap('ChatInteractDialog', 'list.3');
  await other.shows(CHAT, 'boxTalk');
  await other.write('<b>我在</b>');
  await one.tap(CHAT, 'tab.4');
  await one.tap(CHAT, 'boxPage.list.0');
  // The tags he typed arrive escaped, so they are shown as text and do not make the line bold.
  expect(await one.reads(CHAT, 'boxTalk.list.0.htmlText')).toBe('&lt;b&gt;我在&lt;/b&gt;');

  await other.tap(CHAT, 'tab.1');
  await other.tap(CHAT, 'boxChats.list.0.viewHead');
  await other.tap('ChatInteractDialog', 'list.4');
  await other.tap('ChatInteractPrank1Dialog', 'list.0');
  await other.tap('ChatInteractPrank2Dialog', 'btnConfirm');
  await other.shows(CHAT, 'boxChats.list.0.imgPrank');
  await one.tap(CHAT, 'tab.3');
  const lines = async () => {
    // A row keeps the looks of what it said before.
    const looks = Array.from({ length: 24 }, (_, i) => one.node(CHAT, `boxChats.list.${i >> 1}.${i & 1}.htmlText`));
    // The 24 looks are 12 rows with two looks each: i = 5 is look 1 of row 2. An unseen look gives
    // false and a missing one an empty line, so neither is taken for a message.
    return (await Promise.all(looks)).map(look => look?.visible && look.text).join('\n');
  };
  // Polled, since the news of the prank reaches the other phone a little later.
  await expect.poll(lines).toContain(`${other.me.nickname}在你头上放了只小黄鸭`);

  await one.tap(CHAT, 'tab.1');
  await one.tap(CHAT, 'boxChats.list.0.htmlText');
  await one.tap('CommonAlertDialog', 'btnConfirm');
  await other.tap(CHAT, 'tab.1');
  await other.shows(CHAT, 'boxChats.list.0.imgLine');
  expect([...one.faults, ...other.faults]).toEqual([]);
}, 180_000);
