/*
 * Keeps invitations and shares, and turns both into tasks with rewards. Shares and their claims
 * belong to the current day, while invitees and the rewards for them stay. progressOf picks the
 * count and the claims that fit a task, and both the shown states and the claiming of rewards rest
 * on it.
 */
import { CmdCode, net } from '@gen/net';
import type { ShareTaskRef } from '@gen/refs';
import { eShareTask, ShareTaskRefMgr } from '@/data/ref/ShareTaskRefMgr';
import { INVITEES_AT_MOST } from '@/game/view/wxShare/shareRules';
import { ofToday } from '../days';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { inShort } from '../people';
import { ResultCode, refuse } from '../refuse';
import { tally } from '../stats';

/** A friend who is invited has to be new. */
const NEW_FOR = 24 * 3600_000;

/**
 * An invitedBy of 0 means that no invitation was followed yet.
 */
const state = {
  invitedBy: 0,
  invitees: [] as number[],
  shares: ofToday({ count: 0, claimed: [] as number[] }),
  inviteRewards: [] as number[],
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/** What counts for a task, and which of its kind were claimed. */
function progressOf(player: Player, { kind }: ShareTaskRef) {
  // Gives out the saved lists themselves, not copies, because ShareTaskReward pushes its claim
  // into them.
  const { count, claimed } = player.shares;
  return kind === eShareTask.share
    ? { count, claimed }
    : { count: player.invitees.length, claimed: player.inviteRewards };
}

function taskOf(player: Player, row: ShareTaskRef): net.ICmdShareTaskVO {
  const { count, claimed } = progressOf(player, row);
  const { Accepted, Achieved, Finished } = net.TaskState;
  // A claim outweighs the count. With a goal of 3, a count of 5 is Achieved until claimed, then
  // Finished, and is shown as 3.
  const state = claimed.includes(row.refId) ? Finished : count >= row.count ? Achieved : Accepted;
  return { refId: row.refId, count: Math.min(count, row.count), state };
}

const tasksOf = (player: Player) => ShareTaskRefMgr.it.getShareTaskRefs().map(row => taskOf(player, row));

function infoOf(player: Player) {
  // Ids without a player in the world are left out here, though the tasks still count them.
  const invitees = player.invitees.flatMap(id => {
    const friend = player.world.players.get(id);
    return friend ? [{ ...inShort(friend), serverId: 1 }] : [];
  });
  return { invitees, tasks: tasksOf(player) };
}

export const wxShare = feature(FOR_ALL, state, {
  ShareInfo: infoOf,

  ShareDone(player) {
    player.shares.count++;
    return { tasks: tasksOf(player) };
  },

  ShareAccept(player, { inviterId }) {
    const inviter = player.other(inviterId);
    // A player who registered 23 hours ago is new, one of exactly 24 hours is not. Having followed
    // an invitation also ends it, so a player fills one place at most.
    const isNew = player.now - player.registerTime < NEW_FOR && !player.invitedBy;
    if (!inviter || inviter === player || !isNew || inviter.invitees.length >= INVITEES_AT_MOST)
      refuse(ResultCode.silent);
    player.invitedBy = inviterId;
    inviter.invitees.push(player.playerId);
    tally(inviter, 'invitees');
    // Sent after the friend was added, so the inviter sees the new place and task states.
    inviter.push(CmdCode.ShareInfoBc, infoOf(inviter));
  },

  ShareTaskReward(player, { refId }) {
    const rows = ShareTaskRefMgr.it.getShareTaskRefs();
    const row = rows.find(row => row.refId === refId) ?? refuse(ResultCode.badRequest);
    const { state } = taskOf(player, row);
    if (state === net.TaskState.Finished) refuse(ResultCode.alreadyTaken);
    if (state !== net.TaskState.Achieved) refuse(ResultCode.notCollected);
    // Recorded before the answer is built, so its tasks show this one as Finished.
    progressOf(player, row).claimed.push(refId);
    return { reward: player.grant(row.reward), tasks: tasksOf(player) };
  },
});
