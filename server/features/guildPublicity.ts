/*
 * Lets guild members walk the streets to win people for the guild, alone or as a pair. A player
 * invites, another member or after a while a resident joins, and one of the two then starts the
 * walk that rewards both. The pair exists only as two partnerId fields that point at each other,
 * and partnerOf is the one place that decides whether they still count. A joint walk ends the
 * pair. Partner, invitation and help count are kept for the day.
 */
import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { GuildPublicityRefMgr } from '@/data/ref/GuildPublicityRefMgr';
import { isEvening } from '@/game/view/guild/guildEvenings';
import { CONTRIBUTION, EXP, HELPS, INVITE_AGAIN, INVITED_FOR } from '@/game/view/guildPublicity/publicityRules';
import { draw, pick } from '@/qj/util/chance';
import { postAs } from '../chat/channels';
import { ofToday } from '../days';
import { feature } from '../feature';
import { onDepart } from '../guild/membership';
import { guildOf, membersOf, note, work } from '../guilds';
import { timesCell } from '../items';
import type { Player } from '../Player';
import { inShort } from '../people';
import { ResultCode, refuse } from '../refuse';
import { isResident } from '../residents';
import { hasFunction } from './funcOpen';

const { GUILD_PUBLICITY_COUNT } = eCURRENCY_INITIAL_TYPE;
/** Neighbours answer after so many seconds, and later when a member who is playing could. */
const ANSWER = { alone: 3, among: 30, within: 8 };

/**
 * A partnerId of 0 means no partner, and an invitedAt of 0 no invitation.
 */
const state = { publicity: ofToday({ partnerId: 0, invitedAt: 0, helps: 0 }) };

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/** Both know that they go together, and both are still here. */
function partnerOf(player: Player) {
  const partner = player.world.players.get(player.publicity.partnerId);
  // A link from one side alone counts as none. So it's enough to clear one partnerId to part two
  // people, and a stale one left on the other side does no harm.
  const isTeam = partner?.publicity.partnerId === player.playerId && partner.guildId === player.guildId;
  return isTeam ? partner : undefined;
}

function describe(player: Player): net.ICmdGuildPublicityInfo {
  const partner = partnerOf(player);
  const { invitedAt, helps } = player.publicity;
  // Without an invitation this stays 0, rather than becoming a time counted from zero.
  return { partner: partner && inShort(partner), nextInviteTime: invitedAt && invitedAt + INVITE_AGAIN, helps };
}

/**
 * An invitation ends when INVITED_FOR has passed, when invitedAt is cleared or as soon as there is
 * a partner.
 */
const isWaiting = (player: Player) =>
  player.now < player.publicity.invitedAt + INVITED_FOR && !!player.publicity.invitedAt && !partnerOf(player);

function team(inviter: Player, helper: Player) {
  inviter.publicity.partnerId = helper.playerId;
  helper.publicity.partnerId = inviter.playerId;
  // Only the inviter is pushed to, as a helper who joins gets the news as the answer to his own
  // request.
  inviter.push(CmdCode.GuildPublicityTeamBc, { info: describe(inviter) });
}

/** Whoever of the residents has nothing else to do comes along. */
function answerSoon(player: Player) {
  const { playerId } = player;
  const others = membersOf(player, guildOf(player)).filter(one => one !== player && one.session?.socket);
  // With another member connected it takes 30 to 38 seconds, which leaves people time to join
  // first; otherwise 3 to 11.
  player.later((others.length ? ANSWER.among : ANSWER.alone) + Math.random() * ANSWER.within, () => {
    // Fetched again by id when the time has come. The inviter may have left the guild or found a
    // partner since, and then no resident is sent.
    const inviter = player.other(playerId)!;
    if (!inviter.guildId || !isWaiting(inviter)) return;
    const free = membersOf(inviter, guildOf(inviter)).filter(one => isResident(one) && !partnerOf(one));
    const helper = pick(free);
    // With no resident free nothing happens, and the invitation simply runs on.
    if (helper) team(inviter, inviter.other(helper.playerId)!);
  });
}

const drawWalk = () => draw(GuildPublicityRefMgr.it.getRefs(), ({ weight }) => weight);

