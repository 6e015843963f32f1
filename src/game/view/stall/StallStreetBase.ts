/*
 * Draws a street with up to five stalls above a panel for the player's own stall in that market.
 * Subclasses supply the streets, the stalls, the look of the page and the search, while this class
 * arranges them and keeps them up to date. Choosing a street draws at once and then asks the
 * server. A timer runs each second to refresh the takings and to ask again when some stall's time
 * is over, and a slower one lets the player's own stall speak. `turnsAt` ties drawing to asking:
 * each drawing sets it, and the tick uses it up.
 */
import type { StallStreetViewUI } from '@gen/ui/stall/StallStreetViewUI';
import { eCURRENCY_INITIAL_TYPE, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { StallLineRefMgr } from '@/data/ref/StallRefs';
import { bindView } from '@/game/view/common/bindView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import type { View } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { pick } from '@/qj/util/chance';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import type { PitchVO, StallShopInfoItem } from './item/StallShopInfoItem';
import { RPStallPath } from './RPStallCtrl';
import { StallCustomers } from './StallCustomers';
import { StallHistoryView } from './StallHistoryView';
import { StallProxy } from './StallProxy';
import { waresOf } from './stallPictures';
import { type Pitch, pitchOf } from './stallRules';
import { takeTakings } from './takeTakings';

interface Street {
  refId: number;
  name: string;
  desc: string;
  isFree: boolean;
}

const SECOND = 1000;
const SPEAKS_MS = 9000;
/** Then the names behind the bubble can be read again. */
const HUSHES_MS = 4500;
/** It covers the awning, and nobody who strolls behind the stall. */
const BUBBLE = { up: 196, x: 16, y: 6 };

/** Where the stalls of a street stand, the best one last. */
type StreetPage = View & Record<'pitch1' | 'pitch2' | 'pitch3' | 'pitch4' | 'pitch5', StallShopInfoItem>;

/** A street with five stalls, and the player's own one below: in the city's markets and in that of all towns. */
export abstract class StallStreetBase<Args = undefined> extends BaseMediator<StallStreetViewUI, Args> {
  protected street = 0;
  private shownPage?: StreetPage;
  /** The player's own stall in the street, which speaks when it comes into sight; 0 for none. */
  private speaker?: number;
  /** When a keeper's time is over next, or he may be attacked again. */
  private turnsAt = Number.POSITIVE_INFINITY;

  protected abstract get areaId(): number;
  protected abstract get streets(): Street[];
  protected abstract get pageType(): new () => StreetPage;
  /** The stalls of the street, once the server has told of them. */
  protected abstract get pitches(): PitchVO[];
  /** Asks for the street. */
  protected abstract find(): unknown;

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    const own = this.team && pitchOf(this.team.stallRefId);
    // A street that is already set stays. Otherwise it is the one with the player's stall, or the
    // first of the market.
    this.street ||= own?.streetId ?? this.streets[0]!.refId;
    ui.imgCoin.skin = new ItemVO(eCURRENCY_INITIAL_TYPE.STALL_ITEM).getItemIcon();
    ui.listStreet.onSelect = (_, { refId }) => this.goTo(refId);
    UIHelper.bindClick(ui.btnTips, () => UIHelper.showSysDescView(eSystemType.Stall));
    bindView(ui.btnHistory, StallHistoryView);
    // `canOpenIn` tells the reason itself, so the search simply doesn't start if it refuses.
    UIHelper.bindClick(ui.btnFind, () => StallProxy.re.canOpenIn(this.areaId) && this.find());
    UIHelper.bindClick(ui.btnTake, () =>
      this.team ? takeTakings(this.team) : UIHelper.showTips('你在这儿还没有摊，先占一个'),
    );
    RPMgr.setNode(ui.btnHistory, RPStallPath.historyPath());
    RPMgr.setNode(ui.btnTake, RPStallPath.closedPath(this.areaId));
    new StallCustomers(ui.boxFolk, ui.boxWords);
    ui.timer.loop(SECOND, this.tick);
    // With a line every 9 s that is hushed after 4.5 s, the bubble is there about half of the
    // time.
    ui.timer.loop(SPEAKS_MS, this.speak);
  }

  /** Whoever has attacked meanwhile is marked. */
  override askServer(): unknown {
    return StallProxy.re.sendStallEnemy();
  }

  protected get team() {
    return StallProxy.re.getTeamIn(this.areaId);
  }

  private get nodes() {
    // The page is built anew only when the street needs another class; streets that share one
    // reuse the nodes. At first there is no page, which fails the test as well.
    if (!(this.shownPage instanceof this.pageType)) {
      this.shownPage?.destroy();
      this.shownPage = this.ui.boxPage.addChild(new this.pageType());
    }
    const { pitch1, pitch2, pitch3, pitch4, pitch5 } = this.shownPage!;
    return [pitch1, pitch2, pitch3, pitch4, pitch5];
  }

  protected goTo(refId: number) {
    if (this.street === refId) return;
    this.street = refId;
    // Drawing comes before asking, so the new street is marked at once and not only after the
    // answer.
    this.draw();
    this.askServer();
  }

  override draw() {
    const { ui } = this;
    const { streets } = this;
    ui.listStreet.array = streets.map(street => ({ ...street, isOn: street.refId === this.street }));
    this.drawPitches();
    this.drawOwn(streets.find(({ refId }) => refId === this.street)!);
  }

  /** The player's own stall stands in front. */
  private drawPitches() {
    const { pitches } = this;
    const turns = pitches.flatMap(({ endTime, safeUntil }) => [endTime, safeUntil]);
    // Only moments still to come count: at 1000, the times 900, 1500 and 1200 give 1200. Without
    // any the result is Infinity, and the tick doesn't ask.
    this.turnsAt = Math.min(...turns.filter(time => time > TimerUtils.serverTime));
    const own = pitches.findIndex(({ isOwn }) => isOwn);
    // Read before the stalls are moved, because `own` is a place in the old order.
    const speaker = pitches[own]?.pitch.id ?? 0;
    // With five stalls and the own one second, the order a, b, c, d, e becomes a, c, d, e, b,
    // which puts it on `pitch5`. This changes the array itself, so `pitches` must return a new one
    // at each call.
    if (own >= 0) pitches.push(...pitches.splice(own, 1));
    for (const [i, node] of this.nodes.entries()) {
      const vo = pitches[i];
      node.visible = !!vo;
      if (vo) node.setData(vo);
    }
    // Redraws happen often, and without this each would start another line. At first `speaker` is
    // undefined and not 0, so `speak` also runs where there is no own stall, and hides the bubble.
    if (speaker === this.speaker) return;
    this.speaker = speaker;
    this.speak();
  }

  private drawOwn({ desc, name }: Street) {
    const { ui, team } = this;
    ui.boxMine.visible = !!team;
    ui.boxNone.visible = !team;
    // The button is only grey: a click on it tells the player that he needs a stall first.
    ui.btnTake.gray = !team;
    ui.lbMarket.text = name;
    ui.lbDesc.text = `${desc}\n你在这儿还没有摊。点一个空摊，派六位伙伴去看着。`;
    if (!team) return;
    const { level } = pitchOf(team.stallRefId)!;
    ui.lbLevel.text = StringUtil.format(Language.y131, level);
    ui.lbRate.text = `${team.income}/${Language.p159}`;
    const isOpen = StallProxy.re.isOpen(team);
    ui.btnTake.label = isOpen ? '收取收益' : '收摊';
    // When the countdown ends the panel is drawn again, now with the label and text for a closed
    // stall.
    if (isOpen) ui.lbLeft.setData(team.endTime!, '{0}', () => this.draw());
    else ui.lbLeft.text = '可收摊';
    ui.lbPower.text = `${Language.p411} ${MathUtil.brief(team.power)}`;
    ui.listGuard.array = team.talentRefId;
    this.drawTakings();
  }

  private readonly drawTakings = () => {
    const { team, ui } = this;
    if (team) ui.lbTakings.text = StallProxy.re.getTakings(team).toLocaleString('en');
  };

  private readonly tick = () => {
    this.drawTakings();
    if (TimerUtils.serverTime < this.turnsAt) return;
    // Cleared before asking, or each further tick would ask again until an answer is drawn.
    this.turnsAt = Number.POSITIVE_INFINITY;
    this.askServer();
  };

  /** Now and then somebody says something from behind his counter. */
  private readonly speak = () => {
    const { ui, nodes } = this;
    const own = this.pitches.find(({ isOwn }) => isOwn);
    ui.imgBubble.visible = ui.lbSpeech.visible = !!own;
    if (!own) return;
    const { id }: Pitch = own.pitch;
    const { x, y } = nodes.at(-1)!;
    ui.lbSpeech.text = pick(StallLineRefMgr.it.getLines('guard', waresOf(id)))!;
    // The bubble is centred over the stall, its lower edge 196 above the stall's `y`. With `y` at
    // 700 and a height of 60 its top is at 444.
    ui.imgBubble.position.set(x - ui.imgBubble.width / 2, y - BUBBLE.up - ui.imgBubble.height);
    ui.lbSpeech.position.set(ui.imgBubble.x + BUBBLE.x, ui.imgBubble.y + BUBBLE.y);
    ui.timer.once(HUSHES_MS, this.hush);
  };

  private readonly hush = () => {
    this.ui.imgBubble.visible = this.ui.lbSpeech.visible = false;
  };
}
