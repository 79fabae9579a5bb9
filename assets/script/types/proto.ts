import protobuf from 'protobufjs/light.js';
import { ownAllFields } from './codecs';
import type { Descriptor } from './descriptor';
import type { Messages, MessagesById } from './generated/messages';

export type { Descriptor } from './descriptor';
export type * from './generated/messages';

declare const carries: unique symbol;

/** A message's number in the frame header. For the compiler it also carries the message's type. */
export type MessageId<T = unknown> = number & { readonly [carries]: T };

/** A message as its sender writes it: every field may be left out, at any depth. */
export type Sent<T> = T extends Uint8Array
  ? T
  : T extends readonly (infer Element)[]
    ? readonly Sent<Element>[]
    : T extends object
      ? { [Field in keyof T]?: Sent<T[Field]> }
      : T;

/** Message ids by member of `PCK`. Empty until the descriptor is in, so never read it while a module loads. */
export const ProtoId = {} as { readonly [Member in keyof MessagesById]: MessageId<MessagesById[Member]> };

/** A constructor for every message type: `new Msg.ItemNum({ ... })`. Real ones from `initProto` on. */
export const Msg = {} as { readonly [Name in keyof Messages]: new (fields?: Sent<Messages[Name]>) => Messages[Name] };

/** The parsed descriptor, once it is in. */
export let ProtoJSON: Descriptor | undefined;

export interface Protocol {
  /** Looks a type up by name. */
  root: protobuf.Root;
  /** Message name by id. */
  msgIds: Record<number, string>;
  /** Message type by id, which spares every frame the look-up by name. */
  types: Map<number, protobuf.Type>;
}

function messageName(member: string): string {
  return member.replace('_ID', '');
}

/** Keeps the descriptor, fills `ProtoId` and puts a placeholder under every message name. */
export function acceptDescriptor(descriptor: Descriptor): void {
  const ids = descriptor.nested.msg.nested.PCK.values;
  for (const member of Object.keys(ids)) {
    if (!(messageName(member) in Msg)) Object.assign(Msg, { [messageName(member)]: class {} });
  }
  Object.assign(ProtoId, ids);
  ProtoJSON = descriptor;
}

/** Builds the type root, the id tables and the real constructors. */
export function initProto(descriptor: Descriptor): Protocol {
  readLongsAsNumbers();
  const root = protobuf.Root.fromJSON(descriptor as protobuf.INamespace);
  const types = (root.get('msg') as protobuf.Namespace).nestedArray.filter((type) => type instanceof protobuf.Type);
  ownAllFields(types);
  for (const type of types) {
    // A getter, because the library compiles a constructor when it is first asked for, and most never are.
    Object.defineProperty(Msg, type.name, { get: () => type.ctor, enumerable: true, configurable: true });
  }

  const protocol: Protocol = { root, msgIds: {}, types: new Map() };
  const typesByName = new Map(types.map((type) => [type.name, type]));
  for (const [member, id] of Object.entries(descriptor.nested.msg.nested.PCK.values)) {
    protocol.msgIds[id] = messageName(member);
    const type = typesByName.get(messageName(member));
    if (type) protocol.types.set(id, type);
  }
  return protocol;
}

/** The game counts with plain numbers; its 64-bit fields stay below 2^53. */
function readLongsAsNumbers(): void {
  Object.assign(protobuf.util, { Long: null });
  protobuf.configure();
}
