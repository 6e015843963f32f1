import type { net } from '@gen/net';
import type { IdentityHeadItem } from '@/game/view/common/IdentityHeadItem';

const TALENTS = 300_000;

/** Whether the server's opponent is somebody whom the city knows. */
export const isKnown = ({ playerId, figure }: net.BattlePlayerInfo) => playerId <= 0 && Number(figure) > TALENTS;

/** A player's head as he wears it, or that of an opponent whom the server made up, in a plain frame. */
export function drawHead(head: IdentityHeadItem, player: net.BattlePlayerInfo) {
  const { playerId, playerPersonality, figure } = player;
  if (playerId > 0) return head.setData(playerPersonality);
  const known = isKnown(player);
  head.setDataById(known ? 0 : Number(figure), 0);
  head.imgFrame.skin = 'item-q0';
  if (known) head.imgHead.skin = `ui/talent/head/${figure}.png`;
}
