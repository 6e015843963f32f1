/*
 * Brings a player's derived state up to date after a change. Levels are settled first, then newly
 * reached ones are welcomed with partners, money or notices, then each feature follows, and last
 * come the power and income figures. The gap between level and welcomedLevel decides whether there
 * is anything to welcome.
 */
import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { firstHead } from '@/data/firstHead';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { ManagerLevelRefMgr } from '@/data/ref/ManagerLevelRefMgr';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { CELEBRATION_COST } from '@/game/view/building/operations';
import { cityIncome, followIncome } from '../city';
import { remembered } from '../engine/Remembered';
import { givePoints } from '../features/celebration';
import { noteLessons } from '../features/guide';
import { followHabits } from '../features/habits';
import { followPersonality } from '../features/personality';
import { followPets, petPower } from '../features/pet';
import { followClothes } from '../features/suit';
import { callPartners, joinTalent } from '../features/talent';
import { followVehicles } from '../features/vehicle';
import { followGear } from '../features/vehicleEquipment';
import { vehiclePower } from '../features/vehicleRank';
import type { Player } from '../Player';
import { reach } from '../stats';
import { talentTeam } from '../talents';

const { DOLLAR, MANAGER_EXP, RENOWN } = eCURRENCY_INITIAL_TYPE;
/** Buys the first shop and its first workers. */
const SEED_MONEY = 500;

/** What follows from a change, whichever feature made it: levels rise with renown and bring people, shops and income. */
export function followProgress(player: Player) {
  const levels = PlayerLevelRefMgr.it;
  // Renown is compared as a running total and not spent, so one large gain can pass several levels
  // in a single call. The top level is tested first, which ends the loop before its row is looked
  // up.
  while (
    player.level < levels.topLevel &&
    player.count(RENOWN) >= levels.getPlayerLevelRefById(player.level)!.targetRenown
  )
    player.level++;
  reach(player, 'playerLevel', player.level);
  reach(player, 'identity', player.identityRefId);
  player.managerLevel = ManagerLevelRefMgr.it.getLevel(player.count(MANAGER_EXP));
  if (player.level > player.welcomedLevel) welcome(player);
  dress(player);
  followHabits(player);
  followPersonality(player);
  followClothes(player);
  followPets(player);
  followVehicles(player);
  followGear(player);
  // Read after the welcome and the follow steps, so the figures are taken from a player who
  // already has his new partners and whatever those steps changed.
  const { power, perMinute } = teamFigures(player);
  // Only a peak is kept: after 1200, a weaker team of 900 leaves it at 1200, and the stat below
  // gets 1200 too.
  player.historyMaxPower = Math.max(player.historyMaxPower, power);
  reach(player, 'talentPower', player.historyMaxPower);
  reach(player, 'petPower', petPower(player));
  reach(player, 'vehiclePower', vehiclePower(player));
  followIncome(player, perMinute);
}

/** Most changes alter neither. */
const teamFigures = remembered((player: Player) => {
  const team = talentTeam(player);
  return { power: team.power, perMinute: cityIncome(player, team) };
});

/** Nobody goes without a head: a player who has chosen none gets the one of his figure. */
function dress(player: Player) {
  const type = net.CmdPlayerPersonalityType.avatar;
  if (player.playerPersonality.some(worn => worn.type === type)) return;
  player.playerPersonality = [...player.playerPersonality, { type, refId: firstHead(player.gender) }];
}

function welcome(player: Player) {
  // The old level is set aside before the field moves on, because everything below measures from
  // it.
  const { level, welcomedLevel: oldLevel } = player;
  player.welcomedLevel = level;
  // Going from 3 to 5 reaches 4 and 5 but not 3, so levels skipped in one jump still count, and
  // none counts twice.
  const reached = (needed: number) => needed > oldLevel && needed <= level;
  const joined = TalentRefMgr.it
    .getAllRefs()
    .flatMap(({ refId, joinLevel }) => (reached(joinLevel) ? joinTalent(player, refId) : []));
  callPartners(player);
  // From level 0 this is the first welcome: partners have joined and the seed money is given, but
  // no level-up or building notice is sent.
  if (!oldLevel) {
    player.grant(DOLLAR, SEED_MONEY);
    return;
  }
  // The first celebration is on the neighbours.
  if (reached(FunctionOpenRefMgr.it.getFunctionOpenRefById(eOpenRefId.marketing)!.level))
    givePoints(player, CELEBRATION_COST);
  noteLessons(player, reached);
  player.push(CmdCode.LevelUpBc, { oldLevel, newLevel: level, joined });
  for (const { refId, playerLevel } of BuildingRefMgr.it.getAllRefs()) {
    if (reached(playerLevel)) player.push(CmdCode.IndustryInfoCanUnlockBc, { buildingRefId: refId });
  }
}
