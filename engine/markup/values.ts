import type { BitmapFont } from '../assets/BitmapFont';
import type { Prefab } from '../assets/Prefab';
import type { SpriteAtlas } from '../assets/SpriteAtlas';
import type { SpriteFrame } from '../assets/SpriteFrame';
import type { AnimationClip, ClipDescription } from '../motion/AnimationClip';
import type { EventHandler } from '../prefab/EventHandler';
import type { NeedKind } from '../prefab/format';
import type { Component, ComponentType } from '../scene/Component';
import type { Node } from '../scene/Node';
import type { SkeletonData } from '../skeleton/SkeletonData';

/** Stands in a layout for something that exists only at run time, of type T. */
export class Reference<T> {
  declare readonly standsFor?: T;

  constructor(
    readonly what:
      | { kind: 'asset'; need: NeedKind; path: string }
      | { kind: 'child'; path: string; type?: ComponentType }
      | { kind: 'clip'; clip: unknown },
  ) {}
}

export const picture = (path: string) => new Reference<SpriteFrame>({ kind: 'asset', need: 'picture', path });
export const sheet = (path: string) => new Reference<SpriteAtlas>({ kind: 'asset', need: 'sheet', path });
export const font = (path: string) => new Reference<BitmapFont>({ kind: 'asset', need: 'font', path });
export const prefab = (path: string) => new Reference<Prefab>({ kind: 'asset', need: 'prefab', path });
export const skeleton = (path: string) => new Reference<SkeletonData>({ kind: 'asset', need: 'skeleton', path });

/** A node, or a component on it, by its path from the node that holds the setting. ".." goes up. The build checks it. */
export function at(path: string): Reference<Node>;
export function at<T extends Component>(path: string, type: ComponentType<T>): Reference<T>;
export function at(path: string, type?: ComponentType): Reference<unknown> {
  return new Reference({ kind: 'child', path, type });
}

/** Key frames for an `Animation`'s `clips`. */
export function clip(description: ClipDescription<Reference<SpriteFrame>>): Reference<AnimationClip> {
  return new Reference({ kind: 'clip', clip: description });
}

/** A member of the component that a `view` call builds: a field to bind, or a method to call. */
export interface Member {
  readonly owner: symbol;
  readonly name: string;
  readonly index?: number;
  readonly data?: string;
}

export const MEMBER = Symbol('member');

/** A field that can hold a T. */
export interface Slot<T> {
  readonly [MEMBER]: Member;
  readonly accepts: (value: T) => void;
}

/** A method that can be called with these values. */
export interface Method<Values extends unknown[]> {
  readonly [MEMBER]: Member;
  readonly takes: (...values: Values) => void;
}

/** The handler with a text that it gets after the values of the event. */
export function withData<Values extends unknown[]>(method: Method<[...Values, string]>, data: string): Method<Values> {
  return { [MEMBER]: { ...method[MEMBER], data } } as Method<Values>;
}

type Binding<T> = [T] extends [(...values: infer Values) => unknown]
  ? Method<Values>
  : [T] extends [readonly (infer Item)[]]
    ? readonly Slot<Item>[]
    : Slot<T>;

/** The public members of a component, as things to write into a layout. */
export type Bindings<C> = { readonly [Name in Exclude<keyof C, keyof Component>]-?: Binding<NonNullable<C[Name]>> };

export function bindingsOf<C>(owner: symbol): Bindings<C> {
  const member = (found: Member): unknown =>
    new Proxy(
      {},
      {
        get: (_, key) =>
          key === MEMBER
            ? found
            : typeof key === 'string' && /^\d+$/.test(key)
              ? member({ ...found, index: Number(key) })
              : undefined,
      },
    );
  return new Proxy({}, { get: (_, name) => member({ owner, name: String(name) }) }) as Bindings<C>;
}

type Setting<T> =
  T extends EventHandler<infer Values>
    ? Method<Values>
    : T extends Node | Component | SpriteFrame | SpriteAtlas | BitmapFont | Prefab | SkeletonData | AnimationClip
      ? Reference<T>
      : T extends readonly (infer Item)[]
        ? readonly Setting<Item>[]
        : T;

type FieldNames<C> = {
  [Name in keyof C]-?: NonNullable<C[Name]> extends (...values: never[]) => unknown ? never : Name;
}[Exclude<keyof C, keyof Component>];

/** What a layout may set on a component, and the field that is to hold the component itself. */
export type Settings<C> = { readonly [Name in FieldNames<C>]?: Setting<C[Name]> } & {
  readonly enabled?: boolean;
  readonly ref?: Slot<C>;
};
