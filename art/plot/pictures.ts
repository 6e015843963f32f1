/*
 * Collects what the story scenes need by reading the dialogue tables: the places, faces and goods
 * that their lines name, plus a few fixed effects such as rain, a lamp and a halo. `pictures`
 * first fills two sets and a map, so that repeats fall together, and then turns them into one
 * list. New dialogue rows thus bring their pictures with them.
 */
import { iconPng } from '../icons.ts';
import { dice, drawing, line, round, times } from '../lib/paint.ts';
import { type SinglePicture, single, skin } from '../lib/picture.ts';
import { table } from '../lib/table.ts';
import { faceSvg } from '../people/cast/figure.ts';
import { inMood, MOOD_NAMES, type Mood } from '../people/cast/moods.ts';
import { SOULMATES, TALENTS, TOWNSFOLK } from '../people/cast/people.ts';
import type { Box } from '../people/model.ts';
import { type HourName, type PlaceName, placeSvg } from '../scenery/tale/places.ts';
import { lantern } from '../scenery/tale/things.ts';

/** The part of the canvas in which everybody's face is, children's and giants'; `PlotFigure` lays it over the figure. */
const FACES: Box = [-112, 20, 224, 425];
const THING = 200;
/**
 * The height of 640 is also the distance between the two copies of a drop in `rain`.
 */
const RAIN: Box = [0, 0, 320, 640];
/** Pixels a unit, as the figures have them. */
const SCALE = 1.5;

/**
 * The ids of the three groups share one object, so an id that occurs twice would keep the later
 * person.
 */
const PEOPLE = { ...SOULMATES, ...TALENTS, ...TOWNSFOLK };

/**
 * The width comes to 224 * 1.5 = 336 pixels for everybody, and the id has to be in `PEOPLE`.
 */
const face = (id: number, mood: Mood) =>
  single(`ui/plot/${id}-${mood}.png`, FACES[2] * SCALE, () => faceSvg(inMood(PEOPLE[id]!, mood)), FACES);

/**
 * Numbered tables are read from 1 up to the first empty one, so a gap in the numbers ends the
 * search. This counts on `table` giving an empty list after the last number.
 */
function dialogues() {
  const files = ['DialogueSoulmateRef', 'DialogueOtherRef', 'DialogueCardRef'];
  for (let i = 1; table(`DialogueMainRef_${i}`).length; i++) files.push(`DialogueMainRef_${i}`);
  return files.flatMap(table);
}

/** The places of all dialogues, and people's faces in the moods that their lines ask for. */
export function pictures() {
  // A place named by a hundred lines is kept once. Faces have id and mood as their key, so a line
  // that asks for a soulmate's face replaces an equal entry.
  const places = new Set<string>();
  const faces = new Map<string, SinglePicture>();
  const things = new Set<string>();
  // They are talked to outside of dialogues, too.
  for (const id in SOULMATES) for (const mood of MOOD_NAMES) faces.set(`${id}-${mood}`, face(Number(id), mood));
  for (const { bg, icon, iconFace, goods } of dialogues()) {
    if (goods) things.add(String(goods));
    if (bg) places.add(String(bg));
    if (icon && iconFace) faces.set(`${icon}-${iconFace}`, face(Number(icon), iconFace as Mood));
  }
  return [
    single('ui/plot/rain.png', 320, rain, RAIN),
    skin('plot/next', [40, 28], () => NEXT),
    skin('plot/lamp', [128, 128], () => drawing(lantern(), [-64, -26, 128, 128]), { grows: true }),
    skin('plot/halo', [900, 900], () => HALO, { density: 0.2 }),
    ...[...places].map(bg => {
      // A `bg` is a place and an hour joined by a dash, so neither may contain a dash itself.
      const [place, hour] = bg.split('-') as [PlaceName, HourName];
      return single(`ui/plot/${bg}.png`, 1000, () => placeSvg(place, hour));
    }),
    ...faces.values(),
    ...[...things].map(thing => ({ path: `ui/plot/${thing}.png`, draw: () => iconPng(thing, THING) })),
  ];
}

/** Drops that go on where the sheet begins anew. */
function rain() {
  const next = dice(11);
  const drops = times(70, () => {
    // With x between 4 and 316, a drop of at most 3.5 in width is not cut at the sides.
    const [x, y, long] = [4 + next() * 312, next() * 640, 30 + next() * 44];
    // Each drop is drawn twice, one sheet height apart. One that starts at 620 and is 50 long
    // leaves the sheet after 20, and its copy at -20 shows the other 30 at the top.
    return [y, y - 640]
      .map(top => line(`M${round(x)} ${round(top)}v${round(long)}`, '#eaf2ff', 2 + next() * 1.5, 0.5))
      .join('');
  });
  return drawing(drops, RAIN);
}

const NEXT =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 28"><path d="M7 4h26q5 0 2 5L23 23q-3 4-6 0L5 9q-3-5 2-5z" fill="#F7694A"/></svg>';

/**
 * The last stop is fully clear, so the circle shows no edge at its rim.
 */
const HALO =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 90 90"><radialGradient id="a"><stop stop-color="#fff2c4" stop-opacity=".5"/><stop offset=".55" stop-color="#ffe6a8" stop-opacity=".2"/><stop offset="1" stop-color="#ffe6a8" stop-opacity="0"/></radialGradient><circle cx="45" cy="45" r="45" fill="url(#a)"/></svg>';
