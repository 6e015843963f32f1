/*
 * Paints the guild's court from the data in the proxies and sends each click to the screen behind
 * it. onInitUI binds most clicks and red points once, while draw runs on each notification
 * listened for and rebuilds texts, houses and peddlers from the current data. Nothing is drawn
 * until the guild's info is there. A broadcast that carries a new level also opens the level-up
 * dialog, if the court is the topmost full view.
 */
import { CmdCode, net } from '@gen/net';
import { GuildMainViewUI } from '@gen/ui/guild/GuildMainViewUI';
import { eOpenRefId, eSystemType, eGetWayType as Way } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { GuildPeddlerRefMgr } from '@/data/ref/GuildPeddlerRefMgr';
import { ChatUtils } from '@/game/view/chat/ChatUtils';
import { RPChatPath } from '@/game/view/chat/chatCtrl';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { GuildBargainProxy } from '@/game/view/guildBargain/GuildBargainProxy';
import { openGuildBargain } from '@/game/view/guildBargain/openGuildBargain';
import { feastFact } from '@/game/view/guildFeast/feastFact';
import { GuildMassProxy } from '@/game/view/guildName/GuildMassProxy';
import { openGuildNight } from '@/game/view/guildNoctivagant/openGuildNight';
import { type ClickEvent, type Image, type Label, wantsStillness } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { GuildBuildBoxShowVO } from './GuildBuildBoxShowVO';
import { GuildConst } from './GuildConst';
import { GuildHallDialog } from './GuildHallDialog';
import { GuildHelper } from './GuildHelper';
import { GuildLevelUpDialog } from './GuildLevelUpDialog';
import { GuildListDialog } from './GuildListDialog';
import { GuildMainShowVO, hallOf } from './GuildMainShowVO';
import { GuildMediator } from './GuildMediator';
import { GuildProxy } from './GuildProxy';
import { GuildTechnologyDialog } from './GuildTechnologyDialog';
import { hasWork } from './guildCtrlFn';
import { GuildFolkScript } from './script/GuildFolkScript';
import { nextDoor, trialLevel } from './trial';

/**
 * The place of GuildMemberListView among the tabs of GuildHallDialog, counted from zero. It must
 * change with the order there.
 */
const MEMBERS = 1;
/**
 * The chat is opened by tab position, so it is looked up from the channel list and not written
 * down. A list without the guild channel would give -1.
 */
const GUILD_CHAT = ChatUtils.chatChannels.findIndex(([channel]) => channel === net.ChatChannel.Guild);
/** The hall grows with each level. */
const HALL = { scale: 0.76, growth: 0.02 };

/**
 * Takes the way now and the event later, so the result can be handed over directly as a click
 * handler.
 */
const jump = (way: Way) => (event: ClickEvent) => GetWayMgr.it.pushMediatorOfIdWithoutArgs(way, event);
/**
 * The houses put this before their own fact with ||: a text tells when the feature opens, and an
 * empty one lets the fact through.
 */
const opensAt = (fnId: number) => OpenMgr.it.opensAt(fnId);
/**
 * checkTipsOpen gets the event as well, and the dialog is pushed only if it answers yes.
 */
const openTechnology = (event: ClickEvent) => {
  if (OpenMgr.it.checkTipsOpen(eOpenRefId.guildTechnology, event)) ViewMgr.it.push(GuildTechnologyDialog);
};

/** The guild's court: a house for all that its people do together. */
export class GuildMainView extends GuildMediator<GuildMainViewUI> {
  static readonly NAME = 'GuildMainView';
  static readonly fnId = eOpenRefId.guild;

  init() {
    this._atlasNames = ['folk'];
    this.setViewComponent(new GuildMainViewUI());
  }

  override listNotificationInterests() {
    return [
      CmdCode.GuildInfo,
      CmdCode.GuildChangeBaseInfoBc,
      CmdCode.GuildExit,
      CmdCode.GuildExitBc,
      CmdCode.GuildConstructInfo,
      CmdCode.GuildConstruct,
      CmdCode.GuildConstructBoxReward,
      CmdCode.GuildBargainList,
      CmdCode.GuildBossList,
      CmdCode.GuildBossUpdateBc,
      CmdCode.GuildFeastInfo,
      CmdCode.GuildSkillLevelUp,
      CmdCode.GuildSkillLevelUpBc,
    ];
  }

