/*
 * Offers one egg or ten, with their costs, the odds, and ways to the book, the bag, the shop and
 * the rewards. onInitUI binds what stays the same while the window is open; draw sets what depends
 * on the free egg and on the costs. A free egg hatches at once, while paid ones go through
 * askToHatch. When the countdown to the next free egg ends, it calls draw again, which switches
 * the button over.
 */
import { CmdCode, net } from '@gen/net';
import { PetLotteryViewUI } from '@gen/ui/pet/PetLotteryViewUI';
import { CommonName, eGetWayType, eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { PetOrderRefMgr, PetRefMgr } from '@/data/ref/PetRefMgr';
import { UserLocalStore } from '@/data/UserLocalStore';
import { bindView } from '@/game/view/common/bindView';
import { GameUtil } from '@/game/view/common/GameUtil';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { describeExtra } from '@/game/view/draw/describeOdds';
import { costOf } from '@/game/view/draw/drawOn';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { HtmlUtil } from '@/qj/util/HtmlUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { askToHatch, hatch, nest } from './hatch';
import { hatchRates, petPool } from './hatchRules';
import { COLORS, percent } from './item/PetEggItem';
import { PetBag } from './PetBag';
import { PetBookView } from './PetBookView';
import { PetHatchRewardDialog } from './PetHatchRewardDialog';
import { PetProxy } from './PetProxy';
import { PetUtil } from './PetUtil';

const { FreeSummon, OnceSummon, TenSummon } = net.WishTreeCostType;

/** The nest: one egg or ten, and what may be in them. */
export class PetLotteryView extends BaseMediator<PetLotteryViewUI> {
  static readonly NAME = 'PetLotteryView';
  static readonly fnId = eOpenRefId.pet;

  init() {
    this._atlasNames = ['pet'];
    this.setViewComponent(new PetLotteryViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc, CmdCode.WishTree];
  }

  override onInitUI() {
    const { ui } = this;
    const { re } = PetProxy;
    this.fitItemsTopHeight = [ui.boxTop];
    showCurrencies(ui, [Item.PET_TICKET, Item.DIAMONDS]);
    bindView(ui.btnBook, PetBookView);
    bindView(ui.btnBag, PetBag);
    bindView(ui.btnReward, PetHatchRewardDialog);
    UIHelper.bindClick(ui.btnShop, event =>
      GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.PET_LOTTERY_SHOP, event),
    );
    UIHelper.bindClick(ui.btnTips, () => UIHelper.showDescView('孵化概率', oddsText()));
    // Whether the egg is free is asked at the click, not taken from the last draw, so the cost
    // type fits the moment even if the button has not been redrawn.
    UIHelper.bindClick(ui.btnOnce, event =>
      re.hasPetFreeLottery() ? hatch(FreeSummon, event) : askToHatch(OnceSummon, event),
    );
    UIHelper.bindClick(ui.btnTen, event => askToHatch(TenSummon, event));
    RPMgr.setNode(ui.btnBook, re.getRPPathLotteryBook());
    RPMgr.setNode(ui.btnReward, re.getRPPathHatchReward());
    RPMgr.setNode(ui.btnOnce, re.getRPPathLotteryOne());
    RPMgr.setNode(ui.btnTen, re.getRPPathLotteryTen());
    ui.checkSkip.selected = UserLocalStore.isOn(UserLocalStore.PET_LOTTERY_SKIP);
    // Saved at the change, so the choice outlives the window.
    ui.checkSkip.onChange = () => UserLocalStore.set(UserLocalStore.PET_LOTTERY_SKIP, ui.checkSkip.selected);
    ui.listRate.array = PetOrderRefMgr.it.getRefs();
    ui.lbShell.text = `每颗蛋里还有${describeExtra(petPool())}`;
  }

  /** Who has seen the ten eggs need not be called again today. */
  override onClose() {
    const { re } = PlayerAppendInfoProxy;
    // The mark is sent only if at least ten tickets are held and it is still unset today. With
    // fewer tickets it stays unset, so tickets that arrive later the same day can still be pointed
    // out.
    if (PetProxy.re.hasTenTicket() && re.getIsDayFirst(CommonName.PetLottery)) re.sendDayFirst(CommonName.PetLottery);
  }

  override draw() {
    const { ui } = this;
    const { re } = PetProxy;
    const isFree = re.hasPetFreeLottery();
    ui.btnOnce.skin = isFree ? 'btn-green' : 'btn-blue';
    ui.btnOnce.label = isFree ? '免费孵化' : '孵化一次';
    // The label sits higher while the cost is shown on the button, and lower when the free egg
    // hides it.
    ui.btnOnce.labelY = isFree ? -4 : -22;
    ui.costOnce.visible = !isFree;
    ui.costOnce.setData(costOf(nest(), OnceSummon));
    ui.costTen.setData(costOf(nest(), TenSummon));
    // Until the pet list has arrived the free time is infinite, and a countdown to it would have
    // no end, so none is shown.
    ui.lbFree.visible = !isFree && Number.isFinite(re.getLotteryFreeTime());
    // The egg is free from the moment after.
    if (ui.lbFree.visible) ui.lbFree.setData(re.getLotteryFreeTime(), '{0}后免费', () => this.draw());
  }
}

/** How likely each of them is, as it is. */
function oddsText() {
  // Builds one paragraph per order: its total chance in the order's colour, then the names of its
  // pets and the chance of a single one. That single chance is read from the first pet, so each
  // order must have at least one pet, and the pets of an order must share one rate.
  const rates = hatchRates();
  const lines = PetOrderRefMgr.it.getRefs().map(({ order, rate }) => {
    const pets = rates.filter(({ refId }) => PetRefMgr.it.getPetRefById(refId)!.order === order);
    const names = pets.map(({ refId }) => PetUtil.getName(refId)).join('、');
    const title = HtmlUtil.color(`${COLORS[order]} ${percent(rate / 10)}`, GameUtil.getOrderColor(order));
    return `${title}<br>${names}，各${percent(pets[0]!.rate)}`;
  });
  const paid = `用钻石每天最多补${petPool().paidADay}次。`;
  return [...lines, '每颗蛋单独计算，十次与一次概率相同。', paid].join('<br><br>');
}
