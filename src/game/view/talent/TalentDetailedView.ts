/*
 * Introduces a talent and, if he is not here yet, lets the player win him with fragments. draw
 * looks him up in the proxy and switches the hint, the height, the bar and the button accordingly.
 * The one button has two uses, which draw and activate both choose by whether the fragments
 * suffice.
 */
import { CmdCode } from '@gen/net';
import { TalentDetailedViewUI } from '@gen/ui/talent/TalentDetailedViewUI';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { TalentGetDialogView } from './TalentGetDialogView';
import { TalentProxy } from './TalentProxy';
import { fragmentOf, fragmentsToJoin } from './talentGrowth';

const HEIGHT = 900;
const HEIGHT_IF_HERE = 704;

/** Who somebody is, whether he is here or not, and where he can be found. An item or an id names him. */
export class TalentDetailedView extends BaseMediator<TalentDetailedViewUI, number | ItemVO> {
  static readonly NAME = 'TalentDetailedView';

  init() {
    this.toDialog();
    this.setViewComponent(new TalentDetailedViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.TalentActiveBc, CmdCode.ItemBc];
  }

  override onInitUI() {
    UIHelper.bindClick(this.ui.btnActive, event => this.activate(event));
  }

  private get talentRefId() {
    const args = this.getArgs();
    // An item is taken for the talent who shares its id: itemRefId serves as the talent's id
    // without any conversion.
    return typeof args === 'number' ? args : args.itemRefId;
  }

  private get cost() {
    return new ItemVO(fragmentOf(this.talentRefId), fragmentsToJoin(this.talentRefId));
  }

  override draw() {
    const { ui, talentRefId, cost } = this;
    const ref = TalentRefMgr.it.getTalentRefById(talentRefId)!;
    const isHere = !!TalentProxy.re.getTalentInfoVO(talentRefId);
    this.setTitle(ref.name);
    ui.card.setData(talentRefId);
    ui.lbTitle1.text = `「${ref.title}」`;
    ui.lbDesc.text = ref.desc;
    ui.lbSkill.text = `绝活：${ref.skill}`;
    ui.lbHint.text = isHere ? `“${ref.line1}”` : `去哪儿找：${ref.joinHint}`;
    ui.bar.visible = ui.btnActive.visible = !isHere;
    ui.height = isHere ? HEIGHT_IF_HERE : HEIGHT;
    // With 30 of 40 fragments held the bar stands at 0.75. It is filled in for a talent who is
    // here too, but is hidden then.
    ui.bar.value = cost.getBagCount() / cost.count;
    ui.bar.label = cost.heldOfCount;
    ui.btnActive.skin = cost.isEnough ? 'btn-yellow' : 'btn-white';
    ui.btnActive.label = cost.isEnough ? '激活' : '获取';
  }

  private async activate({ target }: ClickEvent) {
    const { cost, talentRefId } = this;
    // With too few fragments the click shows where to get them and sends nothing.
    if (!cost.isEnough) return UIHelper.showItemGetWay(cost, TalentDetailedView.NAME);
    BeMgr.it.bindCode(target, CmdCode.TalentActive);
    await TalentProxy.re.sendTalentActive(talentRefId);
    // The window may be closed already after the wait. The id was read before it, so the next view
    // does not depend on this one being open.
    if (this.isOpen) this.onBtnClose();
    ViewMgr.it.push(TalentGetDialogView, talentRefId);
  }
}
