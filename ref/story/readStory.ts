import { readdirSync, readFileSync } from 'node:fs';

/** Big tables of the mainline hold ten chapters a file. */
export const CHAPTERS_A_FILE = 10;

/** The chapters as they are written, see README.md. */
export interface Chapter {
  id: number;
  title: string;
  stages: string[];
  boss: { name: string; before: string; after: string };
  scenes: Scene[];
  events: MapEvent[];
}

export interface Scene {
  id: number;
  place: string;
  hour: string;
  music: string;
  lines: (Line | Answer[])[];
}

export interface Line {
  speaker: string;
  mood: string;
  sound: string;
  /** Something that is shown from here on. */
  thing: string;
  /** How many lamps of the street shine from here on; empty when that doesn't change. */
  lamps: string;
  text: string;
}

export interface Answer {
  text: string;
  meaning: string;
  lines: Line[];
}

interface MapEvent {
  isChoice: boolean;
  text: string;
  /** A choice has two: the answer and its outcome. A dispatch has the outcomes of success and failure, without answers. */
  outcomes: { answer: string; result: string }[];
}

const LINE =
  /^(?<speaker>[^/\s:]+)(?:\/(?<mood>[^\s:]+))?(?: (?<sound>\w+))?(?: @(?<thing>[\w-]+))?(?: (?<lamps>\d)盏)?: (?<text>.+)$/;
const parts = (text: string, by = '|') => text.split(by).map(part => part.trim());

/** The mainline, or what stands in another folder in the same form. */
export const readStory = (folder = import.meta.dirname): Chapter[] =>
  readdirSync(folder)
    .filter(file => file.endsWith('.txt'))
    .sort()
    .map(file => readChapter(`${folder}/${file}`));

function readChapter(file: string) {
  const chapter: Chapter = {
    id: 0,
    title: '',
    stages: [],
    boss: { name: '', before: '', after: '' },
    scenes: [],
    events: [],
  };
  const lines = readFileSync(file, 'utf8').split('\n');
  lines.forEach((line, i) => {
    try {
      if (line.trim()) take(chapter, line.trimEnd());
    } catch (fault) {
      throw new Error(`${file}:${i + 1}: ${(fault as Error).message}`);
    }
  });
  return chapter;
}

function take(chapter: Chapter, line: string) {
  const [head = '', ...more] = line.split(' ');
  const rest = more.join(' ');
  if (head === '#') [chapter.id, chapter.title] = [Number(more[0]), more.slice(1).join(' ')];
  else if (head === '关卡:') chapter.stages = parts(rest);
  else if (head === '对手:') {
    const [name = '', before = '', after = ''] = parts(rest);
    chapter.boss = { name, before, after };
  } else if (line === '## 事件') return;
  else if (head === '##') {
    const [id, place = '', hour = '', music = ''] = more;
    chapter.scenes.push({ id: Number(id), place, hour, music, lines: [] });
  } else if (head === '选择:' || head === '派遣:') chapter.events.push(readEvent(head === '选择:', rest));
  else takeLine(chapter.scenes.at(-1)!.lines, line);
}

function readEvent(isChoice: boolean, text: string): MapEvent {
  const [situation = '', ...outcomes] = parts(text);
  if (outcomes.length !== 2) throw new Error('an event has two outcomes');
  return {
    isChoice,
    text: situation,
    outcomes: outcomes.map(outcome => {
      const [answer = '', result = ''] = isChoice ? parts(outcome, '→') : ['', outcome];
      if (!result) throw new Error('an answer without its outcome');
      return { answer, result };
    }),
  };
}

/** The lines of one scene. */
export function readLines(lines: readonly string[]) {
  const read: Scene['lines'] = [];
  for (const line of lines) takeLine(read, line);
  return read;
}

function takeLine(lines: Scene['lines'], line: string) {
  const last = lines.at(-1);
  if (line.startsWith('? ')) {
    const [text = '', meaning = ''] = parts(line.slice(2));
    const answer = { text, meaning, lines: [] };
    if (Array.isArray(last)) last.push(answer);
    else lines.push([answer]);
    return;
  }
  const found = LINE.exec(line.trim())?.groups;
  if (!found) throw new Error('neither a line of somebody nor anything else');
  const { speaker = '', mood = '', sound = '', thing = '', lamps = '', text = '' } = found;
  const read = { speaker, mood, sound, thing, lamps, text };
  if (!line.startsWith(' ')) lines.push(read);
  else if (Array.isArray(last)) last.at(-1)!.lines.push(read);
  else throw new Error('indented without an answer above');
}
