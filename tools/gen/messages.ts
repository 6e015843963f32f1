/*
 * Turns the .proto files into message classes, command codes and their types under `gen/net`. All
 * files are parsed into one shared root and checked, then request, reply and push messages are
 * gathered into commands, and commands without a number get one in `codes.json`. The JavaScript
 * and its types are written from the same bundles and codes, so a change to one usually needs its
 * match in the other. A hash of the inputs, written last, lets the next run stop early when
 * nothing has changed.
 */
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import protobuf from 'protobufjs';
import { writeWhole } from '../../art/lib/output.ts';

const BUNDLES = 'protobuf/bundles';
/**
 * Both input and output: new commands get their numbers written here, while numbers already given
 * stay as they are.
 */
const CODES = 'protobuf/codes.json';
const OUT = 'gen/net';
const STAMP = `${OUT}/stamp`;

/** Pushes whose command is not named after the message. */
const PUSH_NAMES: Record<string, string> = {
  CmdItemsBC: 'ItemBc',
  CmdTaskInfoVOBC: 'TaskInfoVobc',
  TalentOnBattleBC: 'TalentOnBattleBc',
};
/**
 * Also the list of scalars that a field may have: `check` refuses others, so a new one needs its
 * entry here first.
 */
const TS_TYPES: Record<string, string> = {
  int32: 'number',
  int64: 'number',
  float: 'number',
  double: 'number',
  string: 'string',
  bool: 'boolean',
  bytes: 'Uint8Array',
};

/** Command numbers by feature: each feature has a block of a hundred to itself. */
type Codes = Record<string, Record<string, number>>;

interface Bundle {
  feature: string;
  messages: protobuf.Type[];
  enums: protobuf.Enum[];
}

/** Makes the message classes, the command codes and their types from the .proto files. */
export async function genMessages() {
  const files = readdirSync(BUNDLES).filter(name => name.endsWith('.proto'));
  const sources = files.sort().map(name => [name.slice(0, -6), readFileSync(`${BUNDLES}/${name}`, 'utf8')] as const);
  // A function, not a value, because the codes file may be rewritten between the two calls, and
  // the saved stamp has to match that file as it then stands. The text of this generator counts as
  // well.
  const stamp = () =>
    createHash('sha1')
      .update(readFileSync(import.meta.filename))
      .update(JSON.stringify(sources))
      .update(readFileSync(CODES))
      .digest('hex');
  if (existsSync(STAMP) && readFileSync(STAMP, 'utf8') === stamp()) return;

  const bundles = parse(sources);
  const codes: Codes = JSON.parse(readFileSync(CODES, 'utf8'));
  const commands = collectCommands(bundles);
  if (addMissing(codes, commands)) writeFileSync(CODES, `${JSON.stringify(codes, null, 2)}\n`);
  writeWhole(`${OUT}/index.js`, runtime(bundles, codes));
  writeWhole(`${OUT}/index.d.ts`, types(bundles, codes, commands));
  // Comes last, so that a run which fails earlier is repeated next time.
  writeWhole(STAMP, stamp());
}

function parse(sources: (readonly [string, string])[]): Bundle[] {
  const root = new protobuf.Root();
  const bundles = sources.map(([feature, source]) => {
    // The shared root grows with each file, so whatever lies beyond this length after parsing
    // belongs to the current feature.
    const before = root.nestedArray.length;
    const { imports } = attempt(feature, () => read(source, root));
    const own = root.nestedArray.slice(before);
    const messages = own.filter(item => item instanceof protobuf.Type);
    const enums = own.filter(item => item instanceof protobuf.Enum);
    // A file counts as importing itself, so `check` needs no special case for types of the same
    // file.
    return { feature, imports: [`${feature}.proto`, ...(imports ?? [])], messages, enums };
  });
  // Until this call a field knows its type by name only, and that type may stand in a file parsed
  // later. `check` reads `resolvedType`, hence the second loop.
  root.resolveAll();
  const home = new Map(
    bundles.flatMap(({ feature, messages, enums }) =>
      [...messages, ...enums].map(item => [item as protobuf.ReflectionObject, `${feature}.proto`]),
    ),
  );
  for (const { feature, imports, messages } of bundles) {
    for (const field of messages.flatMap(message => message.fieldsArray))
      attempt(feature, () => check(field, imports, home));
  }
  return bundles;
}

function read(source: string, root: protobuf.Root) {
  const parsed = protobuf.parse(source, root, { keepCase: true });
  if (parsed.package) throw new Error('messages belong to no package');
  return parsed;
}

