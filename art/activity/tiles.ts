/*
 * Gives each activity, by the key of its plan, a drawing and the part of it that a card shows;
 * `announcement` cuts its three sizes out of that. Small makers put together the entries that
 * share a backdrop, and the rest name a finished drawing directly. Within a drawing, whatever is
 * added later is painted over what came before, so the order of the pieces matters throughout. In
 * `TILES` a later entry replaces an earlier one of the same key, so a key that repeats the name of
 * a feast would take the place of its plain scene.
 */
import { iconPng } from '../icons.ts';
import { drawing, glow, oval, put } from '../lib/paint.ts';
import { image } from '../lib/svg.ts';
import { editionMapSvg } from '../observatory/editionMaps.ts';
import { FEAST_NAMES, type FeastName } from '../scenery/activity/feasts.ts';
import { podium } from '../scenery/activity/podium.ts';
import { feastScene, HEAD } from '../scenery/activity/scenes.ts';
import { WISH_MOODS, wishTree } from '../scenery/activity/wishtree.ts';
import { contestSquareSvg } from '../scenery/contest/contestSquare.ts';
import { feastGardenSvg } from '../scenery/gifts/feastGarden.ts';
import type { RoadName } from '../scenery/gifts/passRoad.ts';
import { summitSvg } from '../scenery/gifts/passSummit.ts';
import { BOARD, WORD_CORNER, wordCorner } from '../scenery/gifts/wordCorner.ts';
import { WORD_COLORS, wordTile } from '../scenery/gifts/wordTiles.ts';
import { building, GUILD_COLORS } from '../scenery/guild/guildBuildings.ts';
import { hall } from '../scenery/guild/guildHouses.ts';
import { cardParlour, PARLOUR } from '../scenery/luck/cardParlour.ts';
import { pagodaLakeSvg } from '../scenery/luck/pagodaLake.ts';
import { cardBack, cardFace } from '../scenery/luck/playingCard.ts';
import { POOLS, type Pool, roomBox } from '../scenery/luck/roomBox.ts';
import { SHOW_ROOM, showRoom, turntable } from '../scenery/luck/showRoom.ts';
import { toyShopWithHenSvg } from '../scenery/luck/toyShop.ts';
import { treasureIsleSvg } from '../scenery/luck/treasureIsle.ts';
import { ownBoatBack, ownBoatFront, REGATTA, type RiverHour, regattaRiver } from '../scenery/races/guildRegatta.ts';
import { type RaceHour, SKY_RACE, skyRace } from '../scenery/races/skyRace.ts';
import { type SpendingPlace, spendingPlaceSvg } from '../scenery/races/spendingPlaces.ts';
import { wardrobe } from '../scenery/races/spendingThings.ts';
import { TOWN_NAMES } from '../scenery/races/townArms.ts';
import { townBalloon } from '../scenery/races/townBalloons.ts';
import { askDoorSvg } from '../scenery/small/askDoor.ts';
import { wholeWheelSvg } from '../scenery/small/bigWheel.ts';
import { KOI, type KoiName, koi } from '../scenery/small/koi.ts';
import { KOI_POND, koiPond } from '../scenery/small/koiPond.ts';
import { mountainSvg } from '../scenery/small/mountain.ts';
import { puzzleSvg } from '../scenery/small/puzzles.ts';
import { journeySvg } from '../scenery/tale/journey.ts';
import { treasure } from '../scenery/tale/steps.ts';
import { boat } from '../scenery/tale/things.ts';
import type { View } from './announcement.ts';

/** The middle of a feast's scene. */
const FEAST = [375, 384, 560] as const;

/**
 * The glow comes first, or it would cover the icon. Both share the point `x`, `y`, and the glow
 * follows the size: 158 gives it 142.2.
 */
const thing = (icon: string, x: number, y: number, size: number) =>
  oval(x, y, size * 0.9, size * 0.9, glow('#fff3b8')) + image(iconPng(icon, 256))(x, y, size);

