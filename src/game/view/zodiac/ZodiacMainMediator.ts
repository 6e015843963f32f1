/*
 * Runs the screen on which the player picks a guard and one of its stars and pays to light it or
 * make it brighter. The chosen guard and star live in refId and pointId, while levels are read
 * afresh from ZodiacMgr at each drawing. A choice changes those fields and then calls draw. A
 * press on the button passes the checks in shine, goes through ZodiacProxy and, once answered,
 * plays the effects.
 */
import { CmdCode } from '@gen/net';
import type { ZodiacRef } from '@gen/refs';
import { ZodiacMainViewUI } from '@gen/ui/zodiac/ZodiacMainViewUI';
import { CGuideUid, eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { ZodiacPointRefMgr, ZodiacRefMgr } from '@/data/ref/ZodiacRefMgr';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showTeamUp } from '@/game/view/talent/showPowerUp';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { Sound } from '@/sound/Sound';
import { kindIcon, starGain } from './starKinds';
import { ZodiacMgr } from './ZodiacMgr';
import { ZodiacProxy } from './ZodiacProxy';
import { canBeLit, isAwake, litStars, STARS, STARS_TO_WAKE } from './zodiacRules';

const TALE_MS = 5000;
const { FLARESTAR } = eCURRENCY_INITIAL_TYPE;
const titleOf = ({ sign, name }: ZodiacRef) => `${sign} · ${name}`;

/** The terrace of the guards: each has eight stars, which strengthen all partners. */
export class ZodiacMainMediator extends BaseMediator<ZodiacMainViewUI> {
  static readonly NAME = 'ZodiacMainMediator';
  static readonly fnId = eOpenRefId.Zodiac;

  private refId = 1;
  private pointId = 1;

