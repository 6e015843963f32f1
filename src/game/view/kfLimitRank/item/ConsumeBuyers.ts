import { GlobalData } from '@/data/GlobalData';
import { PathUtil } from '@/data/PathUtil';
import type { KfRankEntryVO, KfRankInfoVO } from '@/game/view/kfChallengeRank/KfRankInfoVO';
import { headOf } from '@/game/view/race/headOf';
import { Box, Image, Label } from '@/qj/engine';
import { ParcelPile } from './ParcelPile';

/** Soles of the three who lead, and of the player, or of the fourth when he is among them; and how high above them a pile begins. */
const SPOTS = [
  { x: 414, y: 608, carry: 158 },
  { x: 254, y: 616, carry: 154 },
  { x: 576, y: 616, carry: 154 },
  { x: 92, y: 622, carry: 158 },
];
const FIGURE = { width: 68, height: 168 };
const PLATE = { width: 156, height: 42 };
/** What the first carries; the others have their share of it. */
const MOST = 7;
/** The last one stands below an icon. */
const ROOM = 4;

const shareOf = (value: number, best: number) => (value > 0 ? Math.max(Math.round((value / best) * MOST), 1) : 0);

/** Those who have spent most, and the player, each with a pile as high as his score. */
export class ConsumeBuyers extends Box {
  override mouseEnabled = false;

  /** The atlas with what they carry. */
  carried = '';

  /** Where the player stands. */
  private own = SPOTS.length - 1;

  private readonly buyers = SPOTS.map(({ x, y, carry }, i) => {
    const figure = this.addChild(Object.assign(new Image(), FIGURE));
    figure.position.set(x - FIGURE.width / 2, y - FIGURE.height);
    const pile = this.addChild(new ParcelPile());
    pile.position.set(x, y - carry);
    const plate = this.addChild(Object.assign(new Image(), PLATE, { skin: i < 3 ? 'plate' : 'plate-dark' }));
    plate.position.set(x - PLATE.width / 2 + 4, y + 6);
    const name = new Label();
    const color = i < 3 ? '#5A3220' : '#FFE08A';
    Object.assign(name, {
      style: 'caption',
      color,
      x: i < 3 ? 28 : 6,
      width: i < 3 ? 122 : 144,
      height: 38,
      align: 'center',
    });
    plate.addChild(name);
    if (i < 3) this.addMedal(plate, i + 1);
    return { figure, pile, plate, name };
  });

  private addMedal(plate: Image, rank: number) {
    plate.addChild(
      Object.assign(new Image(), { skin: `activity/medal-${rank}`, x: -14, y: -8, width: 46, height: 51 }),
    );
    const place = { style: 'itemCount', text: String(rank), x: -14, y: -5, width: 46, height: 38, align: 'center' };
    plate.addChild(Object.assign(new Label(), place));
  }

  setData({ personList, selfPersonInfo: me }: KfRankInfoVO) {
    const best = Math.max(personList[0]?.value ?? 0, 1);
    const last = this.buyers.length - 1;
    const isAhead = !!me && me.rank > 0 && me.rank <= last;
    this.own = isAhead ? me.rank - 1 : last;
    for (const [i, buyer] of this.buyers.entries()) {
      const isMe = i === this.own;
      const entry = i === last && !isAhead ? me : personList[i];
      const { figure, pile, plate, name } = buyer;
      const isThere = isMe || !!entry;
      figure.visible = pile.visible = plate.visible = isThere;
      if (!isThere) continue;
      figure.skin = PathUtil.getFigureUrl(
        headOf(isMe ? GlobalData.player.playerPersonality : entry!.data.playerPersonality),
      );
      const count = shareOf(entry?.value ?? 0, best);
      pile.setData(this.carried, i === last ? Math.min(count, ROOM) : count, i);
      name.text = isMe && i === last ? placeOf(entry) : (entry?.data.name ?? '');
    }
  }

  /** The player has bought one more. */
  drop() {
    this.buyers[this.own]!.pile.drop();
  }
}

const placeOf = (one?: KfRankEntryVO) => (one && one.rank > 0 ? `第 ${one.rank} 名` : '两手空空');
