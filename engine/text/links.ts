import { guarded } from '../core/guard';
import { Graphic } from '../graphics/Graphic';
import type { TouchEvent } from '../input/TouchEvent';
import { Component } from '../scene/Component';
import type { Node } from '../scene/Node';
import type { TextLink } from './spans';

/** Declared by `Component` without a body, so its prototype does not know them. */
const LIFE_CYCLE = /^(on(Attach|Built|Load|Enable|Disable|Destroy|End)|start|update|lateUpdate)$/;

/**
 * Calls the method that a link names on every enabled component of the node. The name comes from a text, possibly a
 * stranger's, so only methods that a feature's class has added count: "destroy" or "close" do nothing. A base class
 * keeps its methods, and their overrides, out of reach by declaring `static readonly sealedAgainstLinks`.
 */
export function callLinkHandlers(node: Node, { handler, param }: TextLink, event: TouchEvent): void {
  if (LIFE_CYCLE.test(handler)) return;
  for (const component of node.components) {
    if (!component.enabledInHierarchy || component instanceof Graphic || handler in sealedBaseOf(component)) continue;
    const method: unknown = Reflect.get(Object.getPrototypeOf(component), handler, component);
    if (typeof method === 'function') guarded(`link "${handler}"`, () => method.call(component, event, param));
  }
}

function sealedBaseOf(component: Component): object {
  let base: object = Object.getPrototypeOf(component);
  while (base !== Component.prototype && !Object.hasOwn(base.constructor, 'sealedAgainstLinks')) {
    base = Object.getPrototypeOf(base);
  }
  return base;
}
