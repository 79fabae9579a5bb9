import type { Asset } from '../assets/Asset';
import { Color } from '../core/Color';
import { census } from '../core/census';
import { reportError } from '../core/guard';
import { whileBuilding } from '../hooks';
import { AnimationClip, type ClipDescription } from '../motion/AnimationClip';
import type { Component } from '../scene/Component';
import { Node } from '../scene/Node';
import { componentClass } from '../scene/registry';
import { EventHandler } from './EventHandler';
import type { AssetValue, NodeData, TaggedValue, Value } from './format';

interface Built {
  data: NodeData;
  node: Node;
  /** By index in the data; null where the class is unknown. */
  components: (Component | null)[];
}

/** Turns a prefab's JSON into the node tree that its instances are copied from. */
export function buildTemplate(root: NodeData, assetOf: (need: AssetValue) => Asset | null): Node {
  const all: Built[] = [];

  function create(data: NodeData): Node {
    const node = new Node(data.name);
    const components = (data.components ?? []).map(({ type }) => {
      const found = componentClass(type);
      if (!found) reportError(`prefab "${root.name}"`, `no component class is registered as "${type}"`);
      return found ? node.addComponent(found) : null;
    });
    all.push({ data, node, components });
    for (const child of data.children ?? []) node.addChild(create(child));
    return node;
  }

  function decodeTagged(value: TaggedValue): unknown {
    switch (value.$) {
      case 'asset':
        return assetOf(value);
      case 'color':
        return Color.fromHEX(value.hex);
      case 'node':
        return all[value.node].node;
      case 'component':
        return all[value.node].components[value.index];
      case 'handler':
        return new EventHandler(all[value.node].node, value.type, value.method, value.data);
      case 'clip':
        return AnimationClip.fromKeys(decode(value.clip) as ClipDescription);
    }
  }

  function decode(value: Value): unknown {
    if (value === null || typeof value !== 'object') return value;
    if (Array.isArray(value)) return value.map(decode);
    if ('$' in value) return decodeTagged(value as TaggedValue);
    return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, decode(inner)]));
  }

  return whileBuilding(() => {
    const template = create(root);
    for (const { data, node } of all) Object.assign(node, decode(data.fields ?? {}));
    for (const { data, components } of all) {
      data.components?.forEach(({ settings = {} }, index) => {
        const component = components[index];
        if (!component) return;
        component.boundFields = Object.keys(settings);
        Object.assign(component, decode(settings));
      });
    }
    // A template is part of its asset, not of the scene: it is never destroyed, only forgotten.
    census.nodes -= all.length;
    return template;
  });
}
