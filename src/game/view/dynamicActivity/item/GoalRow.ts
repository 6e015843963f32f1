import { net } from '@gen/net';
import { GoalRowUI } from '@gen/ui/dynamicActivity/item/GoalRowUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { drawClaim } from '@/game/view/common/claims';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { toGo } from '@/game/view/common/leadTo';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils, type Received } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { DynamicActivityProxy } from '../DynamicActivityProxy';

interface Goal {
  activityId: string;
  title: string;
  progress: number;
  targetValue: number;
  state: net.TaskState;
  reward: string;
  /** What else it brings. */
  note?: string;
  /** Jump id of the place where it is done; nothing when there is none. */
  way?: number;
  /** The same for a place within the activity. */
  open?: () => void;
  /** The command of the request, which `claim` sends. */
  code: number;
  claim: () => Promise<{ reward: Received[] }>;
}

/** The bar leaves room for a note. */
const SHORT = 220;
const LONG = 300;

/** A task of an activity. Its own row extends it and says in its `setData` what to `draw`. */
export class GoalRow extends GoalRowUI {
  protected draw(goal: Goal) {
    const { activityId, title, progress, targetValue, state, reward, note = '', way, open } = goal;
    this.lbl1.text = title;
    this.lbl2.text = MathUtil.briefOf(progress, targetValue);
    this.lbNote.text = note;
    this.pbTask.width = this.lbl2.width = note ? SHORT : LONG;
    this.pbTask.value = progress / targetValue;
    this.pbTask.fillSkin = progress >= targetValue ? 'bar-green' : 'bar-yellow';
    this.listReward.array = ItemUtils.design2itemList(reward);
    const isGoing = DynamicActivityProxy.re.activityIsOpenAndGoing(activityId);
    const toEarn = isGoing && (way || open) ? toGo(way) : undefined;
    drawClaim({ card: this.imgCard, button: this.btnGo, stamp: this.imgClaimed }, state, toEarn);
    this.btnGo.onClick(event => go(goal, event));
  }
}

async function go({ activityId, state, way, open, code, claim }: Goal, event: ClickEvent) {
  if (state === net.TaskState.Achieved) {
    BeMgr.it.bindCode(event.target, code);
    return showReward((await claim()).reward);
  }
  if (!DynamicActivityProxy.re.activityIsOpenAndGoing(activityId)) return UIHelper.showTips(Language.p181);
  open?.();
  if (way) GetWayMgr.it.pushMediatorOfIdWithoutArgs(way, event);
}
