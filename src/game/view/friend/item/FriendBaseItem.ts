/*
 * Fills in the head, level, identity, name, power and presence of one player. The tap on the head
 * is bound once, in the constructor, and reads the player field when it happens. setData replaces
 * that field, so a row that is used again opens the card of whoever it shows now.
 */
import { FriendBaseItemUI } from '@gen/ui/friend/item/FriendBaseItemUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { PlayerIdentityRefMgr } from '@/data/ref/PlayerIdentityRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { FriendUtil } from '../FriendUtil';
import { awayFor, type FriendVO } from '../FriendVO';

/** Who somebody is, within a row. A tap on his head opens his card. */
export class FriendBaseItem extends FriendBaseItemUI {
  private player?: FriendVO;

  constructor() {
    super();
    UIHelper.bindClick(this.playerHead, ({ target }) => {
      // Before the first setData there is nobody to show, and the tap does nothing.
      if (!this.player) return;
      BeMgr.it.bindView('OtherPlayerDescDialog', BeTransVO.create(target));
      FriendUtil.showPlayerDetailView(this.player.playerId);
    });
  }

  setData(player: FriendVO) {
    this.player = player;
    this.playerHead.setData(player.personality, player.vipLevel);
    this.lbLv.text = `Lv.${player.level}`;
    // An identity without an entry leaves the text blank.
    this.txtIdentity.text = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(player.identityId)?.name ?? '';
    this.txtName.text = player.nickname;
    this.txtPower.text = `势力 ${MathUtil.brief(player.power)}`;
    this.txtOnline.text = `(${player.isOnline ? Language.p115 : awayFor(player.offlineTime)})`;
    this.txtOnline.color = player.isOnline ? '#22a74a' : '#ff8383';
  }
}