/**
 * The scene is drawn only when `svg` is called, but `art` arrives as a finished string. What
 * `cityRace`, `clothesSale` and `guild-name` pass in, icons included, is therefore made as soon as
 * this module loads.
 */
const feast = (name: FeastName, art = ''): View => ({ svg: () => drawing(feastScene(name) + art, HEAD), at: FEAST });

/** What is raced for stands on the place of the first. */
const cityRace = (name: FeastName, icon: string) =>
  feast(name, put(375, 534, 0.92, podium()) + thing(icon, 375, 384, 158));

/**
 * The wardrobes at 150 and 600 stand equally far from the middle at 375 and both take the `second`
 * colour. The one in the `first` colour is larger and added last, so it stays in front wherever
 * they overlap.
 */
const clothesSale = (name: FeastName, first: string, second: string) =>
  feast(name, [150, 600].map(x => put(x, 500, 0.72, wardrobe(second))).join('') + put(375, 540, 1.02, wardrobe(first)));

/** Balloons of three towns; the middle one carries what is raced for. */
const townRace = (icon: string, i: number): View => ({
  // `i` is the place in the list of town races. It alternates the hour and picks three towns that
  // lie three apart among nine, so they always differ: 0 takes towns 0, 3 and 6 in the morning, 7
  // takes 7, 1 and 4 at dusk. From 9 on the same threes return, with another hour or another town
  // in the middle. Inserting a race into the list shifts the pictures of all after it.
  svg: () =>
    drawing(
      skyRace((['morning', 'dusk'] satisfies RaceHour[])[i % 2]) +
        [0, 1, 2]
          .map(k =>
            put(375 + (k - 1) * 210, k === 1 ? 340 : 380, k === 1 ? 1 : 0.8, townBalloon(TOWN_NAMES[(i + k * 3) % 9]!)),
          )
          .join('') +
        thing(icon, 375, 492, 146),
      SKY_RACE,
    ),
  at: [375, 396, 600],
});

const guildRace = (icon: string, hour: RiverHour, color: string): View => ({
  // The boat comes in two halves so that the icon can stand inside it: back, icon, front. The
  // icon's 20 and -60 count from the boat's own origin, as all three are placed together by one
  // `put`.
  svg: () =>
    drawing(
      regattaRiver(hour) + put(375, 560, 0.94, ownBoatBack(color) + thing(icon, 20, -60, 150) + ownBoatFront(color)),
      REGATTA,
    ),
  at: [375, 470, 700],
});

/**
 * One cut serves all places, so each of them has to keep what matters around 375, 356.
 */
const spending = (place: SpendingPlace): View => ({ svg: () => spendingPlaceSvg(place), at: [375, 356, 640] });

/**
 * For the wide picture 840 becomes 840 * 1.46, about 1226. Where a drawing has less than that,
 * `within` in `announcement.ts` takes what there is.
 */
const wishes = (mood: keyof typeof WISH_MOODS): View => ({
  svg: () => wishTree(WISH_MOODS[mood]),
  at: [375, 540, 840],
});

/**
 * `colors` are indices into `WORD_COLORS`, and their number is also the number of tiles. Tiles and
 * icons both step by 150, so each icon keeps its place on its tile: the third tile is at `BOARD.x`
 * + 356 and its icon at `BOARD.x` + 420. A change of one step needs the other.
 */
const words = (icon: string, colors: number[]): View => ({
  svg: () =>
    drawing(
      wordCorner() +
        colors
          .map((color, i) => put(BOARD.x + 56 + i * 150, BOARD.y + 44, 1.1, wordTile(WORD_COLORS[color]!)))
          .join('') +
        colors.map((_, i) => image(iconPng(icon, 256))(BOARD.x + 120 + i * 150, BOARD.y + 106, 76)).join(''),
      WORD_CORNER,
    ),
  at: [320, 330, 640],
});

