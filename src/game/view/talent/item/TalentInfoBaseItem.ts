/*
 * Draws one card in two forms, depending on whether the proxy knows the talent: level and power if
 * it does, fragments if not. The table row gives picture, trade and name in both cases.
 */
import { TalentInfoBaseItemUI } from '@gen/ui/talent/item/TalentInfoBaseItemUI';
import { TalentNameOrderColor } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { TRADE_ICONS } from '../icons';
import { substitute } from '../lineUpCtrl';
import { TalentProxy } from '../TalentProxy';
import { fragmentOf, fragmentsToJoin } from '../talentGrowth';

/** A talent's card. Who is not here yet is a shadow, with the fragments that the player has of him. */
export class TalentInfoBaseItem extends TalentInfoBaseItemUI {
  setData(talentRefId: number) {
    const ref = TalentRefMgr.it.getTalentRefById(talentRefId)!;
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId);
    const order = talent ? ref.order : 0;
    this.imgFrame.skin = PathUtil.getItemQualityBg(order);
    this.imgGround.skin = `talent/card-q${order}`;
    PathUtil.getPaintingBgOfCfg(ref, this.imgTalent);
    this.imgTalent.color = talent ? '' : '#6B3A58';
    this.imgTrade.skin = TRADE_ICONS[ref.trade]!;
    // The talent is tested first because `substitute` may find nobody: two undefined values would
    // be equal and would tag a card whose talent is not here. The substitute's gold tag goes
    // before the green one.
    const isSubstitute = !!talent && substitute() === talent;
    this.imgTag.visible = !!talent?.onBattle || isSubstitute;
    this.imgTag.skin = isSubstitute ? 'tag-gold' : 'tag-green';
    this.lbTag.text = isSubstitute ? '换上' : '上阵';
    this.stars.visible = !!talent?.star;
    this.stars.show(talent?.star ?? 0);
    this.lbName.text = ref.name;
    this.lbName.color = TalentNameOrderColor[ref.order]!;
    this.lbLevel.text = talent ? `${talent.level}级` : '';
    this.lbCaption.text = talent ? '势力' : '碎片';
    const held = ItemProxy.re.getCount(fragmentOf(talentRefId));
    // With 12 fragments held of 30 needed, a missing talent shows "12/30".
    this.lbPower.text = talent ? MathUtil.brief(talent.power) : `${held}/${fragmentsToJoin(talentRefId)}`;
  }
}
