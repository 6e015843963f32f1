/*
 * Fetches the operator's notices over HTTP, keeps them in one list and remembers in local storage
 * which ids this device has shown. load replaces the list and redraws the badge; windows take
 * their notices from readable or getNew and pass what they showed to markRead. A broadcast from
 * the game server makes hearNews load again, and if that brings a rolling notice the list did not
 * have, roll sends the rolling ones out as notifications.
 */
import { CmdCode } from '@gen/net';
import { eNOTICE_TYPE, eOpenRefId } from '@/data/constants';
import { GameConfig } from '@/data/GameConfig';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { NoticeVO } from '@/data/NoticeVO';
import { NotifyName } from '@/data/NotifyName';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { Notice } from '@/login/services';
import { beginSeen } from '@/qj/engine/ahead';
import { Http } from '@/qj/engine/Http';
import { LocalStorage } from '@/qj/engine/LocalStorage';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { LoginLog } from '@/qj/util/LogMgr';

const READ_KEY = 'Notice_Read';

/** What the operator tells his players, from outside the game server. */
export class NoticeProxy extends BaseProxy {
  static readonly NAME = 'NoticeProxy';
  static get re() {
    return proxy(NoticeProxy);
  }

  /** Path of the badge that tells of notices nobody has looked at. */
  static readonly badge = RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.player), 'notice');

  private notices: NoticeVO[] = [];

  override onRegister() {
    NetClient.it.on(CmdCode.NoticeNewBc, this, () => this.hearNews());
  }

  /** Those that are read in a window. */
  get readable() {
    // Rolling notices are left out here, so they light no badge and fill no window.
    return this.notices.filter(notice => notice.kind !== eNOTICE_TYPE.ROLL_SYSTEM && notice.isOpen());
  }

  /** Those of a kind that this device has not shown yet. */
  getNew(kind: eNOTICE_TYPE) {
    return this.readable.filter(notice => notice.kind === kind && this.isNew(notice));
  }

  /**
   * An arrow field, so it can be handed to filter, some and findIndex without losing this.
   */
  readonly isNew = ({ id }: NoticeVO) => !this.readIds.includes(id);

  markRead(notices: NoticeVO[]) {
    beginSeen(() => {
      // Adds to what is stored, and the Set keeps an id marked twice from being stored twice. Ids
      // of notices that are gone stay in it.
      const ids = new Set([...this.readIds, ...notices.map(({ id }) => id)]);
      LocalStorage.setJSON(READ_KEY, [...ids]);
      this.drawBadge();
    });
  }

  /** The window with all of them. */
  async openNotices() {
    const isKnown = await this.load();
    // A failed load matters here just when nothing is left to show: notices from an earlier load
    // still open the window.
    if (!this.readable.length) return UIHelper.showTips(isKnown ? Language.p647 : Language.p1);
    return openView(async () => (await import('./NoticeLoginView')).NoticeLoginView);
  }

  /** Whether they could be asked for. */
  async load() {
    // Unset addresses drop out, and one that is set in two places is asked once, so its notices
    // are not listed twice.
    const addresses = new Set([GameConfig.noticeUrl, GameConfig.rollNoticeUrl, GameConfig.rollUrl].filter(Boolean));
    try {
      // One failing address, or an entry such as null in the next step, leads to the catch before
      // notices is assigned, so the former list stays whole.
      const lists = await Promise.all([...addresses].map(url => Http.get<Notice[]>(url)));
      this.notices = lists.flat().map(notice => Object.assign(new NoticeVO(notice.kind, notice.text), notice));
      this.drawBadge();
      return true;
    } catch (fault) {
      LoginLog.warn(`notices: ${fault}`);
      return false;
    }
  }

  /** Lets the rolling ones run over the city, first those that nobody here has heard. */
  roll() {
    const rolling = this.notices.filter(({ kind }) => kind === eNOTICE_TYPE.ROLL_SYSTEM);
    const known = rolling.filter(notice => !this.isNew(notice));
    // With 12 known and 14 new, the order is 14, 12.
    for (const notice of [...rolling.filter(this.isNew), ...known]) {
      // Closed notices are sent too, with hasNotice false, and RollNotice passes over them.
      const args = { nType: eNOTICE_TYPE.ROLL_SYSTEM, notice, hasNotice: notice.isOpen() };
      this.sendNotification(NotifyName.NOTICE, { eventName: NotifyName.NOTICE_OPEN, args });
    }
    this.markRead(rolling);
  }

  sendActivityNoticeSwitch(flag: boolean) {
    return NetClient.it.ask(CmdCode.ActivityNoticeSwitch, { flag }, reply => {
      // Takes the flag from the reply and not from the argument, so the player's data changes once
      // the server has answered.
      GlobalData.player.activityNoticeSwitch = reply.flag;
    });
  }

  private async hearNews() {
    // Noted before load, which replaces the list.
    const known = this.notices.map(({ id }) => id);
    await this.load();
    if (this.notices.some(({ id, kind }) => kind === eNOTICE_TYPE.ROLL_SYSTEM && !known.includes(id))) this.roll();
  }

  private drawBadge() {
    RPMgr.toggle(this.readable.some(this.isNew), NoticeProxy.badge);
  }

  private get readIds() {
    // Read from storage at each access, so a stored mark counts for the very next isNew. Nothing
    // stored yet means nothing read.
    return LocalStorage.getJSON<number[]>(READ_KEY) ?? [];
  }
}
