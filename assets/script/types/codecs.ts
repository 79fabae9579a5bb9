import protobuf from 'protobufjs/light.js';

const { Enum, Message, Reader, Type, types, Writer } = protobuf;

type Fields = Record<string, unknown>;

/** How one kind of value stands on the wire, behind its tag. */
interface Codec {
  wire: number;
  read(reader: protobuf.Reader): unknown;
  write(value: unknown, writer: protobuf.Writer): void;
}

interface FieldCodec extends Codec {
  name: string;
  tag: number;
  isList: boolean;
  /** Numbers of a list are written in one piece. */
  isPacked: boolean;
  /** How the keys of a record are written. */
  key?: Codec;
  /** What is left out on the wire. */
  blank: unknown;
}

/** The wire type of texts, messages and whatever else tells its own length. */
const IN_ONE_PIECE = 2;
const KEY_TAG = 1 << 3;
const VALUE_TAG = 2 << 3;

/**
 * Has every message of a type own all its fields. The wire leaves out what is 0, false, "" or empty, and the library would keep
 * such fields on the prototype only, where a copy, a merge or JSON loses them.
 * Messages are read and written by going through their fields. The library compiles code for each type, which a host with a strict
 * content policy forbids, and which takes twice as long for the few messages of each kind that a login brings.
 * This changes inner workings of the library, so `package.json` holds its exact version.
 */
export function ownAllFields(type: protobuf.Type): void {
  Type.generateConstructor = (each) => Object.assign(() => constructorOf(each), { toString: () => each.name });
  // The library calls this before a type's first message is read or written.
  type.setup = setUp;
}

function setUp(this: protobuf.Type): protobuf.Type {
  const fields = this.fieldsArray.map(fieldCodec).sort((one, other) => one.tag - other.tag);
  const byNumber: (FieldCodec | undefined)[] = [];
  for (const field of fields) byNumber[field.tag >>> 3] = field;
  const Made = this.ctor as protobuf.Constructor<Fields>;
  this.encode = (message, writer = Writer.create()) => {
    write(message as Fields, fields, writer);
    return writer;
  };
  this.decode = (input, length) => {
    const reader = input instanceof Reader ? input : Reader.create(input);
    const message = new Made();
    read(message, byNumber, reader, length === undefined ? reader.len : reader.pos + length);
    return message as unknown as protobuf.Message;
  };
  return this;
}

/** What all messages inherit. They become JSON as any record does, so that their large numbers stay numbers. */
const base = Object.create(Message.prototype, { toJSON: { value: undefined } });

function constructorOf(type: protobuf.Type): protobuf.Constructor<object> {
  const fields: Fields = {};
  const lists: string[] = [];
  const records: string[] = [];
  for (const field of type.fieldsArray) {
    const { name, map, repeated, partOf, typeDefault } = field.resolve();
    // An `optional` field counts only when it is sent: otherwise it reads as null, and a merge keeps the old value.
    if (partOf) continue;
    fields[name] = map || repeated ? null : typeDefault;
    if (map) records.push(name);
    else if (repeated) lists.push(name);
  }
  // Parsed, because engines copy such a record in one go, and one that was put together field by field slowly.
  const blank: Fields = JSON.parse(JSON.stringify(fields));
  function Made(given?: Fields) {
    const message: Fields = { __proto__: made.prototype, ...blank };
    for (const name of lists) message[name] = [];
    for (const name of records) message[name] = {};
    if (!given) return message;
    for (const key of Object.keys(given)) if (given[key] != null && key !== '__proto__') message[key] = given[key];
    return message;
  }
  const made = Made as unknown as protobuf.Constructor<object>;
  made.prototype = Object.create(base, { constructor: { value: made, configurable: true, writable: true } });
  // Inherited, because the library otherwise copies its static methods to each of them.
  return Object.setPrototypeOf(made, Message);
}

function fieldCodec(field: protobuf.Field): FieldCodec {
  const { name, id, map, repeated, resolvedType, type, typeDefault, partOf } = field.resolve();
  const kind = resolvedType instanceof Enum ? 'int32' : type;
  const codec = resolvedType instanceof Type ? messageCodec(resolvedType) : scalarCodec(kind);
  return {
    ...codec,
    name,
    tag: id << 3,
    isList: repeated,
    isPacked: repeated && kind in types.packed,
    key: map ? scalarCodec((field as unknown as protobuf.MapField).keyType) : undefined,
    blank: partOf ? null : typeDefault,
  };
}

function scalarCodec(kind: string): Codec {
  const name = kind as 'int32';
  return {
    wire: types.basic[name],
    read: (reader) => reader[name](),
    write: (value, writer) => writer[name](value as number),
  };
}

function messageCodec(type: protobuf.Type): Codec {
  return {
    wire: IN_ONE_PIECE,
    read: (reader) => type.decode(reader, reader.uint32()),
    write: (value, writer) => type.encode(value as Fields, writer.fork()).ldelim(),
  };
}

function read(
  message: Fields,
  fields: readonly (FieldCodec | undefined)[],
  reader: protobuf.Reader,
  end: number,
): void {
  if (end > reader.len) throw new RangeError('a message ends behind its frame');
  while (reader.pos < end) {
    const tag = reader.uint32();
    const wire = tag & 7;
    const field = fields[tag >>> 3];
    if (field === undefined) reader.skipType(wire);
    else if (field.isList || field.key) readMany(message, field, reader, wire);
    else if (field.wire === wire) message[field.name] = field.read(reader);
    else reader.skipType(wire);
  }
}

function readMany(message: Fields, field: FieldCodec, reader: protobuf.Reader, wire: number): void {
  const { name, key, isPacked } = field;
  if (key && wire === IN_ONE_PIECE) {
    const entry = { Key: '' as unknown, Value: field.blank };
    const fields: (FieldCodec | undefined)[] = [
      undefined,
      { ...field, ...key, name: 'Key', key: undefined },
      { ...field, name: 'Value', key: undefined },
    ];
    read(entry, fields, reader, reader.uint32() + reader.pos);
    (message[name] as Fields)[`${entry.Key}`] = entry.Value;
  } else if (isPacked && wire === IN_ONE_PIECE) {
    const list = message[name] as unknown[];
    const end = reader.uint32() + reader.pos;
    while (reader.pos < end) list.push(field.read(reader));
  } else if (!key && field.wire === wire) {
    (message[name] as unknown[]).push(field.read(reader));
  } else {
    reader.skipType(wire);
  }
}

function write(message: Fields, fields: readonly FieldCodec[], writer: protobuf.Writer): void {
  for (const field of fields) {
    const { name, tag, wire, isList, isPacked, key, blank } = field;
    const value = message[name];
    if (value == null || value === blank || !Object.hasOwn(message, name)) continue;
    if (key) {
      for (const [each, held] of Object.entries(value)) {
        writer.uint32(tag | IN_ONE_PIECE).fork();
        key.write(each, writer.uint32(KEY_TAG | key.wire));
        field.write(held, writer.uint32(VALUE_TAG | wire));
        writer.ldelim();
      }
    } else if (isPacked) {
      const list = value as unknown[];
      if (list.length === 0) continue;
      writer.uint32(tag | IN_ONE_PIECE).fork();
      for (const each of list) field.write(each, writer);
      writer.ldelim();
    } else if (isList) {
      for (const each of value as unknown[]) field.write(each, writer.uint32(tag | wire));
    } else {
      field.write(value, writer.uint32(tag | wire));
    }
  }
}
