import { readSoulmates, sectionsOfKind, type WrittenSoulmate } from './readSoulmates.ts';

interface HoneyStage {
  id: number;
  name: string;
  styles: string[];
  situation: string;
  /** How he asks the player to come, and what he says after one, two and three stars. */
  words: string[];
  /** A garden of the map. */
  place: string;
}

interface HoneyChapter {
  id: number;
  soulmate: number;
  number: number;
  name: string;
  stages: HoneyStage[];
}

/** The gardens, and what is told of a stage that lies in one. */
const PLACES: Record<string, RegExp> = {
  pond: /船|河|海|码头|水|桥|灯塔/,
  piano: /舞|戏|唱|台|乐|声|歌/,
  cafe: /吃|汤|面|茶|饭|菜|饼|摊|客/,
  arch: /喜|婚|门|请柬|奖/,
  picnic: /草|花|树|山|药|篮|孩子/,
  balloon: /云|天|风|灯|星/,
  swing: /./,
};

const HEAD = /^场 \d (?<name>[^|]+) \| (?<styles>[^|]+) \| (?<situation>.+)$/;

function stagesOf(chapterId: number, lines: string[]) {
  const stages: HoneyStage[] = [];
  const free = new Set(Object.keys(PLACES));
  for (const line of lines) {
    const { name = '', styles = '', situation = '' } = HEAD.exec(line)?.groups ?? {};
    if (!name) {
      stages.at(-1)!.words.push(line.slice(line.indexOf(': ') + 2));
      continue;
    }
    const place = [...free].find(place => PLACES[place]!.test(name + situation)) ?? [...free][0]!;
    free.delete(place);
    stages.push({
      id: chapterId * 10 + stages.length + 1,
      name,
      styles: styles.split(' '),
      situation,
      words: [],
      place,
    });
  }
  return stages;
}

const chaptersOf = (man: WrittenSoulmate) =>
  sectionsOfKind(man, '蜜会').map(({ number, title, lines }) => {
    const id = man.id * 100 + number;
    return { id, soulmate: man.id, number, name: title, stages: stagesOf(id, lines) };
  });

export const HONEY_CHAPTERS: HoneyChapter[] = readSoulmates().flatMap(chaptersOf);
