import { TALENTS } from '../art/people/cast/people.ts';
import { personOf } from './story/dialogueTable.ts';
import { type Chapter, readStory } from './story/readStory.ts';

/** After the battle: whoever stood against the player is a friend from here on. */
const MADE_UP = 6;

/** Who is met before the first battle has been there all along. */
const FIRST_BATTLE = 105;

/** The scene with which somebody has met the player. */
function debutOf(talentRefId: string, chapters: Chapter[]) {
  for (const { id, boss, scenes } of chapters) {
    const scene = scenes.find(({ lines }) =>
      lines.flatMap(line => (Array.isArray(line) ? [] : line.speaker)).some(name => personOf(name) === talentRefId),
    );
    if (scene && personOf(boss.name) === talentRefId) return id * 100 + MADE_UP;
    if (scene) return scene.id < FIRST_BATTLE ? 0 : scene.id;
  }
  return 0;
}

const chapters = readStory();

/** Where the story introduces those who can be hired. */
export default {
  columns: ['talentRefId', 'groupId'],
  rows: Object.keys(TALENTS).map(id => [Number(id), debutOf(id, chapters)]),
};
