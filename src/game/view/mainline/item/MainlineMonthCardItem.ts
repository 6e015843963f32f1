/*
 * Draws a month card with its bonus and either a button or the days it still lasts. `setData`
 * reads the card from `ActivityProxy` and remembers its type; a click goes to `act`, which takes
 * the earnings if there are some and otherwise leads to where the card is to be had.
 */
import { CmdCode } from '@gen/net';
import { MainlineMonthCardItemUI } from '@gen/ui/mainline/item/MainlineMonthCardItemUI';
import { eGetWayType, eMonthCardType } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { MonthlyCardRefMgr } from '@/data/ref/MonthlyCardRefMgr';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { ActivityProxy } from '@/game/view/monthCard/ActivityProxy';
import { cardBonus, daysLeft } from '@/game/view/monthCard/monthCardRules';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';

const { silver } = eMonthCardType;
const LOOKS = {
  silver: {
    bg: '01',
    card: 'silverCard',
    caption: Language.Lang.j14,
    color: '#545b8e',
    bonus: '#ff367a',
    sign: '',
    tip: '激活后，省下的路费归你',
  },
  gold: {
    bg: '02',
    card: 'silverCards',
    caption: Language.Lang.j15,
    color: '#925b2a',
    bonus: '#108700',
    sign: '+',
    tip: '激活后，多出的收获归你',
  },
};

/** A month card as somebody on the way sees it. */
export class MainlineMonthCardItem extends MainlineMonthCardItemUI {
  private card = silver;

  setData(card: eMonthCardType) {
    this.card = card;
    // Whatever is not silver gets the look of gold.
    const look = card === silver ? LOOKS.silver : LOOKS.gold;
    const { re } = ActivityProxy;
    const isActive = re.isMonthCardEnable(card);
    // A card of which nothing is known yet counts as one with nothing to take and no time left.
    const { culReward = [], canTakeCulReward = false, effectTime = 0 } = re.getMonthCard(card) ?? {};
    // Only the first item is shown. An empty list leaves `earnings` undefined, and then the card's
    // own icon and a 0 take its place.
    const [earnings] = ItemUtils.server2itemList(culReward);
    this.imgBg.skin = `single/mainline/fontui_thread_window_${look.bg}.png`;
    this.imgCard.skin = `single/mainline/thread_icon_${look.card}.png`;
    Object.assign(this.lbCaption, { text: look.caption, color: look.color });
    // The bonus comes in hundredths of a percent: 1500 reads 15% on silver and +15% on gold.
    Object.assign(this.lbBonus, { text: `${look.sign}${cardBonus(card) / 100}%`, color: look.bonus });
    this.imgEarnings.skin =
      earnings?.getItemIcon() ?? PathUtil.getItem(MonthlyCardRefMgr.it.getMonthlyCardRefById(card)!.icon);
    this.lbEarnings.text = earnings ? MathUtil.brief(earnings.count) : '0';
    // This and the next line are exact opposites, so one of the two groups is always on show.
    // Earnings that wait bring the button back even on an active card.
    this.btnAction.visible = this.boxEarnings.visible = !isActive || canTakeCulReward;
    this.boxActive.visible = this.lbLasts.visible = isActive && !canTakeCulReward;
    this.lbTip.text = look.tip;
    this.lbTip.visible = !this.boxActive.visible;
    this.lbLasts.text = `还剩${daysLeft(effectTime, TimerUtils.serverTime)}天`;
    this.btnAction.skin = canTakeCulReward ? 'btn-green' : 'btn-yellow';
    this.btnAction.label = canTakeCulReward ? Language.Lang.j17 : Language.Lang.j16;
    this.btnAction.onClick(event => this.act(event));
  }

  private async act(event: ClickEvent) {
    const { re } = ActivityProxy;
    // Asked again at the click, because the card may have changed since it was drawn.
    if (!re.getMonthCard(this.card)?.canTakeCulReward) {
      const args = ['MainlineMonthCardDialog', this.card === silver ? 0 : 1];
      return GetWayMgr.it.pushMediatorOfId(eGetWayType.Monthly_Card, args, event);
    }
    BeMgr.it.bindCode(event.target, CmdCode.MonthlyCardMainlineCulReward);
    // What is shown is what the reply lists, not the amount drawn on the card; if the request
    // fails, nothing is shown.
    showReward((await re.sendMonthlyCardMainlineCulReward(this.card)).reward);
  }
}
