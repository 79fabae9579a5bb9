import { Asset } from '../assets/Asset';
import type { Texture } from '../assets/Texture';
import type { Rect } from '../core/geometry';

/** A key holds from its time on; with the curve "stepped" its value does not glide to the next key's. */
export interface SkeletonKey {
  time?: number;
  curve?: unknown;
  angle?: number;
  x?: number;
  y?: number;
  /** "rrggbbaa". */
  color?: string;
  /** Of an attachment; null shows none. */
  name?: string | null;
}

/** A place within the parent bone: y up, degrees counter-clockwise. */
export interface Pose {
  x?: number;
  y?: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
}

export interface Attachment extends Pose {
  /** The region's name, where it is not the attachment's own. */
  path?: string;
  width: number;
  height: number;
}

export interface SkeletonAnimation {
  bones?: Record<string, { rotate?: SkeletonKey[]; translate?: SkeletonKey[]; scale?: SkeletonKey[] }>;
  slots?: Record<string, { color?: SkeletonKey[]; attachment?: SkeletonKey[] }>;
}

export interface SkeletonJson {
  /** Parents before their children. */
  bones: (Pose & { name: string; parent?: string })[];
  /** From back to front. */
  slots: { name: string; bone: string; attachment?: string; color?: string }[];
  /** Skin, slot, attachment name. */
  skins: Record<string, Record<string, Record<string, Attachment>>>;
  animations: Record<string, SkeletonAnimation>;
}

export interface Region {
  /** As it lies in the texture. */
  rect: Rect;
  /** Stored turned by a quarter, counter-clockwise. */
  rotated: boolean;
}

/** A name on a line of its own opens a region; "xy: 2, 2", "size: 64, 32" and "rotate: true" follow it. */
function readRegions(atlasText: string): Map<string, Region> {
  const blocks: [name: string, fields: Record<string, string>][] = [];
  for (const line of atlasText.split(/\r?\n/)) {
    const [key, value] = line.split(':').map((piece) => piece.trim());
    const open = blocks.at(-1);
    if (value === undefined) blocks.push([key, {}]);
    else if (open) open[1][key] = value;
  }
  const regions = new Map<string, Region>();
  for (const [name, { xy, size, rotate }] of blocks) {
    if (!xy || !size) continue;
    const [x, y, across, down] = `${xy},${size}`.split(',').map(Number);
    const rotated = rotate === 'true';
    regions.set(name, { rotated, rect: { x, y, width: rotated ? down : across, height: rotated ? across : down } });
  }
  return regions;
}

/** Bones, the pictures on them, and their animations: what a `Skeleton` plays. */
export class SkeletonData extends Asset {
  readonly regions: ReadonlyMap<string, Region>;

  constructor(
    readonly texture: Texture,
    atlasText: string,
    readonly json: SkeletonJson,
  ) {
    super();
    this.regions = readRegions(atlasText);
  }

  /** The time of an animation's last key. */
  durationOf({ bones = {}, slots = {} }: SkeletonAnimation): number {
    const keys = [...Object.values(bones), ...Object.values(slots)].flatMap((tracks) => Object.values(tracks).flat());
    return Math.max(0, ...keys.map(({ time = 0 }) => time));
  }
}
