/*
 * Keeps the state of the guild's publicity and speaks to the server about it. Replies and pushes
 * both replace info as a whole, so readers should take it from the proxy each time and not hold on
 * to it. The pushes report what others did, such as a partner who joined or took the player along,
 * and are passed on as notifications.
 */
import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { UserLocalStore } from '@/data/UserLocalStore';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** Walks through the streets to speak well of the guild, alone or with somebody. */
export class GuildPublicityProxy extends BaseProxy {
  static readonly NAME = 'GuildPublicityProxy';
  static get re() {
    return proxy(GuildPublicityProxy);
  }

  /**
   * Starts as an empty message, so a view can read it before the first reply and find no partner.
   */
  info = new net.CmdGuildPublicityInfo();

  override onRegister() {
    NetClient.it.on(CmdCode.GuildPublicityTeamBc, this, push => {
      // info is replaced before the notification goes out, because the views draw from the proxy
      // and not from the push.
      this.info = push.info!;
      if (this.info.partner) UIHelper.showTips(Language.z39);
      this.sendNotification(CmdCode.GuildPublicityTeamBc, push);
    });
    NetClient.it.on(CmdCode.GuildPublicityDoneBc, this, push => {
      this.info = push.info!;
      UIHelper.showTips(`${push.name}带你上街喊了一圈`);
      // The partner has sent no request himself, so his share of the reward is shown from here.
      showReward(push.reward);
      this.sendNotification(CmdCode.GuildPublicityDoneBc, push);
    });
  }

  get count() {
    return ItemUtils.getResItemNum(eCURRENCY_INITIAL_TYPE.GUILD_PUBLICITY_COUNT);
  }

  /** Whether one tap uses up all that the player can do. The device remembers it. */
  get isOneKey() {
    // The stored choice counts only while the function is open to the player.
    const isOpen = OpenMgr.it.checkOpenId(eOpenRefId.guildPublicityOneKey);
    return isOpen && UserLocalStore.isOn(UserLocalStore.GUILD_PUBLICITY_ONE_KEY);
  }
  set isOneKey(value: boolean) {
    UserLocalStore.set(UserLocalStore.GUILD_PUBLICITY_ONE_KEY, value);
  }

  sendGuildPublicityInfoReq() {
    return NetClient.it.ask(CmdCode.GuildPublicityInfo, {}, reply => {
      this.info = reply.info!;
    });
  }

  sendGuildPublicityInviteReq() {
    return NetClient.it.askOnce(CmdCode.GuildPublicityInvite, {}, reply => {
      this.info = reply.info!;
    });
  }

  sendGuildPublicityJoinReq(playerId: number) {
    return NetClient.it.askOnce(CmdCode.GuildPublicityJoin, { playerId }, reply => {
      this.info = reply.info!;
    });
  }

  sendGuildPublicityStartReq(isTogether: boolean) {
    // With 5 tries left, one key sends 5 and a normal tap sends 1. At a count of 0 it still sends
    // 1, not 0.
    const times = this.isOneKey ? Math.max(this.count, 1) : 1;
    return NetClient.it.askOnce(CmdCode.GuildPublicityStart, { isTogether, times }, reply => {
      this.info = reply.info!;
    });
  }
}
