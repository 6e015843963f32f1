/*
 * Keeps each player's pets: raising, strengthening, resetting, selling, pairing with a partner,
 * and the pet book. Pets arrive as items, and followPets turns them into records under a number of
 * their own. The handlers fetch a record through petOf, change it in place and answer with a fresh
 * description. What was put into a pet is not stored separately but worked out from the record by
 * spentOn, so a reset must ask before it replaces the record.
 */
import { CmdCode, type net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { PetLevelRefMgr } from '@/data/ref/PetLevelRefMgr';
import { PetGroupRefMgr, PetOrderRefMgr, PetRefMgr } from '@/data/ref/PetRefMgr';
import { petPool } from '@/game/view/pet/hatchRules';
import {
  isGrown,
  openAttrs,
  PRECIOUS,
  petAttrs,
  petsOfGroup,
  soulOf,
  spentOn,
  stepOf,
  TOP_BREAK,
  topLevelWith,
  wornAttrs,
} from '@/game/view/pet/petRules';
import { TalentAttrUtil } from '@/game/view/talent/TalentAttrUtil';
import { draw } from '@/qj/util/chance';
import { remembered } from '../engine/Remembered';
import { feature } from '../feature';
import { recordOf } from '../grow';
import { heldAmong } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { giveBack, spentAnew, tally } from '../stats';
import { idWith, onTalentAttrs } from '../talents';
import { freeTimeOf } from './draw';
import { checkOpen } from './funcOpen';
import { describeHatches } from './petHatch';

const { PetExp, PetInjectCost } = eCURRENCY_INITIAL_TYPE;

/**
 * Template for a pet that nothing has been put into. It holds a nested object and list, so it has
 * to be cloned deeply for each pet, or injections would show up in all of them.
 */
const newPet = {
  itemRefId: 0,
  level: 1,
  talentRefId: 0,
  breakLevel: 0,
  injectionInfo: { level: 1, attrs: [] as { attr: number; value: number }[] },
};

/**
 * lastId is the last number given to a pet. known lists the kinds ever received, while petRefIds
 * and groupRefIds list the book entries already opened.
 */
const state = {
  pets: recordOf(newPet),
  petBook: { lastId: 0, known: [] as number[], petRefIds: [] as number[], groupRefIds: [] as number[] },
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/**
 * A pet's record does not hold its own number; that is the key it is stored under, and it is added
 * here for the client.
 */
const describe = ({ pets }: Player, uniqueId: number): net.ICmdPetInfo => ({ uniqueId, ...pets[uniqueId]! });
/**
 * Leaves out lastId, which only serves to number new pets.
 */
const describeBook = ({ petBook: { lastId, ...book } }: Player): net.ICmdPetBook => book;

export const powerOf = (pet: Player['pets'][number]) => TalentAttrUtil.getPower(petAttrs(pet).calculateSelfRatio());

/** What his pets are worth that go with a partner. */
export const petPower = remembered((player: Player) =>
  Object.values(player.pets)
    .filter(({ talentRefId }) => talentRefId)
    .reduce((sum, pet) => sum + powerOf(pet), 0),
);

const arrived = heldAmong(() => PetRefMgr.it.getRefs().map(({ refId }) => refId));

/** Wherever a pet comes from, it comes as an item, and is alive as soon as the player has it. */
export function followPets(player: Player) {
  const added = player.unpack(arrived(player)).map(refId => {
    const { pets, petBook } = player;
    // Counted up before use, so numbers start at 1 and that of a sold or consumed pet is not given
    // out again.
    pets[++petBook.lastId] = { ...structuredClone(newPet), itemRefId: refId };
    // Nothing here takes a kind out again, so a pet that was sold still counts for the book.
    if (!petBook.known.includes(refId)) petBook.known.push(refId);
    return petBook.lastId;
  });
  if (added.length) player.push(CmdCode.PetAddBc, { pets: added.map(id => describe(player, id)) });
}

export const petIdOf = (player: Player, talentRefId: number) => idWith(player, 'pets', talentRefId);

onTalentAttrs(Language.t39, (player, talentRefId) =>
  wornAttrs(player.pets[petIdOf(player, talentRefId)], player.petBook),
);

/**
 * Checks that pets are open to the player before looking one up, which covers each handler that
 * goes through here.
 */
function petOf(player: Player, uniqueId: number) {
  checkOpen(player, eOpenRefId.pet);
  return player.pets[uniqueId] ?? refuse(ResultCode.petGone);
}

export const pet = feature({ fnId: eOpenRefId.pet, looks: ['PetList'] }, state, {
  PetList: player => ({
    pets: Object.keys(player.pets).map(id => describe(player, Number(id))),
    book: describeBook(player),
    hatches: describeHatches(player),
    freeTime: freeTimeOf(player, petPool().key),
  }),

  PetLevelUp(player, { uniqueId, targetLevel }) {
    const pet = petOf(player, uniqueId);
    if (targetLevel <= pet.level) refuse(ResultCode.badRequest);
    if (targetLevel > PetLevelRefMgr.it.getPetMaxLevel(pet.itemRefId)) refuse(ResultCode.petFull);
    if (targetLevel > topLevelWith(player.level, pet.itemRefId)) refuse(ResultCode.petCapped);
    // The price covers all levels from the present one to the target, so it has to be worked out
    // before the level changes.
    const food = PetLevelRefMgr.it.getCost(pet.level, targetLevel);
    player.pay(PetExp, food);
    pet.level = targetLevel;
    if (spentAnew(player, PetExp, food)) tally(player, 'petMeals');
    return { pet: describe(player, uniqueId) };
  },

  /** As often as asked for, or until nothing can be raised any more. */
  PetInject(player, { uniqueId, times }) {
    const pet = petOf(player, uniqueId);
    if (times < 1 || !openAttrs(pet).length) refuse(times < 1 ? ResultCode.badRequest : ResultCode.petSoulFull);
    // The open attributes are worked out anew after each step, since a step may fill one up.
    // Payment is made per step: asking for 10 when only 4 fit costs 4.
    for (let i = 0, open = openAttrs(pet); i < times && open.length; i++, open = openAttrs(pet)) {
      player.pay(PetInjectCost, 1);
      // Equal weights give each attribute that is still open the same chance.
      const attr = draw(open, () => 1);
      const { attrs } = pet.injectionInfo;
      const known = attrs.find(entry => entry.attr === attr);
      const step = stepOf(pet.itemRefId, attr);
      if (known) known.value += step;
      else attrs.push({ attr, value: step });
    }
    return { pet: describe(player, uniqueId) };
  },

  PetInjectUp(player, { uniqueId }) {
    const pet = petOf(player, uniqueId);
    const next = soulOf(pet.itemRefId, pet.injectionInfo.level + 1) ?? refuse(ResultCode.petSoulFull);
    // The present soul level must be filled completely before the next one may begin.
    if (openAttrs(pet).length) refuse(ResultCode.petSoulOpen);
    if (pet.level < next.needLevel) refuse(ResultCode.petTooYoung, String(next.needLevel));
    pet.injectionInfo.level++;
    return { pet: describe(player, uniqueId) };
  },

  /** Takes another one of its kind that nobody wears or has raised. */
  PetBreak(player, { uniqueId }) {
    const pet = petOf(player, uniqueId);
    if (pet.breakLevel >= TOP_BREAK) refuse(ResultCode.petStarsFull);
    const usedId = Object.keys(player.pets)
      .map(Number)
      .find(id => {
        const other = player.pets[id]!;
        // The pet itself, those with a partner and those already raised are passed over, so
        // nothing that was put into a pet is lost with it.
        return id !== uniqueId && other.itemRefId === pet.itemRefId && !other.talentRefId && !isGrown(other);
      });
    // Pet numbers start at 1, so a missing number can only mean that no match was found.
    if (!usedId) refuse(ResultCode.petAlone);
    delete player.pets[usedId];
    pet.breakLevel++;
    return { pet: describe(player, uniqueId), usedId };
  },

  /** All that went into it comes back, also those of its kind. */
  PetReset(player, { uniqueId }) {
    const pet = petOf(player, uniqueId);
    if (!isGrown(pet)) refuse(ResultCode.petNotGrown);
    const { itemRefId, talentRefId, breakLevel } = pet;
    const { food, stones } = spentOn(pet);
    // The pet keeps its number and its partner; level, injections and breaks start afresh.
    player.pets[uniqueId] = { ...structuredClone(newPet), itemRefId, talentRefId };
    const reward = [
      ...giveBack(player, PetExp, food),
      ...player.grant(PetInjectCost, stones),
      ...player.grant(itemRefId, breakLevel),
    ];
    return { pet: describe(player, uniqueId), reward };
  },

  PetSell(player, { uniqueIds }) {
    if (!uniqueIds.length) refuse(ResultCode.badRequest);
    const reward = uniqueIds.flatMap(id => {
      const pet = petOf(player, id);
      const { order } = PetRefMgr.it.getPetRefById(pet.itemRefId)!;
      // Pets with a partner, precious ones and raised ones cannot be sold. A raised pet can be
      // reset first, which returns what went into it.
      if (pet.talentRefId) refuse(ResultCode.petWorn);
      if (order >= PRECIOUS) refuse(ResultCode.petPrecious);
      if (isGrown(pet)) refuse(ResultCode.petGrown);
      delete player.pets[id];
      return player.grant(PetOrderRefMgr.it.getOrderRef(order)!.sale);
    });
    return { uniqueIds, reward };
  },

  PetWear(player, { uniqueId, talentRefId }) {
    const pet = petOf(player, uniqueId);
    if (talentRefId && !player.talents[talentRefId]) refuse(ResultCode.talentMissing);
    // A partner has one pet at most, so the one worn until now is let go first. A talentRefId of 0
    // only takes the pet off, and then there is no earlier one to look for.
    const before = talentRefId ? player.pets[petIdOf(player, talentRefId)] : undefined;
    if (before) before.talentRefId = 0;
    pet.talentRefId = talentRefId;
    // Compares the records themselves, so the answer holds both pets after a swap and just one if
    // the same pet was put on again.
    const changed = Object.keys(player.pets).filter(id => [pet, before].includes(player.pets[Number(id)]));
    return { pets: changed.map(id => describe(player, Number(id))) };
  },

  PetBookOpen(player, { refId }) {
    const { known, petRefIds, groupRefIds } = player.petBook;
    // The request carries a single refId for both kinds of entry. Whatever is not found among the
    // groups is treated as a single pet.
    const isGroup = !!PetGroupRefMgr.it.getGroupById(refId);
    const open = isGroup ? groupRefIds : petRefIds;
    if (open.includes(refId)) refuse(ResultCode.alreadyTaken);
    // A group opens only when each of its pets is known, a single entry when that pet is.
    const needed = isGroup ? petsOfGroup(refId) : [refId];
    if (!needed.every(id => known.includes(id))) refuse(isGroup ? ResultCode.petGroupShort : ResultCode.petUnknown);
    open.push(refId);
    return { book: describeBook(player) };
  },
});

export const petsOf = (player: Player) => Object.values(player.pets);
