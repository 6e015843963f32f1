/*
 * Shows another player's garden with the same interface as the player's own, but with buttons for
 * a guest. One reply from the server, fetched before anything is built, holds the whole visit, and
 * the setup, the getters and the drawing read from it. Liking, helping and pranks write their
 * results back into that reply and then redraw, so it has to stay in step with the server. The
 * player's own home record is left alone.
 */
import { CmdCode, type net } from '@gen/net';
import { HomeViewUI } from '@gen/ui/home/HomeViewUI';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { HomeGarbageRefMgr } from '@/data/ref/HomeGarbageRefMgr';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FarmProxy } from '@/game/view/farm/FarmProxy';
import { FriendMakeMoneyDialog } from '@/game/view/friend/FriendMakeMoneyDialog';
import { showReward } from '@/game/view/item/showReward';
import { ManorMain } from '@/game/view/manor/ManorMain';
import { utter } from '@/game/view/talent/liveliness';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { type ClickEvent, Stage } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { gather } from './homeFolk';
import { HomeOperation } from './homeRules';
import { drawField, settle, yardScenery } from './yard';

const WIDTH = 750;
/** Long names stay on the screen. */
const BESIDE = -24;
const nameOf = (soulmateRefId: number) => SoulmateRefMgr.it.getSoulmateRefById(soulmateRefId)!.name;

/** Somebody else's home, as it is, with what a guest can do there. Without an id anybody's, first where help is needed. */
export class OtherHomeView extends BaseMediator<HomeViewUI, number | undefined> {
  static readonly NAME = 'OtherHomeView';

  private visit?: net.CmdHomeVisitOtherRspMsg;

  override async prepare() {
    // The first time the id comes from the caller, later from the host already visited. Without
    // that a second call with no id could lead to a different home.
    this.visit = await FarmProxy.re.home.requestVisit(this.visit?.target.playerId ?? this.getArgs());
  }

  init() {
    // Must come first, since the things and the scenery below are read from the interface.
    this.setViewComponent(new HomeViewUI());
    const files = this.things.flatMap(({ file }) => file || []);
    this._pictures = [...yardScenery(this.ui).map(([, skin]) => skin), ...files];
  }

  private get things() {
    const { boxManor, boxDress, boxSuits, boxWorkshop, boxHoney, boxSoulmates } = this.ui;
    return [boxManor, boxDress, boxSuits, boxWorkshop, boxHoney, boxSoulmates];
  }

  private get host() {
    return this.visit!.target;
  }

  /** What others have left: nobody clears away his own prank. */
  private get foreign() {
    // Gives nothing if the garden is tidy or holds only the player's own pranks.
    return this.visit!.home.garbage.find(({ playerId }) => playerId !== GlobalData.player.playerId);
  }

  override onInitUI() {
    const { ui, host } = this;
    const { clothingRefId, soulmate, petRefId, farmland, home, vehicle } = this.visit!;
    this.fitItemsTopHeight = [ui.boxTop];
    for (const [image, skin] of yardScenery(ui)) image.skin = skin;
    // The player's own badges stay at home.
    ui.boxManor.lead(0, event => {
      // Two conditions have to be met: the guest must have the manor open himself, and the host
      // must have reached the level it needs.
      if (!OpenMgr.it.checkTipsOpen(eOpenRefId.manor, event)) return;
      const { level } = FunctionOpenRefMgr.it.getFunctionOpenRefById(eOpenRefId.manor)!;
      if (host.level < level) UIHelper.showTips(Language.x144);
      else ViewMgr.it.push(ManorMain, host.playerId);
    });
    // Who stands at the swing.
    ui.boxSoulmates.text = [host.nickname, ...home.soulmates.map(nameOf)].join('和');
    ui.boxSoulmates.boxPlate.centerX = BESIDE;
    for (const thing of this.things) {
      thing.isNear = true;
      thing.draw();
    }
    // These two plates carry text for the guest and are shown whatever the drawing above made of
    // them.
    for (const { boxPlate } of [ui.boxManor, ui.boxSoulmates]) boxPlate.visible = true;
    // These lead to the player's own features and have no place in a visit.
    for (const own of [ui.boxVisit, ui.boxFarm, ui.btnTips]) own.visible = false;
    // The host may have no soulmate, and then the second figure gets no clothes.
    gather(ui, { clothes: clothingRefId, soulmateClothes: soulmate?.clothingRefId, petRefIds: petRefId, vehicle });
    drawField(ui, farmland);
    ui.boxGuest.visible = true;
    ui.head.btnUp.label = '店铺';
    // The id is read when the dialog is opened.
    bindView(ui.head.btnUp, FriendMakeMoneyDialog, () => host.playerId);
    ui.btnLike.onClick(event => this.like(event));
    // Somebody else's prank goes first, otherwise the first piece there is, even the guest's own.
    // In a tidy garden nothing is passed, and help answers with a tip.
    ui.btnHelp.onClick(event => this.help(event, this.foreign ?? this.visit!.home.garbage[0]));
    ui.btnPrank.onClick(event => this.prank(event));
    // Here the guest has chosen the piece himself, so it is taken as it is.
    ui.boxGarbage.onPick = (piece, event) => this.help(event, piece);
    ui.boxSpeech.visible = false;
    if (home.content) utter(ui.boxSpeech, ui.lbSpeech, home.content);
  }

