/*
 * Shows the activity's tasks under two tabs, with a panel for the guild's prefix and the player's
 * name. Any of the listed notifications, or a change of tab, leads to draw, which takes new tasks
 * from GuildNameProxy, filters and sorts them, and then redraws the panel. Claims go out through
 * the claim-all button here, and the name button opens GuildNameEditDialog or, for a player
 * without a guild, the way to join one.
 */
import { CmdCode, net } from '@gen/net';
import { GuildNameViewUI } from '@gen/ui/guildName/GuildNameViewUI';
import { eOpenRefId, eSystemType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { claimOrder, drawClaimAll } from '@/game/view/common/claims';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { FeastMediator } from '@/game/view/dynamicActivity/FeastMediator';
import { GuildHelper } from '@/game/view/guild/GuildHelper';
import { GuildProxy } from '@/game/view/guild/GuildProxy';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { GuildNameEditDialog } from './GuildNameEditDialog';
import { GuildNameProxy } from './GuildNameProxy';
import { GUILD_NAME_PATH } from './guildNameCtrl';
import { GATHERING } from './guildNameRules';

/**
 * Both arrays go by the tab's index, so their order must match: 0 is for gathering, 1 for the rows
 * that count names.
 */
const TABS = [Language.gm05, Language.gm06];
const HINTS = [Language.gm09, Language.gm10];

/** Guilds gather, and their members bear one name. */
export class GuildNameView extends FeastMediator<GuildNameViewUI> {
  static readonly NAME = 'GuildNameView';
  static readonly fnId = eOpenRefId.guildMass;
  protected override readonly goneText = '集结已经散了，下回再来';

  init() {
    this.setViewComponent(new GuildNameViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.guildNameActivity;
  }

  override listNotificationInterests() {
    return [
      CmdCode.GuildNameInfo,
      CmdCode.GuildNameBc,
      CmdCode.PlayerDynamicInfoChangeBc,
      CmdCode.GetDynamicActivityInfo,
      CmdCode.PlayerRename,
      CmdCode.GuildInfo,
      CmdCode.GuildChangeBaseInfoBc,
    ];
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.guildName;
    this.drawFeast();
    DressHelper.putModelWithClothes(ui.boxHost, DressProxy.re.shownLook);
    for (const name of TABS) ui.tab.addItem(name);
    ui.tab.selectedIndex = 0;
    ui.tab.onSelect = () => {
      // Back to the top, as the other tab has other rows and the old position means nothing there.
      ui.list.scrollPosition = 0;
      this.draw();
    };
    RPMgr.setNode(ui.btnName, GUILD_NAME_PATH);
  }

  override askServer() {
    GuildNameProxy.re.sendGuildNameInfo();
  }

  override draw() {
    const { ui } = this;
    const { selectedIndex } = ui.tab;
    const isGathering = !selectedIndex;
    ui.lbHint.text = HINTS[selectedIndex]!;
    const { re } = GuildNameProxy;
    // The tasks are built anew on each draw, since a task holds the counts it was made with. Only
    // the rows of the chosen tab stay, ordered by their status.
    ui.list.array = re
      .getTasks()
      .filter(({ type }) => (type === GATHERING) === isGathering)
      .sort((a, b) => claimOrder(a.getStatus()) - claimOrder(b.getStatus()));
    // A function, so that the tasks can be looked up again when it is called. It covers both tabs,
    // not just the visible one, and leaves out rows that the player's name doesn't yet allow him
    // to claim.
    const ready = () => re.getTasks().filter(task => task.getStatus() === net.TaskState.Achieved && re.isWorthy(task));
    drawClaimAll(ui.btnClaimAll, ready, task => re.sendDyGuildNameReward(task.getRef().refId), ui.list);
    this.drawPrefix();
  }

  private drawPrefix() {
    const { lbGuild, lbPrefix, btnName } = this.ui;
    const { prefixName, isNamed } = GuildNameProxy.re;
    const { guildInfoData, powerType } = GuildProxy.re;
    const edit = () => ViewMgr.it.push(GuildNameEditDialog);
    // Without a label the button is hidden, so a call with text alone leaves nothing to tap.
    const show = (text: string, label = '', tap: () => unknown = edit) => {
      lbPrefix.text = text;
      btnName.visible = !!label;
      btnName.label = label;
      btnName.onClick(tap);
    };
    lbGuild.text = guildInfoData ? `${guildInfoData.baseInfo!.name} · ${Language.gm01}` : Language.gm05;
    // The first case that fits wins: no guild, a name that bears the prefix, a prefix not yet
    // borne, no prefix. With the prefix 星光, a player called 小满 gets to the third and sees 星光○○
    // with the button to rename.
    if (!guildInfoData) return show(Language.gm02, '去加入', () => GuildHelper.open());
    if (isNamed) return show(GlobalData.player.nickname);
    if (prefixName) return show(`${prefixName}○○`, '改名');
    const isPresident = powerType === net.CmdMemberType.PRESIDENT;
    // Only the president gets the button, and only while the activity is going; other members just
    // read the text.
    show(Language.gm08.replace('\n', ''), isPresident && this.isGoing ? '定前缀' : '');
  }
}
