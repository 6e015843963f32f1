import { CmdCode } from '@gen/net';
import { SpokesmanShowViewUI } from '@gen/ui/spokesman/SpokesmanShowViewUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { SpokesmanGetPrivView } from './SpokesmanGetPrivView';
import { SpokesmanGiveRedBagView } from './SpokesmanGiveRedBagView';
import { SpokesmanNowRankDialog } from './SpokesmanNowRankDialog';
import { SpokesmanPreView } from './SpokesmanPreView';
import { SpokesmanProxy } from './SpokesmanProxy';
import { SpokesmanPumpView } from './SpokesmanPumpView';
import { SpokesmanRedBagDetailView } from './SpokesmanRedBagDetailView';
import { SpokesmanRewardView } from './SpokesmanRewardView';
import { RPSpokesmanPath } from './spokesmanCtrl';

/** Who speaks for the city this week, in person. */
export class SpokesmanShowView extends BaseSubMediator<SpokesmanShowViewUI> {
  static readonly NAME = 'SpokesmanShowView';
  static readonly fnId = eOpenRefId.spokesman;

  init() {
    this.setViewComponent(new SpokesmanShowViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.SpokesmanInfo, CmdCode.SpokesmanWorship];
  }

  override onInitUI() {
    const { ui } = this;
    bindView(ui.btnRank, SpokesmanNowRankDialog);
    bindView(ui.btnPast, SpokesmanPreView);
    bindView(ui.btnReward, SpokesmanRewardView);
    bindView(ui.btnBags, SpokesmanRedBagDetailView);
    bindView(ui.btnGive, SpokesmanGiveRedBagView);
    bindView(ui.btnPrivileges, SpokesmanGetPrivView, () => ({ isNew: false }));
    UIHelper.bindClick(ui.btnWorship, () => this.worship());
    UIHelper.bindClick(ui.stage.model, () => {
      const { current } = SpokesmanProxy.re.infoVO;
      if (current) FriendUtil.showPlayerDetailView(current.playerId);
    });
    RPMgr.setNode(ui.btnWorship, RPSpokesmanPath.worship);
    RPMgr.setNode(ui.btnReward, RPSpokesmanPath.reward);
    RPMgr.setNode(ui.btnBags, RPSpokesmanPath.bags);
    RPMgr.setNode(ui.btnGive, RPSpokesmanPath.give);
    ui.timer.loop(1000, () => this.drawTime());
  }

  override byTabChanged() {
    SpokesmanProxy.re.sendSpokesmanInfo();
  }

  override draw() {
    const { ui } = this;
    const { current, isMine, worshipped } = SpokesmanProxy.re.infoVO;
    this.drawTime();
    ui.btnGive.visible = isMine;
    ui.btnWorship.skin = worshipped ? 'btn-grey' : 'btn-yellow';
    ui.btnWorship.label = worshipped ? '今日已膜拜' : '膜拜';
    if (!current) return;
    ui.lbTerm.text = StringUtil.format(Language.zz80, current.term);
    ui.lbName.text = current.nickname;
    DressHelper.putModelWithClothes(ui.stage.model, current.clothingRefId);
  }

  private drawTime() {
    const left = TimerUtils.countDown(SpokesmanProxy.re.infoVO.endTime - TimerUtils.serverTime);
    this.ui.lbTime.text = StringUtil.format(Language.zz74, left);
  }

  private worship() {
    if (SpokesmanProxy.re.infoVO.worshipped) return UIHelper.showTips('明天再来吧，今天的心意收到了');
    return ViewMgr.it.push(SpokesmanPumpView);
  }
}
