import { OTHER_REPLIES } from './replies';

export interface DescriptorField {
  /** A scalar type such as "int32", or the name of another member of the package. */
  type: string;
  id: number;
  rule?: 'repeated';
  /** An `optional` field: absent, it reads as null instead of 0. */
  options?: { proto3_optional: true };
  /** Present on a map. */
  keyType?: string;
}

/** A message type has `fields`, an enumeration has `values`. */
export interface DescriptorMember {
  fields?: Record<string, DescriptorField>;
  values?: Record<string, number>;
}

/** The JSON form of the message schema, the content of "msg1.json". */
export interface Descriptor {
  nested: {
    msg: { nested: Record<string, DescriptorMember> & { PCK: { values: Record<string, number> } } };
  };
}

/** The member of `PCK` that answers a request. Nearly always the two are named alike: `C2SShopBuy_ID`, `S2CShopBuy_ID`. */
export function replyTo(request: string): string {
  return OTHER_REPLIES[request] ?? request.replace(/^C2(?<server>.)/, '$<server>2C');
}
