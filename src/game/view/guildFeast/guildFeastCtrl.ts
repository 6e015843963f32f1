/*
 * Works out the red badges of the feast from the feast, the player's record, the items held and
 * the daily flags. Apply and vote are decided together in the check function, which redApplyVote
 * runs on demand; the donation badges are decided per table row in throttle, which then derives
 * the kitchen badge from them. Loading the module creates the one controller and hooks it to the
 * two daily flags.
 */
import { CmdCode, net } from '@gen/net';
import { CommonName, eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { GuildFeastRefMgr } from '@/data/ref/GuildFeastRefMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { GuildConst } from '@/game/view/guild/GuildConst';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { rechecks } from '@/game/view/redPoint/rechecks';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { GuildFeastProxy } from './GuildFeastProxy';

const { Guild_Feast_Apply, Guild_Feast_Vote, Guild_Feast_Task } = net.CmdGuildFeastStatus;
const { GuildFeastRPPath } = GuildConst;

export const RPGuildFeastPath = {
  apply: RPPathMgr.p2(GuildFeastRPPath, 'Apply'),
  vote: RPPathMgr.p2(GuildFeastRPPath, 'Vote'),
  /** Whatever calls to the kitchen. */
  raise: RPPathMgr.p2(GuildFeastRPPath, 'Raise'),
  donateRewards: RPPathMgr.p2(GuildFeastRPPath, 'btnDonateReward'),
  // Lies under donateRewards, as donate lies under donations, so that asking whether the parent is
  // shown covers the badges of its rows.
  donateReward: (refId: number) => RPPathMgr.p3(GuildFeastRPPath, 'btnDonateReward', `${refId}`),
  donations: RPPathMgr.p2(GuildFeastRPPath, 'donate'),
  donate: (refId: number) => RPPathMgr.p3(GuildFeastRPPath, 'donate', `${refId}`),
};

/**
 * checkOpen answers with the reason why something is closed, so an answer that is falsy means
 * open.
 */
const isOpen = () => !OpenMgr.it.checkOpen(eOpenRefId.guildFeast);

class GuildFeastFn extends RPBaseFn {
  onCheck() {
    const feast = GuildFeastProxy.re.getGuildFeastVO();
    const player = GuildFeastProxy.re.getPlayerInfo();
    // Without a guild or before the opening the status is undefined and matches no phase, so both
    // toggles below put their badge out instead of leaving an old one lit.
    const status = GlobalData.player.guildId && isOpen() ? feast?.status : undefined;
    const isFirst = (flag: string) => PlayerAppendInfoProxy.re.getIsDayFirst(flag);
    this.toggle(status === Guild_Feast_Apply && isFirst(CommonName.GuildFeastApply), RPGuildFeastPath.apply);
    // Votes must be left and candidates too: with 2 candidates and 2 ids in votePlayerIds, 2 < 2
    // fails and the badge stays out.
    const canVote =
      !!player &&
      GuildFeastProxy.re.votesLeft > 0 &&
      player.votePlayerIds.length < feast!.getVoteInfos().length &&
      isFirst(CommonName.GuildFeastVote);
    this.toggle(status === Guild_Feast_Vote && canVote, RPGuildFeastPath.vote);
    return true;
  }
}

/** Badges of the guild's feast: to apply, to vote, to give, and to be thanked. */
class RPGuildFeastCtrl extends RPBaseCtrl {
  protected readonly fn = new GuildFeastFn(this, eOpenRefId.guild);
  /**
   * ItemBc belongs here because the donate badges depend on how many items are held.
   */
  protected readonly causes = [
    CmdCode.ItemBc,
    CmdCode.GuildFeastInfo,
    CmdCode.GuildFeastChangeBc,
    CmdCode.GuildFeastVote,
    CmdCode.GuildFeastDonate,
    CmdCode.GuildFeastDonateCount,
  ];

  override throttle() {
    super.throttle();
    this.redGuildFeastReward();
    this.redGuildFeastDonate();
    const { raise, donations, donateRewards } = RPGuildFeastPath;
    // Must come after the two calls above, since it reads the badges that they have just set.
    this.toggle(RPMgr.isShow(donations) || RPMgr.isShow(donateRewards), raise);
  }

  redApplyVote() {
    this.fn.onCheck();
  }

  redGuildFeastReward() {
    for (const ref of GuildFeastRefMgr.it.getFeastDonateRefs()) {
      // Achieved means reached and not yet taken. The phase is not asked, so a reward can still be
      // fetched after the task phase.
      const isReady = GuildFeastProxy.re.getDonateState(ref) === net.TaskState.Achieved;
      this.toggle(isReady && isOpen(), RPGuildFeastPath.donateReward(ref.refId));
    }
  }

  redGuildFeastDonate() {
    const isTask = isOpen() && GuildFeastProxy.re.getGuildFeastVO()?.status === Guild_Feast_Task;
    for (const { refId, itemId } of GuildFeastRefMgr.it.getTaskRefs()) {
      this.toggle(isTask && ItemUtils.getResItemNum(itemId) >= 1, RPGuildFeastPath.donate(refId));
    }
  }
}

export const guildFeastCtrl = new RPGuildFeastCtrl();

// One function serves both flags, because redApplyVote checks both badges in one go.
rechecks.flags[CommonName.GuildFeastApply] = rechecks.flags[CommonName.GuildFeastVote] = () =>
  guildFeastCtrl.redApplyVote();
