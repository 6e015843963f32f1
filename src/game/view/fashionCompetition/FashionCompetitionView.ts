/*
 * Draws the hall of the contest from the state in FashionCompetitionProxy and leads on to
 * rankings, prizes, likes and the dressing room. Joining and taking a reward go out as requests
 * through the proxy, whose replies change that state; the notifications then redraw the whole
 * hall, so the actions leave the labels alone. Before opening, load works out the pictures that
 * the player's own outfit needs.
 */
import { CmdCode } from '@gen/net';
import { FashionCompetitionViewUI } from '@gen/ui/fashionCompetition/FashionCompetitionViewUI';
import { CGuideUid, eOpenRefId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressUtil } from '@/game/view/dress/DressUtil';
import { modelPictures } from '@/game/view/dress/modelLayers';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { FashionCompetitionLikeView } from './FashionCompetitionLikeView';
import { FashionCompetitionProxy } from './FashionCompetitionProxy';
import { FashionCompetitionRankView } from './FashionCompetitionRankView';
import { FashionPrizesDialog } from './FashionPrizesDialog';
import { RPFashionPath } from './fashionCompetitionCtrl';

/**
 * Asked again on each draw, since joining changes the picture while the view is open.
 */
const hallPicture = () => (FashionCompetitionProxy.re.mine ? 'ui/fashion/hall.png' : 'ui/fashion/hall-free.png');

/** The hall of the competition: the season, the player's entry, and those who lead. */
export class FashionCompetitionView extends BaseMediator<FashionCompetitionViewUI> {
  static readonly NAME = 'FashionCompetitionView';
  static readonly fnId = eOpenRefId.FashionCompetition;

  init() {
    this.setViewComponent(new FashionCompetitionViewUI());
  }

  override async load() {
    const { mine } = FashionCompetitionProxy.re;
    // Which pictures are needed depends on the outfit entered, so the list is made at run time and
    // set before super.load() runs. Without an entry there is no model to show.
    if (mine) this._pictures = await modelPictures(mine.look!.clothingRefId);
    await super.load();
  }

  override listNotificationInterests() {
    return [
      CmdCode.FashionCompetitionInfo,
      CmdCode.FashionCompetitionJoin,
      CmdCode.FashionCompetitionLike,
      CmdCode.FashionCompetitionReward,
      CmdCode.FashionCompetitionLikedBc,
    ];
  }

  override handleNotification(notification: Notification) {
    // The pushed number of likes is already in the proxy and can be drawn at once. Rank and
    // leaders are not part of the push, so they are asked for below; that reply comes under
    // another code and does not ask again.
    this.draw();
    // Every like can change places.
    if (notification.getName() === CmdCode.FashionCompetitionLikedBc) FashionCompetitionProxy.re.sendInfo();
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid132, () => this.ui.btnJoin);
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.fashionCompetition;
    bindView(ui.btnRank, FashionCompetitionRankView);
    bindView(ui.btnPrizes, FashionPrizesDialog);
    bindView(ui.btnToLike, FashionCompetitionLikeView);
    ui.btnReward.onClick(event => this.takeReward(event));
    ui.btnJoin.onClick(() => this.join());
    RPMgr.setNode(ui.btnJoin, RPFashionPath.join);
    RPMgr.setNode(ui.btnReward, RPFashionPath.reward);
    // This path is not switched on by itself: it lies above canLike and friend, so the badge
    // stands for either of them.
    RPMgr.setNode(ui.btnToLike, RPFashionPath.toLike);
  }

  override askServer() {
    FashionCompetitionProxy.re.sendInfo();
  }

  override draw() {
    const { ui } = this;
    const { season, mine, rank, leaders } = FashionCompetitionProxy.re;
    ui.lbTheme.text = season.theme.name;
    ui.lbJudge.text = `${season.theme.judge}：${season.theme.desc}`;
    ui.lbTime.setData(season.endTime, `${Language.fc01}{0}`);
    // There may be fewer leaders than seats. With 2 leaders the first two seats are filled, and
    // the others are hidden without being given data.
    for (const [i, seat] of [ui.seat1, ui.seat2, ui.seat3, ui.seat4].entries()) {
      seat.visible = !!leaders[i];
      if (leaders[i]) seat.setData(leaders[i]);
    }
    ui.imgHall.skin = hallPicture();
    ui.boxMine.visible = !!mine;
    if (mine) DressHelper.putModelWithClothes(ui.boxMine, mine.look!.clothingRefId);
    ui.lbMine.text = mine ? '我的参赛搭配' : '这个位子，给你留着';
    ui.lbLikesTitle.text = Language.fc02;
    ui.lbLikes.text = `${mine?.likes ?? 0}`;
    // A rank of 0 means no place. sendJoin sets it to 0, so a new outfit reads as unranked until
    // the next info reply.
    ui.lbRank.text = rank ? `第${rank}名` : '未上榜';
    ui.btnJoin.label = mine ? Language.fc04 : Language.fc03;
    this.drawReward();
  }

  private drawReward() {
    const { lbToday, lbNext, btnReward } = this.ui;
    const { likesToday, nextReward, hasReward } = FashionCompetitionProxy.re;
    lbToday.text = `${Language.fc05}${likesToday}`;
    // nextReward is undefined once the day's rewards are all taken, hence the other text.
    lbNext.text = nextReward ? StringUtil.format(Language.fc06, nextReward.count) : '今天的奖励都领完了';
    // Grey is a matter of looks here: the button still takes clicks, and takeReward answers them
    // with a tip.
    btnReward.skin = hasReward ? 'btn-green' : 'btn-grey';
  }

  private async takeReward({ target }: ClickEvent) {
    if (!FashionCompetitionProxy.re.hasReward) return UIHelper.showTips(Language.fc10);
    BeMgr.it.bindCode(target, CmdCode.FashionCompetitionReward);
    // By the time the reply is here the proxy has stored the new number of rewards, so a further
    // click is measured against the following row.
    showReward((await FashionCompetitionProxy.re.sendReward()).reward);
  }

  /** Another outfit starts without the likes of the old one. */
  private join() {
    // Without an entry there are no likes to lose, so the dressing room opens at once. With one,
    // the player has to confirm first.
    if (!FashionCompetitionProxy.re.mine) return this.dress();
    UIHelper.showConfirmView(Language.fc13, () => this.dress(), null, null, null, Language.fc14, Language.fc15);
  }

  private dress() {
    const { season, mine } = FashionCompetitionProxy.re;
    // The occasion is spread first, so title, entry and confirm win over fields of the same name
    // in it. The entry is undefined for a player who has not joined.
    DressUtil.openDressMainView(FashionCompetitionView.NAME, {
      ...season.occasion,
      title: season.theme.name,
      entry: mine?.look?.clothingRefId,
      // The request is sent here and not on opening, so the present entry stands until the look is
      // confirmed.
      confirm: look => FashionCompetitionProxy.re.sendJoin(look),
    });
  }
}
