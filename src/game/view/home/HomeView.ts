import { CmdCode } from '@gen/net';
import { HomeViewUI } from '@gen/ui/home/HomeViewUI';
import { CGuideUid, eOpenRefId, eGetWayType as Way } from '@/data/constants';
import { isEvening } from '@/data/isEvening';
import { homeBadge } from '@/game/view/common/badgePath';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import type { PlaceItem } from '@/game/view/common/item/PlaceItem';
import { openView } from '@/game/view/common/openView';
import { whenSeen } from '@/game/view/common/whenSeen';
import { type ClickEvent, Stage } from '@/qj/engine';
import { wish } from '@/qj/util/wish';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import type { ViewClass } from '@/qj/window/ViewMgr';

const screen = (load: () => Promise<ViewClass>) => () => wish(() => openView(load));
const jump = (way: Way) => (event: ClickEvent) => GetWayMgr.it.pushMediatorOfIdWithoutArgs(way, event);

/** Where the things in the garden lead. */
const WAYS = [
  ['boxManor', eOpenRefId.manor, screen(async () => (await import('../manor/ManorMain')).ManorMain)],
  ['boxDress', eOpenRefId.LEAF_CLOTHES, screen(async () => (await import('../dress/DressMainView')).DressMainView)],
  ['boxSuits', eOpenRefId.Dress_Suit, jump(Way.Dress_Suit)],
  ['boxWorkshop', eOpenRefId.DesignWorkshop, jump(Way.DesignWorkshop)],
] as const;

/** The sky above the picture, where a phone shows more of it. */
const SKY = { day: '#6CC8F2', evening: '#7A6AB8' };
/** The garden lies low on tall phones, so that it ends at the bar. */
const LOW = 0.8;

/** The player's home: a garden in which every thing is the way to a feature. */
export class HomeView extends BaseSubMediator<HomeViewUI> {
  static readonly NAME = 'HomeView';
  static readonly fnId = eOpenRefId.leaf;

  init() {
    this.setViewComponent(new HomeViewUI());
    this._pictures = [yard(), ...this.things.map(({ picture }) => picture)];
  }

  override collectGuideNode() {
    const { boxManor, boxDress, boxWorkshop } = this.ui;
    this.setGuideUI(CGuideUid.uid7, () => boxManor);
    this.setGuideUI(CGuideUid.uid111, () => boxDress);
    this.setGuideUI(CGuideUid.uid133, () => boxWorkshop);
  }

  override listNotificationInterests() {
    return [CmdCode.FuncOpenBc];
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    for (const [name, fnId, open] of WAYS) ui[name].lead(fnId, homeBadge(fnId), open);
    Stage.it.on('resize', this.settle, this);
    this.settle();
    whenSeen(this, isSeen => this.show(isSeen));
  }

  override onClose() {
    Stage.it.off('resize', this.settle, this);
  }

  private get things(): PlaceItem[] {
    return WAYS.map(([name]) => this.ui[name]);
  }

  private settle() {
    this.ui.boxYard.y = (Stage.it.height - this.ui.boxYard.height) * LOW;
  }

  override draw() {
    for (const thing of this.things) thing.draw();
  }

  private show(isSeen: boolean) {
    const { imgYard, imgSky } = this.ui;
    imgYard.skin = isSeen ? yard() : '';
    imgSky.color = SKY[hour()];
    for (const thing of this.things) thing.isNear = isSeen;
  }
}

const hour = () => (isEvening() ? 'evening' : 'day');
const yard = () => `ui/home/yard-${hour()}.png`;
