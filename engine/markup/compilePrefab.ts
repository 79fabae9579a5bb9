/*
 * Walks a tree of elements in three passes that share `places` and `needs`. `enter` numbers the
 * places, `resolve` encodes the component settings and carries each ref up to the view that owns
 * the field, and `write` nests the result. The order matters: a reference may point at a place
 * further on, and a slot may fill a record higher up, so nothing can be written before all places
 * are resolved.
 */
import { assetId } from '../assets/formats';
import { Color } from '../core/Color';
import type { AssetValue, ComponentData, NodeData, PrefabData, Value } from '../prefab/format';
import type { Component, ComponentClass } from '../scene/Component';
import { componentName } from '../scene/registry';
import type { Element } from './elements';
import { MEMBER, type Member, Reference } from './values';

/** An element at one place in the tree. */
interface Place {
  /**
   * Shared by all the placings of one layout, so whatever differs between them is kept in the
   * place instead.
   */
  element: Element;
  name: string;
  /**
   * The index in `places`, by which the JSON refers to this node: the root is 0, and a parent
   * comes before its children.
   */
  number: number;
  parent: Place | null;
  children: Place[];
  /** One record for each component, filled by its own settings and by the slots below it. */
  settings: Record<string, Value>[];
}

function memberOf(value: unknown): Member | undefined {
  return typeof value === 'object' && value !== null ? Reflect.get(value, MEMBER) : undefined;
}

function pathOf(place: Place): string {
  return place.parent ? `${pathOf(place.parent)}/${place.name}` : place.name;
}

/**
 * Empty steps are dropped, so '' leads to `from` itself. A step that fails, such as '..' above the
 * root, leaves undefined to the end. Among children of the same name the first is taken.
 */
function follow(from: Place, path: string): Place | undefined {
  let place: Place | undefined = from;
  for (const step of path.split('/').filter(Boolean)) {
    place = step === '..' ? (place?.parent ?? undefined) : place?.children.find(({ name }) => name === step);
  }
  return place;
}

/** The `nodeNames` of a class and of its bases. */
function nodeNamesOf(type: ComponentClass): string[] {
  // The prototype of a class is its base class, and the climb ends where no list is found. A class
  // without a list of its own reads the inherited one, so names can come twice; they are only
  // looked up, so that does no harm.
  const { nodeNames } = type as unknown as typeof Component;
  return nodeNames ? [...nodeNames, ...nodeNamesOf(Object.getPrototypeOf(type))] : [];
}

/**
 * Turns a layout into the JSON of its prefab; a root without a name of its own is named after the path. Throws, naming
 * the node, when a reference leads nowhere.
 */
