import { CmdCode, net } from '@gen/net';
import { AvatarFrameRefMgr } from '@/data/ref/AvatarFrameRefMgr';
import { AvatarRefMgr } from '@/data/ref/AvatarRefMgr';
import { ChatBubbleMgr } from '@/data/ref/ChatBubbleMgr';
import { DesignationRefMgr } from '@/data/ref/DesignationRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { remembered } from '../engine/Remembered';
import { FOR_ALL, feature } from '../feature';
import { heldAmong } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { onLife } from '../residents';

const { avatar, avatarFrame, chatBubble, designation } = net.CmdPlayerPersonalityType;
type Kind = net.CmdPlayerPersonalityType;

const state = {
  designations: [] as net.IDesignationInfo[],
  /** Obtained and not looked at yet. */
  newPersonality: [] as { type: Kind; newPersonality: number[] }[],
  /** All that he has been told of. */
  knownPersonality: [] as number[],
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

interface Row {
  type: Kind;
  refId: number;
  /** The figure that earns it. Without one a feature grants the item. */
  stat: string;
  goal: number;
  validDays: number;
}

let rows: Row[] | undefined;

/** All that can be worn on a player's card. Each is an item, and whoever holds it may wear it. */
function wearables() {
  rows ??= [
    ...AvatarRefMgr.it.getAllAvatarRef().map(row => ({ ...row, type: avatar, refId: row.avatarRefId })),
    ...AvatarFrameRefMgr.it
      .getAllAvatarFrameRef()
      .map(row => ({ ...row, type: avatarFrame, refId: row.avatarFrameRefId })),
    ...ChatBubbleMgr.it.getAllBubbleRef().map(row => ({ ...row, type: chatBubble, refId: row.chatFaceRefId })),
    ...DesignationRefMgr.it.getRefs().map(row => ({ ...row, type: designation, refId: row.designationRefId })),
  ];
  return rows;
}

export function wear(player: Player, type: Kind, refId: number) {
  const others = player.playerPersonality.filter(worn => worn.type !== type);
  player.playerPersonality = refId ? [...others, { type, refId }] : others;
}

type Holds = (player: Player) => boolean;
const offices = new Map<number, Holds>();

/** A designation that comes with an office: it is worn at once, and goes back with it. */
export const onOffice = (refId: number, holds: Holds) => offices.set(refId, holds);

function followOffices(player: Player) {
  for (const [refId, holds] of offices) {
    const info = player.designations.find(held => held.refId === refId);
    if (holds(player) === !!info) continue;
    if (info) info.overTime = player.now;
    else {
      player.grant(refId, 1);
      player.designations.push({ refId, active: true });
      player.knownPersonality.push(refId);
      player.push(CmdCode.DesignationNewBc, { info: [{ refId, active: true }] });
      wear(player, designation, refId);
      player.push(CmdCode.DesignationChangeBc, { playerPersonality: { type: designation, refId } });
    }
  }
}

const held = heldAmong(() => wearables().map(({ refId }) => refId));
const unknownTo = remembered(({ knownPersonality }: Player) => {
  const known = new Set(knownPersonality);
  return wearables().filter(({ refId }) => !known.has(refId));
});

/** What he may wear and does not know of yet. */
const gainedBy = remembered((player: Player) => {
  const owned = held(player);
  const stats: Record<string, number | undefined> = player.stats;
  const isEarned = ({ stat, goal }: Row) => !!stat && (stats[stat] ?? 0) >= goal;
  return unknownTo(player).filter(row => isEarned(row) || owned.includes(row.refId));
});

/** Whatever has brought something to wear, the player learns of it; and designations end in their time. */
export function followPersonality(player: Player) {
  followOffices(player);
  const gained = gainedBy(player);
  for (const row of gained) {
    if (!player.count(row.refId)) player.grant(row.refId, 1);
    player.knownPersonality.push(row.refId);
  }
  // What everybody has from the first day on is no news.
  announceNew(
    player,
    gained.filter(({ stat, goal }) => stat !== 'playerLevel' || goal > 1),
  );
  renewDesignations(player);
  endDesignations(player);
}

/** Whoever earns one again that he still bears has it for its whole time from now on. */
function renewDesignations(player: Player) {
  for (const info of player.designations) {
    if (player.count(info.refId) < 2) continue;
    player.hold(info.refId, 1);
    if (!info.overTime) continue;
    info.overTime = player.now + info.days! * TimerUtils.oneDayMilliseconds;
    player.push(CmdCode.DesignationNewBc, { info: [info] });
  }
}

function announceNew(player: Player, gained: Row[]) {
  if (!gained.length) return;
  const info = gained
    .filter(({ type }) => type === designation)
    .map(({ refId, validDays }) => ({ refId, days: validDays, active: false }));
  player.designations.push(...info);
  if (info.length) player.push(CmdCode.DesignationNewBc, { info });
  const kinds = new Set(gained.map(({ type }) => type));
  const newPersonality = [...kinds].map(type => ({
    type,
    newPersonality: gained.filter(row => row.type === type).map(({ refId }) => refId),
  }));
  for (const { type, newPersonality: refIds } of newPersonality) {
    const marks = player.newPersonality.find(mark => mark.type === type);
    if (marks) marks.newPersonality.push(...refIds);
    else player.newPersonality.push({ type, newPersonality: [...refIds] });
  }
  player.push(CmdCode.NewPlayerPersonalityBc, { newPersonality });
}

function endDesignations(player: Player) {
  const isOver = ({ overTime }: net.IDesignationInfo) => !!overTime && overTime <= player.now;
  const over = player.designations.filter(isOver).map(({ refId }) => refId);
  if (!over.length) return;
  player.designations = player.designations.filter(info => !isOver(info));
  player.knownPersonality = player.knownPersonality.filter(refId => !over.includes(refId));
  for (const refId of over) player.hold(refId, 0);
  player.push(CmdCode.DesignationOverBc, { refId: over });
  const worn = player.playerPersonality.find(({ type }) => type === designation);
  if (!worn || !over.includes(worn.refId)) return;
  wear(player, designation, 0);
  player.push(CmdCode.DesignationChangeBc, { playerPersonality: { type: designation, refId: 0 } });
}

/** How many levels a resident needs for each further thing of a kind. */
const LEVELS = { [avatarFrame]: 8, [chatBubble]: 8, [designation]: 3 };

/** Now and then a resident puts on something else, the finer the further he has come. */
onLife((resident, draw) => {
  for (const [type, levels] of Object.entries(LEVELS)) {
    const rows = wearables().filter(row => row.type === Number(type) && row.stat);
    const chosen = rows.slice(0, Math.ceil(resident.level / levels))[draw(0, rows.length)];
    if (chosen) wear(resident, chosen.type, chosen.refId);
  }
});

export const personality = feature(FOR_ALL, state, {
  DesignationList: player => ({ info: player.designations }),
  NewPlayerPersonality: player => ({ newPersonality: player.newPersonality }),

  /** Row 0 takes off what is worn. */
  ChangePlayerPersonality(player, { playerPersonality }) {
    const { type, refId } = playerPersonality;
    const row = wearables().find(row => row.type === type && row.refId === refId);
    if (refId && !row) refuse(ResultCode.badRequest);
    const isActive = type !== designation || player.designations.some(info => info.refId === refId && info.active);
    if (refId && !(player.count(refId) && isActive)) refuse(ResultCode.itemShort);
    // Nobody goes without a head.
    if (!refId && type === avatar) refuse(ResultCode.badRequest);
    wear(player, type, refId);
    return { playerPersonality: { type, refId } };
  },

  ActiveDesignation(player, { refId }) {
    const info = player.designations.find(held => held.refId === refId) ?? refuse(ResultCode.itemShort);
    if (!info.active && info.days) info.overTime = player.now + info.days * TimerUtils.oneDayMilliseconds;
    info.active = true;
    return { info };
  },

  ClickNewPlayerPersonality(player, { personality }) {
    const seen = new Set(personality.flatMap(({ newPersonality }) => newPersonality));
    for (const mark of player.newPersonality) mark.newPersonality = mark.newPersonality.filter(id => !seen.has(id));
    return { newPersonality: player.newPersonality };
  },
});
