/*
 * Announces one activity with picture, title and text, and opens that activity on a click on
 * picture or button. The activity is chosen once, when the view is created, and `getActivityId`
 * returns it in place of the lookup in the base class; the rules about closing when the activity
 * goes come from there. A checkbox lets the player silence the announcement.
 */
import { CmdCode } from '@gen/net';
import { DynamicActivityPopViewUI } from '@gen/ui/dynamicActivity/DynamicActivityPopViewUI';
import { eOpenRefId } from '@/data/constants';
import { UserLocalStore } from '@/data/UserLocalStore';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { advertised, isSilenced } from './advertised';
import { BaseActivityMediator } from './BaseActivityMediator';
import { DynamicActivityProxy } from './DynamicActivityProxy';
import { openActivity } from './openActivity';

/** Tells of an activity, and leads to it. */
export class DynamicActivityPopView extends BaseActivityMediator<DynamicActivityPopViewUI> {
  static readonly NAME = 'DynamicActivityPopView';
  static readonly fnId = eOpenRefId.activityPump;

  private readonly news = advertised()?.activityId ?? '';

  init() {
    this.toDialog();
    this.setViewComponent(new DynamicActivityPopViewUI());
  }

  getActivityType() {
    // Needs the fixed id below: the base class finds the id by type, and the two would call each
    // other without end.
    return this.activity!.activityType;
  }

  override getActivityId() {
    return this.news;
  }

  /** Who reads of it has not been there. */
  protected override logEvent() {}

  private get picture() {
    return this.activity!.picture('wide');
  }

  override onInitUI() {
    const { imgPicture, title, lbDesc, btnGo, checkToday } = this.ui;
    const activity = this.activity!;
    const { activityId, description } = activity;
    const go = (event: ClickEvent) => {
      this.onBtnClose();
      openActivity(activity, event);
    };
    UserLocalStore.set(UserLocalStore.Activity_Told, activityId);
    imgPicture.skin = this.picture;
    title.setData(activity);
    lbDesc.text = description;
    imgPicture.onClick(go);
    btnGo.onClick(go);
    // Set before the handler is attached, so that showing the stored choice does not save it
    // again.
    checkToday.selected = isSilenced(activityId);
    checkToday.onChange = selected => {
      BeMgr.it.bindCode(checkToday, CmdCode.PlayerSaveTempData);
      DynamicActivityProxy.re.setActivityPumpSelect(activityId, selected ? String(TimerUtils.serverTime) : '');
    };
  }
}
