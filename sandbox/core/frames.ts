/*
 * Packs a message into a binary frame and reads one back. Both directions look the id up in the
 * protocol first, so an unknown id throws before a body is encoded or decoded.
 */
import type { Protocol } from '#types/proto';

/** Two bytes of sequence index and two of message id, both big-endian. */
export const HEADER_BYTES = 4;

export interface Frame {
  index: number;
  id: number;
  name: string;
  readonly message: object;
  bytes: Uint8Array;
}

function typeOf(protocol: Protocol, id: number) {
  const type = protocol.types.get(id);
  if (!type) throw new Error(`no message has the id ${id}`);
  return type;
}

export function writeFrame(protocol: Protocol, index: number, id: number, message: object): Uint8Array {
  const header = Buffer.alloc(HEADER_BYTES);
  // The index wraps at 16 bits, 65536 becoming 0, because writeUInt16BE throws above 65535.
  header.writeUInt16BE(index & 0xffff, 0);
  header.writeUInt16BE(id, 2);
  return Buffer.concat([header, typeOf(protocol, id).encode(message).finish()]);
}

export function readFrame(protocol: Protocol, bytes: Uint8Array): Frame {
  if (bytes.length < HEADER_BYTES) throw new Error(`a frame of ${bytes.length} bytes`);
  // The byteOffset is needed because the bytes may be a view into a larger buffer.
  const header = new DataView(bytes.buffer, bytes.byteOffset);
  const id = header.getUint16(2);
  const type = typeOf(protocol, id);
  let message: object | undefined;
  return {
    index: header.getUint16(0),
    id,
    name: type.name,
    // Most frames are only logged, and nobody reads what they say.
    get message() {
      // A malformed body throws here, at the first read, not in readFrame.
      message ??= type.decode(bytes.subarray(HEADER_BYTES));
      return message;
    },
    bytes,
  };
}
