/*
 * Ranks guilds or players, with the player's own row below and the first three as dressed figures.
 * askServer has InvestRankMgr filled, and draw takes the rows from there by tab and by phase:
 * while results are shown, isLast turns the whole dialog to the last season. The figures are
 * fetched apart from the rows, and leaders notes whose figure belongs in which place.
 */
import { CmdCode, net } from '@gen/net';
import { InvestRankDialogUI } from '@gen/ui/invest/InvestRankDialogUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { guestLook } from '@/game/view/dress/guestLook';
import { FriendProxy } from '@/game/view/friend/FriendProxy';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { GuildProxy } from '@/game/view/guild/GuildProxy';
import type { Box } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { InvestProxy } from './InvestProxy';
import { EInvestRankType, InvestRankMgr, type InvestRankRowVO } from './InvestRankMgr';
import { InvestRankRewardDialog } from './InvestRankRewardDialog';
import { InvestUtils } from './InvestUtils';

const { InvestGuild, InvestLastGuild, InvestPersonal, InvestLastPersonal } = EInvestRankType;
/**
 * The position is the tab's index, 0 for guilds and 1 for players; InvestMain opens the dialog
 * with such an index.
 */
const TABS = [InvestGuild, InvestPersonal] as const;
const LAST = { [InvestGuild]: InvestLastGuild, [InvestPersonal]: InvestLastPersonal };

/** How guilds and players stand this season; before it begins, how the last one ended. */
export class InvestRankDialog extends BaseTabMediator<InvestRankDialogUI, { tabIndex?: number } | undefined> {
  static readonly NAME = 'InvestRankDialog';

  /**
   * The player's id for each place, 0 for an empty one. It saves needless fetches and tells late
   * replies from current ones.
   */
  private leaders: number[] = [];

  init() {
    this.toDialog();
    this.setViewComponent(new InvestRankDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.InvestRank, CmdCode.InvestInfo];
  }

  override addTabItems() {
    for (const type of TABS) this.tab.addItem(Language.rankNames[type]);
  }

  override onInitUI() {
    const { ui } = this;
    ui.boxEmpty.lbEmpty.text = '还没有人上榜';
    ui.boxEmpty.lbEmptyHint.text = '派驻、清退、捐献都能涨分';
    const show = ({ playerId }: InvestRankRowVO) => FriendUtil.showPlayerDetailView(playerId);
    ui.list.renderHandler = (cell, _, row) => {
      cell.callBack = show;
      cell.setData(row);
    };
    // Given as a function, because the selected tab changes while the dialog is open.
    bindView(ui.btnReward, InvestRankRewardDialog, () => ({ tabIndex: this.tab.selectedIndex }));
    super.onInitUI();
    ui.timer.loop(1000, () => this.tick());
  }

  override askServer() {
    InvestProxy.re.sendInvestRank();
  }

  override onTabChanged() {
    this.draw();
  }

  private get isLast() {
    return InvestProxy.re.getInvestInfoVO().state === net.InvestState.show;
  }

  override draw() {
    const { ui, isLast } = this;
    // An index outside the two tabs falls back to guilds.
    const kind = TABS[this.tab.selectedIndex] ?? InvestGuild;
    const type = isLast ? LAST[kind] : kind;
    const rows = InvestRankMgr.it.getRows(type);
    ui.lbSeason.text = isLast ? '上赛季' : '本赛季';
    ui.list.array = rows;
    ui.boxEmpty.visible = !rows.length;
    // Gets kind and not type, since the own row only needs to know guild or player and asks isLast
    // itself.
    ui.mine.setData(this.ownRow(kind, rows));
    this.drawLeaders(rows);
    this.tick();
  }

  private ownRow(kind: EInvestRankType, rows: readonly InvestRankRowVO[]): InvestRankRowVO {
    const { player } = GlobalData;
    const { re } = InvestProxy;
    const { score, guildScore, guildRank } = re.getInvestInfoVO();
    const { baseInfo } = GuildProxy.re.guildInfoData ?? {};
    const isGuild = kind === InvestGuild;
    // Guild rows are matched by the guild's name, player rows by the player's id.
    const listed = rows.find(row => (isGuild ? row.name === baseInfo?.name : row.playerId === player.playerId));
    // A listed row is shown as it stands, so its rank and score agree with the list above.
    if (listed) return listed;
    const { playerId, nickname, vipLevel } = player;
    // Built only for who isn't listed. In the show phase the score stays blank and the rank is -1;
    // during the season a rank of 0 or none becomes -1 too, through the || at the end.
    return {
      playerId,
      vipLevel: isGuild ? 0 : vipLevel,
      name: isGuild ? (baseInfo?.name ?? '') : nickname,
      groupStr: isGuild ? `会长 ${baseInfo?.presidentName}` : (baseInfo?.name ?? ''),
      resStr: this.isLast ? '' : `${isGuild ? guildScore : score}`,
      rank: (!this.isLast && (isGuild ? guildRank : InvestRankMgr.it.personalRank)) || -1,
      iconSkin: InvestUtils.headSkin(player),
      iconSkin1: InvestUtils.frameSkin(player),
    };
  }

  /** The first three as they are dressed today. */
  private drawLeaders(rows: readonly InvestRankRowVO[]) {
    const { boxModel1, boxModel2, boxModel3, lbName1, lbName2, lbName3 } = this.ui;
    const names = [lbName1, lbName2, lbName3];
    for (const [i, box] of [boxModel1, boxModel2, boxModel3].entries()) {
      names[i]!.text = rows[i]?.name ?? '';
      const playerId = rows[i]?.playerId ?? 0;
      // draw runs again on replies and changes of tab; without this check the same figure would be
      // fetched and built anew each time.
      if (playerId === this.leaders[i]) continue;
      // Noted before the fetch, so that dress can compare once the reply is here.
      this.leaders[i] = playerId;
      // Emptied at once, so that the former figure doesn't stand over a new name while the next
      // one loads.
      box.removeChildren();
      if (playerId) this.dress(box, i, playerId);
    }
  }

  private async dress(box: Box, place: number, playerId: number) {
    const { look } = await FriendProxy.re.requestPlayer(playerId);
    // If player 11 is still being fetched for place 0 when a change of tab puts 22 there,
    // leaders[0] is 22 and the reply for 11 is dropped. A reply that comes after the dialog has
    // shut is dropped as well.
    if (!this.isShut && this.leaders[place] === playerId)
      DressHelper.putModelWithClothes(box, guestLook(look.clothingRefId));
  }

  private tick() {
    // While the last season is shown, endTime is when the new one begins, hence the two wordings
    // below.
    const left = InvestProxy.re.getInvestInfoVO().endTime - TimerUtils.serverTime;
    this.ui.lbTime.text = `${this.isLast ? '新赛季' : '赛季剩余'} ${TimerUtils.countDown(left)}`;
  }
}
