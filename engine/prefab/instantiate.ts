import { Prefab } from '../assets/Prefab';
import { guarded } from '../core/guard';
import { Mortal } from '../core/Mortal';
import { hooks, whileBuilding } from '../hooks';
import type { Component, ComponentClass } from '../scene/Component';
import { Node } from '../scene/Node';
import { EventHandler } from './EventHandler';

type Fields = Record<string, unknown>;

const settingsByClass = new Map<unknown, readonly string[]>();
/** A prefab's template never changes, so which of a component's fields differ from a new one's is found once. */
const templateFields = new WeakMap<Component, readonly string[]>();

/** The `settings` of a class and of all its bases, those of the bases first. */
function settingsOf(type: typeof Component): readonly string[] {
  let names = settingsByClass.get(type);
  if (!names) {
    const base = Object.getPrototypeOf(type) as typeof Component;
    names = [...new Set([...(base.settings ? settingsOf(base) : []), ...type.settings])];
    settingsByClass.set(type, names);
  }
  return names;
}

/**
 * Makes a new tree from a prefab or from any node. References inside the tree point to the copies. Listeners, timers,
 * actions, fields set only by code, `transient` children and children of classes derived from Node stay behind.
 *
 * @param keeps chooses the components and children that the copy gets
 */
export function instantiate(source: Prefab | Node, keeps?: (part: Node | Component) => boolean): Node {
  const isTemplate = source instanceof Prefab;
  const copies = new Map<unknown, Mortal>();
  const nodes: Node[] = [];
  const components: Component[] = [];

  function create(original: Node): Node {
    const node = new Node(original.name);
    node.copyFieldsOf(original);
    copies.set(original, node);
    nodes.push(original);
    for (const component of original.components) {
      if (keeps?.(component) === false) continue;
      copies.set(component, node.addComponent(component.constructor as ComponentClass));
      components.push(component);
    }
    for (const child of original.children) {
      if (!child.transient && child.constructor === Node && keeps?.(child) !== false) node.addChild(create(child));
    }
    return node;
  }

  function redirect(value: unknown): unknown {
    if (typeof value !== 'object' || value === null) return value;
    if (value instanceof Mortal) return copies.get(value) ?? value;
    if (Array.isArray(value)) return value.map(redirect);
    if (value instanceof EventHandler) {
      return new EventHandler(redirect(value.target) as Node, value.component, value.handler, value.customEventData);
    }
    if (Object.getPrototypeOf(value) !== Object.prototype) return value;
    return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, redirect(inner)]));
  }

  function copySettings(original: Component): void {
    const copy = copies.get(original) as Component;
    const from = original as unknown as Fields;
    const to = copy as unknown as Fields;
    let names = isTemplate ? templateFields.get(original) : undefined;
    if (!names) {
      const all = new Set([...settingsOf(original.constructor as typeof Component), ...original.boundFields]);
      names = [...all].filter((name) => to[name] !== from[name]);
      if (isTemplate) templateFields.set(original, names);
    }
    copy.boundFields = original.boundFields;
    for (const name of names) to[name] = redirect(from[name]);
  }

  const root = whileBuilding(() => {
    const copy = create(isTemplate ? source.data : source);
    for (const component of components) copySettings(component);
    // Settings such as a sprite's frame size their node; the original may have been resized since.
    for (const original of nodes) (copies.get(original) as Node).setContentSize(original.width, original.height);
    return copy;
  });
  for (const original of components) {
    const copy = copies.get(original) as Component;
    if (copy.onBuilt) guarded('onBuilt', () => copy.onBuilt?.());
  }
  if (hooks.extInstantiate) guarded('extInstantiate', () => hooks.extInstantiate?.(source, root));
  return root;
}
