/*
 * Plays guilds end to end: taps go through the players' pages, while the test also holds the
 * players' objects on the server and changes or checks them directly. The first test leads two
 * players through the whole life of one guild, each step waiting until the other's page can go on.
 * The second builds guild, clock and feast on the server itself, because it is only about what a
 * returning player is shown.
 */
import { enter } from '@server/guild/membership';
import { feastOf } from '@server/guildFeast/feast';
import { guildOf, makeGuild } from '@server/guilds';
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { eveningOf } from '@/game/view/guild/guildEvenings';
import { useGame } from './useGame';

const game = useGame();

async function goToGuilds() {
  const { phone, world, player: me } = await game.newPlayer();
  // The level and the diamonds are set on the server before comeBack, and only then is the city
  // tapped. The returned me stays the server's own object, so later checks on it read the state of
  // that moment.
  world.change(me, () => {
    Object.assign(me, { level: 12, vipLevel: 1 });
    me.grant(Item.DIAMONDS, 900);
  });
  await phone.comeBack();
  await phone.tap('MainCityView', 'tab.1');
  await phone.tap('MainCityView', 'boxGuild');
  await phone.sees('GuildListDialog');
  return Object.assign(phone, { me });
}

test('one founds a guild, another one knocks and is let in, both build, and the guild is over', async () => {
  const [one, other] = [await goToGuilds(), await goToGuilds()];
  await one.tap('GuildListDialog', 'btnCreate');
  for (const [field, words] of [
    ['inputName', '两个人的会'],
    ['input', '桌子够大'],
  ] as const) {
    // The keyboard writes into whatever has the focus, so the field is tapped before the words are
    // typed.
    await one.tap('GuildCreateDialog', field);
    await one.page.keyboard.type(words);
    await one.page.keyboard.press('Tab');
  }
  await one.tap('GuildCreateDialog', 'checkAuto');
  await one.tap('GuildCreateDialog', 'btnCreate');
  await one.sees('GuildMainView');
  expect(await one.reads('GuildMainView', 'boxCard.lbName')).toBe('两个人的会');

  await other.tap('GuildListDialog', 'btnRefresh');
  await other.tap('GuildListDialog', 'list.0.btnApply');
  // The button offers to withdraw once the application has arrived. Without this wait the founder
  // could open the hall before anybody stands in its list.
  await expect.poll(() => other.reads('GuildListDialog', 'list.0.btnApply')).toBe('取消申请');
  await one.tap('GuildMainView', 'hall.boxPlate');
  await one.tap('GuildHallDialog', 'tab.2');
  await one.tap('GuildHallDialog', 'boxPage.1.list.0.btnAllow');
  await other.sees('GuildMainView');

  await other.tap('GuildMainView', 'btnBuild');
  await other.tap('GuildBuildDialog', 'listBuild.0.btnBuild');
  await expect.poll(() => other.reads('GuildBuildDialog', 'lbProgress')).toBe('1');
  await other.tap('GuildBuildDialog', 'btnClose');
  await expect.poll(() => other.reads('GuildMainView', 'btnBuild')).toBe('已建设');

  await one.tap('GuildHallDialog', 'tab.0');
  await one.tap('GuildHallDialog', 'btnExit');
  await one.tap('CommonAlertDialog', 'btnConfirm');
  // In the city something else may be waiting for them.
  for (const phone of [one, other]) await expect.poll(() => phone.views()).not.toContain('GuildMainView');
  // Only the founder has tapped the exit, yet both must end with guildId 0.
  expect([one.me.guildId, other.me.guildId]).toEqual([0, 0]);
  expect([...one.faults, ...other.faults]).toEqual([]);
}, 180_000);

test('whoever was away for long is called to the feast that his guild has begun without him', async () => {
  const { phone, world, player: me } = await game.newPlayer({ level: 60 });
  // moveClock takes a distance, not a time: with a start 5000 ms ahead it moves by 6000, one
  // second into the evening.
  world.moveClock(eveningOf('feast', world.now).startTime + 1000 - world.now);
  world.change(me, () => enter(me, makeGuild(me, { name: '等开席' })));
  await phone.comeBack();
  const { session } = me;
  session!.socket!.terminate();
  session!.socket = undefined;
  // The session has no socket by now and is told of two moments, now and 11 minutes (660,000 ms)
  // later. The world's own clock stays where it is.
  for (const minutes of [0, 11]) session!.wait(world.now + minutes * 60_000);
  world.change(me, () => {
    // The feast starts while no socket is there to carry the news, so the phone can learn of it
    // only on its return.
    feastOf(me, guildOf(me)).startTime = world.now;
  });
  await phone.tap('MainCityView', 'boxGuests.1');
  await phone.sees('GuildFeastMain');
  expect(phone.faults).toEqual([]);
});
