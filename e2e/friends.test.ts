/*
 * Lets two players meet on one server, each with a phone of his own, and checks that what one does
 * shows up on the other's screen. The steps take turns and depend on each other: request,
 * acceptance, gift, collection, then flowers. Waiting is done on the receiving side, since news
 * from the other player arrives in its own time.
 */
import { expect, test } from 'vitest';
import { useGame } from './useGame';

const game = useGame();

const FLOWER = 200127;

async function enterCity() {
  const { phone, world, player: me } = await game.newPlayer();
  const grown = { level: 12 };
  world.change(me, () => {
    Object.assign(me, grown);
    me.grant(FLOWER, 3);
  });
  await phone.comeBack();
  // Adds the server's player to the phone itself, so that each side is one value with both its
  // screen and its state.
  return Object.assign(phone, { me });
}

type Phone = Awaited<ReturnType<typeof enterCity>>;

async function openFriends(phone: Phone) {
  await phone.tap('MainCityView', 'head');
  await phone.tap('IdentityInfoView', 'uiPlayer.0.btnInteraction');
  await phone.tap('IdentityInteractInfoDialog', 'list.0.btnGo');
  await phone.sees('FriendView');
}

test('two players become friends, exchange a gift and flowers, and one looks at the other', async () => {
  const [one, other] = [await enterCity(), await enterCity()];
  await openFriends(one);
  await openFriends(other);
  await one.tap('FriendView', 'btnAdd');
  await one.tap('FriendAddView', 'addBox.textInput');
  await one.page.keyboard.type(`${other.me.playerId}`);
  await one.page.keyboard.press('Enter');
  // `reads` returns as soon as the node shows, perhaps with the name of somebody listed before the
  // search; polling waits for the right one.
  await expect.poll(() => one.reads('FriendAddView', 'addBox.list.0.viewBase.txtName')).toBe(other.me.nickname);
  await one.tap('FriendAddView', 'addBox.list.0.btnApply');

  await other.tap('FriendView', 'btnAdd');
  await other.tap('FriendAddView', 'tab.1');
  await other.tap('FriendAddView', 'listApply.0.btnAccept');
  await other.tap('FriendAddView', 'btnClose');
  // The same button sends a gift here and collects it on the other phone, where its text changes
  // once the gift has come.
  await other.tap('FriendView', 'list.0.viewAction.btn');

  await one.tap('FriendAddView', 'btnClose');
  await expect.poll(() => one.reads('FriendView', 'list.0.viewAction.btn')).toBe('领取');
  await one.tap('FriendView', 'list.0.viewAction.btn');
  await expect.poll(() => one.reads('FriendView', 'lbGifts')).toContain('1/');

  await one.tap('FriendView', 'list.0.viewBase.playerHead');
  expect(await one.reads('OtherPlayerDescDialog', 'lbName')).toBe(other.me.nickname);
  await one.tap('OtherPlayerDescDialog', 'btnFlower');
  await one.tap('ItemFlowerUseDialog', 'btnConfirm');
  expect(await one.reads('ItemFlowerGiveDialog', 'lbName')).toBe(other.me.nickname);
  // Read on the server from the receiver, whose own screen need not show it.
  await expect.poll(() => other.me.count(100070)).toBeGreaterThan(0);
  expect([...one.faults, ...other.faults]).toEqual([]);
}, 180_000);
