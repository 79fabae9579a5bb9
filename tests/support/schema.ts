import { readSchema } from '#tools/schema/readSchema';
import { acceptDescriptor, type Descriptor, initProto, type Protocol } from '#types/proto';

/** Fills `ProtoId`, `Msg` and `ProtoJSON` from the project's `.proto` files, as the page would from "msg1.json". */
export function loadSchema(): Protocol & { descriptor: Descriptor } {
  const { descriptor } = readSchema();
  acceptDescriptor(descriptor);
  return { ...initProto(descriptor), descriptor };
}
