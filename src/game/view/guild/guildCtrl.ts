/*
 * Decides which guild badges are lit. GuildCtrl joins one GuildFn to the list of commands in
 * causes, and onCheck works out each badge afresh from what the proxies hold at that moment. No
 * answer is kept between two checks: toggle gets true or false either way, so a badge goes out by
 * the same path by which it was lit.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { GuildBargainProxy } from '@/game/view/guildBargain/GuildBargainProxy';
import { eRpSkinType } from '@/qj/redpoint/badges';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { GuildBuildBoxShowVO } from './GuildBuildBoxShowVO';
import { GuildBuildMoneyShowVO } from './GuildBuildMoneyShowVO';
import { GuildConst } from './GuildConst';
import { GuildProxy } from './GuildProxy';
import { GuildTechnologyShowVO } from './GuildTechnologyShowVO';

class GuildFn extends RPBaseFn {
  protected onCheck() {
    this.toggle(GuildProxy.re.applyListCount > 0, GuildConst.HALL_APPLY_RED_POINT_PATH);
    const { guildInfoData, guildBuildInfoData } = GuildProxy.re;
    // Boxes and bricks are looked at only while there is guild data. The else branch passes false,
    // so that the badge does not stay lit once the guild is gone.
    if (guildInfoData) {
      const hasBox = GuildBuildBoxShowVO.current().hasReady;
      const hasFree = guildBuildInfoData.some(info => new GuildBuildMoneyShowVO(info).isFreeNow);
      this.toggle(hasBox || hasFree, GuildConst.BUILD_RED_POINT_PATH);
    } else this.toggle(false, GuildConst.BUILD_RED_POINT_PATH);
    this.checkBargain();
    const { open } = GuildProxy.re.guildSkillIsOpen();
    // While the skills are closed no single one is looked at; otherwise the first ready one is
    // enough.
    const canLearn = open && GuildTechnologyShowVO.all().some(skill => skill.isReady);
    this.toggle(canLearn, GuildConst.TECHNOLOGY_RED_POINT_PATH, { skinType: eRpSkinType.upType });
    return true;
  }

  private checkBargain() {
    const { re } = GuildBargainProxy;
    const { GuildHaggleRPPathImgBuy1, GuildHaggleRPPathImgBuy2 } = GuildConst;
    // The two badges belong to the first and second entry of activity by position alone.
    this.toggle(re.canBuy(re.activity[0]), GuildHaggleRPPathImgBuy1);
    this.toggle(re.canBuy(re.activity[1]), GuildHaggleRPPathImgBuy2);
  }
}

/** Badges of the guild: somebody waits at the door, a box is full, a brick costs nothing, there is something to learn. */
class GuildCtrl extends RPBaseCtrl {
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
    CmdCode.GuildBargainList,
    CmdCode.GuildBargainBc,
    CmdCode.GuildBargainBuy,
    CmdCode.GuildSkillList,
    CmdCode.GuildSkillLevelUp,
    CmdCode.GuildSkillLevelUpBc,
    CmdCode.ItemBc,
  ];
}

export const guildCtrl = new GuildCtrl();
