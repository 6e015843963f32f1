/*
 * Fills one row from a GuildListShowVO and wires two taps: the button applies through
 * GuildJoinHelper, the detail box opens the guild's dialog.
 */
import { GuildListItemUI } from '@gen/ui/guild/item/GuildListItemUI';
import { MathUtil } from '@/data/MathUtil';
import { bindView } from '@/game/view/common/bindView';
import { GuildDetailedInfoDialog } from '../GuildDetailedInfoDialog';
import { GuildJoinHelper } from '../GuildJoinHelper';
import type { GuildListShowVO } from '../GuildListShowVO';

/** A guild that the player might join. */
export class GuildListItem extends GuildListItemUI {
  setData(guild: GuildListShowVO) {
    this.imgBadge.skin = guild.getBadgeSkin();
    this.lbName.text = guild.getName();
    this.lbLv.text = `Lv.${guild.getLevel()}`;
    this.lbCheck.text = guild.getCheckTip();
    this.lbId.text = `${guild.getID()}`;
    this.lbCurNum.text = `${guild.getMemberCount()}`;
    this.lbTotalNum.text = `/${guild.getMemberLimitCount()}`;
    this.lbPower.text = MathUtil.brief(guild.getPower());
    // Line breaks become spaces, so a declaration of several lines runs on as one.
    this.lbDeclaration.text = guild.getDeclaration().replaceAll('\n', ' ');
    this.btnApply.label = guild.getBtnLabel();
    // Grey is only a look: the tap reaches GuildJoinHelper.apply either way.
    this.btnApply.skin = guild.isCanApply() ? 'btn-green' : 'btn-grey';
    this.btnApply.onClick(event => GuildJoinHelper.apply(guild, event));
    // The written return type keeps the values a tuple, in the order id, power, flag; without it
    // they would widen to a plain array.
    bindView(this.boxDetail, GuildDetailedInfoDialog, (): [number, number, boolean] => [
      guild.getID(),
      guild.getPower(),
      true,
    ]);
  }
}
