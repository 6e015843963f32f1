/*
 * Shows one talent and what the player can do for him: visit, follow, get postcards, look through
 * the boxes. onInitUI() sets the first text and the buttons that need no redraw; draw() reads
 * level, intimacy, focus and postcards afresh. After a visit that succeeds, the first text gives
 * way to postcard lines.
 */
import { CmdCode } from '@gen/net';
import { GlobalTalentGiveGiftDialogUI } from '@gen/ui/globalTalent/GlobalTalentGiveGiftDialogUI';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GlobalTalentLevelRefMgr, GlobalTalentPostcardRefMgr, GlobalTalentRefMgr } from '@/data/ref/GlobalTalentRefs';
import { CommonAlertPurLogic } from '@/game/view/common/CommonAlertPurLogic';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { cityNameOf, drawFriend } from './drawFriend';
import { GlobalTalentProxy } from './GlobalTalentProxy';
import { visit } from './visit';

/** One friend in another city: visits, what he writes, and the boxes of friendship. */
export class GlobalTalentGiveGiftDialog extends BaseMediator<GlobalTalentGiveGiftDialogUI, [refId: number]> {
  static readonly NAME = 'GlobalTalentGiveGiftDialog';
  static readonly fnId = eOpenRefId.globalTalent;

  /**
   * Counts the postcards read, to pick the next text; a new dialog object starts again at 0.
   */
  private cards = 0;

  init() {
    this.toDialog();
    this.setViewComponent(new GlobalTalentGiveGiftDialogUI());
  }

  override listNotificationInterests() {
    return [
      CmdCode.ItemBc,
      CmdCode.GlobalTalentList,
      CmdCode.GlobalTalentGift,
      CmdCode.GlobalTalentFocus,
      CmdCode.GlobalTalentBuyGiftStrength,
      CmdCode.GlobalTalentLevelReward,
      CmdCode.GlobalTalentCityLevelUpBc,
    ];
  }

  override onInitUI() {
    const { ui } = this;
    const [refId] = this.getArgs();
    ui.lbText.text = GlobalTalentRefMgr.it.getGlobalTalentRefById(refId)!.desc;
    // A cost cell, with the item id second and the count third, is made up here just to get the
    // icon.
    ui.imgPostcard.skin = ItemUtils.design2itemList(`1_${Item.POSTCARD}_1`)[0]!.getItemIcon();
    UIHelper.bindClick(ui.btnPostcard, event => CommonAlertPurLogic.onClickAdd(Item.POSTCARD, event));
    UIHelper.bindClick(ui.btnFocus, ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.GlobalTalentFocus);
      // The focus is read at the tap, not when the button is bound, so the request turns over the
      // current value.
      GlobalTalentProxy.re.sendFocus(refId, !GlobalTalentProxy.re.getTalent(refId)!.focus);
    });
    // Fills the list before it is scrolled: at level 8 it goes to index 5, at level 3 or less to
    // 0.
    this.draw();
    ui.listBox.scrollTo(Math.max(GlobalTalentProxy.re.getTalent(refId)!.levelVO!.level - 3, 0));
  }

  override draw() {
    const { ui } = this;
    const [refId] = this.getArgs();
    const { levelVO, focus } = GlobalTalentProxy.re.getTalent(refId)!;
    const { level, intimacy } = levelVO!;
    drawFriend(ui, refId);
    ui.imgHead.onClick(null);
    UIHelper.bindClick(ui.btnGive, async event => {
      if (await visit(refId, event)) this.readPostcard();
    });
    ui.lbCity.text = cityNameOf(refId);
    ui.btnFocus.label = focus ? '已关注' : '关注';
    ui.btnFocus.skin = focus ? 'btn-white' : 'btn-blue';
    ui.lbPostcard.text = `${ItemUtils.getResItemNum(Item.POSTCARD)}`;
    // At the top level there is no next row, so the bar is full and the label names no goal.
    const next = GlobalTalentLevelRefMgr.it.getGlobalTalentLevelRefById(level + 1, refId);
    ui.barIntimacy.value = next ? intimacy / next.intimacy : 1;
    ui.barIntimacy.label = next ? `亲密度 ${intimacy}/${next.intimacy}` : `亲密度 ${intimacy}`;
    ui.listBox.array = GlobalTalentLevelRefMgr.it.getBoxesOf(refId);
  }

  /** Each visit ends with a few lines, one after the other. */
  private readPostcard() {
    const texts = GlobalTalentPostcardRefMgr.it.getTextsOf(this.getArgs()[0]);
    // With three texts the order is 0, 1, 2 and then 0 again; the list must not be empty.
    this.ui.lbText.text = `“${texts[this.cards++ % texts.length]}”`;
  }
}
