/*
 * Works out the badges of the guild's court, with one method for each, so that a condition can
 * change without touching the others. onCheck runs all six in turn; they share no state and read
 * the proxies directly, so their order does not matter. Each one passes a plain yes or no to
 * toggle, which also puts out a badge whose reason has gone.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { GuildBargainProxy } from '@/game/view/guildBargain/GuildBargainProxy';
import { FULL } from '@/game/view/guildBargain/guildBargainRules';
import { GuildNoctivagantProxy } from '@/game/view/guildNoctivagant/GuildNoctivagantProxy';
import { eRpSkinType } from '@/qj/redpoint/badges';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { GuildBuildBoxShowVO } from './GuildBuildBoxShowVO';
import { GuildBuildMoneyShowVO } from './GuildBuildMoneyShowVO';
import { GuildConst } from './GuildConst';
import { GuildProxy } from './GuildProxy';
import { GuildTechnologyShowVO } from './GuildTechnologyShowVO';
import { isShowRp, trialLevel } from './trial';

class GuildFn extends RPBaseFn {
  protected onCheck() {
    this.showBuild();
    this.showTechnology();
    this.showHall();
    this.checkTrial();
    this.showBargain();
    this.showGuildNoctivagant();
    return true;
  }

  showBuild() {
    // hasWork does not ask whether there is a guild, so guildInfoData has to be tested before it.
    this.toggle(!!GuildProxy.re.guildInfoData && hasWork(), GuildConst.BUILD_RED_POINT_PATH);
  }

  showTechnology() {
    const { open } = GuildProxy.re.technology.guildSkillIsOpen();
    const canLearn = open && GuildTechnologyShowVO.all().some(skill => skill.isReady);
    this.toggle(canLearn, GuildConst.TECHNOLOGY_RED_POINT_PATH, { skinType: eRpSkinType.upType });
  }

  showHall() {
    this.toggle(GuildProxy.re.applyListCount > 0, GuildConst.HALL_APPLY_RED_POINT_PATH);
  }

  checkTrial() {
    // Without a guild the level counts as 0, which keeps the badge off as long as trialLevel() is
    // above 0.
    const level = GuildProxy.re.guildInfoData?.baseInfo?.level ?? 0;
    const isReady = level >= trialLevel() && this.owner.isUse(eOpenRefId.guildTrial);
    // isShowRp is asked only when the level suffices and the trial is in use.
    this.toggle(isReady && isShowRp(), GuildConst.TRIAL_RED_POINT_PATH);
  }

  showBargain() {
    const { re } = GuildBargainProxy;
    const { GuildHaggleRPPathImgBuy1, GuildHaggleRPPathImgBuy2 } = GuildConst;
    // percent may be read only after canBuy has said yes, since the visit itself can be missing. A
    // visit at FULL gives no badge even if it can be bought. With fewer than two visits the
    // missing answer is undefined, which !! turns into false.
    const [first, second] = re.activity.map(visit => re.canBuy(visit) && visit!.percent < FULL);
    this.toggle(!!first, GuildHaggleRPPathImgBuy1);
    this.toggle(!!second, GuildHaggleRPPathImgBuy2);
  }

  showGuildNoctivagant() {
    const { re } = GuildNoctivagantProxy;
    // Who has joined already is not reminded, and without a guild neither question is put to the
    // proxy.
    const isMissed = !!GuildProxy.re.guildInfoData && re.isOpening() && !re.isJoinActivity();
    this.toggle(isMissed, GuildConst.NOCTIVAGANT_RED_POINT_PATH);
  }
}

/** A box is full, or a brick costs nothing. */
export const hasWork = () =>
  GuildBuildBoxShowVO.current().hasReady ||
  GuildProxy.re.construction.guildBuildInfoData.some(info => new GuildBuildMoneyShowVO(info).isFreeNow);

/** Badges of the guild's court. */
class GuildCtrlFn extends RPBaseCtrl {
  protected readonly fn = new GuildFn(this, eOpenRefId.guild);
  protected readonly causes = [
    CmdCode.GuildInfo,
    CmdCode.GuildCreate,
    CmdCode.GuildExit,
    CmdCode.GuildExitBc,
    CmdCode.GuildApplyList,
    CmdCode.GuildApplyCountBc,
    CmdCode.GuildChangeBaseInfoBc,
    CmdCode.GuildConstructInfo,
    CmdCode.GuildConstruct,
    CmdCode.GuildConstructBoxReward,
    CmdCode.GuildNoctivagantInfo,
    CmdCode.GuildNoctivagantBc,
    CmdCode.GuildBargainList,
    CmdCode.GuildBargainBc,
    CmdCode.GuildBargainBuy,
    CmdCode.GuildBossList,
    CmdCode.GuildBossUpdateBc,
    CmdCode.GuildUnlockBoss,
    CmdCode.GuildUnlockBossBc,
    CmdCode.GuildSkillList,
    CmdCode.GuildSkillLevelUp,
    CmdCode.GuildSkillLevelUpBc,
    CmdCode.ItemBc,
  ];
}

export const guildCtrlFn = new GuildCtrlFn();
