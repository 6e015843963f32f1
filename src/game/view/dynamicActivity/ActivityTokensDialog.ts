import { CmdCode } from '@gen/net';
import { ActivityTokensDialogUI } from '@gen/ui/dynamicActivity/ActivityTokensDialogUI';
import { ItemVO } from '@/game/view/item/ItemVO';
import type { Class } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { hasReward } from './activityRewards';
import type { DynamicActivityVO } from './DynamicActivityVO';
import type { Tasks } from './item/ActivityTasks';

/** Where the tokens of an activity come from: a table of tasks, and perhaps one of packages. */
export interface TokenSources {
  info: DynamicActivityVO;
  itemId: number;
  tasks: Omit<Tasks, 'info'>;
  gifts?: string;
  /** What they are for, where there are no packages. */
  note?: string;
  /** The page that is wanted. */
  page?: number;
}

const TASKS_PAGE = 0;
export const GIFTS_PAGE = 1;

/** What is to be done for tokens, and packages with some. An activity's own dialog extends it and names its rows. */
export class ActivityTokensDialog extends BaseMediator<ActivityTokensDialogUI, TokenSources> {
  static readonly NAME: string = 'ActivityTokensDialog';
  protected readonly taskRow?: Class;
  protected readonly giftRow?: Class;

  init() {
    this.toDialog();
    this.setViewComponent(new ActivityTokensDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc];
  }

  override onInitUI() {
    const { tab, imgTrack, lbNote, lbTime, viewRes, tasks, listGift } = this.ui;
    const { info, itemId, gifts, note = '', page = TASKS_PAGE } = this.getArgs();
    this.setTitle(new ItemVO(itemId).itemName);
    if (this.taskRow) tasks.list.itemRender = this.taskRow;
    if (this.giftRow) listGift.itemRender = this.giftRow;
    lbTime.show(info);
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
    listGift.array = info.getRefs(gifts);
    for (const [i, table] of [work.table, gifts].entries()) RPMgr.setIcon(hasReward(info, table), tab.items[i]!);
  }
}
