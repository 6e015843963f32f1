import type { net } from '@gen/net';
import { InvestLogEnemyItemUI } from '@gen/ui/invest/item/InvestLogEnemyItemUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { InvestProxy } from '../InvestProxy';
import { InvestRepel } from '../InvestRepel';
import { InvestUtils } from '../InvestUtils';

/** Who has attacked the player this season, and the way to a point that he holds now. */
export class InvestLogEnemyItem extends InvestLogEnemyItemUI {
  setData({ player, attacks, pointId }: net.CmdInvestEnemy) {
    const { playerId, playerName, guildName, vipLevel, playerPersonality } = player;
    const held = InvestProxy.re
      .getInvestInfoVO()
      .points.find(point => InvestProxy.re.getPoint(point.pointId)?.holder?.playerId === playerId);
    this.head.setData(playerPersonality, vipLevel);
    this.lbName.text = playerName;
    this.lbGuild.text = guildName;
    this.lbAttacks.text = `来过${attacks}次，上回在${InvestUtils.pointName(pointId)}`;
    this.btnVisit.skin = held ? 'btn-yellow' : 'btn-white';
    this.btnVisit.label = held ? '找他去' : '看看他';
    UIHelper.bindClick(this.btnVisit, () =>
      held ? ViewMgr.it.push(InvestRepel, held.pointId) : FriendUtil.showPlayerDetailView(playerId),
    );
  }
}
