/*
 * Shows one building's level, its effects now and one level on, and the price of that step. The
 * building's type comes in as the argument, and the levels are read from RacecourseProxy at each
 * draw. onInitUI sets what stays the same while the dialog is open, and draw what a new level or
 * more money can change. The button checks the same conditions again when clicked, so a grey one
 * still answers with the reason.
 */
import { CmdCode, net } from '@gen/net';
import { RacecourseBuildDialogUI } from '@gen/ui/racecourse/RacecourseBuildDialogUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { RacecourseBuildRefMgr } from '@/data/ref/RacecourseRefMgr';
import { fitDialog } from '@/game/view/common/fitDialog';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BUILDING_NAMES, canBuild, EFFECTS } from './buildings';
import { RacecourseProxy } from './RacecourseProxy';
import { buildCost, isCapped, placesOf, TOP_LEVEL } from './racecourseRules';

const { HORSE_MONEY } = eCURRENCY_INITIAL_TYPE;

/** A building of the racecourse, and what its next level brings. */
export class RacecourseBuildDialog extends BaseMediator<RacecourseBuildDialogUI, net.RacecourseBuildType> {
  static readonly NAME = 'RacecourseBuildDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new RacecourseBuildDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc, CmdCode.RacecourseBuildLevelUp];
  }

  override onInitUI() {
    const { ui } = this;
    const type = this.getArgs();
    ui.lbTitle.text = BUILDING_NAMES[type]!;
    ui.imgBuilding.skin = `ui/racecourse/building/${type}.png`;
    ui.lbText.text = RacecourseBuildRefMgr.it.getBuildRef(type)!.text;
    ui.imgCost.skin = new ItemVO(HORSE_MONEY).getItemIcon();
    // A row at the top level has no third entry, so the arrow goes and the next value is blank.
    ui.list.renderHandler = ({ lbName, lbNow, lbArrow, lbNext }, _, [name, now, next]: string[]) => {
      lbName.text = name!;
      lbNow.text = now!;
      lbArrow.visible = !!next;
      lbNext.text = next ?? '';
    };
    UIHelper.bindClick(ui.btnUp, event => this.levelUp(event));
  }

  override draw() {
    const { ui } = this;
    const { levels } = RacecourseProxy.re;
    const type = this.getArgs();
    const level = levels[type]!;
    const isTop = level >= TOP_LEVEL;
    ui.lbLevel.text = `${level}级`;
    // The next value comes from a copy of the levels with this one raised: at level 3 the same
    // function runs once with 3 and once with 4. The proxy's own levels stay untouched.
    ui.list.array = EFFECTS[type]!.map(([name, show]) => [
      name,
      show(levels),
      ...(isTop ? [] : [show({ ...levels, [type]: level + 1 })]),
    ]);
    fitDialog(ui, ui.list);
    // Money plays no part here: a player who is short of it still sees the price, and just the
    // button's colour differs.
    const isOpen = !isTop && !isCapped(type, levels);
    ui.boxCost.visible = isOpen;
    ui.btnUp.labelY = isOpen ? -22 : -4;
    ui.btnUp.label = isTop ? '已满级' : isOpen ? '升级' : `先升${Language.p605}`;
    ui.btnUp.skin = canBuild(type) ? 'btn-yellow' : 'btn-grey';
    ui.lbCost.text = `${buildCost(type, level)}`;
  }

  private async levelUp({ target }: ClickEvent) {
    const { levels } = RacecourseProxy.re;
    const type = this.getArgs();
    if (levels[type]! >= TOP_LEVEL) return UIHelper.showTips('已经是最高一级');
    if (isCapped(type, levels)) return UIHelper.showTips('先升级赛马中心');
    if (!canBuild(type)) return UIHelper.showTips(Language.p609);
    BeMgr.it.bindCode(target, CmdCode.RacecourseBuildLevelUp);
    // Must be read before the request, because the reply writes into this same levels object.
    // Afterwards placesOf(levels) gives the new number, and the two can be compared.
    const places = placesOf(levels);
    await RacecourseProxy.re.sendLevelUp(type);
    // A stable doesn't grow with every level.
    const isSeen = type !== net.RacecourseBuildType.stable || placesOf(levels) > places;
    if (this.isOpen && isSeen) this.ui.lbText.text = RacecourseBuildRefMgr.it.getBuildRef(type)!.upgrade;
  }
}
