import type { SpriteFrame } from '../assets/SpriteFrame';
import { Color } from '../core/Color';
import { clamp, lerp } from '../core/geometry';
import type { Node } from '../scene/Node';
import { type EaseName, eases } from './ease';

export type WrapMode = 'once' | 'loop';

/** A value at a time in seconds. The ease shapes the way that leads to this key. */
export type Key<T> = readonly [time: number, value: T, ease?: EaseName];

type NumberField = 'x' | 'y' | 'width' | 'height' | 'scale' | 'scaleX' | 'scaleY' | 'angle' | 'opacity';

export type Tracks<Picture = SpriteFrame> = { [Field in NumberField]?: readonly Key<number>[] } & {
  color?: readonly Key<string>[];
  active?: readonly Key<boolean>[];
  frame?: readonly Key<Picture>[];
};

/** Calls the method of that name on the components of the animated node. Its time may lie beyond the clip's end. */
export interface ClipEvent {
  time: number;
  func: string;
  params?: readonly unknown[];
}

export interface ClipDescription<Picture = SpriteFrame> {
  name: string;
  /** By the path of a node below the animated one; "" is that node itself. */
  nodes: Record<string, Tracks<Picture>>;
  wrapMode?: WrapMode;
  /** The time of the last key when absent. */
  duration?: number;
  events?: ClipEvent[];
}

/** The keys before and after a time, and how much of the way between them is gone. */
export function keysAround<T>(keys: readonly Key<T>[], time: number): [from: T, to: T, share: number] {
  let next = 0;
  while (next < keys.length && keys[next][0] <= time) next++;
  const from = keys[Math.max(0, next - 1)];
  const to = keys[Math.min(next, keys.length - 1)];
  return [from[1], to[1], from === to ? 0 : eases[to[2] ?? 'linear']((time - from[0]) / (to[0] - from[0]))];
}

/** The tracks of one node, sorted once, so that a frame has only to read them. */
interface NodeTracks extends Pick<Tracks, 'color' | 'active' | 'frame'> {
  /** The names that lead from the animated node to this one. */
  way: string[];
  numbers: { write(node: Node, value: number): void; keys: readonly Key<number>[] }[];
}

/** Spelled out, because `node[field] = value` is looked up anew on every frame. */
const WRITERS: Record<NumberField, (node: Node, value: number) => void> = {
  x: (node, value) => node.setPosition(value, node.y),
  y: (node, value) => node.setPosition(node.x, value),
  width: (node, value) => node.setContentSize(value, node.height),
  height: (node, value) => node.setContentSize(node.width, value),
  scale: (node, value) => node.setScale(value),
  scaleX: (node, value) => node.setScale(value, node.scaleY),
  scaleY: (node, value) => node.setScale(node.scaleX, value),
  angle: (node, value) => (node.angle = value),
  opacity: (node, value) => (node.opacity = value),
};

function sortTracks(path: string, { color, active, frame, ...rest }: Tracks): NodeTracks {
  const numbers = Object.entries(rest).map(([field, keys]) => ({ write: WRITERS[field as NumberField], keys }));
  return { way: path.split('/').filter(Boolean), color, active, frame, numbers };
}

function showTracks(node: Node, { color, active, frame, numbers }: NodeTracks, time: number): void {
  for (const { write, keys } of numbers) {
    const around = keysAround(keys, time);
    write(node, lerp(around[0], around[1], around[2]));
  }
  if (color) {
    const [from, to, share] = keysAround(color, time);
    node.color = Color.fromHEX(from).lerp(Color.fromHEX(to), share);
  }
  if (active) node.active = keysAround(active, time)[0];
  const sprite = frame && node.$Sprite;
  if (sprite) sprite.spriteFrame = keysAround(frame, time)[0];
}

/** What an `Animation` plays: the frames of a sheet, or key frames of node fields. */
export class AnimationClip {
  name = '';
  /** Seconds. */
  duration = 0;
  wrapMode: WrapMode = 'once';
  events: ClipEvent[] = [];
  frames: readonly SpriteFrame[] = [];
  frameRate = 0;
  private nodes: NodeTracks[] = [];

  static fromFrames(frames: readonly SpriteFrame[], frameRate: number, name = 'default'): AnimationClip {
    return Object.assign(new AnimationClip(), { name, frames, frameRate, duration: frames.length / frameRate });
  }

  static fromKeys({ name, nodes, wrapMode = 'once', duration, events = [] }: ClipDescription): AnimationClip {
    const clip = Object.assign(new AnimationClip(), { name, wrapMode, events });
    clip.nodes = Object.entries(nodes).map(([path, tracks]) => sortTracks(path, tracks));
    const allKeys = Object.values(nodes).flatMap((tracks) => Object.values<readonly Key<unknown>[]>(tracks).flat());
    clip.duration = duration ?? Math.max(0, ...allKeys.map(([time]) => time));
    return clip;
  }

  /** Puts a node and its children into the state of that moment. */
  showAt(root: Node, time: number): void {
    const sprite = this.frames.length > 0 && root.$Sprite;
    if (sprite)
      sprite.spriteFrame = this.frames[clamp(Math.floor(time * this.frameRate + 1e-6), 0, this.frames.length - 1)];
    for (const tracks of this.nodes) {
      let node: Node | null = root;
      for (const name of tracks.way) node &&= node.getChildByName(name);
      if (node) showTracks(node, tracks, time);
    }
  }
}
