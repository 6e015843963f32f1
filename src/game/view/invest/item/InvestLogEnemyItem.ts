import type { net } from '@gen/net';
import { InvestLogEnemyItemUI } from '@gen/ui/invest/item/InvestLogEnemyItemUI';
import { drawEnemy } from '@/game/view/common/drawEnemy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { InvestProxy } from '../InvestProxy';
import { InvestRepel } from '../InvestRepel';
import { InvestUtils } from '../InvestUtils';

/** Who has attacked the player this season, and the way to a point that he holds now. */
export class InvestLogEnemyItem extends InvestLogEnemyItemUI {
  setData({ player, attacks, pointId }: net.CmdInvestEnemy) {
    const held = InvestProxy.re
      .getInvestInfoVO()
      .points.find(point => InvestProxy.re.getPoint(point.pointId)?.holder?.playerId === player.playerId);
    const story = `来过${attacks}次，上回在${InvestUtils.pointName(pointId)}`;
    drawEnemy(this, player, story, held && (() => ViewMgr.it.push(InvestRepel, held.pointId)));
  }
}
