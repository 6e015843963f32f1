/*
 * Shows the player's garden and makes the things in it lead to other features. One table ties each
 * box to its function id and its way, and the pictures, the links and the drawing all go by it.
 * What is drawn comes from the shared farm and home records, which the requests fill. Whether the
 * garden can be seen decides over scenery, music and animals, and each time it comes into sight
 * the server is asked anew.
 */
import { CmdCode, type net } from '@gen/net';
import { HomeViewUI } from '@gen/ui/home/HomeViewUI';
import { CGuideUid, eOpenRefId, eGetWayType as Way } from '@/data/constants';
import { Language } from '@/data/Language';
import { HomeGarbageRefMgr } from '@/data/ref/HomeGarbageRefMgr';
import { HomeLevelRefMgr } from '@/data/ref/HomeLevelRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import type { PlaceItem } from '@/game/view/common/item/PlaceItem';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { whenSeen } from '@/game/view/common/whenSeen';
import { FarmProxy } from '@/game/view/farm/FarmProxy';
import { FriendProxy } from '@/game/view/friend/FriendProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { utter } from '@/game/view/talent/liveliness';
import { TaskProxy } from '@/game/view/task/TaskProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { wish } from '@/qj/util/wish';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import type { ViewClass } from '@/qj/window/ViewMgr';
import { Sound } from '@/sound/Sound';
import { answerTaps } from './answerTaps';
import { HomeLevelDialog } from './HomeLevelDialog';
import { HomeNameDialog } from './HomeNameDialog';
import { HomeVisitDialog } from './HomeVisitDialog';
import { gather, ownFolk } from './homeFolk';
import { HomeOperation } from './homeRules';
import { drawField, settle, yardScenery } from './yard';

/**
 * Makes a click handler for a view that is loaded only when somebody clicks. The clicked thing is
 * tied to the view's name before the class is handed on, and that name is known only after
 * loading, hence the order inside.
 */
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
  ['boxFarm', eOpenRefId.farm, jump(Way.FARM)],
  ['boxVisit', eOpenRefId.leaf, screen(async () => HomeVisitDialog)],
] as const;
/**
 * Follows the table, so a new row there is counted here too.
 */
export const homeFunctions = () => WAYS.map(([, fnId]) => fnId);

/** Where the player sits on the swing. */
const [ALONE, BESIDE] = [192, 226];
const { FarmInfo, FarmPlantTree, FarmHarvest, FarmUseFood, HomeInfo, HomeSave, HomeLevelUp, HomeOperate, ItemBc } =
  CmdCode;

const HELP = [
  '一、家里有什么<br>衣柜、套装、工坊、庄园、农场，还有荡秋千的人。点一点，就进去了。',
  '二、扩建<br>图纸靠串门点赞得来，青砖和木梁长在农场里。家越大，农场的收成越好。',
  '三、串门<br>每天能送三个赞、捣三次蛋、帮五次忙。别人也会来你家，来过谁，信箱里都有。',
  '四、恶作剧<br>路上多出来的东西，点一下就收拾好。自己留在别人家的，得等别人来收。',
].join('<br><br>');

/** The player's home: a garden in which every thing is the way to a feature. */
export class HomeView extends BaseSubMediator<HomeViewUI> {
  static readonly NAME = 'HomeView';
  static readonly fnId = eOpenRefId.leaf;

  init() {
    this.setViewComponent(new HomeViewUI());
    // The interface has to exist by now, because both lists are read from it. Things without a
    // file add nothing to the list.
    this._pictures = [
      ...yardScenery(this.ui).map(([, skin]) => skin),
      ...this.things.flatMap(({ file }) => file || []),
    ];
  }

  override collectGuideNode() {
    const { boxManor, boxDress, boxWorkshop } = this.ui;
    this.setGuideUI(CGuideUid.uid7, () => boxManor);
    this.setGuideUI(CGuideUid.uid114, () => boxDress);
    this.setGuideUI(CGuideUid.uid133, () => boxWorkshop);
  }

