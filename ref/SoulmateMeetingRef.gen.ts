import { meetingId, plotId } from './soulmates/ids.ts';
import { readSoulmates, sectionsOfKind } from './soulmates/readSoulmates.ts';
import { readLines, readStory } from './story/readStory.ts';

/** The chapter in which each speaker of the mainline appears. */
const debuts = new Map<string, number>();
for (const { id, scenes } of readStory()) {
  for (const name of scenes.flatMap(({ lines }) => speakersOf(lines))) if (!debuts.has(name)) debuts.set(name, id);
}

function speakersOf(lines: ReturnType<typeof readLines>) {
  const all = lines.flatMap(line => (Array.isArray(line) ? line.flatMap(answer => answer.lines) : line));
  return all.map(({ speaker }) => speaker);
}

/** Scenes that may be met with outside, each from the chapter on in which the last of its people has appeared. */
export default {
  columns: ['groupId', 'soulmateRefId', 'title', 'chapter'],
  rows: readSoulmates().flatMap(man =>
    [
      { kind: '偶遇', id: meetingId(man.id) },
      { kind: '短剧', id: plotId(man.id) },
    ].flatMap(({ kind, id }) =>
      sectionsOfKind(man, kind).map(({ number, title, lines }) => {
        const chapters = speakersOf(readLines(lines)).map(name => (name === man.name ? 0 : (debuts.get(name) ?? 0)));
        return [id(number), man.id, title, Math.max(...chapters)];
      }),
    ),
  ),
};
