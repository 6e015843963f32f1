/*
 * Lets the player call for a partner and go out for the guild, alone or together. Requests and
 * pushes change the info in GuildPublicityProxy, and the notifications then lead to flush(), which
 * redraws everything that depends on the partner or the evening. The three buttons go through
 * invite(), goTogether() and start(); the walk itself is always sent by start(), which isOut keeps
 * from running twice at once.
 */
import { CmdCode } from '@gen/net';
import { GuildPublicityViewUI } from '@gen/ui/guildPublicity/GuildPublicityViewUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { GuildPublicityRefMgr } from '@/data/ref/GuildPublicityRefMgr';
import { CommonAlertPurLogic } from '@/game/view/common/CommonAlertPurLogic';
import { CommonRewardPreviewDialog } from '@/game/view/common/CommonRewardPreviewDialog';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { untilSeen } from '@/game/view/draw/moment';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { eveningOf, isEvening } from '@/game/view/guild/guildEvenings';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { Box, ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { SMediator } from '@/qj/window/SMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { GuildPublicityProxy } from './GuildPublicityProxy';

const { GUILD_PUBLICITY_COUNT } = eCURRENCY_INITIAL_TYPE;

/** Who goes out for the guild, with whom, and what may come of it. */
export class GuildPublicityView extends SMediator<Box> {
  static readonly NAME = 'GuildPublicityView';

  private ui!: GuildPublicityViewUI;
  /** Who is on his way goes once, however often he is sent. */
  private isOut = false;

  override listNotificationInterests() {
    return [
      CmdCode.GuildPublicityInfo,
      CmdCode.GuildPublicityInvite,
      CmdCode.GuildPublicityJoin,
      CmdCode.GuildPublicityStart,
      CmdCode.GuildPublicityTeamBc,
      CmdCode.GuildPublicityDoneBc,
    ];
  }

  /**
   * It does not matter which of the codes came, since the proxy already holds the new state.
   */
  override handleNotification() {
    this.flush();
  }

  override onRegister() {
    // The mediator sits on a Box that it does not own the look of, so it adds its ui as a child
    // and keeps it for flush().
    const ui = this.owner.addChild(new GuildPublicityViewUI());
    const { re } = GuildPublicityProxy;
    this.ui = ui;
    ui.crowd.setData(DressProxy.re.shownLook);
    ui.viewCount.dataSource = GUILD_PUBLICITY_COUNT;
    ui.boxRestore.setData(GUILD_PUBLICITY_COUNT);
    // The rewards of the rows are strung together without merging, so an item named in two rows is
    // listed twice.
    const items = GuildPublicityRefMgr.it.getRefs().flatMap(({ reward }) => ItemUtils.design2itemList(reward));
    ui.listReward.renderHandler = (cell, _, item) => {
      cell.setData(item);
      // Whether the gains are doubled is asked at the tap, not when the list is built, so a
      // preview opened after the evening has begun is right.
      cell.onClick(({ target }) => {
        BeMgr.it.bindView(CommonRewardPreviewDialog.NAME, BeTransVO.create(target));
        ViewMgr.it.push(CommonRewardPreviewDialog, {
          desc: Language.z30,
          itemList: items,
          double: isEvening('publicity'),
        });
      });
    };
    ui.listReward.array = items;
    ui.cbOneKey.selected = re.isOneKey;
    ui.cbOneKey.onChange = isOn => {
      // If the function is not open yet, the tick is taken back at once and false is stored, so
      // box and proxy agree.
      const isOpen = OpenMgr.it.checkTipsOpen(eOpenRefId.guildPublicityOneKey);
      ui.cbOneKey.selected = re.isOneKey = isOn && isOpen;
    };
    ui.btnInvite.onClick(event => this.invite(event));
    ui.btnAlone.onClick(event => this.start(false, event));
    ui.btnTogether.onClick(event => this.goTogether(event));
    // Draws once without waiting for a notification; until the first reply the empty info shows
    // nobody as partner.
    this.flush();
  }

  /**
   * Sets both sides of each choice, visible or hidden, because the partner can appear as well as
   * vanish between two calls.
   */
  override flush() {
    const { ui } = this;
    const { partner } = GuildPublicityProxy.re.info;
    ui.imgNobody.visible = !partner;
    ui.viewHead.visible = !!partner;
    if (partner) ui.viewHead.setData(partner.playerPersonality, partner.vipLevel);
    ui.lbPartner.text = partner ? `${partner.nickname}同去` : Language.z35;
    ui.lbHint.text = partner ? '两个人喊，一条街都听见' : '喊一声，总有人有空';
    ui.btnInvite.visible = !partner;
    // Yellow marks the suggested way: together with a partner, alone without one. The grey button
    // can still be tapped and then offers to go alone.
    ui.btnTogether.skin = partner ? 'btn-yellow' : 'btn-grey';
    ui.btnAlone.skin = partner ? 'btn-white' : 'btn-yellow';
    const { startTime, endTime } = eveningOf('publicity');
    // eveningOf() gives the running evening or the next, so a start that has passed means it is
    // on.
    const isOn = startTime <= TimerUtils.serverTime;
    // The label counts down to the end or to the start, and at zero flush() runs again to change
    // to the other countdown.
    ui.lbEvening.setData(isOn ? endTime : startTime, isOn ? '夜市开着，收获翻倍 {0}' : '离下回夜市还有 {0}', () =>
      this.flush(),
    );
  }

  private invite({ target }: ClickEvent) {
    // The server sets when the next call is allowed. With 1500 ms left the tip says 2 seconds, as
    // rounding down would promise too much.
    const left = GuildPublicityProxy.re.info.nextInviteTime - TimerUtils.serverTime;
    if (left > 0) return UIHelper.showTips(StringUtil.format(Language.z44, Math.ceil(left / 1000)));
    UIHelper.showConfirmView(Language.z34, async () => {
      // target was taken from the event at the tap, because this runs later, once the player has
      // confirmed.
      BeMgr.it.bindCode(target, CmdCode.GuildPublicityInvite);
      // The tip waits for the reply, so a refused call does not claim to have gone out.
      await GuildPublicityProxy.re.sendGuildPublicityInviteReq();
      UIHelper.showTips('喊出去了，看谁先应声');
    });
  }

  private goTogether(event: ClickEvent) {
    // Checked here as well as in start(), so that no question pops up while a walk is under way.
    if (this.isOut) return;
    if (GuildPublicityProxy.re.info.partner) return this.start(true, event);
    // Without a partner the player is asked whether to go anyway, and the walk is then sent as one
    // made alone.
    UIHelper.showConfirmView(`${Language.z35}<br/>${Language.z36}`, () => this.start(false, event));
  }

  /**
   * Sends one walk and shows what it brought.
   */
  private async start(isTogether: boolean, event: ClickEvent) {
    if (this.isOut) return;
    // Without tries left the tap leads to getting more. This comes before isOut is set, so the
    // next tap is not blocked.
    if (!GuildPublicityProxy.re.count) return CommonAlertPurLogic.onClickAdd(GUILD_PUBLICITY_COUNT, event);
    BeMgr.it.bindCode(event.target, CmdCode.GuildPublicityStart);
    // Set before the first await, so a second tap finds it while the request is still on its way.
    this.isOut = true;
    try {
      const { people, reward } = await GuildPublicityProxy.re.sendGuildPublicityStartReq(isTogether);
      // Tip and reward wait until the crowd has gathered, so the outcome is not told ahead of the
      // scene.
      await untilSeen(this.ui, this.ui.crowd.gather(people));
      UIHelper.showTips(`来了${people}个人问路`);
      showReward(reward);
    } finally {
      // Runs after a failed request too; otherwise the buttons for going out would stay dead until
      // the view is built anew.
      this.isOut = false;
    }
  }
}