function check(field: protobuf.Field, imports: string[], home: Map<protobuf.ReflectionObject, string>) {
  const { parent, name, id, type, resolvedType } = field;
  // Fields must be numbered 1, 2, 3 in the order they stand, because `describe` writes no numbers
  // and the order is all that the runtime gets. If the second field has number 3, it is refused
  // and told to take 2.
  const place = (parent as protobuf.Type).fieldsArray.indexOf(field) + 1;
  if (id !== place) throw new Error(`${parent!.name}.${name} needs the number ${place}`);
  if (!resolvedType && !TS_TYPES[type]) throw new Error(`${parent!.name}.${name}: ${type} is not used here`);
  // Undefined for scalars and for types nested in a message, since `home` holds top-level types
  // only; neither is checked for an import.
  const from = resolvedType && home.get(resolvedType);
  if (from && !imports.includes(from)) throw new Error(`${parent!.name}.${name} needs import "${from}"`);
}

function attempt<T>(feature: string, task: () => T) {
  try {
    return task();
  } catch (fault) {
    throw new Error(`${BUNDLES}/${feature}.proto: ${(fault as Error).message}`);
  }
}

interface Command {
  feature: string;
  name: string;
  /** Of a push its message; of a request the stem of both messages. */
  message: string;
  push: boolean;
}

function collectCommands(bundles: Bundle[]): Command[] {
  const names = new Set(bundles.flatMap(bundle => bundle.messages.map(message => message.name)));
  return bundles.flatMap(({ feature, messages }) =>
    messages.flatMap(({ name }) => {
      // `CmdBuyReqMsg` gives the stem `Buy` and the kind `ReqMsg`, and so asks for `CmdBuyRspMsg`.
      // A name without one of the three endings makes no command.
      const [, stem, kind] = /^(?:Cmd)?(\w+?)(ReqMsg|RspMsg|BC)$/.exec(name) ?? [];
      if (!stem) return [];
      if (kind === 'BC') return { feature, name: PUSH_NAMES[name] ?? `${stem}Bc`, message: name, push: true };
      const other = `Cmd${stem}${kind === 'ReqMsg' ? 'RspMsg' : 'ReqMsg'}`;
      if (!names.has(other)) throw new Error(`${BUNDLES}/${feature}.proto: ${name} needs ${other}`);
      // A reply adds nothing, so a pair makes one command, but it has passed the check above,
      // which also catches a reply without its request.
      return kind === 'ReqMsg' ? { feature, name: stem, message: stem, push: false } : [];
    }),
  );
}

/**
 * Numbers the new commands and tells whether the codes file has to be written. Names are looked up
 * across all features, so a command whose messages move to another .proto file keeps its number.
 * Entries that no longer have a command stay, and their numbers stay taken.
 */
function addMissing(codes: Codes, commands: Command[]) {
  const used = new Map<number, string>();
  for (const [name, code] of Object.values(codes).flatMap(Object.entries)) {
    if (used.has(code)) throw new Error(`${CODES}: ${name} and ${used.get(code)} share ${code}`);
    used.set(code, name);
  }
  const known = new Set(used.values());
  const missing = commands.filter(({ name }) => !known.has(name));
  for (const { feature, name } of missing) {
    codes[feature] ??= {};
    const code = nextCode(Object.values(codes[feature]), used);
    codes[feature][name] = code;
    used.set(code, name);
  }
  return missing.length > 0;
}

/**
 * Goes on from the feature's highest number: 101 and 102 give 103. After 199 comes 200, whose
 * remainder is 0, so the lowest block without any number is taken; with blocks 1 and 2 in use that
 * gives 301. A feature without numbers gets there too, as the maximum of nothing is -Infinity and
 * its remainder is NaN.
 */
function nextCode(own: number[], used: Map<number, string>) {
  const next = Math.max(...own) + 1;
  if (next % 100 && !used.has(next)) return next;
  const blocks = new Set([...used.keys()].map(code => Math.floor(code / 100)));
  let block = 1;
  while (blocks.has(block)) block++;
  return block * 100 + 1;
}

const flat = (codes: Codes) => Object.assign({}, ...Object.values(codes)) as Record<string, number>;

