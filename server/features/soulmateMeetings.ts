import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { SoulmateGiftRefMgr } from '@/data/ref/SoulmateGiftRefMgr';
import { SoulmateMeetingRefMgr } from '@/data/ref/SoulmateMeetingRefMgr';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { MEETING_ENERGY, MEETING_INTIMACY } from '@/game/view/soulmate/soulmateRules';
import { pick } from '@/qj/util/chance';
import { feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { onLife } from '../residents';
import { countOf, tally } from '../stats';
import { hasFunction } from './funcOpen';
import { addIntimacy, befriend, isFriend, soulmatesOf } from './soulmate';
import { refillAttempts } from './vip';

const { PHYSICAL, THE_KEY_OF_MIND } = eCURRENCY_INITIAL_TYPE;
/** One meeting in so many ends with a gift to take along. */
const GIFT_ONCE_IN = 3;
/** How much closer a day may bring a resident to his favourite. */
const A_DAY = 180;

const state = {
  /** Scenes by how long ago they were played, the latest last. */
  soulmateMeetings: [] as number[],
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/** Scenes that the player has not seen come first, then those of long ago. */
function nextScene(player: Player) {
  const chapter = countOf(player, 'chapters') + 1;
  const known = SoulmateMeetingRefMgr.it
    .getRefs()
    .filter(row => isFriend(player, row.soulmateRefId) && row.chapter <= chapter);
  // Whom he meets is chance, not who has more to tell.
  const soulmate = pick(soulmatesOf(player)) ?? refuse(ResultCode.soulmateNone);
  const ages = known
    .filter(({ soulmateRefId }) => soulmateRefId === soulmate)
    .map(({ groupId }) => ({ groupId, age: player.soulmateMeetings.indexOf(groupId) }));
  const oldest = Math.min(...ages.map(({ age }) => age));
  const { groupId } = pick(ages.filter(({ age }) => age === oldest))!;
  player.soulmateMeetings = [...player.soulmateMeetings.filter(id => id !== groupId), groupId];
  return { soulmateRefId: soulmate, dialogGroupId: groupId };
}

function meetSomebody(player: Player) {
  player.pay(PHYSICAL, MEETING_ENERGY);
  const scene = nextScene(player);
  const reward = player.grant(THE_KEY_OF_MIND, 1);
  if (!Math.floor(Math.random() * GIFT_ONCE_IN)) reward.push(...player.grant(giftFor(scene.soulmateRefId), 1));
  tally(player, 'soulmateMeetings');
  return { ...scene, reward };
}

/** Something that is sold everywhere, or that he will be glad to see again. */
const giftFor = (soulmateRefId: number) =>
  pick(SoulmateGiftRefMgr.it.getRefs().filter(row => [0, soulmateRefId].includes(row.dearestOf)))!.refId;

/** Residents have one whom they like best, and see more of him every day. */
onLife((resident, draw, days) => {
  if (!hasFunction(resident, eOpenRefId.soulmate)) return;
  const beloved = 1 + (resident.playerId % SoulmateRefMgr.it.getAllRefs().length);
  const isOld = isFriend(resident, beloved);
  befriend(resident, beloved, isOld ? draw(0, A_DAY) * days : draw(1, A_DAY) * resident.level);
  resident.favoriteSoulmate = beloved;
});

/** Whoever goes out meets one of his soulmates. */
export const soulmateMeetings = feature({ fnId: eOpenRefId.soulmateYjyytd, looks: [] }, state, {
  SoulmateRandomDialog(player, { oneClick }) {
    refillAttempts(player, PHYSICAL);
    const times = oneClick ? Math.max(Math.floor(player.count(PHYSICAL) / MEETING_ENERGY), 1) : 1;
    const randomDialog = Array.from({ length: times }, () => meetSomebody(player));
    // However often they met, it is one step closer.
    for (const id of new Set(randomDialog.map(({ soulmateRefId }) => soulmateRefId))) {
      const meetings = randomDialog.filter(({ soulmateRefId }) => soulmateRefId === id);
      addIntimacy(player, id, meetings.length * MEETING_INTIMACY);
    }
    return { oneClick, randomDialog };
  },
});