/**
 * The two backs lean away from each other by 9 degrees, and the open card follows them, so that it
 * lies on top with the icon on its face. Only the drape and the icon differ between activities.
 */
const cards = (drape: string, icon: string): View => ({
  svg: () =>
    drawing(
      cardParlour(drape) +
        put(140, 260, 1, `<g transform="rotate(-9)">${cardBack('coral')}</g>`) +
        put(460, 236, 1, `<g transform="rotate(9)">${cardBack('coral')}</g>`) +
        put(287, 226, 1.1, cardFace('#ffc94a', true)) +
        image(iconPng(icon, 256))(375, 336, 116),
      PARLOUR,
    ),
  at: [375, 330, 620],
});

/**
 * The pool decides room, cloth and box together. The turntable has to come before the box that
 * stands on it.
 */
const furniture = (pool: Pool): View => ({
  svg: () =>
    drawing(
      showRoom(pool) + put(375, 800, 0.9, turntable(POOLS[pool].cloth)) + put(375, 780, 0.9, roomBox(pool)),
      SHOW_ROOM,
    ),
  at: [375, 600, 700],
});

/** Up on the hill lies what the edition tells of. */
const stars = (number: number, icon: string): View => ({
  // The map is already a whole document, so shadow and icon are slipped in before its closing tag,
  // where they are painted over everything else. Only the first closing tag is replaced: a map
  // with another svg nested inside would get them in there. The number is that of the map, not of
  // the activity: `observatory-1` shows map 3.
  svg: () =>
    editionMapSvg(number).replace(
      '</svg>',
      `${oval(404, 480, 66, 12, '#3a2a5c', 0.3)}${image(iconPng(icon, 256))(400, 410, 150)}</svg>`,
    ),
  at: [420, 390, 600],
});
/**
 * Plan and road are named independently: `pass-boat` shows the road `harvest`.
 */
const road = (name: RoadName): View => ({ svg: () => summitSvg(name), at: [375, 250, 640] });

/**
 * Takes the first three koi in the order of `KOI`, so reordering that changes the picture. They
 * come to x 230, 380 and 530, the middle one 40 lower, turned by 60, 100 and 140 degrees.
 */
const koiMarket = () =>
  drawing(
    koiPond() +
      (Object.keys(KOI) as KoiName[])
        .slice(0, 3)
        .map(
          (name, i) =>
            `<g transform="translate(${230 + i * 150} ${400 + (i % 2) * 40}) rotate(${60 + i * 40}) scale(1.2)">${koi(name)}</g>`,
        )
        .join(''),
    KOI_POND,
  );

