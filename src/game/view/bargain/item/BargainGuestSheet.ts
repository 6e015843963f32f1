/*
 * Lets the player choose up to five partners for the guest and compares the team's power with his.
 * enter begins with the best five; choosing changes sent, and draw then works out the figures and
 * the list again from it and from the open sale. The choice leaves through callbacks that the
 * owner sets. BargainProxy must hold a stageInfo from enter onwards, since it is read unchecked.
 */
import { BargainGuestSheetUI } from '@gen/ui/bargain/item/BargainGuestSheetUI';
import { JudgeColor } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { BargainRefMgr } from '@/data/ref/BargainRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { type ClickEvent, Ease, Tween } from '@/qj/engine';
import { BargainProxy } from '../BargainProxy';
import { GUEST_TALENTS, guestFavour, guestPower, guestSales, likes } from '../bargainRules';
import type { Partner } from './BargainPartnerItem';

const POP_MS = 420;

/** The rich guest waits: who receives him, and whether it can go well. */
export class BargainGuestSheet extends BargainGuestSheetUI {
  /**
   * The buttons look up both callbacks at the moment of the tap, so an owner may set them after
   * construction.
   */
  onReceive: (talentRefIds: number[], event: ClickEvent) => void = () => {};
  onLeave: (event: ClickEvent) => void = () => {};
  private sent: number[] = [];

  constructor() {
    super();
    this.btnBest.onClick(() => this.sendBest());
    this.btnLeave.onClick(event => this.onLeave(event));
    this.btnReceive.onClick(event => {
      if (this.sent.length) this.onReceive(this.sent, event);
      else UIHelper.showTips('总得有人去招呼一声');
    });
    this.list.onSelect = (_, partner) => this.choose(partner);
  }

  /** He appears. */
  enter() {
    const { ribbon } = this;
    // With its origin in the middle the ribbon grows on the spot, and backOut carries it slightly
    // past full size before it settles.
    ribbon.origin.set(ribbon.width / 2, ribbon.height / 2);
    ribbon.scale.set(0.2);
    Tween.to(ribbon.scale, { x: 1, y: 1 }, POP_MS, Ease.backOut);
    this.sendBest();
  }

  private get stage() {
    return BargainRefMgr.it.getStage(BargainProxy.re.stageInfo!.stageRefId)!;
  }

  /** Those whose trade he likes first, the strongest of them before the others. */
  private get partners() {
    const { guest } = this.stage;
    const lineUp = TalentProxy.re.getTypeTalentInfoVOs1(true);
    // Liking counts as 1 or 0 and is compared first; power decides only between equals. A liked
    // partner with power 100 stands before another with 900.
    const worth = (talentRefId: number) => Number(likes(guest, talentRefId));
    // The map makes a new array, so the sort leaves the order of the proxy's line-up alone.
    return lineUp
      .map(({ talentRefId, power }) => ({ talentRefId, power }))
      .sort((a, b) => worth(b.talentRefId) - worth(a.talentRefId) || b.power - a.power)
      .map(({ talentRefId }) => talentRefId);
  }

  private sendBest() {
    this.sent = this.partners.slice(0, GUEST_TALENTS);
    this.draw();
  }

  private choose({ talentRefId, isSent }: Partner) {
    // Each change makes a new array, so a list already handed to onReceive stays as it was. With
    // five sent, another tap on someone new only shows the tip.
    if (isSent) this.sent = this.sent.filter(id => id !== talentRefId);
    else if (this.sent.length < GUEST_TALENTS) this.sent = [...this.sent, talentRefId];
    else return UIHelper.showTips(`最多${GUEST_TALENTS}位伙伴出场`);
    this.draw();
  }

  private draw() {
    const { stage, sent } = this;
    const { score, effects } = BargainProxy.re.stageInfo!;
    const { name, entrance, tip } = BargainRefMgr.it.getGuest(stage.guest)!;
    // The total power is not told who is sent; the choice counts through the favour alone. Two
    // liked partners and 'power' effects of 10 give 1 + 0.1 + 0.1 = 1.2, so 1000 counts as 1200.
    const own = FightUtil.getTotalTalentPower() * guestFavour(stage.guest, sent, effects);
    this.lbEntrance.text = `${name}：${entrance}`;
    this.lbGuest.text = `${name}的眼光`;
    this.lbGuestPower.text = MathUtil.brief(guestPower(stage));
    this.lbPower.text = MathUtil.brief(Math.round(own));
    this.lbPower.color = JudgeColor(own >= guestPower(stage));
    // With a score of 8000 and no 'guest' effects this promises 2000.
    this.lbSales.text = `胜利销量+${guestSales(score, effects).toLocaleString('en')}`;
    // The split drops the full stop, so it is put back; a tap shows the whole tip.
    this.lbTip.text = `${tip.split('。')[0]}。`;
    this.lbTip.onClick(() => UIHelper.showDescView(name, tip));
    this.lbCount.text = `${sent.length}/${GUEST_TALENTS}`;
    this.list.array = this.partners.map(talentRefId => ({
      talentRefId,
      isLiked: likes(stage.guest, talentRefId),
      isSent: sent.includes(talentRefId),
    }));
  }
}
