import { Color } from '../core/Color';
import { Sprite } from '../graphics/Sprite';
import type { Component, ComponentClass } from '../scene/Component';
import type { Node } from '../scene/Node';
import { Label } from '../text/Label';
import { LabelOutline } from '../text/LabelOutline';
import { RichText } from '../text/RichText';
import { Pin } from '../ui/Pin';
import { type Bindings, bindingsOf, picture, type Settings, type Slot } from './values';

/** A component in a layout, made by `use`. */
export interface Use {
  readonly type: ComponentClass;
  readonly settings: Readonly<Record<string, unknown>>;
  /** Set where `view` has handed out the component's members. */
  readonly owner?: symbol;
}

type Maybe<T> = T | null | undefined | false;
export type Children = Maybe<Element> | readonly Children[];

/** What every element takes. Positions count from the parent's anchor point, y up. */
export interface NodeProps {
  name?: string;
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  size?: readonly [width: number, height: number];
  anchor?: readonly [x: number, y: number];
  scale?: number;
  scaleX?: number;
  scaleY?: number;
  angle?: number;
  opacity?: number;
  color?: string;
  active?: boolean;
  zIndex?: number;
  drawnApart?: boolean;
  /** Distances from the edges of the parent or the screen; 'parent' and 'screen' alone fill it. */
  pin?: Settings<Pin> | 'parent' | 'screen';
  /** The field that is to hold this node. */
  node?: Slot<Node>;
  /** Further components. */
  with?: readonly Maybe<Use>[];
  children?: Children;
}

const NODE_PROPS: Record<keyof NodeProps, true> = {
  name: true,
  x: true,
  y: true,
  width: true,
  height: true,
  size: true,
  anchor: true,
  scale: true,
  scaleX: true,
  scaleY: true,
  angle: true,
  opacity: true,
  color: true,
  active: true,
  zIndex: true,
  drawnApart: true,
  pin: true,
  node: true,
  with: true,
  children: true,
};

/** A node of a layout, with all below it. It never changes, so it can be placed many times. */
export interface Element {
  readonly fields: Readonly<Record<string, unknown>>;
  readonly slots: readonly Slot<Node>[];
  readonly components: readonly Use[];
  readonly children: readonly Element[];
}

export function use<C extends Component>(type: ComponentClass<C>, settings: NoInfer<Settings<C>> = {}): Use {
  return { type, settings };
}

/** Puts a component on the element's root, and lets the element bind its fields and name its methods. */
export function view<C extends Component>(
  type: ComponentClass<C>,
  build: (self: Bindings<C>) => Element,
  settings: NoInfer<Settings<C>> = {},
): Element {
  const owner = Symbol(type.name);
  return place(build(bindingsOf<C>(owner)), { with: [{ type, settings, owner }] });
}

function flatten(children: Children): Element[] {
  if (Array.isArray(children)) return children.flatMap(flatten);
  return children ? [children as Element] : [];
}

function defined(record: Record<string, unknown>): Record<string, unknown> {
  return Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined));
}

/** The props that `NodeProps` names, and the rest: for kit pieces that take both. */
export function splitProps<Props extends NodeProps>(
  props: Props,
): [node: NodeProps, rest: Omit<Props, keyof NodeProps>] {
  const own: Record<string, unknown> = {};
  const rest: Record<string, unknown> = {};
  for (const [key, value] of Object.entries(props)) (key in NODE_PROPS ? own : rest)[key] = value;
  return [defined(own), rest as Omit<Props, keyof NodeProps>];
}

/**
 * Another layout, or any element, with other node props and more components and children. A `use` of a class that
 * the element already has adds to that component's settings.
 */
export function place(element: Element, props: NodeProps): Element {
  const { size, anchor, scale, color, pin, node, with: used = [], children, ...plain } = splitProps(props)[0];
  const derived = defined({
    width: size?.[0],
    height: size?.[1],
    anchorX: anchor?.[0],
    anchorY: anchor?.[1],
    scaleX: scale,
    scaleY: scale,
    color: color && Color.fromHEX(color),
  });
  const pinned = typeof pin === 'string' ? { to: pin, left: 0, right: 0, top: 0, bottom: 0 } : pin;
  const components = [...element.components];
  for (const added of [pinned && use(Pin, pinned), ...used]) {
    if (!added) continue;
    const index = components.findIndex(({ type }) => type === added.type);
    const old: Use | undefined = components[index];
    // Two layouts may each want the component in a field of theirs.
    const ref = [old?.settings.ref, added.settings.ref].flat().filter(Boolean);
    const merged = { ...old, ...added, settings: { ...old?.settings, ...defined(added.settings), ref } };
    components[old ? index : components.length] = merged;
  }
  return {
    fields: { ...element.fields, ...derived, ...plain },
    slots: node ? [...element.slots, node] : element.slots,
    components,
    children: [...element.children, ...flatten(children)],
  };
}

export type PlainProps = NodeProps & { ref?: Slot<Node> };
/** Without a size the node takes that of the picture. */
export type SpriteProps = NodeProps & Settings<Sprite> & { src?: string };
export type LabelProps = NodeProps &
  Settings<Label> & { text?: string | number; outline?: readonly [color: string, width: number] };
export type RichTextProps = NodeProps & Settings<RichText> & { text?: string };

function bare(name: string, ...components: Maybe<Use>[]): Element {
  return place({ fields: { name }, slots: [], components: [], children: [] }, { with: components });
}

export const intrinsics = {
  node({ ref, ...props }: PlainProps): Element {
    return place(place(bare('node'), { node: ref }), props);
  },

  sprite({ src, ...props }: SpriteProps): Element {
    const [node, settings] = splitProps(props);
    const stretched = typeof node.pin === 'string' || (node.pin?.left != null && node.pin.right != null);
    const sized = node.size || node.width !== undefined || node.height !== undefined || stretched;
    // The size mode comes before the frame, which would otherwise size the node.
    const sprite = use(Sprite, {
      sizeMode: sized ? 'custom' : undefined,
      ...settings,
      spriteFrame: src ? picture(src) : settings.spriteFrame,
    });
    return place(bare('sprite', sprite), node);
  },

  label({ text, outline, ...props }: LabelProps): Element {
    const [node, settings] = splitProps(props);
    const label = use(Label, { ...settings, string: text === undefined ? settings.string : String(text) });
    const line = outline && use(LabelOutline, { color: Color.fromHEX(outline[0]), width: outline[1] });
    return place(bare('Label', label, line), node);
  },

  richText({ text, ...props }: RichTextProps): Element {
    const [node, settings] = splitProps(props);
    return place(bare('RichText', use(RichText, { ...settings, string: text ?? settings.string })), node);
  },
};