  override listNotificationInterests() {
    // Items matter here because the mark on the building button depends on what the player can
    // pay.
    const home = [HomeInfo, HomeSave, HomeLevelUp, HomeOperate, ItemBc];
    // The field in the garden is drawn from the farm's lands, so planting, harvesting and feeding
    // change this view too.
    const farm = [FarmInfo, FarmPlantTree, FarmHarvest, FarmUseFood];
    return [CmdCode.FuncOpenBc, CmdCode.TaskInfoVobc, CmdCode.SoulmateChooseFavorite, ...home, ...farm];
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    // The names in the table must match boxes of the interface.
    for (const [name, fnId, open] of WAYS) ui[name].lead(fnId, open);
    ui.boxGarbage.onPick = (piece, event) => this.clean(piece, event);
    ui.boxSpeech.visible = false;
    bindView(ui.head.btnUp, HomeLevelDialog);
    bindView(ui.head, HomeNameDialog);
    UIHelper.bindClick(ui.btnTips, () => UIHelper.showDescView(Language.m211, HELP));
    // The pivot is the middle of the upper edge, so the swing turns about the point it hangs from.
    ui.boxSwing.origin.set(ui.boxSwing.width / 2, 0);
    answerTaps(ui);
    whenSeen(this, isSeen => this.show(isSeen));
  }

  override onClose() {
    // Ended under the same name it was started with.
    Sound.endMusic(HomeView.NAME);
  }

  private get things(): PlaceItem[] {
    return WAYS.map(([name]) => this.ui[name]);
  }

  override settle() {
    settle(this.ui);
  }

  override draw() {
    const { ui } = this;
    const { home, lands } = FarmProxy.re;
    ui.head.show(home.record, home.counts);
    RPMgr.setIcon(canBuild(), ui.head.btnUp);
    // The head and the building mark are kept up to date even while the garden is hidden; the
    // costlier rest waits until it is displayed.
    if (!ui.displayed) return;
    drawField(ui, lands);
    ui.boxGarbage.lay(home.record.garbage);
    for (const thing of this.things) {
      thing.draw();
      // Drawn first, then unlocked, so the thing is already in its present state when it opens.
      if (thing.isNew) thing.unlock();
    }
    // In the city a reward waits.
    RPMgr.setIcon(TaskProxy.re.isMainTaskDone, this.ui.btnClose);
  }

  private show(isSeen: boolean) {
    const { ui } = this;
    // Out of sight the scenery gives up its pictures and gets them back on return.
    for (const [image, skin] of yardScenery(ui)) image.skin = isSeen ? skin : '';
    for (const thing of this.things) thing.isNear = isSeen;
    // Being unseen is not enough to end the music: while the view itself is still visible, for
    // instance behind something else, it plays on.
    if (!ui.visible) Sound.endMusic(HomeView.NAME);
    for (const one of [ui.pet1, ui.pet2, ui.vehicle]) if (!isSeen) one.rest();
    if (!isSeen) return;
    Sound.playMusic('homeGarden', HomeView.NAME);
    this.settle();
    this.sitDown();
    // Not waited for, so the garden is drawn at once from the record at hand while the server is
    // still being asked.
    this.lookAround();
    this.draw();
  }

  /** Whoever comes home finds out who was here in the meantime. */
  private async lookAround() {
    const { home } = FarmProxy.re;
    await home.request();
    const [piece] = home.record.garbage;
    if (!piece) return;
    const { nickname } = await FriendProxy.re.requestPlayer(piece.playerId);
    const { found } = HomeGarbageRefMgr.it.getRefAt(piece.addTime);
    // Two answers have been waited for, and the player may have left the garden since.
    if (this.ui.displayed) utter(this.ui.boxSpeech, this.ui.lbSpeech, found.replace('{name}', nickname));
  }

  /** The player, with his favourite beside him. */
  private sitDown() {
    const folk = ownFolk();
    // With a soulmate the box stands at 226, alone at 192, to make room for the second figure.
    this.ui.boxPlayer.x = folk.soulmateClothes ? BESIDE : ALONE;
    gather(this.ui, folk);
  }

  /**
   * Clears one piece in the player's own garden; addTime serves as its id. No host is passed,
   * which is why the reply's garbage goes into the player's own record.
   */
  private async clean({ addTime }: net.ICmdGarbage, { target }: ClickEvent) {
    BeMgr.it.bindCode(target, HomeOperate);
    const { success, reward } = await FarmProxy.re.home.sendOperate(HomeOperation.help, undefined, addTime);
    UIHelper.showTips(success ? Language.p22 : Language.p23);
    // The server can answer without success, and then there is neither a reward nor a sentence.
    if (!success) return;
    showReward(reward);
    utter(this.ui.boxSpeech, this.ui.lbSpeech, HomeGarbageRefMgr.it.getRefAt(addTime).clean);
  }
}

/** The next step is paid for already. */
function canBuild() {
  // At level 3 this looks up level 4. At the highest level nothing is found, so no mark appears.
  const next = HomeLevelRefMgr.it.getHomeLevelRef(FarmProxy.re.home.record.level + 1);
  return !!next && ItemUtils.isCostEnough(next.cost);
}
