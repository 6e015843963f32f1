import { UIHelper } from '@/game/view/common/UIHelper';
import type { Image, Label, UIComponent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { activityBadge } from './activityCtrl';
import type { DynamicActivityVO } from './DynamicActivityVO';
import { openActivity } from './openActivity';

interface CardNodes extends UIComponent {
  imgPicture: Image;
  lbName: Label;
}

/** Shows an activity by its picture and name. A tap anywhere on the card leads there. */
export function drawActivity(card: CardNodes, activity: DynamicActivityVO, cut: 'wide' | 'card') {
  card.imgPicture.skin = activity.picture(cut);
  card.lbName.text = activity.activityName;
  RPMgr.setNode(card, activityBadge(activity));
  UIHelper.bindClick(card, event => openActivity(activity, event));
}
