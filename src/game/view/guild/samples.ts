/*
 * Maps names to functions that open a guild screen, some of them after preparing the state it
 * shows. They prepare it by gm commands, by requests through GuildProxy, or by writing straight
 * into the proxy, which the server doesn't hear of. The proxy is shared, so what one sample writes
 * can still be there when the next one runs.
 */
import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { GuildBadgeDialog } from './GuildBadgeDialog';
import { GuildBuildDialog } from './GuildBuildDialog';
import { GuildChairmanTransferListDialog } from './GuildChairmanTransferListDialog';
import { GuildChangeAnnouncementDialog } from './GuildChangeAnnouncementDialog';
import { GuildChangeNameDialog } from './GuildChangeNameDialog';
import { GuildConstructHistoryDialog } from './GuildConstructHistoryDialog';
import { GuildCreateDialog } from './GuildCreateDialog';
import { GuildDetailedInfoDialog } from './GuildDetailedInfoDialog';
import { GuildDungeonView } from './GuildDungeonView';
import { GuildHallDialog } from './GuildHallDialog';
import { GuildHelper } from './GuildHelper';
import { GuildLevelUpDialog } from './GuildLevelUpDialog';
import { GuildListDialog } from './GuildListDialog';
import { GuildMainView } from './GuildMainView';
import { membersInOrder } from './GuildMemberVO';
import { GuildProxy } from './GuildProxy';
import { GuildTechnologyDialog } from './GuildTechnologyDialog';
import { GuildTrialDialog } from './GuildTrialDialog';
import { GuildTrialOpenDialog } from './GuildTrialOpenDialog';

/** Joins a guild that asks nothing. */
async function join(gm: Gm) {
  await gm('level', 20);
  // Applies only while no guild info is held, so a player who already has it doesn't apply again.
  // No guild is named in the request.
  if (!GuildProxy.re.guildInfoData) await GuildProxy.re.sendGuildApplyReqMsg();
  // Asked for in both cases, and awaited, so the caller goes on only after the answer.
  await GuildProxy.re.sendGuildInfoReqMsg();
}

/** For the screens of a president, without a guild of his own. */
const lead = () => {
  // Changes the role on this side only; the server is not asked and makes nobody president.
  GuildProxy.re.powerType = net.CmdMemberType.PRESIDENT;
};

/** Residents would take a moment to open them. */
function openDoors() {
  // Replaces the whole map, keyed by refId. Door 1 is beaten, door 2 is open with its boss still
  // alive, and no other door has an entry.
  GuildProxy.re.trial.guildBossInfoData = new Map([
    [1, new net.CmdGuildBossInfo({ refId: 1, unlocked: true, dead: true, totalDamage: 300_000 })],
    [2, new net.CmdGuildBossInfo({ refId: 2, unlocked: true, dead: false, totalDamage: 183_000 })],
  ]);
  // Setting the map tells nobody, so the update is announced by hand to whoever listens for this
  // code.
  GuildProxy.re.sendNotification(CmdCode.GuildBossUpdateBc);
}

export const samples: Samples = {
  async list(gm) {
    await gm('level', 20);
    return ViewMgr.it.push(GuildListDialog);
  },
  async detail() {
    // The list must hold at least one guild: with an empty one, reading guildId of the first
    // fails.
    const { guildInfos } = await GuildProxy.re.sendGuildInfoListReqMsg();
    return ViewMgr.it.push(GuildDetailedInfoDialog, [guildInfos[0]!.guildId, guildInfos[0]!.power, true]);
  },
  async create(gm) {
    // Awaited, so the dialog opens only after the diamonds have been asked for and the command is
    // through.
    await gm('item', Item.DIAMONDS, 900);
    return ViewMgr.it.push(GuildCreateDialog);
  },
  async main(gm) {
    await join(gm);
    return ViewMgr.it.push(GuildMainView);
  },
  async build(gm) {
    await gm('item', 200110, 3);
    // Works 1 and 2 are done one after the other, and the dialog opens only when both have been
    // answered.
    await GuildProxy.re.construction.sendGuildConstructReqMsg(1);
    await GuildProxy.re.construction.sendGuildConstructReqMsg(2);
    return ViewMgr.it.push(GuildBuildDialog);
  },
  'level-up': () => ViewMgr.it.push(GuildLevelUpDialog, 6),
  async technology(gm) {
    await gm('item', Item.GUILD_CONTRIBUTION, 300);
    // Goes straight to the proxy, past the checks in GuildTechnologyItem.levelUp.
    await GuildProxy.re.technology.sendGuildSkillLevelUpReqMsg(1);
    return ViewMgr.it.push(GuildTechnologyDialog);
  },
  async trial(gm) {
    await gm('item', 200111, 10);
    await ItemProxy.re.sendItemUse(200111, 10);
    // The doors are set before the view opens, so it finds them on its first drawing.
    openDoors();
    await ViewMgr.it.push(GuildDungeonView);
    await GuildProxy.re.trial.sendGuildBossListReqMsg();
    // The answer to the list request may bring the server's own doors, so the prepared ones are
    // put back and announced once more.
    openDoors();
  },
  'trial-open': () => ViewMgr.it.push(GuildTrialOpenDialog, 3),
  'trial-rank'() {
    // The role must be written before the push, so the dialog is opened as for a president.
    lead();
    return ViewMgr.it.push(GuildTrialDialog);
  },
  'trial-reward': () => ViewMgr.it.push(GuildTrialDialog, { tabIndex: 1 }),
  // Samples like this one prepare nothing and show whatever state the proxy holds at the time.
  history: () => ViewMgr.it.push(GuildConstructHistoryDialog),
  hall: () => ViewMgr.it.push(GuildHallDialog),
  members: () => ViewMgr.it.push(GuildHallDialog, { tabIndex: 1 }),
  lead() {
    // This is the function above, not the sample itself: a method's name is no variable inside its
    // own body, so nothing calls itself here.
    lead();
    return ViewMgr.it.push(GuildHallDialog);
  },
  async appoint() {
    // Fetched first, because membersInOrder is read right afterwards.
    await GuildProxy.re.sendGuildMemberListReqMsg();
    lead();
    // Takes the third member in order, so the guild needs at least three; with two, the dialog
    // would be handed undefined.
    return GuildHelper.openGuildAppointDialog(membersInOrder()[2]!);
  },
  transfer: () => ViewMgr.it.push(GuildChairmanTransferListDialog),
  badge: () => ViewMgr.it.push(GuildBadgeDialog),
  rename: () => ViewMgr.it.push(GuildChangeNameDialog),
  bulletin: () => ViewMgr.it.push(GuildChangeAnnouncementDialog),
};