  init() {
    this._atlasNames = ['zodiac'];
    // Guard 1 counts as awake without conditions, so as long as the table has it, at(-1) finds a
    // value. The last awake guard with a star to light now is preferred, else the last awake one.
    const awake = this.guards.filter(({ refId }) => isAwake(ZodiacMgr.it.levels, refId));
    this.select((awake.findLast(({ refId }) => ZodiacMgr.it.hasReady(refId)) ?? awake.at(-1)!).refId);
    this.setViewComponent(new ZodiacMainViewUI());
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid222, () => this.ui.btnUp);
  }

  override listNotificationInterests() {
    return [CmdCode.ZodiacInfo, CmdCode.ZodiacPointLevelUp, CmdCode.ItemBc];
  }

  private get guards() {
    return ZodiacRefMgr.it.getRefs();
  }

  private get guard() {
    return ZodiacRefMgr.it.getGuard(this.refId)!;
  }

  /** A guard, with the star that comes next. */
  private select(refId: number) {
    const stars = ZodiacPointRefMgr.it.getPoints(refId);
    const levels = stars.map(({ pointId }) => ZodiacMgr.it.getLevel(refId, pointId));
    this.refId = refId;
    // Takes the first star of the lowest level: levels 3, 2, 0, 0 and so on give index 2 and thus
    // star 3. This counts on the points coming in order, numbered from 1.
    this.pointId = 1 + levels.indexOf(Math.min(...levels));
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    showCurrencies(ui, [FLARESTAR]);
    UIHelper.bindClick(ui.btnTips, () => UIHelper.showDescView(Language.kk12, HELP));
    ui.boxTale.visible = false;
    ui.boxTouch.onClick(() => this.stroke());
    ui.boxStars.onChoose = pointId => {
      this.pointId = pointId;
      this.draw();
    };
    ui.listGuards.renderHandler = (cell, _, guard: ZodiacRef) => cell.show(guard, guard.refId === this.refId);
    ui.listGuards.onSelect = (_, { refId }) => {
      this.select(refId);
      // The tale on show belongs to the guard just left.
      this.hush();
      this.draw();
    };
    UIHelper.bindClick(ui.btnUp, event => this.shine(event));
    ui.listGuards.array = this.guards;
    ui.listGuards.scrollTo(Math.max(this.refId - 5, 0));
  }

  override draw() {
    const { ui, guard, refId, pointId } = this;
    const lit = litStars(ZodiacMgr.it.levels, refId);
    ui.guard.show(guard.art, lit > 0);
    ui.lbGuard.text = `${titleOf(guard)}  ${lit}/${STARS}`;
    ui.boxStars.show(refId, pointId);
    ui.listGuards.refresh();
    ui.lbHint.text = this.hint;
    this.drawStar();
  }

  private drawStar() {
    const { ui, refId, pointId } = this;
    const { it } = ZodiacMgr;
    const { name, text } = ZodiacPointRefMgr.it.getPoint(refId, pointId)!;
    const level = it.getLevel(refId, pointId);
    const cost = it.getCost(refId, pointId);
    const isOpen = canBeLit(it.levels, refId, pointId);
    ui.imgStar.skin = `zodiac/star-${level ? 'lit' : isOpen ? 'next' : 'dark'}`;
    ui.imgKind.skin = kindIcon(refId, pointId);
    ui.lbName.text = name;
    ui.lbLevel.text = level ? `${level}级` : '未点亮';
    ui.lbText.text = level ? text : '点亮它，故事接着往下讲';
    const { attrName, value } = starGain(refId, pointId, level);
    ui.lbAttr.text = `全体伙伴${attrName}`;
    ui.lbNow.text = value;
    ui.imgArrow.visible = ui.lbNext.visible = !!cost;
    // At the top level there is no cost and this label is hidden, though its text is still worked
    // out.
    ui.lbNext.text = starGain(refId, pointId, level + 1).value;
    ui.btnUp.label = !cost ? '已满级' : level ? Language.w30 : '点亮';
    ui.btnUp.labelY = cost ? -22 : -4;
    // Grey doesn't disable the button: shine still answers a press and says what is missing.
    ui.btnUp.skin = cost && isOpen ? 'btn-yellow' : 'btn-grey';
    ui.boxCost.visible = !!cost;
    if (!cost) return;
    ui.imgCost.skin = cost.getItemIcon();
    ui.lbCost.text = cost.count ? cost.heldOfCount : '免费';
  }

  /** How far it is to the next guard that still sleeps. */
  private get hint() {
    const { levels } = ZodiacMgr.it;
    // Guard 1 never sleeps, so the sleeper found has a guard before it. With 4 stars lit there, 6
    // - 4 = 2 are still wanted.
    const next = this.guards.find(({ refId }) => !isAwake(levels, refId));
    if (!next) return '十二位都醒着，今夜很亮';
    return StringUtil.format(Language.kk10, STARS_TO_WAKE - litStars(levels, next.refId - 1), titleOf(next));
  }

  /** It tells what it is like, and in the end how its tale went out. */
  private stroke() {
    const { text, ending } = this.guard;
    this.ui.guard.cheer();
    this.tell(litStars(ZodiacMgr.it.levels, this.refId) === STARS ? ending : text);
  }

  private tell(text: string) {
    const { boxTale, lbTale } = this.ui;
    lbTale.text = text;
    boxTale.visible = true;
    boxTale.timer.once(TALE_MS, this.hush);
  }

  private readonly hush = () => {
    this.ui.boxTale.visible = false;
  };

  private async shine({ target }: ClickEvent) {
    const { refId, pointId, ui } = this;
    const { it } = ZodiacMgr;
    const cost = it.getCost(refId, pointId);
    // Must come before canBeLit, which is false for a sleeping guard too and would answer with the
    // other tip.
    if (!isAwake(it.levels, refId)) return UIHelper.showTips(this.hint);
    if (!canBeLit(it.levels, refId, pointId)) return UIHelper.showTips(Language.kk1);
    if (!cost) return UIHelper.showTips('这颗星已经亮到头了');
    if (!ItemUtils.checkAndShowConsumeEnough([cost])) return;
    BeMgr.it.bindCode(target, CmdCode.ZodiacPointLevelUp);
    // Counted before sending, because the reply changes the levels this reads.
    const before = litStars(it.levels, refId);
    await showTeamUp(() => ZodiacProxy.re.sendZodiacPointLevelUp(refId, pointId));
    // The player may have closed the screen while the reply was on its way.
    if (!this.isOpen) return;
    Sound.play('levelUp');
    ui.boxStars.light(pointId);
    ui.guard.cheer();
    const lit = litStars(it.levels, refId);
    // A star that only grew brighter leaves the count as it was. Without this, raising a star of a
    // guard with 6 lit would announce the next one again each time.
    if (lit === before) return;
    const next = ZodiacRefMgr.it.getGuard(refId + 1);
    if (lit === STARS) this.tell(this.guard.ending);
    else if (lit === STARS_TO_WAKE && next) UIHelper.showTips(`${next.name}翻了个身，也想亮起来`);
  }
}

/**
 * Read only when btnTips is pressed, by when the module has run to its end, so it may stand below
 * the class. The eight stars are written out here and don't follow STARS.
 */
const HELP = [
  '一、点亮：每位守护有八颗星，一颗接一颗地亮。星光照着全体伙伴。',
  `二、唤醒：亮了${STARS_TO_WAKE}颗，下一位就醒了。`,
  '三、流星：竞技场每天头五场胜仗会掉。工坊里有几样货，也把它捎回来，货单上画着。',
].join('<br><br>');
