import type { net } from '@gen/net';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';

export type Pose = 'ready' | 'throw' | 'hit' | 'cheer';

export const fighterPicture = (talentRefId: number, pose: Pose) =>
  `ui/talent/small/${pose === 'ready' ? '' : `${pose}/`}${talentRefId}.png`;

export const facePicture = (talentRefId: number) => `ui/fight/face/${talentRefId}.png`;

const HOURS = ['dusk', 'night', 'day'] as const;
const STALLS = ['coral', 'violet', 'teal'] as const;

/** Where they fight depends on whom one meets, so that the same battle looks the same again. */
export function placePictures({ enemyLineup: { player, talent } }: net.CmdBattleResultInfo) {
  const kind = player.playerId + player.level + (talent[0]?.talentRefId ?? 0);
  return { street: `ui/fight/street-${HOURS[kind % 3]}.png`, stall: `ui/fight/stall-${STALLS[(kind >> 2) % 3]}.png` };
}

const fightersOf = ({ selfLineup, enemyLineup }: net.CmdBattleResultInfo) =>
  [...selfLineup.talent, ...enemyLineup.talent].map(({ talentRefId }) => talentRefId);

/** Without these there is nothing to see. */
export const firstPictures = (report: net.CmdBattleResultInfo) => [
  ...new Set([...Object.values(placePictures(report)), ...fightersOf(report).map(id => fighterPicture(id, 'ready'))]),
];

/** Nobody else has learnt how to pose. */
const isTalent = (id: number) => !!TalentRefMgr.it.getTalentRefById(id);

/** These come while the battle has begun. */
export const laterPictures = (report: net.CmdBattleResultInfo) => [
  ...new Set(
    fightersOf(report)
      .filter(isTalent)
      .flatMap(id => [...(['throw', 'hit', 'cheer'] as const).map(pose => fighterPicture(id, pose)), facePicture(id)]),
  ),
];
