import { readdirSync, readFileSync } from 'node:fs';

/** A man as he is written, see README.md. */
export interface WrittenSoulmate {
  id: number;
  name: string;
  title: string;
  sections: Section[];
}

/** `## 来信 2 三千字 @5`, `## 卡 1 共伞 | 紫 | 雨夜老街`: kind, number, title, level, notes. */
export interface Section {
  kind: string;
  number: number;
  title: string;
  level: number;
  notes: string[];
  lines: string[];
}

const HEAD = /^## (?<kind>\S+)(?: (?<number>\d+))?(?: (?<title>[^@]+?))?(?: @(?<level>\d+))?$/;

const FOLDER = import.meta.dirname;

/** All four, by id. */
export const readSoulmates = (): WrittenSoulmate[] =>
  readdirSync(FOLDER)
    .filter(file => file.endsWith('.txt'))
    .sort()
    .map(file => {
      const [head = '', ...lines] = readFileSync(`${FOLDER}/${file}`, 'utf8').split('\n');
      const [, name = '', title = ''] = head.split(' ');
      return { id: Number.parseInt(file, 10), name, title, sections: sectionsOf(lines) };
    });

function sectionsOf(lines: string[]) {
  const sections: Section[] = [];
  for (const line of lines.map(line => line.trimEnd()).filter(Boolean)) {
    if (!line.startsWith('## ')) {
      sections.at(-1)!.lines.push(line);
      continue;
    }
    const [head = '', ...notes] = line.split(' | ');
    const { kind = '', number, title = '', level } = HEAD.exec(head)!.groups!;
    sections.push({ kind, number: Number(number ?? 0), title, level: Number(level ?? 0), notes, lines: [] });
  }
  return sections;
}

/** The sections of one kind of a man. */
export const sectionsOfKind = ({ sections }: WrittenSoulmate, kind: string) =>
  sections.filter(section => section.kind === kind);

/** `初识 @晚上: 灯没灭，就不算晚。`: what stands before the colon, in words, and the line after it. */
export function labelled(line: string) {
  const at = line.indexOf(': ');
  if (at < 0) throw new Error(`"${line}" has no label`);
  return { label: line.slice(0, at).split(' '), text: line.slice(at + 2) };
}
