/*
 * Keeps the state of sharing: the invitees here, the tasks in WxShareMgr, where the badge and the
 * task items look them up. Info replies and pushes replace both through hold, while the answers to
 * sharing and claiming replace only the tasks. The info reply also sets off acceptInvitation.
 */
import { CmdCode, type net } from '@gen/net';
import { eSystemType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { LaunchParams } from '@/data/LaunchParams';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { SdkPlatform } from '@/login/SdkPlatform';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { visit } from '@/qj/util/visit';
import { WxShareMgr } from './WxShareMgr';

type Info = Pick<net.CmdShareInfoRspMsg, 'invitees' | 'tasks'>;

/** Sharing the game, the friends who came by it, and what it brings. */
export class WxShareProxy extends BaseProxy {
  static readonly NAME = 'WxShareProxy';
  static get re() {
    return proxy(WxShareProxy);
  }

  static readonly PLATFORM_MINI_GAME = 1;
  static readonly PLATFORM_APP = 2;

  invitees: net.CmdInviteeVO[] = [];

  override onRegister() {
    NetClient.it.on(CmdCode.ShareInfoBc, this, push => {
      // Stored before the notification goes out, so that whoever draws on it reads the new state.
      this.hold(push);
      this.sendNotification(CmdCode.ShareInfoBc, push);
    });
  }

  override getInitReqFns() {
    return new DailyReqFn(CmdCode.ShareInfo, (info: Info) => {
      this.hold(info);
      this.acceptInvitation();
    });
  }

  override clear() {
    // The tasks live in the shared WxShareMgr and not in this proxy, so they must be emptied
    // explicitly.
    WxShareMgr.it.tasks = [];
  }

  /** Invites a friend: his game begins with the own player's id. */
  async doFriendShare() {
    const url = new URL(location.href);
    // Replaces the whole query, so none of the player's own launch parameters travel with the
    // link.
    url.search = `invite=${GlobalData.player.playerId}`;
    const text = `我是${GlobalData.player.nickname}，快来和我一起经营小城吧！`;
    // If sharing yields false, the server is not told and no tip appears.
    if (!(await visit().during(SdkPlatform.instance.share('星光小城', text, url.href)))) return;
    return NetClient.it.ask(CmdCode.ShareDone, {}, ({ tasks }) => {
      WxShareMgr.it.tasks = tasks;
      UIHelper.showTips('邀请已准备好，快去告诉好友吧');
    });
  }

  sendCmdShareTaskReward(refId: number) {
    return NetClient.it.askOnce(CmdCode.ShareTaskReward, { refId }, reply => {
      WxShareMgr.it.tasks = reply.tasks;
    });
  }

  showRule() {
    return openView(async () => (await import('./WxShareRuleDialog')).WxShareRuleDialog, [eSystemType.wxShare]);
  }

  private hold({ invitees, tasks }: Info) {
    this.invitees = invitees;
    WxShareMgr.it.tasks = tasks;
  }

  private acceptInvitation() {
    // Read before the next line overwrites it. A missing or non-numeric value becomes NaN, and
    // then nothing is sent.
    const inviterId = Number(LaunchParams._url.invite);
    LaunchParams._url.invite = '';
    if (inviterId) NetClient.it.send(CmdCode.ShareAccept, { inviterId });
  }
}

// Hosts call it from outside the modules.
Object.assign(globalThis, { WxShareProxy });
