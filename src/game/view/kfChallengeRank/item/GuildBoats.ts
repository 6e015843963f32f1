/*
 * Draws the boat of the player's guild with its crew, and up to two rivals beside it. The first
 * setData builds all nodes, and a filled `rivals` is the sign that this is done; later calls only
 * change what the nodes show. A rival glides by a tween on its box while the frame handler moves
 * just the picture inside, so the two motions don't disturb each other.
 */
import type { net } from '@gen/net';
import { PathUtil } from '@/data/PathUtil';
import { badgeSkin } from '@/game/view/guild/GuildMainShowVO';
import { headOf } from '@/game/view/race/headOf';
import { Box, Ease, Image, Label, Tween, wantsStillness } from '@/qj/engine';

/** Keels of the two rivals, farthest first, and of the player's guild. */
const LANES = [
  { x: 236, y: 430, scale: 0.62 },
  { x: 444, y: 518, scale: 0.74 },
] as const;
const OWN = { x: 392, y: 690 };
const BOAT = { x: -400, y: -270, width: 740, height: 350 };
const RIVAL = { x: -205, y: -100, width: 400, height: 130 };
const FLAG = { x: 197, y: -241, width: 66, height: 66 };
/**
 * Middles of the seats, counted from the keel like BOAT and FLAG. Their number limits how many of
 * the crew are shown.
 */
const SEATS = [-150, -62, 26, 114, 208];
const CREW = { width: 96, height: 238, top: -168 };
/** Whoever is behind the player's guild is so much farther to the right. */
const BEHIND = 34;
const PASS_MS = 1200;
const STROKE_MS = 900;
const ROCK = 1.4;
const BOB = 3;
const CHEER = 34;
const CHEER_MS = 160;

interface Rival {
  boat: Box;
  image: Image;
  badge: Image;
  name: Label;
}

/** The guild's own boat on the river, and the two that matter to it. */
export class GuildBoats extends Box {
  private readonly own = new Box();
  private readonly crew = new Box();
  private readonly badge = new Image();
  private rivals: Rival[] = [];
  private people: Image[] = [];
  private time = 0;

  setData({ teams, myTeam, crew }: net.CmdRaceInfoRspMsg) {
    const isFirst = !this.rivals.length;
    if (isFirst) this.build();
    const others = teams.filter(({ id }) => id !== myTeam?.id);
    // The next one ahead and the next one behind, or the two best.
    const place = Math.max((myTeam?.rank ?? 1) - 2, 0);
    // `place` counts in the list without the own guild, which has to be in order of rank. Rank 5
    // gives 3, and so ranks 4 and 6; rank 1 or no team gives 0, the first two. The last guild has
    // only one rival left, and the second boat is hidden.
    const shown = others.slice(place, place + 2);
    for (const [i, rival] of this.rivals.entries()) {
      const team = shown[i];
      rival.boat.visible = !!team;
      if (!team) continue;
      rival.badge.skin = badgeSkin(team.badgeRefId);
      rival.name.text = `${team.rank}  ${team.name}`;
      const isBehind = !!myTeam && team.rank > myTeam.rank;
      const x = LANES[i]!.x + (isBehind ? BEHIND : 0);
      // The first time a duration of 0 puts the boats in place without a glide.
      Tween.to(rival.boat.position, { x }, isFirst || wantsStillness() ? 0 : PASS_MS, Ease.quadInOut);
    }
    this.badge.visible = !!myTeam?.badgeRefId;
    if (myTeam?.badgeRefId) this.badge.skin = badgeSkin(myTeam.badgeRefId);
    for (const [i, person] of this.people.entries()) {
      const member = crew[i];
      person.visible = !!member;
      if (member) person.skin = PathUtil.getFigureUrl(headOf(member.playerPersonality));
    }
  }

  /** Something was reached: they all throw up their arms. */
  cheer() {
    if (wantsStillness()) return;
    for (const [i, person] of this.people.entries()) {
      // The delays are 0, 60, 120, 180 and 240, so the cheer runs along the boat.
      person.timer.once(i * 60, () => Tween.hop(person, CHEER, CHEER_MS));
    }
  }

  private build() {
    this.rivals = LANES.map(({ x, y, scale }, i) => {
      const boat = this.addChild(new Box());
      boat.position.set(x, y);
      const image = boat.addChild(new Image());
      const { width, height } = RIVAL;
      const size = { x: RIVAL.x * scale, y: RIVAL.y * scale, width: width * scale, height: height * scale };
      Object.assign(image, { skin: `ui/race/rival-${i}.png`, ...size });
      const top = -100 * scale - 44;
      boat.addChild(Object.assign(new Image(), { skin: 'plate', x: -70, y: top, width: 216, height: 42 }));
      const badge = boat.addChild(Object.assign(new Image(), { x: -84, y: top - 5, width: 52, height: 52 }));
      const text = { style: 'caption', color: '#5A3220', x: -28, y: top, width: 164, height: 38, align: 'center' };
      return { boat, image, badge, name: boat.addChild(Object.assign(new Label(), text)) };
    });
    this.own.position.set(OWN.x, OWN.y);
    // The order of adding matters from here on: the crew goes between the back and the front of
    // the boat, and the near river comes after all boats.
    this.own.addChild(Object.assign(new Image(), { skin: 'ui/race/boat-back.png', ...BOAT }));
    this.own.addChild(Object.assign(this.badge, FLAG));
    const { width, height, top } = CREW;
    // The box clips its content, so it begins 34 above the heads to leave room for the hop: y is
    // -168 - 34 = -202 and the height 202, which ends it at the keel.
    Object.assign(this.crew, { x: BOAT.x, y: top - CHEER, width: BOAT.width, height: CHEER - top, clips: true });
    this.own.addChild(this.crew);
    this.people = SEATS.map(x => {
      const seat = this.crew.addChild(new Box());
      // Turns a middle counted from the keel into a left edge within the crew's box: -150 + 400 -
      // 48 = 202.
      seat.position.set(x - BOAT.x - width / 2, CHEER);
      return seat.addChild(Object.assign(new Image(), { width, height }));
    });
    this.own.addChild(Object.assign(new Image(), { skin: 'ui/race/boat-front.png', ...BOAT }));
    this.addChild(this.own);
    this.addChild(Object.assign(new Image(), { skin: 'ui/race/river-near.png', x: -125, width: 1000, height: 780 }));
    if (!wantsStillness()) this.timer.frameLoop(this.row);
  }

  /** All boats rock with the strokes. */
  private readonly row = (elapsed: number) => {
    this.time += elapsed;
    // One full swing takes 900. At 225 the sine is 1, which puts the own boat at y 693 with an
    // angle of 0.7.
    const stroke = Math.sin((this.time / STROKE_MS) * Math.PI * 2);
    this.own.angle = stroke * ROCK * 0.5;
    this.own.y = OWN.y + stroke * BOB;
    for (const [i, { image }] of this.rivals.entries()) {
      // The offset of i + 1 keeps the rivals out of step with the own boat and with each other.
      image.y = RIVAL.y * LANES[i]!.scale + Math.sin((this.time / STROKE_MS) * Math.PI * 2 + i + 1) * BOB;
    }
  };
}
