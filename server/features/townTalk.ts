/*
 * Makes the residents chat as if the town were inhabited. The first read of the World channel
 * fills the quiet time with recalled lines and starts a chain of errands that goes on talking
 * while a real player is online. Other hooks answer what players say, greet and congratulate them
 * as they rise in level, and pay back pranks. Nearly all words come from lineFor, answerTo and
 * nextEpisode, and are said after a delay.
 */
import { net } from '@gen/net';
import { pick } from '@/qj/util/chance';
import { heardIn, post, postAs, recallNews, recallTalk, roomOf, say } from '../chat/channels';
import type { World as City } from '../engine/World';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { characterOf, hesitation, isResident, residentsOf } from '../residents';
import { isSilenced } from '../spokesman/punishments';
import { onStat } from '../stats';
import { answerTo, lineFor, newsOf, nextEpisode, occasionsAt } from '../townTalk/lines';
import { onChat, onRead } from './chat';
import { shownOutfit } from './dress';
import { onPrank, playPrank, prankOf } from './prank';
import { lettersWith, writeTo } from './privateChat';

const { World, Guild, Private, System, RollingAndWorld } = net.ChatChannel;
const GREETING = /你好|大家好|早安|早上好|晚上好|嗨|哈喽|有人吗|新人|报到/;
/** Real players are not talked over: for so many milliseconds after them the town listens. */
const LISTENS = 60_000;
/** So many lines at most are remembered of a time without players. */
const REMEMBERED = 12;
const WELCOME_LEVEL = 2;
const KNOWN_LEVEL = 8;

const seconds = (from: number, to: number) => from + Math.random() * (to - from);
const isOnline = ({ session }: Player) => !!session?.socket;

interface Spoken {
  speaker: Player;
  text: string;
}

/** Lines follow each other as people type. */
function talk(lines: Spoken[], channel: net.ChatChannel) {
  let wait = 0;
  for (const { speaker, text } of lines) {
    // The waits add up, so the lines keep their order: after waits of 5 and 9 seconds the second
    // one comes at 14.
    wait += seconds(4, 12);
    speaker.later(wait, () => say(speaker, channel, text));
  }
}

/**
 * Worlds in which a chain of keepTalking is running, so that each has one at most.
 */
const talking = new WeakSet<City>();

/** Somebody says something now and then, as long as a real player is there to read it. */
function keepTalking(resident: Player) {
  const { world } = resident;
  if (!resident.everybody.some(isOnline)) {
    // Without this the next read would take the chain for running, and the town would stay silent.
    talking.delete(world);
    return;
  }
  // The next round is planned before anything below can return early; otherwise one pause for a
  // player would end the chain.
  resident.later(seconds(50, 140), () => keepTalking(resident));
  // Stands before the pause below, which concerns the World channel only.
  talkInGuild(resident);
  const last = roomOf(resident, World)!.messages.findLast(({ sender }) => sender && !isTownsman(resident, sender));
  if (last && resident.now - last.sendTime < LISTENS) return;
  const occasions = occasionsAt(resident.now);
  if (Math.random() < 0.06) return showOutfit(pick(residentsOf(resident))!);
  // An episode may turn out empty; then a single line takes its place. If there is none either,
  // the round passes in silence.
  const episode = Math.random() < 0.3 ? nextEpisode(resident, occasions) : [];
  const line = episode.length ? undefined : lineFor(residentsOf(resident), pick(occasions)!, heardIn(resident, World));
  talk(line ? [line] : episode, World);
}

/** Guilds of real players have a life of their own, a quieter one. */
function talkInGuild(resident: Player) {
  const guildIds = new Set(resident.everybody.filter(isOnline).map(({ guildId }) => guildId));
  // Players without a guild leave an empty id in the set, so residents without one have to be kept
  // out separately.
  const members = residentsOf(resident).filter(({ guildId }) => guildId && guildIds.has(guildId));
  const speaker = Math.random() < 0.2 ? pick(members) : undefined;
  const line = speaker && lineFor([speaker], 'guild', heardIn(speaker, Guild));
  if (line) talk([line], Guild);
}

function showOutfit(resident: Player) {
  if (isSilenced(resident, World)) return;
  const { name, look } = shownOutfit(resident).outfit;
  postAs(resident, World, 'outfit', name, look!.clothingRefId!.join('_'));
}

const isTownsman = (player: Player, { playerId }: net.ICmdChatPlayer) =>
  player.everybody.some(one => one.playerId === playerId && isResident(one));

