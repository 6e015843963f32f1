/*
 * Lets the player leaf through one flower record by three tabs: received, given and mutual. The
 * data stays in the FriendProxy. askServer asks for it, the FlowerRecord notice is the one
 * listened to, and draw reads both lists anew, so that a change of tab needs no request of its
 * own.
 */
import { CmdCode } from '@gen/net';
import { FriendFlowerViewUI } from '@gen/ui/friend/FriendFlowerViewUI';
import { eOpenRefId, RPPath } from '@/data/constants';
import { Language } from '@/data/Language';
import { ERPIconType, eRpSkinType } from '@/qj/redpoint/badges';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { FriendProxy } from './FriendProxy';

const MUTUAL = 2;

/** The flowers that the player received, gave, and those that went to and fro. */
export class FriendFlowerView extends BaseTabMediator<FriendFlowerViewUI> {
  static readonly NAME = 'FriendFlowerView';

  init() {
    this.setViewComponent(new FriendFlowerViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.FlowerRecord];
  }

  override addTabItems() {
    // draw goes by the index of these items: received is 0, given is 1, and the mutual one is
    // MUTUAL. Another order here would show the wrong flowers under a title.
    const received = this.tab.addItem(Language.xf79);
    this.tab.addItem(Language.xf78);
    this.tab.addItem(Language.xf80);
    const path = RPPathMgr.p3(
      RPPathMgr.prePath(eOpenRefId.player),
      RPPath.Friend_Send_Flowers,
      RPPath.Friend_Send_Flowers_Select,
    );
    RPMgr.setNode(received, path, ERPIconType.NewIcon, { skinType: eRpSkinType.newType });
  }

  override askServer() {
    FriendProxy.re.requestFlowerRecord();
  }

  override onTabChanged() {
    this.draw();
  }

  /** Whatever was new has been looked at. */
  override onClose() {
    // Without this test each closing would send a request, even with nothing left to mark.
    if (
      FriendProxy.re
        .getFriendFlowerVO()
        .getFlowerLogs()
        .some(({ isNew }) => isNew)
    )
      FriendProxy.re.sendFlowerSeen();
  }

  override draw() {
    const { listLog, listMutual, boxEmpty } = this.ui;
    const index = this.tab.selectedIndex;
    const flowers = FriendProxy.re.getFriendFlowerVO();
    // On tab 0 the negated index is true and keeps what was received; on tab 1 it is false and
    // keeps what was given. Tab 2 also yields false, but listLog is hidden there.
    listLog.array = flowers.getFlowerLogs().filter(({ received }) => received === !index);
    listMutual.array = flowers.getMutualRecords();
    listLog.visible = index !== MUTUAL;
    listMutual.visible = index === MUTUAL;
    boxEmpty.visible = !(index === MUTUAL ? listMutual : listLog).array.length;
  }
}
