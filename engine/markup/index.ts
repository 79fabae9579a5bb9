/** Layouts as typed code. Only the build and tests import this; the client gets their JSON. See `engine/README.md`. */
export { compilePrefab } from './compilePrefab';
export {
  type Children,
  type Element,
  type LabelProps,
  type NodeProps,
  type PlainProps,
  place,
  type RichTextProps,
  type SpriteProps,
  splitProps,
  type Use,
  use,
  view,
} from './elements';
export { prefabOf } from './prefabOf';
export {
  at,
  type Bindings,
  clip,
  font,
  type Method,
  picture,
  prefab,
  type Reference,
  type Settings,
  type Slot,
  sheet,
  skeleton,
  withData,
} from './values';