/** What was said while nobody looked is thought of when somebody does. */
function rememberTalk(reader: Player, residents: Player[]) {
  const { messages } = roomOf(reader, World)!;
  // Starts at the last message, but no more than six hours back.
  const from = Math.max(messages.at(-1)?.sendTime ?? 0, reader.now - 6 * 3600_000);
  // One line for each 20 minutes: three quiet hours give 9, six would give 18 and are cut to 12.
  // Under 20 minutes it is 0, and the loop with its division by count is not entered.
  const count = Math.min(Math.floor((reader.now - from) / (20 * 60_000)), REMEMBERED);
  for (let i = 1; i <= count; i++) {
    // Each line falls in the later 60% of its own slice, so they stay in order. With 9 lines over
    // 180 minutes the first comes at minute 8 to 20, the second at 28 to 40.
    const time = Math.floor(from + ((reader.now - from) * (i - Math.random() * 0.6)) / count);
    const line = lineFor(residents, pick(occasionsAt(time))!, heardIn(reader, World));
    if (line) recallTalk(line.speaker, line.text, Math.min(time, reader.now - 1));
  }
}

/** What the town's people saw today, up to now. */
function rememberNews(reader: Player) {
  const told = roomOf(reader, System)!.messages.map(({ sendTime }) => sendTime);
  for (const { time, words } of newsOf(reader.now)) {
    // A piece of news is known again by its time, so reading twice does not tell it twice.
    if (time <= reader.now && !told.includes(time)) recallNews(reader, time, ...words);
  }
}

onRead((reader, channel) => {
  // News needs no residents, so it comes before the return below.
  if (channel === System) rememberNews(reader);
  const residents = residentsOf(reader);
  if (channel !== World || !residents.length) return;
  rememberTalk(reader, residents);
  if (talking.has(reader.world)) return;
  // Set at once and not when the talk begins, or a second read in those 8 to 20 seconds would
  // start a second chain.
  talking.add(reader.world);
  const [first] = residents;
  first!.later(seconds(8, 20), () => keepTalking(first!));
});

onChat((speaker, channel, text, targetId) => {
  const residents = residentsOf(speaker);
  if (channel === Private) {
    const partner = residents.find(({ playerId }) => playerId === targetId);
    if (partner) answerAlone(partner, speaker, text);
    return;
  }
  const around = channel === Guild ? residents.filter(({ guildId }) => guildId === speaker.guildId) : residents;
  const greeting = () => lineFor(around, 'greet', heardIn(speaker, channel), speaker.nickname);
  // A known answer goes before a greeting, so who says hello and asks something in one line gets
  // the answer.
  const answer = answerTo(around, text) ?? (GREETING.test(text) ? greeting() : undefined);
  // Horn messages are answered in the World channel.
  if (answer) talk([answer], channel === net.ChatChannel.Horn ? World : channel);
});

function answerAlone(partner: Player, speaker: Player, text: string) {
  const { nickname, playerId } = speaker;
  // Any resident may know the answer, but only the text is used: the reply comes from the one who
  // was written to.
  const known = answerTo(residentsOf(speaker), text);
  const occasion = GREETING.test(text) ? 'greet' : pick(['greet', 'idle'])!;
  const own = lineFor([partner], occasion, lettersWith(speaker, partner), nickname);
  const reply = known?.text ?? own?.text;
  if (reply) partner.later(hesitation(partner, 3, 9), () => writeTo(partner, playerId, reply));
}

onStat((player, stat, level) => {
  if (stat !== 'playerLevel' || isResident(player) || !isOnline(player)) return;
  const residents = residentsOf(player);
  if (level === WELCOME_LEVEL) talk(nextEpisode(player, ['welcome'], true), World);
  if (level === KNOWN_LEVEL) post(player, RollingAndWorld, 'new', player.nickname);
  // Congratulations are for every tenth level: 20 passes, 25 ends here.
  if (level % 10) return;
  const heard = heardIn(player, World);
  const wishes = [1, 2].flatMap(() => {
    const wish = lineFor(residents, 'congrats', heard, player.nickname);
    // The first wish counts as heard when the second is chosen, though neither has been said yet.
    if (wish) heard.push(wish.text);
    return wish ?? [];
  });
  talk(wishes, World);
});

/** Who likes a joke gives it back. */
onPrank((doer, target) => {
  const temper = characterOf(target)?.temper;
  // Without a character the temper is undefined, and the prank is let go as well. Of jokers and
  // rivals about half pay it back.
  if ((temper !== 'joker' && temper !== 'rival') || Math.random() < 0.5) return;
  target.later(seconds(15, 60), () => {
    const victim = target.other(doer.playerId)!;
    // Asked only when the time has come, as somebody else may have played a prank on him
    // meanwhile. The last argument is a whole number from 1 to 24.
    if (!prankOf(victim)) playPrank(target.other(target.playerId)!, victim, 1 + Math.floor(Math.random() * 24));
  });
});

/**
 * Keeps nothing on the player and takes no requests; all the work is done in the hooks above.
 */
export const townTalk = feature(FOR_ALL, {});
