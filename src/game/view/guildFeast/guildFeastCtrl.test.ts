/*
 * Checks which badges of the feast are lit for a given phase, player and opening. The badge
 * controller and its tree run as they are, while the feast, the player's record, the item count,
 * the daily flag and the opening check are spied on. The helper builds a feast, has the badges
 * worked out again and returns the names of those shown, in a fixed order that the tests compare.
 * The setup before each test puts back the guild, the opening and the flag that the second test
 * changes.
 */
import { net } from '@gen/net';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { GlobalData } from '@/data/GlobalData';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { AppFacade } from '@/qj/facade/AppFacade';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { GuildFeastProxy } from './GuildFeastProxy';
import { GuildFeastVO } from './GuildFeastVO';
import { guildFeastCtrl, RPGuildFeastPath } from './guildFeastCtrl';

const { Guild_Feast_Apply, Guild_Feast_Vote, Guild_Feast_Task } = net.CmdGuildFeastStatus;
const FIRST = 1;

beforeAll(() => {
  // Each test asks for the badges itself, not at the end of a frame that may come after it.
  vi.useFakeTimers();
  loadTablesFromDisk();
  AppFacade.it.registerProxy(PlayerAppendInfoProxy);
  AppFacade.it.registerProxy(GuildFeastProxy);
  // One of every item is just enough for a donate badge, which asks for at least 1, so only the
  // phase and the opening decide it here.
  vi.spyOn(ItemUtils, 'getResItemNum').mockReturnValue(1);
});
beforeEach(() => {
  GlobalData.player.guildId = 7;
  vi.spyOn(OpenMgr.it, 'checkOpen').mockReturnValue('');
  vi.spyOn(PlayerAppendInfoProxy.re, 'getIsDayFirst').mockReturnValue(true);
});

/** What is lit: to apply, to vote, the way to the kitchen, to give, to be thanked. */
function lit(status: net.CmdGuildFeastStatus, player: Partial<net.CmdGuildFeastPlayerInfo> = {}) {
  // Two candidates, so a player who has voted twice has nobody left to vote for.
  const voteInfos = [1, 2].map(() => new net.CmdGuildFeastVoteInfo());
  const feast = new GuildFeastVO(Object.assign(new net.CmdGuildFeastInfo(), { status, voteInfos }));
  vi.spyOn(GuildFeastProxy.re, 'getGuildFeastVO').mockReturnValue(feast);
  vi.spyOn(GuildFeastProxy.re, 'getPlayerInfo').mockReturnValue(
    Object.assign(new net.CmdGuildFeastPlayerInfo(), { votePlayerIds: [], rewardDonate: [], donateCount: 0 }, player),
  );
  guildFeastCtrl.redApplyVote();
  guildFeastCtrl.throttle();
  const { apply, vote, raise, donate, donateReward } = RPGuildFeastPath;
  const paths = { apply, vote, kitchen: raise, give: donate(FIRST), thanks: donateReward(FIRST) };
  return Object.entries(paths).flatMap(([name, path]) => (RPMgr.isShow(path) ? [name] : []));
}

test('each phase calls for what can be done in it', () => {
  expect(lit(Guild_Feast_Apply)).toEqual(['apply']);
  expect(lit(Guild_Feast_Vote)).toEqual(['vote']);
  // 2 votes given are not fewer than 2 candidates, so the badge goes out.
  expect(lit(Guild_Feast_Vote, { votePlayerIds: [1, 2] })).toEqual([]);
  expect(lit(Guild_Feast_Task)).toEqual(['kitchen', 'give']);
  expect(lit(Guild_Feast_Task, { donateCount: 10 })).toEqual(['kitchen', 'give', 'thanks']);
  // A reward that is due lights its badge outside the task phase too, and with it the way to the
  // kitchen; giving needs the task phase.
  expect(lit(Guild_Feast_Vote, { votePlayerIds: [1, 2], donateCount: 10 })).toEqual(['kitchen', 'thanks']);
  // Reward 1 is taken already, so giving alone keeps the kitchen lit.
  expect(lit(Guild_Feast_Task, { donateCount: 10, rewardDonate: [FIRST] })).toEqual(['kitchen', 'give']);
});

test('nothing calls who has looked today, who is in no guild, and who is too young', () => {
  vi.spyOn(PlayerAppendInfoProxy.re, 'getIsDayFirst').mockReturnValue(false);
  expect([lit(Guild_Feast_Apply), lit(Guild_Feast_Vote)]).toEqual([[], []]);
  vi.spyOn(PlayerAppendInfoProxy.re, 'getIsDayFirst').mockReturnValue(true);
  GlobalData.player.guildId = 0;
  expect(lit(Guild_Feast_Apply)).toEqual([]);
  GlobalData.player.guildId = 7;
  // Any text from checkOpen counts as closed, which puts out even a reward that is due.
  vi.spyOn(OpenMgr.it, 'checkOpen').mockReturnValue('角色等级达到12级开启');
  expect([lit(Guild_Feast_Apply), lit(Guild_Feast_Task, { donateCount: 10 })]).toEqual([[], []]);
});
