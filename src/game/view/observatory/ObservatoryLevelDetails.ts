/*
 * Shows one stage in a dialog and starts new runs of it. onInitUI fills in what the stage's row
 * fixes and binds the two buttons; draw adds what depends on the player: stars, active buffs,
 * drops and the number of runs. The state comes from ObservatoryProxy at each draw, while the
 * climbing itself is left to climb and climbAgain.
 */
import { CmdCode } from '@gen/net';
import { ObservatoryLevelDetailsUI } from '@gen/ui/observatory/ObservatoryLevelDetailsUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { ClothingStyleRefMgr } from '@/data/ref/ClothingStyleRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { climb, climbAgain } from './climb';
import { ObservatoryPage } from './ObservatoryPage';
import { ObservatoryProxy } from './ObservatoryProxy';
import { AT_ONCE, dropOf, STARS } from './observatoryRules';

const { ObservatoryTicket } = eCURRENCY_INITIAL_TYPE;
const PALE = 0.3;

/** A stage that the player has passed: what it asks for, and the ways to go there again. */
export class ObservatoryLevelDetails extends ObservatoryPage<
  ObservatoryLevelDetailsUI,
  { activityId: string; refId: number }
> {
  static readonly NAME = 'ObservatoryLevelDetails';

  init() {
    this.toDialog();
    this.setViewComponent(new ObservatoryLevelDetailsUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.ItemBc];
  }

  private get refs() {
    return ObservatoryProxy.re.getRefMgr(this.getArgs().activityId);
  }

  private get stage() {
    return this.refs.getRef('observatoryStageRef', this.getArgs().refId)!;
  }

  override onInitUI() {
    const { ui, stage } = this;
    const { activityId } = this.getArgs();
    this.setTitle(stage.name);
    ui.lbDesc.text = stage.desc;
    ui.lbDrop.text = Language.m109;
    ui.viewTicket.dataSource = ObservatoryTicket;
    // The list holds ids of styles, so each tag has to look up its name.
    ui.listStyle.renderHandler = (tag, _, style) => {
      tag.label = ClothingStyleRefMgr.it.getRef(style)!.name;
    };
    ui.listStyle.array = [...stage.styles];
    // runs is read at the click, so the count fits the tickets held then and not those at opening.
    ui.btnAgain.onClick(() => climbAgain(activityId, stage, this.runs));
    ui.btnDress.onClick(() => climb(activityId, stage, ObservatoryLevelDetails.NAME));
  }

  /**
   * One run for each ticket, but at least 1 and at most AT_ONCE. With no ticket the result is
   * still 1, so the button keeps a sensible label.
   */
  private get runs() {
    return Math.min(Math.max(ItemUtils.getResItemNum(ObservatoryTicket), 1), AT_ONCE);
  }

  override draw() {
    const { ui, stage, runs } = this;
    const { stages, buffs } = ObservatoryProxy.re.getState(this.getArgs().activityId);
    const stars = stages[stage.refId] ?? 0;
    // With 2 stars, indexes 0 and 1 are opaque and index 2 gets the pale alpha.
    for (const [i, star] of [ui.imgStar1, ui.imgStar2, ui.imgStar3].entries()) star.alpha = i < stars ? 1 : PALE;
    // Rows of the buffs that the player holds; they go into the drops as well as the text below.
    const held = this.refs.getRefs('observatoryBuffRef').filter(({ refId }) => buffs.includes(refId));
    ui.listDrop.array = ItemUtils.design2itemList(dropOf(stage, stars, held));
    const isBest = stars === STARS;
    const advice = isBest ? '三颗都摘到了' : '穿得更合适，星星更多';
    // Buffs take the place of the advice, which shows when none is held.
    ui.lbBuff.text = held.length ? `占星：${held.map(({ desc }) => desc).join('  ')}` : advice;
    ui.btnAgain.label = runs > 1 ? `再来${runs}次` : '再来一次';
  }
}
