import { CmdCode } from '@gen/net';
import { ActivityTokensDialogUI } from '@gen/ui/dynamicActivity/ActivityTokensDialogUI';
import type { Received } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { hasReward } from './activityRewards';
import type { ActivityGoods } from './activityRules';
import type { DynamicActivityVO } from './DynamicActivityVO';

type Reply = Promise<{ reward: Received[] }>;

/** Where the tokens of an activity come from. The commands are those of the requests that `claim` and `buy` send. */
export interface TokenSources {
  info: DynamicActivityVO;
  itemId: number;
  tasks: { table: string; code: number; claim: (refId: number) => Reply };
  gifts?: { table: string; code: number; buy: (refId: number, count: number) => Reply };
  /** What they are for, where there are no packages. */
  note?: string;
  /** The page that is wanted. */
  page?: number;
}

export const TASKS_PAGE = 0;
export const GIFTS_PAGE = 1;

/** What is to be done for tokens, and packages with some. */
export class ActivityTokensDialog extends BaseMediator<ActivityTokensDialogUI, TokenSources> {
  static readonly NAME: string = 'ActivityTokensDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new ActivityTokensDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc];
  }

  override onInitUI() {
    const { tab, imgTrack, lbNote, viewRes } = this.ui;
    const { itemId, gifts, note = '', page = TASKS_PAGE } = this.getArgs();
    this.setTitle(new ItemVO(itemId).itemName);
    viewRes.dataSource = itemId;
    Object.assign(viewRes, { mouseEnabled: false }).btnAdd.visible = false;
    tab.visible = imgTrack.visible = !!gifts;
    lbNote.text = note;
    tab.selectedIndex = page;
    tab.onSelect = () => this.draw();
  }

  override draw() {
    const { tab, tasks, listGift } = this.ui;
    const { info, tasks: work, gifts } = this.getArgs();
    const isGifts = !!gifts && tab.selectedIndex === GIFTS_PAGE;
    tasks.visible = !isGifts;
    listGift.visible = isGifts;
    tasks.setData({ info, ...work });
    if (!gifts) return;
    const { table, code, buy } = gifts;
    listGift.array = info.getRefs<ActivityGoods & { name: string }>(table).map(goods => ({
      ...{ info, table, goods, code },
      buy: (count: number) => buy(goods.refId, count),
    }));
    for (const [i, source] of [work, gifts].entries()) RPMgr.setIcon(hasReward(info, source.table), tab.items[i]!);
  }
}
