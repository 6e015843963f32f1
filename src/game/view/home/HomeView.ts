import { CmdCode } from '@gen/net';
import { HomeViewUI } from '@gen/ui/home/HomeViewUI';
import { CGuideUid, eOpenRefId, eGetWayType as Way } from '@/data/constants';
import { isEvening } from '@/data/isEvening';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import type { PlaceItem } from '@/game/view/common/item/PlaceItem';
import { openView } from '@/game/view/common/openView';
import { whenSeen } from '@/game/view/common/whenSeen';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { TaskProxy } from '@/game/view/task/TaskProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { type ClickEvent, type Image, Stage } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { wish } from '@/qj/util/wish';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import type { ViewClass } from '@/qj/window/ViewMgr';
import { Sound } from '@/sound/Sound';
import { answerTaps } from './answerTaps';

const screen =
  (load: () => Promise<ViewClass>) =>
  ({ target }: ClickEvent) =>
    wish(() =>
      openView(async () => {
        const view = await load();
        BeMgr.it.bindView(view.NAME, BeTransVO.create(target));
        return view;
      }),
    );
const jump = (way: Way) => (event: ClickEvent) => GetWayMgr.it.pushMediatorOfIdWithoutArgs(way, event);

/** The favourite soulmate's, if there is one. */
const toHoneyClub = (event: ClickEvent) =>
  GetWayMgr.it.pushMediatorOfId(Way.mihui_MY, SoulmateProxy.re.favoriteRefId, event);

/** Where the things in the garden lead. */
const WAYS = [
  ['boxSoulmates', eOpenRefId.soulmate, jump(Way.Yuan_You_Tian_Ding)],
  ['boxManor', eOpenRefId.manor, screen(async () => (await import('../manor/ManorMain')).ManorMain)],
  ['boxDress', eOpenRefId.LEAF_CLOTHES, screen(async () => (await import('../dress/DressMainView')).DressMainView)],
  ['boxSuits', eOpenRefId.Dress_Suit, jump(Way.Dress_Suit)],
  ['boxWorkshop', eOpenRefId.DesignWorkshop, jump(Way.DesignWorkshop)],
  ['boxHoney', eOpenRefId.mihui, toHoneyClub],
] as const;

/** The sky above the picture, where a phone shows more of it. */
const SKY = { day: '#6CC8F2', evening: '#7A6AB8' };
/** Where the player sits on the swing. */
const [ALONE, BESIDE] = [192, 226];
/** The garden lies low on tall phones, so that it ends at the bar. */
const LOW = 0.75;

/** The player's home: a garden in which every thing is the way to a feature. */
export class HomeView extends BaseSubMediator<HomeViewUI> {
  static readonly NAME = 'HomeView';
  static readonly fnId = eOpenRefId.leaf;

  init() {
    this.setViewComponent(new HomeViewUI());
    this._pictures = [...this.scenery.map(([, skin]) => skin), ...this.things.flatMap(({ file }) => file || [])];
  }

  override collectGuideNode() {
    const { boxManor, boxDress, boxWorkshop } = this.ui;
    this.setGuideUI(CGuideUid.uid7, () => boxManor);
    this.setGuideUI(CGuideUid.uid111, () => boxDress);
    this.setGuideUI(CGuideUid.uid133, () => boxWorkshop);
  }

  override listNotificationInterests() {
    return [CmdCode.FuncOpenBc, CmdCode.TaskInfoVobc, CmdCode.SoulmateChooseFavorite];
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    for (const [name, fnId, open] of WAYS) ui[name].lead(fnId, open);
    Stage.it.on('resize', this.settle, this);
    this.settle();
    ui.boxSwing.origin.set(ui.boxSwing.width / 2, 0);
    answerTaps(ui);
    whenSeen(this, isSeen => this.show(isSeen));
  }

  override onClose() {
    Stage.it.off('resize', this.settle, this);
    Sound.endMusic(HomeView.NAME);
  }

  private get things(): PlaceItem[] {
    return WAYS.map(([name]) => this.ui[name]);
  }

  private get scenery(): [Image, string][] {
    const { imgYard, imgTree, imgSwing } = this.ui;
    return [
      [imgYard, `ui/home/yard-${hour()}.png`],
      [imgTree, 'ui/home/swingTree.png'],
      [imgSwing, 'ui/home/swing.png'],
    ];
  }

  private settle() {
    this.ui.boxYard.y = (Stage.it.height - this.ui.boxYard.height) * LOW;
  }

  override draw() {
    for (const thing of this.things) {
      thing.draw();
      if (thing.isNew) thing.unlock();
    }
    // In the city a reward waits.
    RPMgr.setIcon(TaskProxy.re.isMainTaskDone, this.ui.btnClose);
  }

  private show(isSeen: boolean) {
    const { ui } = this;
    for (const [image, skin] of this.scenery) image.skin = isSeen ? skin : '';
    for (const thing of this.things) thing.isNear = isSeen;
    if (!ui.visible) Sound.endMusic(HomeView.NAME);
    if (!isSeen) return;
    Sound.playMusic('homeGarden', HomeView.NAME);
    ui.imgSky.color = SKY[hour()];
    this.sitDown();
    this.draw();
  }

  /** The player, with his favourite beside him. */
  private sitDown() {
    const { boxPlayer, boxSoulmate } = this.ui;
    const favorite = SoulmateProxy.re.getInfo(SoulmateProxy.re.favoriteRefId);
    boxPlayer.x = favorite ? BESIDE : ALONE;
    boxSoulmate.visible = !!favorite;
    if (favorite) DressHelper.putMaleModel(favorite.clothingRefId, boxSoulmate);
    DressHelper.putModelWithClothes(boxPlayer, DressProxy.re.shownLook);
  }
}

const hour = () => (isEvening() ? 'evening' : 'day');
