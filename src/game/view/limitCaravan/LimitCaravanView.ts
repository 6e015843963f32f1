/*
 * Shows the caravan, where each camel stands for a pack that is bought with money. `onInitUI`
 * picks a first pack and gives the yard a callback, so a tap on a camel changes `chosen` and calls
 * `draw`. `draw` shows the chosen pack and then lets `celebrate` compare what is left with the
 * last drawing. A purchase is thus noticed by a falling number and not by the reply to the buying
 * tap.
 */
import { CmdCode, net } from '@gen/net';
import { LimitCaravanViewUI } from '@gen/ui/dynamicActivity/limitCaravan/LimitCaravanViewUI';
import { eOpenRefId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { UserLocalStore } from '@/data/UserLocalStore';
import { UIHelper } from '@/game/view/common/UIHelper';
import { untilSeen } from '@/game/view/draw/moment';
import { getLeft } from '@/game/view/dynamicActivity/activityRewards';
import { offerOf, productOf, takeOffer } from '@/game/view/dynamicActivity/offers';
import { SceneMediator } from '@/game/view/dynamicActivity/SceneMediator';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { TimerUtils } from '@/qj/util/TimerUtils';
import type { CaravanRef } from './caravanRules';

const TABLE = 'limitCaravanRef';
/**
 * A little more than the load in `Camel` needs to slide and fade, 400 + 400 = 800 ms, so the
 * reward does not cover it.
 */
const UNLOADED_MS = 900;

/** The caravan before the gate: each camel brings a pack. */
export class LimitCaravanView extends SceneMediator<LimitCaravanViewUI> {
  static readonly NAME = 'LimitCaravanView';
  static readonly fnId = eOpenRefId.limitCaravan;
  protected override readonly goneText = Language.t23;

  private chosen?: CaravanRef;
  /** What was left of each pack when it was last drawn: what is fewer now was bought. */
  private left = new Map<number, number>();

  init() {
    this._atlasNames = ['limitCaravan'];
    this.setViewComponent(new LimitCaravanViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.limitCaravan;
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc];
  }

  private get packs() {
    return this.activity?.getRefs<CaravanRef>(TABLE) ?? [];
  }

  private leftOf(pack: CaravanRef) {
    return getLeft(this.activity!, TABLE, pack);
  }

  override onInitUI() {
    const { ui, packs } = this;
    this.drawTop(eSystemType.limitCaravan, '还停 {0}');
    ui.lbTitle.text = Language.y83;
    // The first pack that is not sold out, or the first one if all are. Without packs it is
    // undefined and `draw` stops early.
    this.chosen = packs.find(pack => this.leftOf(pack)) ?? packs[0];
    ui.yard.setData(packs, pack => {
      this.chosen = pack;
      this.draw();
    });
    UIHelper.bindClick(ui.btnBuy, event => {
      const offer = offerOf(this.activity!, TABLE, this.chosen!);
      // An offer that is over or sold out skips the question. After this, a product is taken for
      // granted to read its price.
      if (offer.isOver || !offer.left) return takeOffer(offer, event);
      const price = productOf(offer)!.price;
      UIHelper.showBuyPackConfirmView(`${price}，买下“${this.chosen!.name}”？`, '', () => takeOffer(offer, event));
    });
    // Midnight of the server's day, made a string to compare with the stored one.
    const today = `${TimerUtils.zeroPoint(TimerUtils.serverTime)}`;
    // The walk is shown once a day; otherwise the camels simply stay at the places that `setData`
    // gave them.
    if (UserLocalStore.get(UserLocalStore.LimitCaravanDailyShow) === today) return;
    UserLocalStore.set(UserLocalStore.LimitCaravanDailyShow, today);
    ui.yard.arrive(ui);
  }

  override draw() {
    const { ui, chosen } = this;
    // `leftOf` needs the activity, so a drawing without one leaves the screen as it is.
    if (!chosen || !this.activity) return;
    const left = this.leftOf(chosen);
    ui.yard.show(chosen.refId, pack => !this.leftOf(pack));
    ui.lbName.text = chosen.name;
    ui.lbWords.text = chosen.words;
    ui.lbLeft.text = left ? `还剩${left}份` : '卸完了';
    ui.listReward.array = ItemUtils.design2itemList(chosen.reward);
    ui.btnBuy.skin = left ? 'btn-yellow' : 'btn-grey';
    ui.btnBuy.label = left ? `${productOf(offerOf(this.activity, TABLE, chosen))!.price} 帮它卸下来` : '它想歇歇';
    this.celebrate();
  }

  /** Paid goods come when the money does. */
  private celebrate() {
    // All packs are compared, not just the chosen one, as the player may have picked another camel
    // before the goods arrive.
    for (const pack of this.packs) {
      const left = this.leftOf(pack);
      // A pack not seen before counts as unchanged, so opening the view celebrates nothing. Later,
      // 3 falling to 2 unloads the camel.
      const before = this.left.get(pack.refId) ?? left;
      // Stored before the test, so the next drawing does not celebrate the same purchase again.
      this.left.set(pack.refId, left);
      if (left >= before) continue;
      this.ui.yard.unload(pack.refId);
      const items = ItemUtils.design2itemList(pack.reward);
      untilSeen(this.ui, UNLOADED_MS).then(() => UIHelper.showRewardView(items));
    }
  }
}
