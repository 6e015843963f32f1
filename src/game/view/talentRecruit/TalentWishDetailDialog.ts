/*
 * Introduces one candidate and lets the player wish for him or take the wish back. The argument is
 * his id; title, trade, words and attributes are set once on opening, since a wish does not change
 * them. Only the button depends on the server's state, so drawButton runs at the start and again
 * on each wish notice.
 */
import { CmdCode } from '@gen/net';
import { TalentWishDetailDialogUI } from '@gen/ui/talentRecruit/TalentWishDetailDialogUI';
import { eAttributeType } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { TalentAttrUtil } from '@/game/view/talent/TalentAttrUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { TalentRecruitProxy } from './TalentRecruitProxy';
import { addWish, removeWish } from './wishes';

const { operate, minAtk, maxAtk, minHp, maxHp } = eAttributeType;

/** Somebody who may come to the fair: who he is and what he brings along. */
export class TalentWishDetailDialog extends BaseMediator<TalentWishDetailDialogUI, number> {
  static readonly NAME = 'TalentWishDetailDialog';

  init() {
    this._atlasNames = ['talent', 'talentRecruit'];
    this.toDialog();
    this.setViewComponent(new TalentWishDetailDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.TalentRecruitWish];
  }

  override handleNotification() {
    // Takes the place of the usual answer to a notice; wishes are the only thing listened for, so
    // the button is enough.
    this.drawButton();
  }

  override onInitUI() {
    const { ui } = this;
    const talentRefId = this.getArgs();
    const ref = TalentRefMgr.it.getTalentRefById(talentRefId)!;
    ui.card.showFace(talentRefId);
    ui.lbTitle1.text = ref.title;
    ui.lbTrade.text = `擅长：${BuildingRefMgr.it.getBuildingRefById(ref.trade)!.name}`;
    ui.lbDesc.text = ref.desc;
    ui.lbLine.text = `“${ref.line1}”`;
    // Worked out for a newcomer at level 1 without proficiency, even if the player already owns
    // him and has trained him.
    const born = TalentAttrUtil.getBase({ talentRefId, level: 1, proficiencyLevel: 0 });
    const show = (type: number) => MathUtil.brief(born.getAttrVOByType(type).attrNum);
    ui.lbOperate.text = show(operate);
    ui.lbAtk.text = `${show(minAtk)}~${show(maxAtk)}`;
    ui.lbHp.text = `${show(minHp)}~${show(maxHp)}`;
    this.drawButton();
  }

  private drawButton() {
    const { btnWish } = this.ui;
    const talentRefId = this.getArgs();
    // Read from the proxy at each drawing, so the button turns only after the server's answer has
    // been stored.
    const isWished = TalentRecruitProxy.re.wishIds.includes(talentRefId);
    btnWish.skin = isWished ? 'btn-white' : 'btn-yellow';
    btnWish.label = isWished ? '移出心愿单' : '加入心愿单';
    // The handler keeps the isWished of this drawing, so it has to be bound again whenever the
    // wish list changes, or it would repeat the last action.
    UIHelper.bindClick(btnWish, event => (isWished ? removeWish : addWish)(talentRefId, event));
  }
}
