import protobuf from 'protobufjs/light.js';
import type { Descriptor, DescriptorMember } from './descriptor';
import type { Messages, MessagesById, Replies } from './generated/messages';
import { MessagePackage } from './MessagePackage';

export type { Descriptor } from './descriptor';
export type * from './generated/messages';

declare const carries: unique symbol;
declare const answeredBy: unique symbol;

/** A message's number in the frame header. For the compiler it also carries the message's type. */
export type MessageId<T = unknown> = number & { readonly [carries]: T };

/** The number of a request that has a reply, whose type it carries too. */
export type RequestId<Request = unknown, Reply = unknown> = MessageId<Request> & { readonly [answeredBy]: Reply };

/** A message as its sender writes it: every field may be left out, at any depth. */
export type Sent<T> = T extends Uint8Array
  ? T
  : T extends readonly (infer Element)[]
    ? readonly Sent<Element>[]
    : T extends object
      ? { [Field in keyof T]?: Sent<T[Field]> }
      : T;

/** Message ids by member of `PCK`. Empty until the descriptor is in, so never read it while a module loads. */
export const ProtoId = {} as {
  readonly [Member in keyof MessagesById]: Member extends keyof Replies
    ? RequestId<MessagesById[Member], Replies[Member]>
    : MessageId<MessagesById[Member]>;
};

/** A constructor for every message type: `new Msg.C2SShopBuy({ ... })`. Real ones from `initProto` on. */
export const Msg = {} as { readonly [Name in keyof Messages]: new (fields?: Sent<Messages[Name]>) => Messages[Name] };

/** The parsed descriptor, once it is in. */
export let ProtoJSON: Descriptor | undefined;

export interface Protocol {
  /** Looks a type up by name. */
  root: protobuf.Root;
  /** Message name by id. */
  msgIds: Record<number, string>;
  /** Message type by id. */
  types: { get(id: number): protobuf.Type | undefined };
}

function messageName(member: string): string {
  return member.replace('_ID', '');
}

/** Keeps the descriptor, fills `ProtoId` and puts a placeholder under every message name. */
export function acceptDescriptor(descriptor: Descriptor): void {
  const ids = descriptor.nested.msg.nested.PCK.values;
  class Placeholder {}
  const placeholders: Record<string, unknown> = Msg;
  for (const member of Object.keys(ids)) {
    const name = messageName(member);
    if (!(name in placeholders)) placeholders[name] = Placeholder;
  }
  Object.assign(ProtoId, ids);
  ProtoJSON = descriptor;
}

/** Builds the type root, the id tables and the real constructors. */
export function initProto(descriptor: Descriptor): Protocol {
  readLongsAsNumbers();
  const members: Record<string, DescriptorMember> = descriptor.nested.msg.nested;
  const messages = new MessagePackage(members);
  const root = new protobuf.Root();
  root.add(messages);
  root.resolveAll();
  const typeOf = (name: string) => (members[name]?.fields ? (messages.get(name) as protobuf.Type) : undefined);
  for (const [name, { fields }] of Object.entries(members)) {
    // A getter, because each type is read and its constructor compiled when it is first asked for, and most never are.
    if (fields)
      Object.defineProperty(Msg, name, { get: () => typeOf(name)?.ctor, enumerable: true, configurable: true });
  }

  const msgIds: Protocol['msgIds'] = {};
  for (const [member, id] of Object.entries(descriptor.nested.msg.nested.PCK.values)) msgIds[id] = messageName(member);
  return { root, msgIds, types: { get: (id) => typeOf(msgIds[id]) } };
}

/** The game counts with plain numbers; its 64-bit fields stay below 2^53. */
function readLongsAsNumbers(): void {
  Object.assign(protobuf.util, { Long: null });
  protobuf.configure();
}
