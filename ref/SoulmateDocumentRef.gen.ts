import { labelled, readSoulmates, sectionsOfKind } from './soulmates/readSoulmates.ts';

/** What is known of each, from the level of intimacy on that opens it. */
export default {
  columns: ['soulmateRefId', 'label', 'desc', 'level'],
  key: [],
  rows: readSoulmates().flatMap(man =>
    sectionsOfKind(man, '档案').flatMap(({ lines }) =>
      lines.map(line => {
        const { label, text } = labelled(line);
        const [desc = '', level = '1'] = text.split(' @');
        return [man.id, label.join(' '), desc, Number(level)];
      }),
    ),
  ),
};
