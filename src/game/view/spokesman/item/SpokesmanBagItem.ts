import { CmdCode, net } from '@gen/net';
import { SpokesmanBagItemUI } from '@gen/ui/spokesman/item/SpokesmanBagItemUI';
import { GlobalData } from '@/data/GlobalData';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { SpokesmanProxy } from '../SpokesmanProxy';
import { SpokesmanRedBagRewardView } from '../SpokesmanRedBagRewardView';

const { everybody, guild, friend } = net.CmdSpokesmanBagKind;
const NAMES = { [everybody]: '全服红包', [guild]: '商会红包', [friend]: '好友红包' };

/** A red packet, and who had most of it. */
export class SpokesmanBagItem extends SpokesmanBagItemUI {
  setData(bag: net.CmdSpokesmanBagVO) {
    const canTake = SpokesmanProxy.re.infoVO.canTake(bag);
    const mine = bag.taker.find(({ playerId }) => playerId === GlobalData.player.playerId);
    const lucky = bag.taker.reduce<net.CmdSpokesmanTakerVO | undefined>(
      (best, one) => (one.count > (best?.count ?? 0) ? one : best),
      undefined,
    );
    this.imgCard.skin = canTake ? 'card-hot' : 'card-off';
    this.lbName.text = `${bag.giver}的${NAMES[bag.kind]}`;
    this.lbLucky.text = lucky ? `手气最佳：${lucky.nickname} ${lucky.count}钻石` : '还没有人拆开';
    this.btnTake.visible = canTake;
    this.lbMine.text = canTake ? '' : mine ? `抢到${mine.count}` : '已抢完';
    this.btnTake.onClick(event => this.take(bag, event));
    this.onClick(() => {
      if (!canTake) ViewMgr.it.push(SpokesmanRedBagRewardView, bag);
    });
  }

  private async take({ id }: net.CmdSpokesmanBagVO, { target }: ClickEvent) {
    BeMgr.it.bindCode(target, CmdCode.SpokesmanTakeBag);
    showReward((await SpokesmanProxy.re.sendSpokesmanTakeBag(id)).reward);
  }
}
