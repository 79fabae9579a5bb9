import protobuf from 'protobufjs';
import type { Descriptor, DescriptorField } from '#types/descriptor';
import { messageOf } from '../lib/files';

export interface Schema {
  descriptor: Descriptor;
  /** The comments of the `.proto` files, by "Message" and "Message.Field". What opens a file stands under the file's name. */
  comments: Map<string, string>;
  /** The file that declares each id, message and enumeration. */
  fileOf: ReadonlyMap<string, string>;
  problems: string[];
}

type Oneofs = Record<string, { oneof: string[] }>;

/** Messages that travel in a frame of their own, and so need an id. */
const FRAMED = /^(C2S|S2C|C2J|J2C|P2C)/;
const LARGEST_ID = 0xffff;

/** Joins the features' `.proto` texts, given by file name, into the one package `msg`. */
export function mergeSchema(sources: Record<string, string>): Schema {
  const merger = new Merger();
  for (const [file, text] of Object.entries(sources)) merger.addFile(file, text);
  return merger.finish();
}

/** Collects ids, messages and enumerations, and remembers where each came from so that a clash names both files. */
class Merger {
  private readonly ids: Record<string, number> = {};
  private readonly messages: Record<string, { fields: Record<string, DescriptorField>; oneofs?: Oneofs }> = {};
  private readonly enums: Record<string, { values: Record<string, number> }> = {};
  private readonly fileOf = new Map<string, string>();
  private readonly comments = new Map<string, string>();
  private readonly problems: string[] = [];

  addFile(file: string, text: string): void {
    let members: protobuf.ReflectionObject[];
    try {
      const parsed = protobuf.parse(text, new protobuf.Root(), { keepCase: true, alternateCommentMode: true });
      if (parsed.package !== 'msg' || !/^syntax = "proto3";/m.test(text)) {
        throw new Error('needs `syntax = "proto3";` and `package msg;`');
      }
      members = (parsed.root.get('msg') as protobuf.Namespace).nestedArray;
    } catch (error) {
      this.problems.push(`${file}: ${messageOf(error)}`);
      return;
    }
    for (const member of members) {
      if (member instanceof protobuf.Type) this.addMessage(file, member);
      else if (member instanceof protobuf.Enum && member.name === 'PCK') this.addIds(file, member);
      else if (member instanceof protobuf.Enum) this.addEnum(file, member);
    }
  }

  finish(): Schema {
    for (const [name, { fields }] of Object.entries(this.messages)) {
      if (FRAMED.test(name) && !(`${name}_ID` in this.ids)) this.complain(name, `has no id: add ${name}_ID to PCK`);
      for (const [field, { type }] of Object.entries(fields)) {
        if (type in protobuf.types.basic || type in this.messages || type in this.enums) continue;
        this.complain(`${name}.${field}`, `has the unknown type ${type}`);
        delete fields[field];
      }
    }
    for (const member of Object.keys(this.ids)) {
      if (member.endsWith('_ID') && member.slice(0, -'_ID'.length) in this.messages) continue;
      this.complain(member, 'names no message');
      delete this.ids[member];
    }
    const nested = { PCK: { values: this.ids }, ...this.enums, ...this.messages };
    const { comments, fileOf, problems } = this;
    return { descriptor: { nested: { msg: { nested } } }, comments, fileOf, problems };
  }

  private addIds(file: string, { values, comment }: protobuf.Enum): void {
    if (comment) this.comments.set(file, comment);
    for (const [member, id] of Object.entries(values)) {
      const holder = Object.keys(this.ids).find((other) => other === member || this.ids[other] === id);
      if (holder) {
        const taken = `${holder} = ${this.ids[holder]} of ${this.fileOf.get(holder)}`;
        this.problems.push(`${file}: ${member} = ${id} reuses ${taken}`);
        if (holder !== member) this.lendId(file, member);
      } else if (id < 1 || id > LARGEST_ID) {
        this.problems.push(`${file}: ${member} = ${id} is outside 1 to ${LARGEST_ID}`);
      } else {
        this.ids[member] = id;
        this.fileOf.set(member, file);
      }
    }
  }

  /** Keeps the message's types and its road through the sandbox working until its file is mended. */
  private lendId(file: string, member: string): void {
    const taken = new Set(Object.values(this.ids));
    let id = LARGEST_ID;
    while (taken.has(id)) id--;
    this.ids[member] = id;
    this.fileOf.set(member, file);
  }

  private addEnum(file: string, { name, values }: protobuf.Enum): void {
    if (this.fileOf.has(name)) {
      this.problems.push(`${file}: ${name} is already declared in ${this.fileOf.get(name)}`);
      return;
    }
    this.enums[name] = { values: { ...values } };
    this.fileOf.set(name, file);
  }

  /** A second file may add fields to a message, as long as the two agree on those they share. */
  private addMessage(file: string, type: protobuf.Type): void {
    this.messages[type.name] ??= { fields: {} };
    this.remember(type.name, file, type.comment);
    if (type.nestedArray.length > 0) this.problems.push(`${file}: declare the types inside ${type.name} beside it`);
    const message = this.messages[type.name];
    const { fields } = message;
    for (const field of type.fieldsArray) {
      const next: DescriptorField = { type: field.type, id: field.id };
      if (field.repeated) next.rule = 'repeated';
      if (field.options?.proto3_optional) next.options = { proto3_optional: true };
      if (field instanceof protobuf.MapField) next.keyType = field.keyType;
      const rival = Object.keys(fields).find((name) => name === field.name || fields[name].id === field.id);
      if (rival && declaration(rival, fields[rival]) !== declaration(field.name, next)) {
        const before = `"${declaration(rival, fields[rival])}" in ${this.fileOf.get(`${type.name}.${rival}`)}`;
        this.problems.push(`${file}: ${type.name} has "${declaration(field.name, next)}" here but ${before}`);
        continue;
      }
      fields[field.name] = next;
      // Only as the one member of a group does a field travel when it is 0.
      if (next.options) message.oneofs = { ...message.oneofs, [`_${field.name}`]: { oneof: [field.name] } };
      this.remember(`${type.name}.${field.name}`, file, field.comment);
    }
  }

  private remember(name: string, file: string, comment: string | null): void {
    if (!this.fileOf.has(name)) this.fileOf.set(name, file);
    if (comment) this.comments.set(name, comment);
  }

  private complain(name: string, problem: string): void {
    this.problems.push(`${this.fileOf.get(name)}: ${name} ${problem}`);
  }
}

export function declaration(name: string, { rule, options, keyType, type, id }: DescriptorField): string {
  const kind = options ? 'optional' : rule;
  return `${kind ? `${kind} ` : ''}${keyType ? `map<${keyType}, ${type}>` : type} ${name} = ${id}`;
}