  override handleNotification(notification: Notification) {
    this.draw();
    // All other news ends with the redraw above.
    if (notification.getName() !== CmdCode.GuildChangeBaseInfoBc) return;
    const { level } = notification.getBody<net.CmdGuildChangeBaseInfoBC>().guildOptInfo!;
    // Somebody in the middle of a fight finds the new hall when he comes back.
    const isHere = ViewMgr.it.views.findLast(view => !view.isDialog) === this;
    // The broadcast also covers changes other than the level, and then level is empty. Dialogs are
    // skipped in the search for the topmost view, so one lying over the court doesn't hold this
    // back.
    if (level && isHere) ViewMgr.it.push(GuildLevelUpDialog, level);
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.guild;
    for (const node of [ui.boxCard, ui.boxBulletin]) bindView(node, GuildHallDialog);
    // Opens the same dialog as the card, but at the members' tab.
    bindView(ui.btnMembers, GuildHallDialog, () => ({ tabIndex: MEMBERS }));
    bindView(ui.btnGuilds, GuildListDialog);
    ui.btnChat.onClick(event => GetWayMgr.it.pushMediatorOfId(Way.Chat, { tabIndex: GUILD_CHAT }, event));
    UIHelper.bindClick(ui.boxPublicity, jump(Way.guildPublicity));
    ui.btnBuild.onClick(jump(Way.GUILD_INS));
    RPMgr.setNode(ui.hall.boxPlate, GuildConst.HALL_RED_POINT_PATH);
    // The button and the yard lead to the same place, so both carry the same red point.
    for (const node of [ui.btnBuild, ui.yard.boxPlate]) RPMgr.setNode(node, GuildConst.BUILD_RED_POINT_PATH);
    RPMgr.setNode(ui.gate.boxPlate, GuildConst.TRIAL_RED_POINT_PATH);
    RPMgr.setNode(ui.workshop.boxPlate, GuildConst.TECHNOLOGY_RED_POINT_PATH);
    RPMgr.setNode(ui.bank.boxPlate, GuildConst.GuildInvestPath);
    RPMgr.setNode(ui.pavilion.boxPlate, GuildConst.GuildFeastRPPath);
    UIHelper.bindClick(ui.btnName, jump(Way.guildName));
    RPMgr.setNode(ui.btnName, RPPathMgr.prePath(eOpenRefId.guildMass));
    UIHelper.bindClick(ui.btnNight, openGuildNight);
    RPMgr.setNode(ui.btnNight, GuildConst.NOCTIVAGANT_RED_POINT_PATH);
    RPMgr.setNode(ui.btnChat, RPChatPath.channel(net.ChatChannel.Guild));
    // For a player who wants stillness the folk are never set going.
    if (!wantsStillness()) ui.boxCourt.getComponent(GuildFolkScript)!.start();
  }

  override askServer() {
    GuildProxy.re.sendGuildInfoReqMsg();
  }

  private drawPeddlers() {
    const { boxGuildBargain1, boxGuildBargain2 } = this.ui;
    // The position ties things together: peddler 0 gets the first box and activity 0, peddler 1
    // the second. There are two boxes, so a third ref would find none.
    const visits = [boxGuildBargain1, boxGuildBargain2];
    for (const [i, { name, folk }] of GuildPeddlerRefMgr.it.getRefs().entries()) {
      const box = visits[i]!;
      const picture = box.find<Image>('imgEntry')!;
      picture.skin = `${folk}-b`;
      // A peddler without an activity stays in his place, only grey.
      picture.gray = !GuildBargainProxy.re.activity[i];
      box.find<Label>('lbEntry')!.text = name;
      UIHelper.bindClick(box, openGuildBargain);
    }
    RPMgr.setNode(boxGuildBargain1, GuildConst.GuildHaggleRPPath1);
    RPMgr.setNode(boxGuildBargain2, GuildConst.GuildHaggleRPPath2);
  }

