/*
 * Finds a partner for the project whose unique id is the dialog's argument. One tab lists pieces
 * from the world to combine with, the other lists friends, and two buttons publish the project to
 * the guild or to the world. askServer requests the world's pieces, and draw rebuilds everything
 * from the proxies. Combining closes the dialog, while publishing leaves it open.
 */
import { CmdCode, type net } from '@gen/net';
import { CombineDialogUI } from '@gen/ui/investment/CombineDialogUI';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FriendProxy } from '@/game/view/friend/FriendProxy';
import type { FriendVO } from '@/game/view/friend/FriendVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { InvestmentProxy } from './InvestmentProxy';
import { elistType } from './investmentRules';
import type { CombineItem } from './item/CombineItem';
import type { InvestmenFriendItem } from './item/InvestmenFriendItem';
import { showLaunch } from './launch';

/**
 * The index of the first tab, so it has to follow the order of the labels.
 */
const WORLD = 0;

/** With whom a product goes on sale: somebody's piece that is there already, or a friend who is asked. */
export class CombineDialog extends BaseMediator<CombineDialogUI, number> {
  static readonly NAME = 'CombineDialog';
  static readonly fnId = eOpenRefId.investor;

  init() {
    this.toDialog();
    this.setViewComponent(new CombineDialogUI());
  }

  override listNotificationInterests() {
    return [
      CmdCode.InvestmentInWorld,
      CmdCode.InvestmentSendInvitation,
      CmdCode.InvestmentCancelInvitation,
      CmdCode.InvestmentInfoBc,
      CmdCode.FriendList,
    ];
  }

  override onInitUI() {
    const { ui } = this;
    const uniqueId = this.getArgs();
    ui.tab.labels = '城里的成品,请好友来';
    ui.tab.selectedIndex = WORLD;
    ui.tab.onSelect = () => this.draw();
    // The project's id is read once, when the UI is built, and handed to each friend's cell.
    ui.listFriends.renderHandler = (cell: InvestmenFriendItem, _, friend: FriendVO) => cell.update(friend, uniqueId);
    ui.listWorld.renderHandler = (cell: CombineItem, _, info: net.CmdInvestmentWorldInfo) => {
      cell.setData(info);
      // Set again at each rendering, so the button of a reused cell acts on the piece it shows
      // now.
      cell.btn.onClick(event => this.combine(info, event));
    };
    ui.btnGuild.onClick(event => this.publish(elistType.Guild, event));
    ui.btnWorld.onClick(event => this.publish(elistType.World, event));
  }

  override askServer() {
    InvestmentProxy.re.requestInWorld();
  }

  override draw() {
    const { ui } = this;
    const { re } = InvestmentProxy;
    const project = re.projects.getInvestmentInfoVO(this.getArgs());
    // Somebody was faster, and it has been sold.
    if (!project?.endingInfo) return this.onBtnClose();
    const isWorld = ui.tab.selectedIndex === WORLD;
    const friends = FriendProxy.re.getFriendList();
    ui.listWorld.visible = ui.lbRefresh.visible = isWorld;
    ui.listFriends.visible = !isWorld;
    // Both lists are filled whichever tab is open, so a change of tab needs no request.
    ui.listWorld.array = re.worldInfos;
    ui.listFriends.array = friends;
    // The callback asks for a new list of pieces, which belongs to the refresh time given here.
    ui.lbRefresh.setData(re.nextRefreshWorldTime, '{0}后有新的成品', () => re.requestInWorld());
    ui.boxEmpty.visible = !(isWorld ? re.worldInfos : friends).length;
    ui.boxEmpty.lbEmpty.text = isWorld ? '这会儿都卖完了' : '没有好友哦!';
    ui.boxEmpty.lbEmptyHint.text = isWorld ? '把消息放出去，会有人来的' : '城里热闹，去认识几位吧';
    const { nextSendToWorldTime, nextSendToGuildTime } = project.endingInfo;
    // Grey while the next allowed time lies ahead: a next time of 500 is grey at server time 400
    // and yellow from 500 on.
    ui.btnWorld.skin = nextSendToWorldTime > TimerUtils.serverTime ? 'btn-grey' : 'btn-yellow';
    ui.btnGuild.visible = GlobalData.player.guildId > 0;
    ui.btnGuild.skin = nextSendToGuildTime > TimerUtils.serverTime ? 'btn-grey' : 'btn-white';
    // Without a guild its button is hidden, and the world button stands at 199 instead of 362.
    ui.btnWorld.x = ui.btnGuild.visible ? 362 : 199;
  }

  private async publish(type: elistType, { target }: ClickEvent) {
    BeMgr.it.bindCode(target, CmdCode.InvestmentSendInvitation);
    // The tip waits for the reply, so a request that is rejected shows none.
    await InvestmentProxy.re.send1658(type, this.getArgs());
    UIHelper.showTips(Language.p17);
  }

  private async combine({ playerId, baseInfo }: net.CmdInvestmentWorldInfo, { target }: ClickEvent) {
    BeMgr.it.bindCode(target, CmdCode.InvestmentListingTogether);
    // The first id is the player's own project, the last one the partner's piece. If the request
    // is rejected, there is no launch and this method doesn't close the dialog.
    showLaunch(await InvestmentProxy.re.sendListingTogether(this.getArgs(), playerId, baseInfo.uniqueId));
    this.onBtnClose();
  }
}