/** How each activity is announced, by the key of its plan. */
export const TILES: Record<string, View> = {
  ...Object.fromEntries(FEAST_NAMES.map(name => [name, feast(name)])),
  'first-week': { svg: () => journeySvg('street'), at: [375, 600, 620] },
  contest: { svg: () => contestSquareSvg('day'), at: [375, 430, 760] },
  climbing: { svg: () => mountainSvg(0), at: [375, 700, 720] },
  'words-snow': words('snowflake', [3, 4, 2]),
  'words-moon': words('moon-cake', [0, 1, 5]),
  wheel: { svg: () => wholeWheelSvg('evening'), at: [375, 330, 700] },
  feast: { svg: () => feastGardenSvg('noon'), at: [375, 400, 800] },
  'flop-vase': cards('#e2506a', 'tulip'),
  'flop-aprons': cards('#4f8fb8', 'cooking'),
  showroom: furniture('camellia'),
  playroom: furniture('toys'),
  pagoda: { svg: () => pagodaLakeSvg(), at: [375, 480, 760] },
  'wish-snow': wishes('snow'),
  'wish-moon': wishes('moonless'),
  'wish-stage': wishes('stage'),
  'wish-water': wishes('water'),
  'observatory-1': stars(3, 'glowing-star'),
  'observatory-2': stars(4, 'sailboat'),
  'observatory-3': stars(5, 'crescent-moon'),
  'observatory-4': stars(7, 'locomotive'),
  'observatory-5': stars(8, 'teddy-bear'),
  'observatory-6': stars(9, 'rooster'),
  puzzle: { svg: () => puzzleSvg(0), at: [300, 320, 560] },
  'treasure-boats': {
    // The treasure is added last and stands lowest, in front of both boats.
    svg: () =>
      drawing(
        regattaRiver('day') +
          put(170, 560, 1.3, boat()) +
          put(560, 570, 1.2, boat('#d8f0ff', '#4f8fd8')) +
          put(375, 600, 1.7, treasure(true)),
        REGATTA,
      ),
    at: [375, 480, 640],
  },
  'treasure-beach': { svg: treasureIsleSvg, at: [329, 280, 560] },
  'sale-market': clothesSale('harvest', '#f0906c', '#ffc86a'),
  'sale-wind': clothesSale('regatta', '#8f9ae0', '#f7a8b8'),
  'sale-tea': clothesSale('lotus', '#6fb8a4', '#e8d08c'),
  'sale-journey': clothesSale('caravan', '#c98ad0', '#5fa8d8'),
  'pass-garden': road('spring'),
  'pass-boat': road('harvest'),
  'pass-scarf': road('lanterns'),
  'guild-name': feast('harvest', put(375, 440, 1.2, building(hall(Object.values(GUILD_COLORS)[0]!)))),
  koi: { svg: koiMarket, at: [375, 420, 560] },
  questionnaire: { svg: () => askDoorSvg(), at: [375, 420, 560] },
  'recharge-egg': { svg: toyShopWithHenSvg, at: [375, 440, 800] },
  'race-money': cityRace('harbour', 'money-bag'),
  'race-celebration': cityRace('newyear', 'party-popper'),
  'race-power': cityRace('lantern', 'trophy'),
  'race-workers': cityRace('rose', 'handshake'),
  'race-guilds': cityRace('newyear', 'classical-building'),
  'race-hatch': cityRace('spring', 'hatching-chick'),
  'race-pets': cityRace('snow', 'paw-prints'),
  'race-vehicles': cityRace('caravan', 'racing-car'),
  'race-charm': cityRace('rose', 'bouquet'),
  'race-arena': cityRace('lantern', 'crossed-swords'),
  'race-wishes': cityRace('starry', 'glowing-star'),
  'race-intimacy': cityRace('moon', 'growing-heart'),
  ...Object.fromEntries(
    Object.entries({
      money: 'money-bag',
      meetings: 'teacup-without-handle',
      dates: 'ticket',
      intimacy: 'growing-heart',
      power: 'trophy',
      charm: 'bouquet',
      wishes: 'glowing-star',
      products: 'light-bulb',
      visits: 'envelope',
      farm: 'sheaf-of-rice',
      vehicles: 'racing-car',
      pets: 'paw-prints',
      hatching: 'hatching-chick',
    }).map(([key, icon], i) => [`towns-${key}`, townRace(icon, i)]),
  ),
  'guilds-build': guildRace('brick', 'day', '#f0563f'),
  'guilds-recruit': guildRace('handshake', 'sunset', '#4a9ad8'),
  'guilds-workers': guildRace('hammer-and-wrench', 'day', '#3fae9c'),
  'consume-city-1': spending('arcade'),
  'consume-city-2': spending('mint'),
  'consume-city-3': spending('doorstep'),
  'consume-city-4': spending('tree'),
  'consume-city-5': spending('attic'),
  'consume-towns-1': spending('quay'),
  'consume-towns-2': spending('landing'),
  'consume-towns-3': spending('lane'),
  'consume-towns-4': spending('scales'),
  'consume-towns-5': spending('abacus'),
};
