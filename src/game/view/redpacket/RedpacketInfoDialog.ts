/*
 * Holds the four pages for red packets and keeps the marks on their tabs up to date. The base
 * class gets the pages from getSubNameList() and the titles from addTabItems(); both go by
 * position, and SEND and RECORDS point into the same order. draw() reads the marks from
 * RedPacketProxy, where handing out a packet raises redpacketRecordNew, and this dialog lowers it
 * again.
 */
import { CmdCode } from '@gen/net';
import { RedpacketInfoDialogUI } from '@gen/ui/redpacket/RedpacketInfoDialogUI';
import { CGuideUid, eOpenRefId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { ERPIconType } from '@/qj/redpoint/badges';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { RedPacketProxy } from './RedPacketProxy';
import { PACKETS_TO_TAKE } from './redPacketCtrl';
import { RedpacketRankSub } from './sub/RedpacketRankSub';
import { RedpacketReceiveSub } from './sub/RedpacketReceiveSub';
import { RedpacketRecordSub } from './sub/RedpacketRecordSub';
import { RedpacketSendSub } from './sub/RedpacketSendSub';

/**
 * Positions in getSubNameList() and among the tab items. Whoever reorders the pages has to change
 * these and the titles in Language.RedpacketTabName along with them.
 */
const SEND = 1;
const RECORDS = 3;

/** Red packets: to take, to hand out, and who is the most generous. */
export class RedpacketInfoDialog extends BaseTabMediator<RedpacketInfoDialogUI, { tabIndex: number } | undefined> {
  static readonly NAME = 'RedpacketInfoDialog';
  static readonly fnId = eOpenRefId.Redpacket;

  init() {
    this.setViewComponent(new RedpacketInfoDialogUI());
  }

  override collectGuideNode() {
    const { tab } = this;
    const page = () => this.getSubMediator<RedpacketSendSub>(SEND);
    // The two nodes take turns: the tab is offered until the page for handing out is selected,
    // then the first packet on that page. They are functions because selection and cells change
    // after this call.
    this.setGuideUI(CGuideUid.uid122, () => (tab.selectedIndex === SEND ? undefined : tab.items[SEND]));
    this.setGuideUI(CGuideUid.uid123, () => (tab.selectedIndex === SEND ? page()?.ui.list.getCell(0) : undefined));
  }

  override getSubNameList() {
    return [RedpacketReceiveSub, RedpacketSendSub, RedpacketRankSub, RedpacketRecordSub];
  }

  override addTabItems() {
    for (const title of Language.RedpacketTabName) this.tab.addItem(title);
    // The badge needs the tab item to exist, so the titles are added first.
    RPMgr.setNode(this.tab.items[0]!, PACKETS_TO_TAKE);
  }

  override listNotificationInterests() {
    return [CmdCode.RedPacketSend, CmdCode.RedPacketPersonalList, CmdCode.RedPacketNewBc];
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.redpacket;
    super.onInitUI();
  }

  override onTabChanged(_page: unknown, index: number) {
    // Cleared before draw(), so the mark on the tab is gone as soon as the records are open.
    if (index === RECORDS) RedPacketProxy.re.redpacketRecordNew = false;
    this.draw();
  }

  /**
   * Closing counts as having looked, whichever page was open.
   */
  override onClose() {
    RedPacketProxy.re.redpacketRecordNew = false;
  }

  override draw() {
    const { re } = RedPacketProxy;
    // Counts every packet of his own, even one that needs a guild he lacks. The box in the city
    // asks canSend() instead, which leaves those out.
    this.ui.imgTips.visible = re.getRedpacketSendArr().length > 0;
    RPMgr.setIcon(re.redpacketRecordNew, this.tab.items[RECORDS]!, ERPIconType.NewIcon);
  }
}
