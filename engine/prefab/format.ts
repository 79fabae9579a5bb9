/** A prefab as JSON: what `compilePrefab` writes and the containers carry. */
export interface PrefabData {
  fileId: string;
  /** Everything that must be loaded before the first instance is made, each once. */
  needs: AssetValue[];
  root: NodeData;
}

export interface NodeData {
  name: string;
  /** Fields of the node that differ from those of a new one. */
  fields?: Record<string, Value>;
  components?: ComponentData[];
  children?: NodeData[];
}

export interface ComponentData {
  /** The registered name of the class. */
  type: string;
  settings?: Record<string, Value>;
}

export type NeedKind = 'picture' | 'sheet' | 'font' | 'prefab' | 'skeleton';

/** 'picture' stands for a SpriteFrame, 'sheet' for a SpriteAtlas, 'font' for a BitmapFont. */
export interface AssetValue {
  $: 'asset';
  kind: NeedKind;
  path: string;
}

/** Nodes are numbered depth first, the root being 0. */
export type TaggedValue =
  | AssetValue
  | { $: 'color'; hex: string }
  | { $: 'node'; node: number }
  | { $: 'component'; node: number; index: number }
  | { $: 'handler'; node: number; type: string; method: string; data: string }
  | { $: 'clip'; clip: Value };

export type Value = null | boolean | number | string | TaggedValue | Value[] | { [key: string]: Value };

/** The class names of all components at and below a node, the node's own first. */
export function componentsOf({ components = [], children = [] }: NodeData): string[] {
  return [...components.map(({ type }) => type), ...children.flatMap(componentsOf)];
}
