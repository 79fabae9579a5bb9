import protobuf from 'protobufjs/light.js';
import { ownAllFields } from './codecs';
import type { DescriptorMember } from './descriptor';

const { Enum, Namespace, Type } = protobuf;

/** The package of all messages. Each is read when it is first looked up: of some thousands a visit needs a hundred. */
export class MessagePackage extends Namespace {
  private readonly unread: Map<string, DescriptorMember>;

  constructor(members: Record<string, DescriptorMember>) {
    super('msg');
    this.unread = new Map(Object.entries(members));
  }

  override get(name: string): protobuf.ReflectionObject | null {
    const member = this.unread.get(name);
    if (member) {
      this.unread.delete(name);
      if (member.fields) this.read(Type.fromJSON(name, member as protobuf.IType));
      else this.add(Enum.fromJSON(name, member as protobuf.IEnum));
    }
    return super.get(name);
  }

  /** What its fields refer to is looked up here, and so read with it. */
  private read(type: protobuf.Type): void {
    this.add(type);
    type.resolveAll();
    ownAllFields(type);
  }
}
