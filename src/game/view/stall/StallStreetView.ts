/*
 * Fills the street view with the markets of the city, one street being one page of the server's
 * list. The market comes from the window's argument, and stalls and free streets come from the
 * page that StallProxy holds. That page may still belong to another market or street, so it is
 * compared with the present one before use. Messages redraw the view, and one about the player's
 * teams also fetches the page again.
 */
import { CmdCode, net } from '@gen/net';
import { StallStreetInfoView1UI } from '@gen/ui/stall/StallStreetInfoView1UI';
import { StallStreetInfoView2UI } from '@gen/ui/stall/StallStreetInfoView2UI';
import { StallStreetInfoView3UI } from '@gen/ui/stall/StallStreetInfoView3UI';
import { StallStreetInfoViewUI } from '@gen/ui/stall/StallStreetInfoViewUI';
import { StallStreetViewUI } from '@gen/ui/stall/StallStreetViewUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { StallAreaRefMgr, StallStreetRefMgr } from '@/data/ref/StallRefs';
import { bindView } from '@/game/view/common/bindView';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { Notification } from '@/qj/facade/Notification';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { PitchVO } from './item/StallShopInfoItem';
import { StallDetailsView } from './StallDetailsView';
import { StallProxy } from './StallProxy';
import { StallRankNewView } from './StallRankNewView';
import { StallStreetBase } from './StallStreetBase';
import { streetPicture } from './stallPictures';
import { pitchOf } from './stallRules';

/** The streets of a market look each another way. */
const PAGES = [StallStreetInfoViewUI, StallStreetInfoView1UI, StallStreetInfoView2UI, StallStreetInfoView3UI];

/** A market of the city, a street at a time. */
export class StallStreetView extends StallStreetBase<[arenaId: number]> {
  static readonly NAME = 'StallStreetView';

  init() {
    this._atlasNames = ['folk'];
    this.setViewComponent(new StallStreetViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.StallPageInfo, CmdCode.StallTeamBc, CmdCode.StallEnemy];
  }

  override handleNotification(news: Notification) {
    // Only news of the teams asks again. Asking on `StallPageInfo` too would let each answer call
    // for the next.
    if (news.getName() === CmdCode.StallTeamBc) this.askServer();
    this.draw();
  }

  override onInitUI() {
    super.onInitUI();
    const { ui } = this;
    ui.imgStreet.skin = streetPicture();
    bindView(ui.btnRank, StallRankNewView, () => ({ index: 0, rankType: net.CmdRankType.stallRank }));
    this.setTitle(StallAreaRefMgr.it.getStallAreaRefById(this.areaId)!.name);
  }

  protected get areaId() {
    return this.getArgs()[0];
  }

  private get page() {
    const { page } = StallProxy.re;
    // The proxy keeps the last page of any market, so one from elsewhere counts as not yet loaded.
    return page?.stallArenaRefId === this.areaId ? page : undefined;
  }

  protected get streets() {
    // Until the page has come no street is marked as free.
    const free = this.page?.recommendStreetRefId ?? [];
    return StallStreetRefMgr.it
      .getStreetsOfArea(this.areaId)
      .map(street => ({ ...street, isFree: free.includes(street.refId) }));
  }

  protected get pitches(): PitchVO[] {
    const infos = this.page?.infos ?? [];
    // After a change of street the old page is still held until the answer comes. Its first stall
    // gives that away, and the street stays empty meanwhile instead of showing the wrong stalls.
    if (pitchOf(infos[0]?.stallRefId ?? 0)?.streetId !== this.street) return [];
    // Each call builds a new array, which the base class may reorder. `life` comes in hundredths,
    // so 80 becomes 0.8. The guild must be set for the note, or two players without one would pass
    // as members of the same.
    return infos.map(({ stallRefId, playerId, life, showTime, ...info }) => ({
      pitch: pitchOf(stallRefId)!,
      playerId,
      playerName: info.playerName,
      playerPersonality: info.playerPersonality,
      note: info.guildId && info.guildId === GlobalData.player.guildId ? '自家人' : '',
      life: life / 100,
      isOwn: playerId === GlobalData.player.playerId,
      safeUntil: showTime,
      endTime: info.endTime,
    }));
  }

  /** The place of the street among those of its market. */
  private get nth() {
    return StallStreetRefMgr.it.getStreetsOfArea(this.areaId).findIndex(({ refId }) => refId === this.street);
  }

  protected get pageType() {
    // The looks repeat after four streets: the fifth has `nth` 4, and 4 % 4 = 0 gives the first
    // again.
    return PAGES[this.nth % PAGES.length]!;
  }

  override async askServer() {
    // Not awaited, so the enemies and the page are asked for side by side.
    super.askServer();
    // The server counts pages from 1, `nth` from 0: the third street is page 3.
    await StallProxy.re.sendStallPageInfo(this.areaId, this.nth + 1);
  }

  override draw() {
    super.draw();
    const { imgTime, lbTime } = this.ui;
    const addition = this.page?.addition ?? 0;
    // Without an addition, or before the page is there, picture and text are both hidden.
    imgTime.visible = lbTime.visible = addition > 0;
    lbTime.text = `今天赶集+${addition}%`;
  }

  protected async find() {
    const info = await StallProxy.re.sendStallSearch(this.areaId);
    if (!info) return UIHelper.showTips(Language.p726);
    // The street changes first, so the stall that was found also stands in the view behind its
    // window. If it is already the street shown, `goTo` does nothing.
    this.goTo(pitchOf(info.stallRefId)!.streetId);
    return ViewMgr.it.push(StallDetailsView, info.stallRefId);
  }
}
