/*
 * Draws the guild's night walk: the theme, the ranked list of members, the countdown and one
 * chosen look in the street. askServer() requests the members, the proxy keeps them, and the
 * notifications lead back to draw(), which reads them afresh together with the times of the
 * evening. shownId outlives a redraw, so a push does not take the chosen member off the street.
 * dress() opens the wardrobe, sends the confirmed look and pushes the result window with the
 * reply.
 */
import { CmdCode } from '@gen/net';
import { GuildNoctivagantMainViewUI } from '@gen/ui/guildNoctivagant/GuildNoctivagantMainViewUI';
import { eSystemType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { ClothingStyleRefMgr } from '@/data/ref/ClothingStyleRefMgr';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { DressUtil } from '@/game/view/dress/DressUtil';
import { modelPictures } from '@/game/view/dress/modelLayers';
import { GuildMediator } from '@/game/view/guild/GuildMediator';
import { eveningOf } from '@/game/view/guild/guildEvenings';
import { Ease, Stage, Tween } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { GuildNoctivagantDressResultView } from './GuildNoctivagantDressResultView';
import { GuildNoctivagantProxy } from './GuildNoctivagantProxy';
import { occasionOf, themeOf } from './nightRules';

/** How high the list is, and how much of the stage it leaves when it is expanded. */
const SHEET = { height: 450, above: 350 };
const SLIDE_MS = 260;

/** The guild walks by lantern light, dressed for the theme of the evening. */
export class GuildNoctivagantMainView extends GuildMediator<GuildNoctivagantMainViewUI> {
  static readonly NAME = 'GuildNoctivagantMainView';
  static readonly cnNAME = '';

  /** Whom the player looks at; 0 for himself. */
  private shownId = 0;
  private isExpanded = false;

  init() {
    this.setViewComponent(new GuildNoctivagantMainViewUI());
  }

  /** Nobody likes an empty street. */
  override async load() {
    // Uses the same fallback as drawShown(), so the pictures loaded here are those the street
    // needs first.
    this._pictures = await modelPictures(GuildNoctivagantProxy.re.own?.look?.clothingRefId ?? DressProxy.re.shownLook);
    await super.load();
  }

  override listNotificationInterests() {
    return [CmdCode.GuildNoctivagantInfo, CmdCode.GuildNoctivagantBc];
  }

  /**
   * A player can lose his guild while the page is open; then there is no walk left to draw and the
   * page goes.
   */
  override handleNotification() {
    if (GlobalData.player.guildId) this.draw();
    else this.destroy();
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.guildNoctivagant;
    ui.list.renderHandler = (cell, index, member) =>
      cell.setData(member, index + 1, () => {
        // The id is kept rather than the member, because each answer replaces the whole members
        // array.
        this.shownId = member.playerId;
        this.drawShown(true);
      });
    ui.street.ceiling = ui.boxTop.height;
    ui.btnExpand.onClick(() => this.expand(!this.isExpanded));
    ui.btnDress.onClick(() => this.dress());
    ui.btnExpand.label = Language.kk29;
  }

  override askServer() {
    GuildNoctivagantProxy.re.sendGuildNoctivagantInfo();
  }

  override draw() {
    const { ui } = this;
    const { re } = GuildNoctivagantProxy;
    // Outside the evening this is the coming one, while the members may still be those of the
    // last. Theme and styles then look ahead, and the numbers below look back.
    const { startTime, endTime } = eveningOf('noctivagant');
    const { name, words, host } = themeOf(startTime);
    ui.lbTheme.text = `${TimerUtils.isToday(startTime) ? '今晚' : '明晚'}：${name}`;
    ui.lbWords.text = `${host}：“${words}”`;
    ui.lbStyles.text = occasionOf(startTime)
      .styles.map(id => ClothingStyleRefMgr.it.getRef(id)!.name)
      .join(' · ');
    // The members come best first and filter() keeps their order, so joined[0] holds the best
    // score without sorting. If nobody has come, a dash stands in for it.
    const joined = re.members.filter(({ look }) => look);
    const isOpening = re.isOpening();
    // With 3 of 12 members dressed this ends in 3/12; outside the evening 上一场 goes in front, since
    // the count belongs to the last night.
    ui.lbJoined.text = `${isOpening ? '' : '上一场'}${Language.kk31}${joined.length}/${re.members.length}`;
    ui.lbBest.text = `${Language.kk32}${joined[0]?.score ?? '—'}`;
    ui.list.array = re.members;
    ui.lbTime.setData(isOpening ? endTime : startTime, isOpening ? '{0}后收灯笼' : Language.kk27);
    // Grey is a look, not a lock: a tap still reaches dress(), which then tells the hours.
    ui.btnDress.skin = isOpening ? 'btn-yellow' : 'btn-grey';
    ui.btnDress.label = !isOpening ? '还没点灯' : re.isJoinActivity() ? '换一身再来' : '换装出门';
    this.drawShown(false);
  }

  private drawShown(lively: boolean) {
    const { ui } = this;
    const { members, own } = GuildNoctivagantProxy.re;
    // An id of 0, or of a member who is no longer in the list, falls back to the player's own
    // entry. That one may be missing too, as before the first answer.
    const member = members.find(({ playerId }) => playerId === this.shownId) ?? own;
    const isOwn = !member || member === own;
    ui.lbShown.text = member?.nickname ?? '';
    DressUtil.setStarByCount(ui.imgShown, member?.look ? member.star : 0);
    const look = member?.look?.clothingRefId;
    // The player can be drawn without a look for the night, in the clothes he wears otherwise. A
    // member without one leaves the street as it was, and the tip comes after a tap but not on a
    // redraw.
    if (look || isOwn) ui.street.wear(look ?? DressProxy.re.shownLook, lively);
    else if (lively) UIHelper.showTips(`${member.nickname}还没出门`);
  }

  private expand(isExpanded: boolean) {
    this.isExpanded = isExpanded;
    const { boxSheet, btnExpand } = this.ui;
    btnExpand.label = isExpanded ? Language.kk30 : Language.kk29;
    // With a page 1334 high and a topHeight of 40, the expanded list leaves 390 above it and grows
    // to 944. Collapsed it returns to 450.
    const above = SHEET.above + Stage.it.topHeight;
    // The top is let go before the slide, so that the tween alone sets the height.
    boxSheet.top = undefined;
    const height = isExpanded ? this.ui.height - above : SHEET.height;
    // From then on it follows the height of the page.
    Tween.to(boxSheet, { height }, SLIDE_MS, Ease.quadOut, () => {
      // A second tap during the slide may have collapsed the list again; its top must then stay
      // free.
      if (this.isExpanded) boxSheet.top = above;
    });
  }

  private dress() {
    const { re } = GuildNoctivagantProxy;
    const { startTime, endTime } = eveningOf('noctivagant');
    // Outside the evening the tap ends here with a tip, so the wardrobe opens only while looks are
    // judged.
    if (!re.isOpening()) return UIHelper.showTips(StringUtil.format(Language.kk36, hourOf(startTime), hourOf(endTime)));
    const { name } = themeOf(startTime);
    DressUtil.openDressMainView(GuildNoctivagantMainView.NAME, {
      ...occasionOf(startTime),
      title: name,
      entry: re.isJoinActivity() ? re.own?.look?.clothingRefId : undefined,
      confirm: async look => {
        // This has to come before the request. The new members arrive ahead of the reply, and the
        // redraw they cause would otherwise show the member chosen earlier.
        this.shownId = 0;
        // If the request fails, the await throws and no result window is pushed.
        const reply = await re.sendGuildNoctivagantDress(look);
        ViewMgr.it.push(GuildNoctivagantDressResultView, reply);
      },
    });
  }
}

/**
 * Takes the time of day out of a timestamp. Half past eight in the evening is 73,800,000 ms after
 * midnight and is formatted as 20:30.
 */
const hourOf = (time: number) => TimerUtils.leftTime(time - TimerUtils.zeroPoint(time), 'hh:mm');
