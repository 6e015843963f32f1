import { CmdCode } from '@gen/net';
import { WelfareDialogUI } from '@gen/ui/welfare/WelfareDialogUI';
import { eOpenRefId } from '@/data/constants';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { HubMediator } from '@/game/view/common/HubMediator';
import { Image } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { type WelfareTab, welfareTabs } from './welfareTabs';

const ICON = 52;
/** All tabs share it: in some weeks there are more of them. */
const ROW = 646;

/** All that is given to whoever comes back. The argument names the function whose page is wanted. */
export class WelfareDialog extends HubMediator<WelfareDialogUI, WelfareTab, [fnId: eOpenRefId] | undefined> {
  static readonly NAME = 'WelfareDialog';
  static readonly fnId = eOpenRefId.welfare;

  init() {
    this.toDialog();
    this.setViewComponent(new WelfareDialogUI());
  }

  /** The calendar takes the place of the seven days once the last of them is claimed. */
  override listNotificationInterests() {
    return [...super.listNotificationInterests(), CmdCode.SevenDaySign];
  }

  protected findTabs() {
    return welfareTabs();
  }

  override addTabItems() {
    const { tab } = this;
    const fit = Math.min((ROW + tab.space) / (this.tabs.length * (tab.itemWidth + tab.space)), 1);
    tab.y += tab.itemHeight * (tab.scale.y - fit);
    tab.scale.set(fit);
    for (const { fnId, icon } of this.tabs) {
      const item = this.tab.addItem(FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId)!.name);
      const picture = item.addChild(Object.assign(new Image(), { skin: icon, width: ICON, height: ICON, y: 8 }));
      picture.x = (item.width - ICON) / 2;
      RPMgr.setNode(item, RPPathMgr.fnId2(eOpenRefId.welfare, fnId));
    }
  }

  protected override wantedTab() {
    const [wanted] = this.getArgs() ?? [];
    const index = this.tabs.findIndex(({ fnId }) => fnId === wanted);
    if (index >= 0) return index;
    const isCalling = ({ fnId }: (typeof this.tabs)[number]) => RPMgr.isShow(RPPathMgr.fnId2(eOpenRefId.welfare, fnId));
    return Math.max(this.tabs.findIndex(isCalling), 0);
  }
}
