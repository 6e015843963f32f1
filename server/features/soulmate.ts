import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { SoulmateIntimacyLevelRefMgr } from '@/data/ref/SoulmateIntimacyLevelRefMgr';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { feature } from '../feature';
import { recordOf } from '../grow';
import type { Player } from '../Player';
import { onRank } from '../ranks';
import { ResultCode, refuse } from '../refuse';
import { countOf, onStat } from '../stats';
import { openFunctions } from './funcOpen';

const state = {
  /** By the ids of SoulmateRef, as soon as each is one. */
  soulmates: recordOf({
    intimacy: 0,
    /** The highest level whose reward he had. */
    level: 1,
    receivedGameRewardTime: 0,
  }),
  favoriteSoulmate: 0,
};
type Beloved = Player & typeof state;

export const isFriend = (player: Player, soulmateRefId: number) => !!(player as Beloved).soulmates[soulmateRefId];

/** What is between a player and his soulmate; refused while he is none. */
export const soulmateOf = (player: Player, soulmateRefId: number) =>
  (player as Beloved).soulmates[soulmateRefId] ?? refuse(ResultCode.soulmateLocked);

export const soulmatesOf = (player: Player) => Object.keys((player as Beloved).soulmates).map(Number);

/** As the wire has him. */
export function describeSoulmate(player: Player, soulmateRefId: number): net.ICmdSoulmateInfo {
  const { intimacy, level, receivedGameRewardTime } = soulmateOf(player, soulmateRefId);
  return {
    soulmateRefId,
    intimacy: { intimacy, level },
    skill: [],
    clothingRefId: 0,
    dailyTouch: false,
    rewardedIntimacyLevel: Array.from({ length: level }, (_, i) => i + 1),
    receivedGameRewardTime,
  };
}

/** Brings two closer. Levels that are passed reward at once, and the client hears of it by itself. */
export function addIntimacy(player: Player, soulmateRefId: number, intimacy: number) {
  const friend = soulmateOf(player, soulmateRefId);
  const { level: oldLevel } = friend;
  friend.intimacy += intimacy;
  friend.level = Math.max(oldLevel, SoulmateIntimacyLevelRefMgr.it.getLevelOf(friend.intimacy));
  const passed = SoulmateIntimacyLevelRefMgr.it.getRefs().slice(oldLevel, friend.level);
  const reward = player.grant(passed.map(({ reward }) => reward).join());
  player.push(CmdCode.SoulmateIntimacyInfoBc, {
    soulmateRefId,
    intimacy: { intimacy: friend.intimacy, level: friend.level, oldLevel, reward },
  });
}

/** Whoever the story has brought close enough becomes a soulmate. */
function meet(one: Player) {
  const player = one as Beloved;
  if (!openFunctions(player).includes(eOpenRefId.soulmate)) return;
  for (const { refId, chapter } of SoulmateRefMgr.it.getAllRefs()) {
    if (isFriend(player, refId) || countOf(player, 'chapters') < chapter) continue;
    become(player, refId);
  }
}

function become(player: Beloved, refId: number) {
  player.soulmates[refId] = { intimacy: 0, level: 1, receivedGameRewardTime: 0 };
  player.push(CmdCode.SoulmateUnlockBc, { soulmate: describeSoulmate(player, refId) });
}

/** Without the story, for testers. */
export function befriend(player: Player, soulmateRefId: number, intimacy: number) {
  if (!isFriend(player, soulmateRefId)) become(player as Beloved, soulmateRefId);
  addIntimacy(player, soulmateRefId, intimacy);
}

onStat((player, stat) => {
  if (stat === 'playerLevel' || stat === 'chapters') meet(player);
});

onRank(net.CmdRankType.soulmateIntimacy, player =>
  Object.values((player as Beloved).soulmates).reduce((sum, { intimacy }) => sum + intimacy, 0),
);

export const soulmate = feature(state, {
  SoulmateList(player) {
    meet(player);
    return { soulmate: soulmatesOf(player).map(id => describeSoulmate(player, id)) };
  },

  SoulmateInfo(player) {
    const { favoriteSoulmate: id } = player;
    return { favorite: id ? describeSoulmate(player, id) : undefined, nextRestoreEnergyTime: 0 };
  },

  SoulmateChooseFavorite(player, { soulmateRefId }) {
    soulmateOf(player, soulmateRefId);
    player.favoriteSoulmate = soulmateRefId;
    return { soulmateRefId };
  },
});
