import { ProtoId } from '#types/proto';

export const HEADER_BYTES = 4;

/** The socket frame: two bytes of sequence index, two of message id, both big-endian, then the payload. */
export class NetUtils {
  static readonly MaxSize = 20480;
  /** Outgoing frames are written here one after the other, as a ring. */
  static readonly addProtoId_buffer = new Uint8Array(NetUtils.MaxSize);
  static offset = 0;
  /** The last sequence index received; every request carries it back. */
  static idx = 0;

  /** Writes a frame into the ring and says where it starts. A frame larger than the ring is not written. */
  static protoBufAddtag(id: number, payload: Uint8Array): [ring: Uint8Array<ArrayBuffer>, start: number] | undefined {
    const length = HEADER_BYTES + payload.length;
    if (length > NetUtils.MaxSize) return undefined;
    const ring = NetUtils.addProtoId_buffer;
    const start = NetUtils.offset + length > NetUtils.MaxSize ? 0 : NetUtils.offset;
    ring.set(NetUtils.IntToUint8Array(NetUtils.idx), start);
    ring.set(NetUtils.IntToUint8Array(id), start + 2);
    ring.set(payload, start + HEADER_BYTES);
    NetUtils.offset = start + length;
    return [ring, start];
  }

  /** Notes the sequence index of a frame as it arrives, which may be long before it is handled. */
  static noteIndex(frame: ArrayBuffer): void {
    const bytes = new Uint8Array(frame);
    // Routes are answered outside the server's sequence.
    const isCounted = NetUtils.Uint8ArrayToInt(bytes, 2, HEADER_BYTES) !== ProtoId.S2CRoutePath_ID;
    if (bytes.length >= HEADER_BYTES && isCounted) NetUtils.idx = NetUtils.Uint8ArrayToInt(bytes, 0, 2);
  }

  /** Reads a received frame. Throws when it is too short to be one. */
  static parseProtoBufId(event: { data: ArrayBuffer }): { id: number; data: Uint8Array } {
    const bytes = new Uint8Array(event.data);
    if (bytes.length < HEADER_BYTES) throw new RangeError(`a frame of ${bytes.length} bytes has no header`);
    const id = NetUtils.Uint8ArrayToInt(bytes, 2, HEADER_BYTES);
    return { id, data: new Uint8Array(event.data, HEADER_BYTES) };
  }

  static Uint8ArrayToInt(bytes: Uint8Array, start = 0, end = bytes.length): number {
    let value = 0;
    for (let i = start; i < end; i++) value = value * 256 + bytes[i];
    return value;
  }

  static IntToUint8Array(value: number): Uint8Array {
    return Uint8Array.of(value >> 8, value);
  }
}