  override settle() {
    const { ui } = this;
    // The garden keeps its width of 750 and is centred: on a stage 1000 wide it starts at 125. On
    // a narrower one x turns negative and both sides are cut off evenly.
    Object.assign(ui, { width: WIDTH, height: Stage.it.height, x: (Stage.it.width - WIDTH) / 2 });
    settle(ui);
  }

  override draw() {
    const { ui } = this;
    const { home, count } = this.visit!;
    ui.head.show(home, count);
    ui.btnLike.label = count.meLike ? Language.t35 : '点赞';
    ui.btnLike.skin = count.meLike ? 'btn-grey' : 'btn-yellow';
    // The button is green only while there is something left by others.
    ui.btnHelp.label = this.foreign ? Language.t36 : '帮忙';
    ui.btnHelp.skin = this.foreign ? 'btn-green' : 'btn-grey';
    ui.boxGarbage.lay(home.garbage);
  }

  private async like({ target }: ClickEvent) {
    const { count } = this.visit!;
    // A second like is stopped here, without asking the server.
    if (count.meLike) return UIHelper.showTips(Language.p592);
    BeMgr.it.bindCode(target, CmdCode.HomeLikeOther);
    const { reward } = await FarmProxy.re.home.sendLike(this.host.playerId);
    // The reply is used only for its reward, so the counts are carried on by hand: with 4 likes
    // today's record becomes 5, and meLike turns the button grey.
    Object.assign(count, {
      meLike: true,
      beLikeCount: count.beLikeCount + 1,
      totalBeLikeCount: count.totalBeLikeCount + 1,
    });
    UIHelper.showTips(Language.p21);
    showReward(reward);
    this.refresh();
  }

  /**
   * Sends the piece's addTime as its id. Somebody else may have been quicker, so success decides
   * which tip appears; the host's words are spoken only while the view is still open.
   */
  private async help({ target }: ClickEvent, piece?: net.ICmdGarbage) {
    if (!piece) return UIHelper.showTips(Language.p577);
    BeMgr.it.bindCode(target, CmdCode.HomeOperate);
    const { success, reward, words } = await this.operate(HomeOperation.help, piece.addTime);
    UIHelper.showTips(success ? Language.p22 : Language.p23);
    showReward(reward);
    if (words && this.isOpen) utter(this.ui.boxSpeech, this.ui.lbSpeech, words);
  }

  private async prank({ target }: ClickEvent) {
    BeMgr.it.bindCode(target, CmdCode.HomeOperate);
    const { reward, garbage } = await this.operate(HomeOperation.prank);
    showReward(reward);
    // The prank just played is taken from the end of the returned list, and its time picks the
    // sentence, in which {name} becomes the host's nickname. The list must therefore not be empty.
    const { left } = HomeGarbageRefMgr.it.getRefAt(garbage.at(-1)!.addTime);
    UIHelper.showTips(left.replace('{name}', this.host.nickname));
  }

  /**
   * The way that helping and pranks share. The host's id goes along, so the reply's garbage is
   * kept in this visit and not in the player's own record. The redraw comes before the caller
   * shows tips and rewards.
   */
  private async operate(operation: HomeOperation, garbageId?: number) {
    const reply = await FarmProxy.re.home.sendOperate(operation, this.host.playerId, garbageId);
    this.visit!.home.garbage = reply.garbage;
    this.refresh();
    return reply;
  }

  private refresh() {
    // Answers can arrive after the guest has gone; the data is still updated, but nothing is
    // drawn.
    if (this.isOpen) this.draw();
  }
}