/** So many walks through the streets. Gives who came to look, and what they left. */
function walk(player: Player, times: number, share: number) {
  const found = Array.from({ length: times }, drawWalk);
  // The evening doubles what each drawn row grants, but neither the people nor the guild's
  // experience and contribution.
  const reward = found.flatMap(row => player.grant(timesCell(row.reward, isEvening('publicity', player.now) ? 2 : 1)));
  // The share raises experience, contribution and people, not the drawn rewards. Three walks with
  // a share of 2 bring six times EXP and CONTRIBUTION.
  reward.push(...work(player, guildOf(player), EXP * times * share, CONTRIBUTION * times * share));
  return { people: found.reduce((sum, { people }) => sum + people * share, 0), reward };
}

onDepart(member => {
  // Must come before the fields are cleared, since partnerOf needs the link from both sides. The
  // push comes after, so that the partner is shown as alone.
  const partner = partnerOf(member);
  member.publicity.partnerId = 0;
  member.publicity.invitedAt = 0;
  partner?.push(CmdCode.GuildPublicityTeamBc, { info: describe(partner) });
});

export const guildPublicity = feature({ fnId: eOpenRefId.guildPublicity, looks: ['GuildPublicityInfo'] }, state, {
  GuildPublicityInfo: player => ({ info: describe(player) }),

  GuildPublicityInvite(player) {
    guildOf(player);
    const left = player.publicity.invitedAt + INVITE_AGAIN - player.now;
    // What is left is in milliseconds and told in whole seconds, rounded up: 1200 becomes 2.
    if (left > 0) refuse(ResultCode.publicityAgain, `${Math.ceil(left / 1000)}`);
    if (partnerOf(player)) refuse(ResultCode.publicityBusy);
    // Set before answerSoon, whose delayed answer checks that this invitation is still waiting.
    player.publicity.invitedAt = player.now;
    postAs(player, net.ChatChannel.Guild, 'publicity', player.playerId, player.nickname);
    answerSoon(player);
    return { info: describe(player) };
  },

  GuildPublicityJoin(player, { playerId }) {
    guildOf(player);
    const inviter = player.other(playerId);
    if (!inviter || inviter === player || inviter.guildId !== player.guildId) refuse(ResultCode.guildMemberGone);
    if (partnerOf(player)) refuse(ResultCode.publicityBusy);
    if (!isWaiting(inviter)) refuse(ResultCode.publicityOver);
    // Only checked here; the help is counted in goAlong, once the walk really takes place.
    if (player.publicity.helps >= HELPS) refuse(ResultCode.publicityHelps);
    team(inviter, player);
    return { info: describe(player) };
  },

  GuildPublicityStart(player, { isTogether, times }) {
    const guild = guildOf(player);
    // More than one walk at a time needs the one-key function to be open.
    if (times < 1 || (times > 1 && !hasFunction(player, eOpenRefId.guildPublicityOneKey))) {
      refuse(ResultCode.badRequest);
    }
    const partner = isTogether ? (partnerOf(player) ?? refuse(ResultCode.publicityAlone)) : undefined;
    // Stands after the checks on times and partner, so a request refused by them costs nothing.
    player.pay(GUILD_PUBLICITY_COUNT, times);
    const { people, reward } = walk(player, times, partner ? 2 : 1);
    // Parts the two, which is why the note below uses the partner found earlier instead of asking
    // partnerOf again.
    if (partner) goAlong(player.other(partner.playerId)!, player);
    const event = partner ? 'publicity2' : 'publicity';
    note(player, guild, event, { count: people, other: partner?.nickname ?? '' });
    return { info: describe(player), people, reward };
  },
});

/** One walk of them is his, too, as often as a day allows, whoever of them has asked. Then each is free again. */
function goAlong(partner: Player, player: Player) {
  // Cleared first, so the partner's info further down already shows him free.
  partner.publicity.partnerId = player.publicity.partnerId = player.publicity.invitedAt = 0;
  if (isResident(partner)) return;
  const isPaid = partner.publicity.helps < HELPS;
  if (isPaid) partner.publicity.helps++;
  // He gets a single walk at the share of a pair, however many the other one paid for. With his
  // helps used up he is still told, but with an empty reward.
  const reward = isPaid ? walk(partner, 1, 2).reward : [];
  partner.push(CmdCode.GuildPublicityDoneBc, { info: describe(partner), name: player.nickname, reward });
}