function runtime(bundles: Bundle[], codes: Codes) {
  // The way back from command to message, for `pushOf`. Other pushes are found by rule, `MailBc`
  // to `CmdMailBC`. As that rule puts `Cmd` in front, `TalentOnBattleBC` needs its entry although
  // its command is named as usual.
  const pushes = Object.fromEntries(Object.entries(PUSH_NAMES).map(([message, name]) => [name, message]));
  const messages = bundles.flatMap(bundle => bundle.messages.map(message => [message.name, describe(message)]));
  const enums = bundles.flatMap(bundle => bundle.enums.map(({ name, values }) => [name, values]));
  return `import { buildMessages, twoWay } from '../../src/qj/net/Message.ts';

export const CmdCode = twoWay(${JSON.stringify(flat(codes))});
export const net = buildMessages(${JSON.stringify({ enums: Object.fromEntries(enums), messages: Object.fromEntries(messages) }, null, 1)});
const pushes = ${JSON.stringify(pushes)};
const byCode = nameOf => {
  const found = new Map();
  return code => {
    if (!found.has(code)) found.set(code, net[nameOf(CmdCode[code])]);
    return found.get(code);
  };
};
export const requestOf = byCode(name => \`Cmd\${name}ReqMsg\`);
export const replyOf = byCode(name => \`Cmd\${name}RspMsg\`);
export const pushOf = byCode(name => pushes[name] ?? \`Cmd\${name}\`.replace(/Bc$/, 'BC'));
`;
}

const PRESENCE = (field: protobuf.Field) => (field.repeated ? '*' : field.required ? '!' : '?');

/**
 * A message as one string, such as `id!int32 items*Item`, where the sign between name and type
 * tells the presence.
 */
const describe = (message: protobuf.Type) =>
  message.fieldsArray.map(field => `${field.name}${PRESENCE(field)}${field.type}`).join(' ');

function types(bundles: Bundle[], codes: Codes, commands: Command[]) {
  const enums = bundles.flatMap(bundle => bundle.enums);
  const enumNames = new Set(enums.map(({ name }) => name));
  const members = (values: Record<string, number>) =>
    Object.entries(values)
      .map(([name, value]) => `${name} = ${value}`)
      .join(', ');

  // Gives each message two shapes. In the one with `I`, fields that aren't required may be left
  // out or null; in the whole one each field is there, and only a single optional message may be
  // null. So an optional int32 `num` is `num?: number | null` in the first and `num: number` in
  // the second.
  const messageType = (message: protobuf.Type) => {
    const given = message.fieldsArray.map(field => {
      const type = TS_TYPES[field.type] ?? (enumNames.has(field.type) ? field.type : `I${field.type}`);
      return `${field.name}${field.required ? '' : '?'}: ${type}${field.repeated ? '[]' : ''}${field.required ? '' : ' | null'}`;
    });
    const whole = message.fieldsArray.map(field => {
      const nullable = field.optional && !field.repeated && !TS_TYPES[field.type] && !enumNames.has(field.type);
      return `${field.name}: ${TS_TYPES[field.type] ?? field.type}${field.repeated ? '[]' : ''}${nullable ? ' | null' : ''}`;
    });
    const { name } = message;
    return `  interface I${name} { ${given.join('; ')} }
  interface ${name} { ${whole.join('; ')} }
  const ${name}: MessageClass<${name}, I${name}>;`;
  };

  const pairs = commands
    .filter(({ push }) => !push)
    .map(({ name, message }) => {
      const [req, rsp] = [`Cmd${message}ReqMsg`, `Cmd${message}RspMsg`];
      return `  [CmdCode.${name}]: { req: net.I${req}; rsp: net.${rsp}; asked: net.${req}; reply: net.I${rsp} };`;
    });
  const pushes = commands
    .filter(({ push }) => push)
    .map(({ name, message }) => `  [CmdCode.${name}]: { message: net.${message}; push: net.I${message} };`);
  return `import type { MessageClass } from '../../src/qj/net/Message.ts';

export enum CmdCode { ${members(flat(codes))} }

export namespace net {
${enums.map(({ name, values }) => `  enum ${name} { ${members(values)} }`).join('\n')}
${bundles.flatMap(bundle => bundle.messages.map(messageType)).join('\n')}
}

/** Of each request: for the client what it gives and gets, for the server what it is asked and has to reply. */
export interface CmdTypes {
${pairs.join('\n')}
}

/** Of each push: what the client gets, and what the server has to give. */
export interface BcTypes {
${pushes.join('\n')}
}

/** The message classes of a code; nothing for a code that is no request, or no push. */
export function requestOf(code: number): MessageClass | undefined;
export function replyOf(code: number): MessageClass | undefined;
export function pushOf(code: number): MessageClass | undefined;
`;
}
