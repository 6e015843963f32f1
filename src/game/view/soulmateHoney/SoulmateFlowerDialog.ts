/*
 * Shows one stage of the honey club in two guises: with a battle reply it tells scores, rewards
 * and stars, without one it offers the date, advice and the fast pass. The clothes' pictures are
 * loaded before the view is built, then onInitUI fills in everything that stays the same. The
 * ranking comes separately from the server and is the only part that draw renews. Closing hands
 * control back through the next callback of the arguments.
 */
import { CmdCode, type net } from '@gen/net';
import { SoulmateFlowerDialogUI } from '@gen/ui/soulmate/SoulmateFlowerDialogUI';
import { soulmateFlowerStateImg } from '@/data/const/images';
import { eGetWayType, eOpenRefId } from '@/data/constants';
import { SoulmateChapterRefMgr, SoulmateStageRefMgr } from '@/data/ref/SoulmateStageRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { DressCollocationTipsVIew } from '@/game/view/dress/DressCollocationTipsVIew';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { modelPictures } from '@/game/view/dress/modelLayers';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { SoulmateFigure } from '@/game/view/soulmate/item/SoulmateFigure';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { speak } from '@/game/view/talent/liveliness';
import { Ease, Tween, wantsStillness } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { goOnDate } from './goOnDate';
import { occasionOf, wordsOf } from './honeyRules';
import { gardenPicture } from './item/SoulmateHoneyClubItem';
import { SoulmateHoneyFastPass } from './SoulmateHoneyFastPass';
import { SoulmateRankingDialog } from './SoulmateRankingDialog';

interface Args {
  stageRefId: number;
  /** How a date went that is just over. */
  reply?: net.CmdSoulmateStageBattleRspMsg;
  /** Goes on once the player has seen it. */
  next: () => void;
}

const LEADERS = 3;
const FLOWER_MS = 260;

/** The two of them in one of the gardens: how the last date went, or what the next one asks for. */
export class SoulmateFlowerDialog extends BaseMediator<SoulmateFlowerDialogUI, Args> {
  static readonly NAME = 'SoulmateFlowerDialog';
  static readonly fnId = eOpenRefId.soulmate;

  /**
   * Empty until askServer has its answer; a draw before that shows lbNobody.
   */
  private rank: net.CmdRankDataInfo[] = [];

  init() {
    this.setViewComponent(new SoulmateFlowerDialogUI());
  }

  private get stage() {
    return SoulmateStageRefMgr.it.getStageRefById(this.getArgs().stageRefId)!;
  }

  private get soulmateRefId() {
    return SoulmateChapterRefMgr.it.getChapterRefById(this.stage.chapterRefId)!.soulmateRefId;
  }

  /**
   * After a date, the clothes worn on it, even if the player has changed since; otherwise what is
   * worn now.
   */
  private get look() {
    return this.getArgs().reply?.battleInfo?.look?.clothingRefId ?? DressProxy.re.shownLook;
  }

  override async load() {
    // Waits for the pictures of the same look that onInitUI puts on the model.
    this._pictures = await modelPictures(this.look);
    await super.load();
  }

  override listNotificationInterests() {
    return [CmdCode.SoulmateStageScoreRank];
  }

  override onInitUI() {
    const { ui, stage } = this;
    const { reply, next } = this.getArgs();
    this.fitItemsTopHeight = [ui.boxTop];
    this.setTitle(stage.name);
    // Its tail points to him.
    ui.imgBubble.scale.x = -1;
    ui.boxSky.soulmate = this.soulmateRefId;
    ui.imgGarden.skin = gardenPicture(stage.place, this.soulmateRefId);
    ui.imgHe.skin = SoulmateFigure.pictureOf(SoulmateProxy.re.getInfo(this.soulmateRefId)!.clothingRefId);
    DressHelper.putModelWithClothes(ui.boxYou, this.look);

    const info = reply?.battleInfo;
    // Both groups hang on info alone, so exactly one of them is on show.
    ui.listScore.visible = ui.listReward.visible = ui.btnHome.visible = ui.btnNext.visible = !!info;
    ui.lbDesc.visible = ui.btnAdvice.visible = ui.btnFast.visible = ui.btnDate.visible = !info;
    ui.lbDesc.text = stage.desc;
    // Each score is measured against an equal share of the target: 900 over three scores gives 300
    // each. Without info the array is empty and there is nothing to divide.
    ui.listScore.renderHandler = (cell, _, score) => cell.setData(score, stage.target / info!.scoreInfo.length);
    ui.listScore.array = info?.scoreInfo ?? [];
    ui.listReward.array = ItemUtils.server2itemList(reply?.reward ?? []);
    // The stars of this date come first, then the saved ones; a stage without an entry has none.
    this.bloom(info?.star ?? SoulmateProxy.re.dates.getStage(stage.refId)?.starCount ?? 0);

    ui.btnHome.onClick(event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.home, event));
    ui.btnNext.onClick(event => this.onBtnClose(event));
    // The false asks for the ranking of this stage by itself, as askServer does; the club passes
    // true.
    bindView(ui.btnRank, SoulmateRankingDialog, () => [stage.refId, false]);
    bindView(ui.btnFast, SoulmateHoneyFastPass, () => this.soulmateRefId);
    bindView(ui.btnAdvice, DressCollocationTipsVIew, () => occasionOf(stage).styles);
    ui.btnDate.onClick(event => {
      // goOnDate is given the same next, so the chain back to the opener is kept. If it returns
      // nothing true, the dialog stays.
      if (goOnDate(stage, SoulmateFlowerDialog.NAME, next, event)) this.destroy();
    });
  }

  override finalClose() {
    // The club passes its comeBack here and so draws what changed while it was covered.
    this.getArgs().next();
  }

  override async askServer() {
    this.rank = (await SoulmateProxy.re.dates.sendStageScoreRank(this.stage.refId, false)).rank;
    // The player may have closed the dialog while the request was on its way.
    if (this.isOpen) this.draw();
  }

  override draw() {
    const { listRank, lbNobody } = this.ui;
    listRank.array = this.rank.slice(0, LEADERS);
    lbNobody.visible = !this.rank.length;
  }

  /** The stars open one after another, and he says what he thinks of it. */
  private bloom(star: number) {
    // With 2 stars the flowers open after 260 and 520 ms, and he speaks after 4 * 260 = 1040 ms,
    // one beat after the last has grown. Without a reply, or where stillness is wanted, all is
    // there at once.
    const { ui, stage } = this;
    const flowers = [ui.imgFlower1, ui.imgFlower2, ui.imgFlower3];
    const say = () => {
      ui.imgRating.skin = soulmateFlowerStateImg[star] ?? '';
      speak(ui.boxSpeech, ui.lbSpeech, wordsOf(stage, star));
    };
    if (!this.getArgs().reply || wantsStillness()) {
      for (const flower of flowers.slice(0, star)) flower.skin = 'soulmateHoney/flower';
      return say();
    }
    // His words would give the result away before the flowers do, so the bubble is shrunk to
    // nothing meanwhile.
    ui.boxSpeech.scale.set(0);
    for (const [i, flower] of flowers.slice(0, star).entries()) {
      ui.timer.once(FLOWER_MS * (i + 1), () => {
        flower.skin = 'soulmateHoney/flower';
        // Set in the same step as the new picture, so the flower never shows at full size before
        // it grows.
        flower.scale.set(0);
        Tween.to(flower.scale, { x: 1, y: 1 }, FLOWER_MS, Ease.backOut);
      });
    }
    ui.timer.once(FLOWER_MS * (star + 2), say);
  }
}
