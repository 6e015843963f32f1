import { CmdCode } from '@gen/net';
import { SpokesmanFriendItemUI } from '@gen/ui/spokesman/item/SpokesmanFriendItemUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { FriendVO } from '@/game/view/friend/FriendVO';
import { AccountManager } from '@/login/AccountManager';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { SpokesmanProxy } from '../SpokesmanProxy';

interface Friend
  extends Pick<FriendVO, 'playerId' | 'nickname' | 'level' | 'vipLevel' | 'personality' | 'friendValue'> {
  /** He got a packet today. */
  rpIsSend: boolean;
}

/** A friend to whom the spokesman can give a red packet. */
export class SpokesmanFriendItem extends SpokesmanFriendItemUI {
  setData({ playerId, nickname, level, vipLevel, personality, friendValue, rpIsSend }: Friend) {
    this.head.setData(personality, vipLevel);
    this.lbName.text = nickname;
    this.lbLevel.text = `Lv.${level}`;
    this.lbValue.text = `${friendValue}`;
    this.btnGive.visible = !rpIsSend;
    this.boxGiven.visible = rpIsSend;
    this.btnGive.onClick(event => this.give(playerId, event));
  }

  private async give(playerId: number, { target }: ClickEvent) {
    if (SpokesmanProxy.re.infoVO.dailyRPCount <= 0) return UIHelper.showTips(Language.z18);
    BeMgr.it.bindCode(target, CmdCode.SpokesmanRedPackage);
    await SpokesmanProxy.re.sendSpokesmanRedPackage(AccountManager.ins().getLoginServer()!.id, playerId);
    UIHelper.showTips(Language.zz72);
  }
}
