import protobuf from 'protobufjs/light.js';
import { type Descriptor, initProto, type Protocol } from '#types/proto';
import { HEADER_BYTES, NetUtils } from './NetUtils';

export interface RecordedLogin {
  descriptor: Descriptor;
  frames: Uint8Array[];
}

/** The types as the library makes them by itself: it compiles a reader for each when its first message comes. */
function libraryTypes(descriptor: Descriptor): Protocol['types'] {
  const root = protobuf.Root.fromJSON(descriptor as unknown as protobuf.INamespace);
  root.resolveAll();
  const ids = Object.entries(descriptor.nested.msg.nested.PCK.values);
  return new Map(ids.map(([member, id]) => [id, root.lookupType(`msg.${member.slice(0, -'_ID'.length)}`)]));
}

/** The milliseconds for reading all messages of a login once. Only a fresh thread tells what a page has to do that has just started. */
export function readLogin({ descriptor, frames }: RecordedLogin, by: 'us' | 'library'): number {
  const types = by === 'us' ? initProto(descriptor).types : libraryTypes(descriptor);
  const started = performance.now();
  for (const bytes of frames) {
    types.get(NetUtils.Uint8ArrayToInt(bytes, 2, HEADER_BYTES))?.decode(bytes.subarray(HEADER_BYTES));
  }
  return performance.now() - started;
}
