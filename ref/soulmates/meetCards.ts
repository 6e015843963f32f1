import { readSoulmates, sectionsOfKind } from './readSoulmates.ts';

/** The levels of a card are scenes, each with its title. */
export interface MeetCard {
  id: number;
  soulmate: number;
  number: number;
  name: string;
  /** By its colour, as items have it. */
  order: number;
  scenes: { level: number; title: string; lines: string[] }[];
}

const ORDERS: Record<string, number> = { 蓝: 2, 紫: 3, 橙: 4 };

/** Cards are items, too. */
export const cardId = (soulmate: number, number: number) => 420_000 + soulmate * 100 + number;
/** A scene of a card, in the dialogue tables. */
export const cardPlotId = (soulmate: number, number: number, level: number) =>
  800_000 + soulmate * 1000 + number * 10 + level;

export const MEET_CARDS: MeetCard[] = readSoulmates().flatMap(man =>
  sectionsOfKind(man, '卡').map(({ number, title, notes, lines }) => ({
    id: cardId(man.id, number),
    soulmate: man.id,
    number,
    name: title,
    order: ORDERS[notes[0]!]!,
    scenes: scenesOf(lines),
  })),
);

function scenesOf(lines: string[]) {
  const scenes: MeetCard['scenes'] = [];
  for (const line of lines) {
    const [, level, title] = /^级 (\d) (.+)$/.exec(line) ?? [];
    if (title) scenes.push({ level: Number(level), title, lines: [] });
    else scenes.at(-1)!.lines.push(line);
  }
  return scenes;
}
