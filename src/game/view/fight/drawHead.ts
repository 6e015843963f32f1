import { net } from '@gen/net';
import type { HeadBox } from '@/game/view/common/HeadBox';

const TALENTS = 300_000;

/** A player's head as he wears it, or that of an opponent whom the server made up, in a plain frame. */
export function drawHead(head: HeadBox, { playerId, playerPersonality, figure }: net.BattlePlayerInfo) {
  if (playerId > 0) return head.setData(playerPersonality);
  head.setData([{ type: net.CmdPlayerPersonalityType.avatar, refId: Number(figure) }]);
  head.imgFrame.skin = 'item-q0';
  // Somebody whom the city knows.
  if (Number(figure) > TALENTS) head.imgHead.skin = `ui/talent/head/${figure}.png`;
}
