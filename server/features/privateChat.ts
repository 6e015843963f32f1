/*
 * Keeps private conversations between two players and answers the client's requests about them. A
 * message is stored twice, once with the writer and once with the receiver, and pushed to both.
 * Sender and sendTime together identify a message, which is how takeBackPrivate finds it in both
 * copies. The unread counter rises only in the receiver's copy, and reading or taking back lowers
 * it.
 */
import { CmdCode, net } from '@gen/net';
import { lastWords } from '@/game/view/chat/chatRules';
import { describeSpeaker } from '../chat/channels';
import { FOR_ALL, feature } from '../feature';
import { recordOf } from '../grow';
import type { Player } from '../Player';
import { shared } from '../records';
import { ResultCode, refuse } from '../refuse';

const { Private } = net.ChatChannel;
const { NormalMsg } = net.ChatType;
/** Of each conversation, and of all. */
const MESSAGES_KEPT = 60;
const PARTNERS_KEPT = 40;

/**
 * A template: keep clones it for a new partner, since counting unread on the object itself would
 * change the start of later conversations.
 */
const newConversation = { messages: [] as net.ICmdPrivateChatInfo[], unread: 0 };

/** Each player has his own copy of what was written, by the partner: who clears his takes nothing from the other. */
const letters = shared('letters', { partners: recordOf(newConversation) });

const lettersOf = (player: Player) => letters.of(player, player.playerId).partners;
const other = (player: Player, playerId: number) => player.world.players.get(playerId) ?? refuse(ResultCode.badRequest);
/**
 * 0 for an empty conversation, so it counts as older than any that has messages.
 */
const lastTime = ({ messages }: typeof newConversation) => messages.at(-1)?.sendTime ?? 0;

/** The last letters of a partner, of which none was taken back. */
const unreadIn = ({ messages, unread }: typeof newConversation, partnerId: number) =>
  messages.filter(({ id, isRevoke }) => id === partnerId && !isRevoke).slice(-unread);

/** What two have written to each other. */
export const lettersWith = (player: Player, partner: Player) =>
  lettersOf(player)[partner.playerId]?.messages.map(({ msg }) => msg) ?? [];

function keep(player: Player, partnerId: number, message: net.ICmdPrivateChatInfo) {
  const partners = lettersOf(player);
  partners[partnerId] ??= structuredClone(newConversation);
  const conversation = partners[partnerId];
  // The 61st message pushes out the first. The unread counter is not cut along with it.
  conversation.messages = [...conversation.messages, message].slice(-MESSAGES_KEPT);
  // The writer's own copy gains nothing unread.
  if (message.id !== player.playerId) conversation.unread++;
  const ids = Object.keys(partners).map(Number);
  if (ids.length <= PARTNERS_KEPT) return;
  // A call adds at most one partner, so dropping one is enough to get back to the limit. The
  // conversation with the oldest last message goes.
  delete partners[ids.reduce((oldest, id) => (lastTime(partners[id]!) < lastTime(partners[oldest]!) ? id : oldest))];
}

/** Brings a checked text to somebody. */
export function writeTo(player: Player, targetId: number, msg: string) {
  const target = other(player, targetId);
  if (target === player) refuse(ResultCode.badRequest);
  const last = lettersOf(player)[targetId];
  // Makes the time grow strictly within the writer's copy, as it serves to find the message again.
  // With a last message at 5000 and the clock also at 5000, the new one gets 5001.
  const sendTime = Math.max(player.now, (last ? lastTime(last) : 0) + 1);
  for (const [one, partnerId] of [
    [player, targetId],
    [target, player.playerId],
  ] as const) {
    // A new object in each round, so the two copies can be changed or cleared apart.
    keep(one, partnerId, { msg, sendTime, id: player.playerId });
    one.push(CmdCode.ChatBc, {
      chat: { sender: describeSpeaker(player), channel: Private, type: NormalMsg, msg, sendTime },
    });
  }
}

export function takeBackPrivate(player: Player, targetId: number, sendTime: number) {
  const target = other(player, targetId);
  const isIt = (message: net.ICmdPrivateChatInfo) => message.id === player.playerId && message.sendTime === sendTime;
  const received = lettersOf(target)[player.playerId];
  // Either side may have cleared the conversation or lost the message to the limit. One copy found
  // is enough; only when both lack it is the request refused.
  const copies = [lettersOf(player)[targetId], received].flatMap(
    conversation => conversation?.messages.find(isIt) ?? [],
  );
  if (!copies.length) refuse(ResultCode.badRequest);
  // Must run before the copies are marked, because unreadIn skips revoked messages; for the same
  // reason a second revoke does not count down again. The counter is tested first since slice(-0)
  // would return the whole list.
  if (received?.unread && unreadIn(received, player.playerId).some(isIt)) received.unread--;
  // The message stays in its place with an empty text, so order and times remain as they were.
  for (const copy of copies) Object.assign(copy, { isRevoke: true, msg: '' });
  for (const one of [player, target]) {
    one.push(CmdCode.ChatRevokeBc, { channel: Private, senderId: player.playerId, sendTime });
  }
}

export const privateChat = feature(FOR_ALL, {
  GetPrivateChatTab: player => ({
    PrivateChatTabs: Object.entries(lettersOf(player)).flatMap(([id, { messages, unread }]) => {
      // Conversations whose partner is no longer found, or which have no last words to show, are
      // left out of the list but not deleted.
      const partner = player.world.players.get(Number(id));
      const last = lastWords(messages);
      if (!partner || !last) return [];
      const { playerId, playerName, playerPersonality, vipLevel, level } = describeSpeaker(partner);
      const message = { ...last, isReader: !unread, notReadCount: unread };
      return [{ playerId, playerName, playerPersonality, vipLevel, level, ...message }];
    }),
  }),

  GetPrivateChatInfo: (player, { targetPlayerId }) => ({
    privateChatInfos: lettersOf(player)[targetPlayerId]?.messages ?? [],
    targetChatPlayer: describeSpeaker(other(player, targetPlayerId)),
  }),

  ReadPrivateChat(player, { targetPlayerIds }) {
    const partners = lettersOf(player);
    // Ids without a conversation are passed over, so none is created by reading.
    for (const id of targetPlayerIds) if (partners[id]) partners[id].unread = 0;
  },

  ClearPrivateChat(player, { targetPlayerId }) {
    delete lettersOf(player)[targetPlayerId];
    return { targetPlayerId };
  },
});
