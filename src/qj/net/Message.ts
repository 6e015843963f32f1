import { configure, Reader, util, Writer } from 'protobufjs/minimal.js';

// 64-bit values are plain numbers here, exact to 2^53.
util.Long = null as never;
configure();

const MAX_DEPTH = 64;
const NO_BYTES = new Uint8Array();

/** Wire type and default of the scalar types. An enum travels as int32. */
const SCALARS = {
  int32: [0, 0],
  int64: [0, 0],
  bool: [0, false],
  double: [1, 0],
  float: [5, 0],
  string: [2, ''],
  bytes: [2, NO_BYTES],
} as const;
type Scalar = keyof typeof SCALARS;

type Values = Record<string, unknown>;

interface Field {
  name: string;
  tag: number;
  wireType: number;
  required: boolean;
  repeated: boolean;
  /** What it is when nothing is said of it. */
  empty: unknown;
  scalar?: Scalar;
  message?: Codec;
}

/** What `net` offers of a message: `T` is a whole message, `I` what one has to give to make one. */
export interface MessageClass<T = object, I = object> {
  new (props?: Partial<I> | null): T;
  readonly name: string;
  encode(message: I, writer?: Writer): Writer;
  decode(data: Uint8Array | Reader): T;
}

/** What a message says of a field: nothing where the other side left it out, though it reads as 0 there. */
export const told = <T extends object, K extends keyof T>(message: T, field: K): T[K] | undefined =>
  Object.hasOwn(message, field) ? message[field] : undefined;

/** Writes and reads one kind of message by the table of its fields. */
class Codec {
  readonly fields: Field[] = [];

  constructor(
    readonly name: string,
    readonly create: () => Values,
  ) {}

  encode(message: Values, writer: Writer) {
    for (const field of this.fields) {
      const value = message[field.name];
      if (field.repeated) {
        for (const item of (value as unknown[] | null | undefined) ?? []) write(writer, field, item);
      } else if (field.required) {
        if (value == null) throw new Error(`${this.name}: ${field.name} is missing`);
        write(writer, field, value);
      } else if (value != null && (value !== field.empty || Object.hasOwn(message, field.name))) {
        write(writer, field, value);
      }
    }
    return writer;
  }

  decode(reader: Reader, end: number, depth = 0) {
    if (depth > MAX_DEPTH) throw new Error(`${this.name}: nested too deep`);
    const message = this.create();
    while (reader.pos < end) {
      const tag = reader.tag();
      const field = this.fields[(tag >>> 3) - 1];
      const wireType = tag & 7;
      if (field?.wireType === wireType) {
        const value = read(reader, field, depth);
        if (field.repeated) (message[field.name] as unknown[]).push(value);
        else message[field.name] = value;
      } else if (field?.repeated && wireType === 2) {
        const packedEnd = reader.uint32() + reader.pos;
        while (reader.pos < packedEnd) (message[field.name] as unknown[]).push(read(reader, field, depth));
      } else {
        reader.skipType(wireType, depth, tag >>> 3);
      }
    }
    if (reader.pos !== end) throw new RangeError(`${this.name}: cut off`);
    for (const field of this.fields) {
      if (field.required && !Object.hasOwn(message, field.name)) {
        throw new Error(`${this.name}: ${field.name} is missing`);
      }
    }
    return message;
  }
}

function write(writer: Writer, field: Field, value: unknown) {
  writer.uint32(field.tag);
  if (value instanceof Uint8Array) writer.bytes(value);
  else if (field.message) field.message.encode(value as Values, writer.fork()).ldelim();
  else writer[field.scalar!](value as never);
}

function read(reader: Reader, field: Field, depth: number) {
  if (!field.message) return reader[field.scalar!]();
  const length = reader.uint32();
  return field.message.decode(reader, reader.pos + length, depth + 1);
}

/** A message that goes into many others, written once: nobody can read it before it arrives. */
export const written = <I extends object>(type: MessageClass<object, I>, message: I) =>
  type.encode(message).finish() as unknown as I;

/** Messages by name, each a list of fields: `itemRefId!int32 attr*CmdAttr note?string`, numbered from 1. */
interface Schema {
  enums: Record<string, Record<string, number>>;
  messages: Record<string, string>;
}

export function twoWay(members: Record<string, number>) {
  const result: Record<string | number, string | number> = { ...members };
  for (const [name, value] of Object.entries(members)) result[value] = name;
  return result;
}

/** The namespace of all message classes and enums. A class is made when it is first used: most players need few of them. */
export function buildMessages({ enums, messages }: Schema) {
  const made = new Map<string, Declared>();
  const find = (name: string) => {
    const known = made.get(name);
    if (known) return known;
    const message = declare(name);
    // Known before its fields are read: a message may hold others of its kind.
    made.set(name, message);
    for (const field of messages[name]!.split(' ').filter(Boolean)) addField(message, field);
    return message;
  };
  const addField = ({ codec, prototype, lists }: Declared, text: string) => {
    const [, name, presence, type] = /^(\w+)([!?*])(\w+)$/.exec(text) as unknown as [string, string, string, string];
    const message = messages[type] === undefined ? undefined : find(type).codec;
    const scalar = message ? undefined : type in SCALARS ? (type as Scalar) : 'int32';
    const wireType = scalar ? SCALARS[scalar][0] : 2;
    const id = codec.fields.length + 1;
    const repeated = presence === '*';
    const empty = enums[type] ? Object.values(enums[type])[0] : scalar ? SCALARS[scalar][1] : null;
    codec.fields.push({
      name,
      tag: (id << 3) | wireType,
      wireType,
      required: presence === '!',
      repeated,
      empty,
      scalar,
      message,
    });
    if (repeated) lists.push(name);
    else prototype[name] = empty;
  };
  const net = Object.fromEntries(Object.entries(enums).map(([name, members]) => [name, twoWay(members)]));
  for (const name in messages) Object.defineProperty(net, name, { enumerable: true, get: () => find(name).type });
  return net;
}

/** Writes one message after the other: `finish` copies what it has written. */
let pen = Writer.create();

type Declared = ReturnType<typeof declare>;

function declare(name: string) {
  const lists: string[] = [];
  const type = {
    [name]: class {
      constructor(props?: Values | null) {
        const self = this as Values;
        for (const list of lists) self[list] = [];
        for (const key in props) if (props[key] != null) self[key] = props[key];
      }
      static encode(message: Values, writer = pen.reset()) {
        try {
          return codec.encode(message, writer);
        } catch (fault) {
          // What it has begun would stand before the next message.
          pen = Writer.create();
          throw fault;
        }
      }
      static decode(data: Uint8Array | Reader) {
        const reader = data instanceof Reader ? data : Reader.create(data);
        return codec.decode(reader, reader.len);
      }
    },
  }[name]!;
  const codec = new Codec(name, () => new type() as Values);
  return { type, codec, lists, prototype: type.prototype as Values };
}
