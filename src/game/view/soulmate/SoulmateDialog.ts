/*
 * Lists the four soulmates and offers the outings, with the player's energy beside them. What
 * stays the same while the dialog is open is set up in onInitUI; draw fills in the rows and the
 * energy count, which come from SoulmateProxy and the bag. A click on a cell leads on to
 * SoulmatePlayerMainDialog with that soulmate's refId, but only for one whose info is there. Both
 * outing buttons share goOut and differ in its first argument alone.
 */
import { CmdCode } from '@gen/net';
import { SoulmateDialogUI } from '@gen/ui/soulmate/SoulmateDialogUI';
import { eOpenRefId, eSystemType, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { VipModuleChallengeCountRefMgr } from '@/data/ref/VipModuleChallengeCountRefMgr';
import { UserLocalStore } from '@/data/UserLocalStore';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { goOut, restoreEnergy } from './goOut';
import { SoulmatePlayerMainDialog } from './SoulmatePlayerMainDialog';
import { SoulmateProxy } from './SoulmateProxy';
import { RPSoulmatePath } from './soulmateCtrl';

/** All four soulmates, and the way out on which one meets them. */
export class SoulmateDialog extends BaseMediator<SoulmateDialogUI> {
  static readonly NAME = 'SoulmateDialog';
  static readonly fnId = eOpenRefId.soulmate;
  /** In this order they stand there. */
  static readonly ids = [1, 2, 4, 3];

  init() {
    this.setViewComponent(new SoulmateDialogUI());
  }

  /**
   * ItemBc belongs here because the energy in draw is counted from the bag.
   */
  override listNotificationInterests() {
    return [
      CmdCode.ItemBc,
      CmdCode.SoulmateList,
      CmdCode.SoulmateUnlockBc,
      CmdCode.SoulmateIntimacyInfoBc,
      CmdCode.SoulmateChooseFavorite,
      CmdCode.SoulmateChangeClothing,
    ];
  }

  override onInitUI() {
    const { ui } = this;
    showCurrencies(ui, [Item.DIAMONDS, Item.THE_KEY_OF_MIND]);
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.soulmate;
    ui.imgEnergy.skin = new ItemVO(Item.PHYSICAL).getItemIcon();
    ui.restore.setData(Item.PHYSICAL);
    UIHelper.bindClick(ui.btnEnergy, restoreEnergy);
    // The stored choice goes in before onChange is attached, so showing it cannot write it back.
    ui.checkSkip.selected = UserLocalStore.isOn(UserLocalStore.YYTD);
    ui.checkSkip.onChange = isOn => UserLocalStore.set(UserLocalStore.YYTD, isOn);
    ui.btnOnce.onClick(event => goOut(false, event));
    ui.btnAll.onClick(event => goOut(true, event));
    RPMgr.setNode(ui.btnAll, RPSoulmatePath.outing);
    ui.list.renderHandler = (cell, _, soulmate) => {
      cell.setData(soulmate);
      const { refId, chapter } = soulmate.ref;
      UIHelper.bindClick(cell, ({ target }) => {
        // Without info the click has to end here: the main dialog reads intimacy and clothes from
        // getInfo unchecked and would fail on a soulmate who is not there yet.
        if (!soulmate.info) return UIHelper.showTips(`${Language.p589}。走完主线第${chapter}章，他就来了`);
        BeMgr.it.bindView(SoulmatePlayerMainDialog.NAME, BeTransVO.create(target));
        ViewMgr.it.push(SoulmatePlayerMainDialog, refId);
      });
    };
  }

  override draw() {
    const { ui } = this;
    const soulmates = SoulmateProxy.re.getSoulmateInfos();
    // Ids count from 1 and the array from 0, so soulmate n has to lie at place n - 1. The order 1,
    // 2, 4, 3 reads places 0, 1, 3, 2.
    ui.list.array = SoulmateDialog.ids.map(id => soulmates[id - 1]!);
    const { vipLevel } = GlobalData.player;
    // The limit hangs on the VIP level, so it is looked up with each draw. With 3 in the bag and a
    // limit of 5 the label reads 3/5.
    const limit = VipModuleChallengeCountRefMgr.it.getVipModuleChallengeCountRefById(vipLevel, Item.PHYSICAL)!;
    ui.lbEnergy.text = `${new ItemVO(Item.PHYSICAL).getBagCount()}/${limit.restoreLimit}`;
  }
}