  override draw() {
    const { ui } = this;
    const { guildInfoData } = GuildProxy.re;
    // Leaves the screen as it is while there is no guild data, for instance when news comes after
    // the player has left.
    if (!guildInfoData) return;
    // Building today isn't enough: as long as hasWork finds something, the button stays yellow.
    const isDone = guildInfoData.isConstruct && !hasWork();
    ui.btnBuild.skin = isDone ? 'btn-grey' : 'btn-yellow';
    // A chest that is ready goes before the day's building in the label.
    ui.btnBuild.label = isDone ? '已建设' : GuildBuildBoxShowVO.current().hasReady ? '开宝箱' : '今日建设';
    const guild = new GuildMainShowVO(guildInfoData);
    const { name, level, presidentName } = guild.base;
    ui.imgBadge.skin = ui.imgRoof.skin = guild.badge;
    ui.lbName.text = name;
    ui.lbLevel.text = `${level}级`;
    // The pair is text first, then the part from 0 to 1. With 50 of 200 gained, the label reads
    // 50/200 and the bar stands at 0.25.
    [ui.barExp.label, ui.barExp.value] = guild.progress;
    ui.lbMembers.text = guild.members;
    ui.lbSupplies.text = MathUtil.brief(guildInfoData.guildSupplies);
    ui.lbAuthor.text = `会长 ${presidentName}`;
    // Line breaks become spaces so that the bulletin runs on as one line of text. An empty one
    // falls back to the standard text.
    ui.lbBulletin.text = guildInfoData.bulletin.replaceAll('\n', ' ') || Language.p647;
    this.drawHouses(level);
    ui.btnName.visible = GuildMassProxy.re.isOpen;
    this.drawPeddlers();
  }

  private drawHouses(level: number) {
    const { ui } = this;
    // What the smaller houses share. It is spread first in each, so a key named after it wins,
    // such as the pavilion's scale or the stall's plate.
    const place = { scale: 0.74, plate: 64, fact: '' };
    const openHall = () => ViewMgr.it.push(GuildHallDialog);
    // At level 5 the scale is 0.76 + 0.02 * 5 = 0.86 and the picture is hall-2. The scale grows
    // with each level, the picture only every third one, up to the fourth.
    ui.hall.setData({
      skin: hallOf(level),
      name: '商会大厅',
      fact: `${level}级`,
      scale: HALL.scale + HALL.growth * level,
      plate: 96,
      open: openHall,
    });
    const skills = GuildProxy.re.technology.guildTechnologyInfoData;
    // Once open, the fact is the sum of all skill levels: 2 and 3 read as 5. The sum starts at 0,
    // so an empty list is fine too.
    ui.workshop.setData({
      ...place,
      skin: 'ui/guild/workshop.png',
      name: '科技工坊',
      fact: opensAt(eOpenRefId.guildTechnology) || `${skills.reduce((sum, skill) => sum + skill.level, 0)}级`,
      open: openTechnology,
    });
    ui.bank.setData({
      ...place,
      skin: 'ui/guild/bank.png',
      name: '投资行',
      fact: opensAt(eOpenRefId.Invest),
      open: jump(Way.Invest),
    });
    ui.pavilion.setData({
      ...place,
      skin: 'ui/guild/pavilion.png',
      name: '宴会亭',
      fact: opensAt(eOpenRefId.guildFeast) || feastFact(),
      scale: 0.84,
      open: jump(Way.GuildFeastUserItem),
    });
    // A part of the whole, expected from 0 to 1. At 0.4 the yard shows picture 1 and 40%, from 0.5
    // picture 2, and only at 1 picture 3.
    const { passed } = GuildBuildBoxShowVO.current();
    ui.yard.setData({
      ...place,
      skin: `ui/guild/yard-${1 + Math.floor(passed * 2)}.png`,
      name: '建设工地',
      fact: `${Math.floor(passed * 100)}%`,
      open: jump(Way.GUILD_INS),
    });
    // The first that applies is the gate's fact: when the feature opens, the guild level still
    // needed, the number of the next door, or that all are passed.
    const door = nextDoor();
    ui.gate.setData({
      ...place,
      skin: 'ui/guild/gate.png',
      name: '试炼之门',
      fact:
        opensAt(eOpenRefId.guildTrial) ||
        (level < trialLevel() ? `${trialLevel()}级开启` : door ? `第${door.refId}关` : '全通'),
      // openTrial checks the feature and the guild level again, so a click on a closed gate ends
      // in a tip.
      open: event => GuildHelper.openTrial(event),
    });
    ui.stall.setData({ ...place, skin: 'ui/guild/stall.png', name: '商会铺子', plate: 60, open: jump(Way.Guild_Shop) });
  }
}
