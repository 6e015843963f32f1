/*
 * Lights the badge on the name button of the gathering's view. The controller lists the commands
 * after which GuildNameFn checks again, and each check boils the state down to one flag for the
 * path.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { GuildProxy } from '@/game/view/guild/GuildProxy';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { GuildMassProxy } from './GuildMassProxy';
import { GuildNameProxy } from './GuildNameProxy';

/** Below the badge of the gathering, which leads there. */
export const GUILD_NAME_PATH = RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.guildMass), 'btnName');

class GuildNameFn extends RPBaseFn {
  protected onCheck() {
    const { re } = GuildNameProxy;
    const isPresident = GuildProxy.re.powerType === net.CmdMemberType.PRESIDENT;
    const { guildNameActivity } = net.CmdEnumActivityType;
    const canChoose = isPresident && DynamicActivityProxy.re.activityIsOpenAndGoingByType(guildNameActivity);
    // Counts only rewards held back by the player's name; those he can claim already don't light
    // this badge.
    const isMissed = re.getTasks().some(task => task.getStatus() === net.TaskState.Achieved && !re.isWorthy(task));
    // With a prefix the reason is a reward he must rename for, without one the president's choice.
    const isWaiting = re.prefixName ? isMissed : canChoose;
    this.toggle(GlobalData.player.guildId > 0 && GuildMassProxy.re.isOpen && isWaiting, GUILD_NAME_PATH);
    return true;
  }
}

/** The badge of the common name: the president has to choose it, or a reward waits for who bears it. */
class GuildNameCtrl extends RPBaseCtrl {
  protected readonly fn = new GuildNameFn(this, eOpenRefId.guildName);
  /**
   * PlayerRename needn't be listed: GuildNameProxy answers a rename by asking for GuildNameInfo,
   * which is.
   */
  protected readonly causes = [CmdCode.GuildNameInfo, CmdCode.GuildNameBc, CmdCode.GuildInfo];
}

export const guildNameCtrl = new GuildNameCtrl();
