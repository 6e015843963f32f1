import type { net } from '@gen/net';
import { SpokesmanItemUI } from '@gen/ui/spokesman/item/SpokesmanItemUI';
import { Language } from '@/data/Language';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { StringUtil } from '@/qj/util/StringUtil';

/** Somebody who held the title. */
export class SpokesmanItem extends SpokesmanItemUI {
  setData({ term, playerId, nickname, playerPersonality, vipLevel, level }: net.CmdSpokesmanVO) {
    this.head.setData(playerPersonality, vipLevel);
    this.lbName.text = nickname;
    this.lbLevel.text = `Lv.${level}`;
    this.lbTerm.text = StringUtil.format(Language.zz79, term);
    this.onClick(() => FriendUtil.showPlayerDetailView(playerId));
  }
}
