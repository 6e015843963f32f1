import { CmdCode, type net } from '@gen/net';
import { feature } from '../feature';
import { recordOf } from '../grow';
import type { Player } from '../Player';
import { tally } from '../stats';

const newTalent = { level: 1, star: 0 };

const state = {
  talents: recordOf(newTalent),
};

export type TalentState = typeof state;
/** Where his talents are stationed is known to the shops. */
type Patron = Player & TalentState & { industries: Record<number, { talents: number[] }> };

function describe(player: Patron, talentRefId: number): net.ICmdTalentInfo {
  const shop = Object.entries(player.industries).find(([, { talents }]) => talents.includes(talentRefId));
  return {
    talentRefId,
    ...player.talents[talentRefId]!,
    qualification: 0,
    studyInfo: { studyLevel: 0, studyStep: 0, studyStepFailure: 0 },
    onBattle: false,
    buildingRefId: Number(shop?.[0] ?? 0),
    carUniqueId: 0,
    assistantUniqueId: 0,
    bookLevel: 0,
    proficiencyLevel: 0,
  };
}

/** A talent enters the player's service; who is there already stays as he is. */
export function joinTalent(one: Player, refId: number) {
  const player = one as Patron;
  if (player.talents[refId]) return;
  player.talents[refId] = { ...newTalent };
  tally(player, 'talentsJoined');
  player.push(CmdCode.TalentActiveBc, { newTalent: describe(player, refId) });
}

export const talent = feature(state, {
  TalentList: player => ({
    talentInfo: Object.keys(player.talents).map(id => describe(player as Patron, Number(id))),
  }),
});
