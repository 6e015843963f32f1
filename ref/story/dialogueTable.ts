/*
 * Turns scenes that have been read into the rows of a dialogue table. dialogueTable goes through
 * the scenes, rowsOf numbers and links the rows of each, and cellsOf fills a row from a single
 * line; what a row leaves out comes from COLUMNS. The count of shining lamps is carried from scene
 * to scene, so their order matters. An unknown place, hour, sound or piece of music throws.
 */
import { SOULMATES, TALENTS, TOWNSFOLK } from '../../art/people/cast/people.ts';
import { BACKGROUND_MUSIC } from '../../src/data/ref/backgroundMusic.ts';
import { EFFECTS } from '../../src/sound/effects.ts';
import type { Cell, Table } from '../../tools/gen/tables/source.ts';
import type { Answer, Line, Scene } from './readStory.ts';

const PLACES: Record<string, string> = {
  香满楼: 'restaurant',
  老街: 'street',
  码头: 'harbour',
  书房: 'study',
  花园: 'garden',
  营地: 'camp',
};
const HOURS: Record<string, string> = {
  清晨: 'dawn',
  白天: 'day',
  傍晚: 'evening',
  晚上: 'night',
  雨天: 'rain',
  雨夜: 'rainynight',
};
const MOODS: Record<string, string> = {
  平: 'calm',
  微笑: 'smile',
  大笑: 'laugh',
  得意: 'proud',
  严肃: 'stern',
  委屈: 'hurt',
  惊: 'amazed',
  眨眼: 'wink',
  闭眼: 'shut',
};
/**
 * Sets the order of the cells as well as their defaults: a row is spread over this object, and
 * overwritten keys keep their place.
 */
const COLUMNS = {
  dialogueId: 0,
  next: 0,
  dialogueGroupId: 0,
  name: '',
  desc: '',
  clothId: '',
  optionIds: '',
  optionCountList: '',
  talentPos: 0,
  exclamationStyle: 0,
  exclamationIsShock: 0,
  iconType: 0,
  icon: '',
  iconFace: '',
  iconInMove: '',
  iconOutMove: 0,
  bg: '',
  bgInMove: '',
  bgWaitMove: '',
  specialEffectsType: 0,
  specialEffects: '',
  specialEffectParam: '',
  isGoods: 0,
  goodsEnd: 0,
  goods: '',
  bgm: '',
  sound1: '',
  sound2: '',
};
type Row = Partial<typeof COLUMNS> & { dialogueId: number };

/** Of the old street. While some are out it is another picture. */
const ALL_LAMPS = '8';
/**
 * A count of '0' isn't an empty string, so it gets its cells, too.
 */
const lampCells = (lamps: string) => (lamps ? { specialEffects: 'lamps', specialEffectParam: lamps } : {});

/** Who speaks, in `talentPos`. */
const PLAYER = 1;
const SOMEBODY = 2;
const NARRATOR = 3;
const CHOICE = 4;

/** Where a speaker's portrait comes from, in `iconType`. */
const OF_PEOPLE = 1;
const OF_PLAYER = 2;
const OF_SOULMATES = 3;

/** Whom the story calls otherwise than the rest of the game does. */
const OTHER_NAMES: Record<string, string> = {
  布商沙娜: '沙娜',
  山大王的娘: '大王娘',
  影业孙老板: '孙老板',
  债主团: '孟大姐',
};

/** The last one of a name: who changed his clothes during the story is first met in the older ones. */
const IDS = new Map(
  Object.entries({ ...SOULMATES, ...TALENTS, ...TOWNSFOLK }).map(([id, { name }]) => [name, id] as const),
);

/** Somebody's id among the people with a face; empty for those who only pass by. */
export const personOf = (name: string) => IDS.get(OTHER_NAMES[name] ?? name) ?? '';

