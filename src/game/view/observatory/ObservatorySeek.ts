/*
 * Shows the suit for the player's figure and the star goals that bring its pieces. onInitUI sets
 * the title, the map and the model, which stay the same during the visit. draw builds the goal
 * list anew from the activity and the player's state, so it follows new stars and claims. The
 * page's argument is the activity id itself, not an object.
 */
import { CmdCode } from '@gen/net';
import { ObservatorySeekUI } from '@gen/ui/observatory/ObservatorySeekUI';
import { Language } from '@/data/Language';
import { claimOrder } from '@/game/view/common/claims';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressUtil } from '@/game/view/dress/DressUtil';
import { getGoals } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { StringUtil } from '@/qj/util/StringUtil';
import { ObservatoryPage } from './ObservatoryPage';
import { ObservatoryProxy } from './ObservatoryProxy';
import { ObservatoryUtils } from './ObservatoryUtils';
import type { ObservatoryGoalRef } from './observatoryRules';

/** The suit of these nights, and how many stars each of its pieces takes. */
export class ObservatorySeek extends ObservatoryPage<ObservatorySeekUI, string> {
  static readonly NAME = 'ObservatorySeek';

  init() {
    this.setViewComponent(new ObservatorySeekUI());
  }

  private get map() {
    return ObservatoryUtils.getMap(ObservatoryProxy.re.getRefMgr(this.getArgs()).getConfigRef().skin);
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    const { refId, name } = ObservatoryProxy.re.getSuit(this.getArgs());
    this.fitItemsTopHeight = ui.children;
    this.setTitle(StringUtil.format(Language.m116, name));
    ui.imgMap.skin = this.map;
    DressHelper.putModelWithSuit(ui.boxModel, refId);
    ui.btnSuit.onClick(() => DressUtil.openSuit(refId));
  }

  override draw() {
    const { list, lbGoal } = this.ui;
    const info = DynamicActivityProxy.re.getActivityVOById(this.getArgs())!;
    // Drops the goals for the other figure, so that the indexes below count the player's own
    // goals.
    const goals = getGoals<ObservatoryGoalRef>(info, 'observatoryStarRef').filter(({ ref }) =>
      ObservatoryProxy.re.isMeant(ref),
    );
    const { pieces } = ObservatoryProxy.re.getSuit(this.getArgs());
    // Must come before the sort, which reorders goals in place. With 5 pieces it reads index 4 in
    // table order, the goal of the last piece, so there must be at least one goal for each piece.
    lbGoal.text = StringUtil.format(Language.m110, '星星', `${goals[pieces.length - 1]!.ref.targetValue}颗`);
    list.array = goals.sort((a, b) => claimOrder(a.state) - claimOrder(b.state));
  }
}
