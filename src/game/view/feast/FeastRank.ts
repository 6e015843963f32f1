import { CmdCode, net } from '@gen/net';
import { FeastRankUI } from '@gen/ui/feast/FeastRankUI';
import { getPlaceReward } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { showReward } from '@/game/view/item/showReward';
import { RaceProxy } from '@/game/view/race/RaceProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { FeastProxy } from './FeastProxy';
import type { FeastRefs } from './feastRules';

const TABLE = 'feastRankRef' satisfies keyof FeastRefs;
const BOARDS = [
  { type: net.CmdRankType.feastScore, caption: '积分', hint: '在花宴上做点什么，就有积分' },
  { type: net.CmdRankType.feastDamage, caption: '力气', hint: '这桩麻烦，还没有人动手' },
];
const REWARDS = BOARDS.length;

/** Who does most at the feast, who has done most to its trouble, and what the places are worth at the end. */
export class FeastRank extends BaseMediator<FeastRankUI> {
  static readonly NAME = 'FeastRank';

  init() {
    this.toDialog();
    this.setViewComponent(new FeastRankUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RankInfo, CmdCode.PlayerDynamicInfoChangeBc];
  }

  override onInitUI() {
    const { tab, board, list, btnTake } = this.ui;
    tab.onSelect = index => {
      const look = BOARDS[index];
      if (look) board.show(look.type, look);
      this.draw();
    };
    btnTake.onClick(async ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.RaceTakePlaces);
      showReward((await RaceProxy.re.sendTakePlaces(FeastProxy.re.info!.activityId)).reward);
    });
    const info = FeastProxy.re.info!;
    const mine = getPlaceReward(info, TABLE)?.row;
    list.renderHandler = (cell, _, row) => cell.setData(row, row === mine);
    list.array = info.getRefs<FeastRefs['feastRankRef'][number]>(TABLE);
    tab.selectedIndex = DynamicActivityProxy.re.activityIsOpenAndGoing(info.activityId) ? 0 : REWARDS;
  }

  override draw() {
    const { tab, board, list, btnTake, lbNote } = this.ui;
    const isRewards = tab.selectedIndex === REWARDS;
    const due = getPlaceReward(FeastProxy.re.info!, TABLE);
    board.visible = !isRewards;
    if (!isRewards) board.draw();
    list.visible = isRewards;
    btnTake.visible = isRewards && due?.isTaken === false;
    lbNote.text = !isRewards || btnTake.visible ? '' : due ? '已经领过了' : '散席以后，按积分的名次领';
  }
}
