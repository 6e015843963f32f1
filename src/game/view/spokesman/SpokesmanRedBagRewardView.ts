import { CmdCode, type net } from '@gen/net';
import { SpokesmanRedBagRewardViewUI } from '@gen/ui/spokesman/SpokesmanRedBagRewardViewUI';
import { GlobalData } from '@/data/GlobalData';
import { fitDialog } from '@/game/view/common/fitDialog';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { SpokesmanProxy } from './SpokesmanProxy';

/** Who got how much out of a red packet, the luckiest first. */
export class SpokesmanRedBagRewardView extends BaseMediator<SpokesmanRedBagRewardViewUI, net.CmdSpokesmanBagVO> {
  static readonly NAME = 'SpokesmanRedBagRewardView';

  init() {
    this.toDialog();
    this.setViewComponent(new SpokesmanRedBagRewardViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.SpokesmanBagBc];
  }

  override draw() {
    const { lbBag, lbMine, list } = this.ui;
    const bag = this.getArgs();
    const { giver, taker, left } = SpokesmanProxy.re.infoVO.bag.find(({ id }) => id === bag.id) ?? bag;
    const mine = taker.find(({ playerId }) => playerId === GlobalData.player.playerId);
    lbBag.text = `${giver}的红包，${left ? `还剩${left}份` : '已抢完'}`;
    lbMine.text = mine ? `抢到${mine.count}钻石` : '这次没赶上';
    list.renderHandler = (cell, index, { playerId, nickname, count }: net.CmdSpokesmanTakerVO) => {
      cell.imgCard.skin = playerId === mine?.playerId ? 'card-hot' : 'card';
      cell.lbName.text = index ? nickname : `${nickname}　手气最佳`;
      cell.lbCount.text = `${count}钻石`;
    };
    list.array = [...taker].sort((a, b) => b.count - a.count);
    fitDialog(this.ui, list);
  }
}