export function compilePrefab(path: string, root: Element): PrefabData {
  const places: Place[] = [];
  const needs = new Map<string, AssetValue>();

  function fail(place: Place, problem: string): never {
    throw new Error(`${path}, at "${pathOf(place)}": ${problem}`);
  }

  function enter(element: Element, parent: Place | null): Place {
    const given = String(element.fields.name);
    // 'node' and 'sprite' are the names that elements get by default. A root called so takes the
    // last part of the path: 'p/m/Shelf' gives 'Shelf', and a path without a slash is used whole.
    const name = !parent && (given === 'node' || given === 'sprite') ? path.slice(path.lastIndexOf('/') + 1) : given;
    const place: Place = {
      element,
      name,
      number: places.length,
      parent,
      children: [],
      settings: element.components.map(() => ({})),
    };
    // Must come before the children are entered, or the first child would get the same number as
    // its parent.
    places.push(place);
    place.children = element.children.map((child) => enter(child, place));
    return place;
  }

  // Two placings of one view share its owner symbol. Climbing from the asking place finds the
  // placing around it, so each copy binds to its own component.
  function ownerOf(member: Member, from: Place): [place: Place, index: number] {
    for (let place: Place | null = from; place; place = place.parent) {
      const index = place.element.components.findIndex(({ owner }) => owner === member.owner);
      if (index >= 0) return [place, index];
    }
    return fail(from, `"${member.name}" belongs to a view that is not around this node`);
  }

  function encodeReference({ what }: Reference<unknown>, from: Place): Value {
    if (what.kind === 'clip') return { $: 'clip', clip: encode(what.clip, from) };
    if (what.kind === 'asset') {
      const need: AssetValue = { $: 'asset', kind: what.need, path: what.path };
      // Keyed by asset id, so an asset used in many places is listed once.
      needs.set(assetId(need.kind, need.path), need);
      return need;
    }
    const { number, element } = follow(from, what.path) ?? fail(from, `there is no node "${what.path}"`);
    const wanted = what.type;
    if (!wanted) return { $: 'node', node: number };
    // A subclass of the wanted class will do as well; the first match counts.
    const index = element.components.findIndex(({ type }) => type === wanted || type.prototype instanceof wanted);
    return index >= 0 ? { $: 'component', node: number, index } : fail(from, `"${what.path}" has no ${wanted.name}`);
  }

  function encode(value: unknown, from: Place): Value {
    if (typeof value === 'function') return fail(from, 'a function cannot be a setting; name a method of the view');
    // An undefined item of an array becomes null and the others keep their index. In records
    // `encodeAll` has already dropped such entries.
    if (typeof value !== 'object' || value === null) return (value ?? null) as Value;
    const member = memberOf(value);
    // Members and references are objects too, so they have to be recognised before the last line
    // takes them for plain records.
    if (member) {
      const [{ number, element }, index] = ownerOf(member, from);
      const type = componentName(element.components[index].type);
      return { $: 'handler', node: number, type, method: member.name, data: member.data ?? '' };
    }
    if (value instanceof Reference) return encodeReference(value, from);
    // Alpha is padded to two digits: 10 becomes '0a'.
    if (value instanceof Color) return { $: 'color', hex: value.toHEX() + value.a.toString(16).padStart(2, '0') };
    return Array.isArray(value) ? value.map((item) => encode(item, from)) : encodeAll(value, from);
  }

  function encodeAll(record: object, from: Place): Record<string, Value> {
    const given = Object.entries(record).filter(([, value]) => value !== undefined);
    return Object.fromEntries(given.map(([key, value]) => [key, encode(value, from)]));
  }

  function bind(slot: unknown, value: Value, from: Place): void {
    const member = memberOf(slot) ?? fail(from, 'a ref must be a field of the view');
    const [place, index] = ownerOf(member, from);
    const settings = place.settings[index];
    // A plain field holds one value, so a second ref to it is an error. Parents are resolved
    // first, so a ref from further down also fails on a field that the view's settings have
    // filled.
    if (member.index === undefined) {
      if (member.name in settings) fail(from, `"${member.name}" is bound twice`);
      settings[member.name] = value;
    } else {
      // Slots such as `stars[1]` may arrive in any order; the first one makes the array.
      settings[member.name] ??= [];
      (settings[member.name] as Value[])[member.index] = value;
    }
  }

  function resolve(place: Place): void {
    const { element, number } = place;
    for (const slot of element.slots) bind(slot, { $: 'node', node: number }, place);
    // `ref` is taken out because it says where this component is to be stored and is no setting of
    // it. It may be one slot or, after `place` has merged several, a list.
    element.components.forEach(({ type, settings: { ref = [], ...settings } }, index) => {
      Object.assign(place.settings[index], encodeAll(settings, place));
      for (const slot of [ref].flat()) bind(slot, { $: 'component', node: number, index }, place);
      for (const name of nodeNamesOf(type))
        if (!follow(place, name)) fail(place, `${type.name} needs a node "${name}"`);
    });
  }

  function write(place: Place): NodeData {
    // The name is left out of the fields since `place.name` may differ from it at the root.
    const { name: _, ...fields } = place.element.fields;
    const components = place.element.components.map(({ type }, index): ComponentData => {
      const settings = place.settings[index];
      return { type: componentName(type), ...(Object.keys(settings).length > 0 && { settings }) };
    });
    return {
      name: place.name,
      ...(Object.keys(fields).length > 0 && { fields: encodeAll(fields, place) }),
      ...(components.length > 0 && { components }),
      ...(place.children.length > 0 && { children: place.children.map(write) }),
    };
  }

  const top = enter(root, null);
  for (const place of places) resolve(place);
  const data = write(top);
  // `needs` is read only after `write`, which encodes the node fields and may still add assets.
  return { fileId: assetId('file', path), needs: [...needs.values()], root: data };
}
