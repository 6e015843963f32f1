import { CmdCode, type net } from '@gen/net';
import { GuildFeastMnaorTableUI } from '@gen/ui/guildFeast/scene/GuildFeastMnaorTableUI';
import { ManorGuildFeastViewUI } from '@gen/ui/manor/ManorGuildFeastViewUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { GuildFeastRefMgr } from '@/data/ref/GuildFeastRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { GuildMediator } from '@/game/view/guild/GuildMediator';
import { showReward } from '@/game/view/item/showReward';
import { ManorProxy } from '@/game/view/manor/ManorProxy';
import { Image } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { BaseUIScript } from '@/qj/window/BaseUIScript';
import { GuildFeastFireworks } from './GuildFeastFireworks';
import { GuildFeastProxy } from './GuildFeastProxy';
import { GuildFeastRank } from './GuildFeastRank';
import { GuildFeastFoodBubble } from './scene/GuildFeastFoodBubble';

const YARD = 1;
/** So near that the yard is as wide as a phone. */
const ZOOM = 1.15;
const SHOW_MS = 4000;
const LOOK_MS = 20_000;
/** Where the tables stand, back to front. */
const TABLES = [
  [1.45, 1.45],
  [4.2, 1.45],
  [1.45, 4.2],
  [6.95, 1.45],
  [1.45, 6.95],
  [6.95, 4.2],
  [4.2, 6.95],
  [6.95, 6.95],
] as const;
const CLOTHS = 4;
/** The carpet and the lamps of the evening, and the cell where their picture ends. */
const COURT = { skin: 'ui/guildFeast/court.png', width: 1040, height: 860 };
const COURT_FOOT = { x: 9, y: 9 };
/** The first ones have a table each. The player finds a free place. */
const GUESTS = 'maid courier violet host pink sport nerd gold royal silver waiter boss chef'.split(' ');

/** The feast in the host's yard. His furniture has gone into the house for the evening. */
export class ManorGuildFeastView extends GuildMediator<ManorGuildFeastViewUI> {
  static readonly NAME = 'ManorGuildFeastView';
  static readonly fnId = eOpenRefId.guildFeast;

  override _atlasNames = ['manor', 'guildFeast', 'folk'];

  private manor!: net.CmdManorVO;

  override async prepare() {
    this.manor = await ManorProxy.re.sendVisit(this.feast.host!.playerId);
  }

  private get feast() {
    return GuildFeastProxy.re.getGuildFeastVO()!.info;
  }

  init() {
    this.setViewComponent(new ManorGuildFeastViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.GuildFeastInfo, CmdCode.GuildFeastChangeBc, CmdCode.GuildFeastRank];
  }

  override handleNotification(notification: Notification) {
    if (!GuildFeastProxy.re.getGuildFeastVO()) return this.destroy();
    const name = notification.getName();
    if (name === CmdCode.GuildFeastRank) return this.seatGuests();
    // Somebody has eaten or set off fireworks: he is a guest, too.
    if (name === CmdCode.GuildFeastChangeBc) GuildFeastProxy.re.sendGuildFeastRankReq();
    this.lookUp();
  }

  override onInitUI() {
    const { ui } = this;
    const { host, endTime } = this.feast;
    const { areaIds, furniture } = this.manor;
    ui.lbHost.text = `${host!.nickname}家的院子`;
    ui.listGuest.onSelect = (_, { playerId }) => FriendUtil.showPlayerDetailView(playerId);
    bindView(ui.btnRank, GuildFeastRank);
    bindView(ui.btnFireworks, GuildFeastFireworks);
    ui.map.showsLocks = false;
    ui.map.show({ areaIds, furniture: furniture.filter(({ areaId }) => areaId !== YARD) });
    ui.map.focus(YARD, ui.height * 0.1, ZOOM);
    ui.map.dim();
    ui.map.stand(Object.assign(new Image(), COURT), YARD, COURT_FOOT);
    this.layTables();
    ui.timer.loop(LOOK_MS, () => GuildFeastProxy.re.sendGuildFeastInfoReq());
    this.lookUp();
    // It may be over already.
    ui.lbTime.setData(endTime, `${Language.m69}{0}`, () => {
      this.destroy();
      UIHelper.showTips(Language.m50);
    });
  }

  override askServer() {
    GuildFeastProxy.re.sendGuildFeastRankReq();
  }

  private seatGuests() {
    const { ranks } = GuildFeastProxy.re;
    this.ui.listGuest.array = ranks.map(({ baseInfo }) => baseInfo!);
    this.ui.lbNobody.visible = !ranks.length;
  }

  private layTables() {
    for (const [i, food] of GuildFeastRefMgr.it.getFoodRefs().entries()) {
      const table = new GuildFeastMnaorTableUI();
      const [x, y] = TABLES[i]!;
      table.scale.set(1 / ZOOM);
      table.imgTable.skin = `guildFeast/table-${i % CLOTHS}`;
      for (const [seat, guest] of [table.imgBehind, table.imgBefore].entries()) {
        const name = GUESTS[i + seat * TABLES.length];
        if (name) guest.skin = `folk/${name}`;
        // Whoever sits before a table looks towards the others, and hides nobody.
        if (i % 2) guest.x = table.width - guest.x - guest.width;
      }
      this.ui.map.stand(table, YARD, { x, y });
      BaseUIScript.regScript(table.bubble, GuildFeastFoodBubble).flush(food);
    }
  }

  /** Fireworks are for everybody who is here. */
  private async lookUp() {
    if (!GuildFeastProxy.re.hasFireworks) return;
    const { fireworks } = this.ui;
    fireworks.start();
    fireworks.timer.once(SHOW_MS, fireworks.stop);
    showReward((await GuildFeastProxy.re.sendGuildFeastWatchReq()).reward);
  }
}
