/*
 * Fills one row of the night's list from a member and his rank. A missing look decides most of it:
 * rank, score and stars are left out, and a button to call him may appear. A tap on the row runs
 * the given show, which puts the member in the street.
 */
import { CmdCode, type net } from '@gen/net';
import { GuildNightItemUI } from '@gen/ui/guildNoctivagant/item/GuildNightItemUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressUtil } from '@/game/view/dress/DressUtil';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { GuildNoctivagantProxy } from '../GuildNoctivagantProxy';

/** A member, and how his look was judged; who is missing can be called. */
export class GuildNightItem extends GuildNightItemUI {
  setData(member: net.CmdGuildNightMember, rank: number, show: () => void) {
    const { playerId, nickname, playerPersonality, look, score, star, reminded } = member;
    const isMe = playerId === GlobalData.player.playerId;
    // The player's own row is tested first, so it stays highlighted even before he has dressed.
    this.imgCard.skin = isMe ? 'card-hot' : look ? 'card' : 'card-off';
    this.lbRank.text = look ? `${rank}` : '';
    this.viewHead.setData(playerPersonality);
    this.lbName.text = nickname;
    DressUtil.setStarByCount(this.imgStars, look ? star : 0);
    this.lbScore.text = look ? `${score}` : isMe ? '还没换装' : '';
    // One calls others, not oneself, and just while the evening runs; whoever has a look needs no
    // call.
    this.btnTips.visible = !look && !isMe && GuildNoctivagantProxy.re.isOpening();
    // The grey button still sends the call, and the server decides whether to refuse it.
    this.btnTips.skin = reminded ? 'btn-grey' : 'btn-blue';
    this.btnTips.label = reminded ? Language.kk34 : Language.kk35;
    this.btnTips.onClick(({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.GuildNoctivagantTips);
      GuildNoctivagantProxy.re.sendGuildNoctivagantTips(playerId);
    });
    UIHelper.bindClick(this, show);
  }
}