/** Scenes as rows of a dialogue table. */
export function dialogueTable(scenes: Scene[], file: Table['file']): Table {
  let lamps = ALL_LAMPS;
  const rows = scenes.flatMap(scene => {
    const rows = rowsOf(scene);
    const [first] = rows;
    // A count on the first row wins over the one carried along. After a scene that ended with 3
    // lamps, one in 老街 at 晚上 opens with `lane-night` and the parameter 3. Counts have a single
    // digit, so they compare rightly as strings.
    const shining = first!.specialEffectParam || lamps;
    if (scene.place === '老街' && shining < ALL_LAMPS) {
      Object.assign(first!, { bg: `lane-${HOURS[scene.hour]}`, ...lampCells(shining) });
    }
    // Scenes in other places change the count as well, and one that names none passes it on.
    lamps = rows.findLast(row => row.specialEffectParam)?.specialEffectParam ?? lamps;
    return rows;
  });
  return {
    columns: Object.keys(COLUMNS),
    rows: rows.map(row => Object.values({ ...COLUMNS, ...row }) as Cell[]),
    file,
  };
}

function rowsOf({ id, place, hour, music, lines }: Scene) {
  const rows: Row[] = [];
  // Scene 12 starts at 1201. With 101 rows it would reach 1301, the first id of scene 13.
  const nextId = () => id * 100 + rows.length + 1;
  const add = (row: Omit<Row, 'dialogueId'>) => {
    const dialogueId = nextId();
    rows.push({ dialogueId, next: dialogueId + 1, dialogueGroupId: id, ...row });
  };
  // If the choice is row 1202 and its answers have two lines and one, optionIds becomes
  // `1203,1205`, and rows 1204 and 1205 both go on at 1206. The choice itself has no next row.
  const answers = (choice: Answer[]) => {
    const row = rows.length;
    add({ talentPos: CHOICE, next: 0 });
    const starts: number[] = [];
    const ends: Row[] = [];
    for (const answer of choice) {
      starts.push(nextId());
      for (const line of answer.lines) add(cellsOf(line));
      // Relies on each answer having a line: otherwise this would be the choice's row or the end
      // of the answer before.
      ends.push(rows.at(-1)!);
    }
    for (const end of ends) end.next = nextId();
    rows[row]!.optionIds = starts.join();
    rows[row]!.optionCountList = choice.map(({ text, meaning }) => `${text}|${meaning}`).join();
  };
  for (const line of lines) Array.isArray(line) ? answers(line) : add(cellsOf(line));
  const after = nextId();
  // Several rows may point past the end when a scene closes with a choice; 0 ends them all.
  for (const row of rows) if (row.next === after) row.next = 0;
  Object.assign(rows[0]!, { bg: `${known(PLACES, place)}-${known(HOURS, hour)}`, bgm: musicCell(music) });
  return rows;
}

function cellsOf({ speaker, mood, sound, thing, lamps, text }: Line) {
  if (sound && !(sound in EFFECTS)) throw new Error(`there is no sound "${sound}"`);
  const said = { desc: text, sound1: sound, isGoods: thing ? 1 : 0, goods: thing, ...lampCells(lamps) };
  if (speaker === '旁白') return { ...said, talentPos: NARRATOR };
  if (speaker === '我') return { ...said, talentPos: PLAYER, name: speaker, iconType: OF_PLAYER };
  const icon = personOf(speaker);
  const iconType = !icon ? 0 : icon in SOULMATES ? OF_SOULMATES : OF_PEOPLE;
  // A mood is required even of speakers without a portrait; only the narrator and the player do
  // without.
  return { ...said, talentPos: SOMEBODY, name: speaker, iconType, icon, iconFace: known(MOODS, mood) };
}

function known(words: Record<string, string>, word: string) {
  const found = words[word];
  if (!found) throw new Error(`"${word}" is none of ${Object.keys(words).join(' ')}`);
  return found;
}

/** The cell goes on with loop, volume in percent and the second to begin at. */
function musicCell(name: string) {
  const id = (BACKGROUND_MUSIC as readonly string[]).indexOf(name);
  // Refuses the first entry of the list, index 0, along with names that aren't in it.
  if (id < 1) throw new Error(`there is no music "${name}"`);
  return `${id}_1_100_0`;
}
