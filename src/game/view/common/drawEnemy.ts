/*
 * Fills a row about another player and gives its button one of two uses. With `answer` the button
 * is yellow and a tap runs it; without, it is white and a tap opens that player's details.
 */
import type { net } from '@gen/net';
import type { IdentityHeadItem } from '@/game/view/common/IdentityHeadItem';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import type { Button, Label } from '@/qj/engine';

interface EnemyRow {
  head: IdentityHeadItem;
  lbName: Label;
  lbGuild: Label;
  lbAttacks: Label;
  btnVisit: Button;
}

interface Enemy {
  playerId: number;
  playerName: string;
  guildName: string;
  vipLevel?: number;
  playerPersonality: net.CmdPlayerPersonality[];
}

/** Somebody who came for what the player holds; `answer` is the way to what he holds himself, if anything. */
export function drawEnemy(row: EnemyRow, enemy: Enemy, attacks: string, answer?: () => unknown) {
  const { playerId, playerName, guildName, vipLevel, playerPersonality } = enemy;
  row.head.setData(playerPersonality, vipLevel);
  row.lbName.text = playerName;
  row.lbGuild.text = guildName;
  row.lbAttacks.text = attacks;
  // Skin and label are written in both cases, so a row that is filled again keeps neither from the
  // enemy before.
  row.btnVisit.skin = answer ? 'btn-yellow' : 'btn-white';
  row.btnVisit.label = answer ? '找他去' : '看看他';
  UIHelper.bindClick(row.btnVisit, answer ?? (() => FriendUtil.showPlayerDetailView(playerId)));
}
