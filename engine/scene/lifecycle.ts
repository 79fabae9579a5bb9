import { census } from '../core/census';
import { guarded, reportError } from '../core/guard';
import { visitEach } from '../core/visitEach';
import { hooks } from '../hooks';
import type { Component, ComponentType } from './Component';
import type { Node } from './Node';

type Phase = 'onLoad' | 'onEnable' | 'start' | 'update' | 'lateUpdate' | 'onDisable' | 'onDestroy' | 'onEnd';

// Lists of those who want a call, so that no frame walks the tree.
const starting = new Set<Component>();
const updating = new Set<Component>();
const lateUpdating = new Set<Component>();
const dyingNodes: Node[] = [];
const dyingComponents: Component[] = [];

function call(component: Component, phase: Phase, dt = 0): void {
  try {
    component[phase]?.(dt);
  } catch (error) {
    reportError(`${phase} on "${component.node.path}"`, error);
  }
}

/** By class. */
const loadedLast = new Map<unknown, Component>();

/** The component of exactly this class that was loaded last, from its `onLoad` on until it is destroyed. */
export function living<T extends Component>(type: ComponentType<T>): T | null {
  const component = loadedLast.get(type);
  return component?.isValid ? (component as T) : null;
}

function load(component: Component): void {
  if (component.loaded || component.destroyed || !component.node.activeInHierarchy) return;
  component.loaded = true;
  loadedLast.set(component.constructor, component);
  call(component, 'onLoad');
}

/** Gives a component the calls that it is owed after a change of its own or its node's state. */
export function refreshComponent(component: Component): void {
  load(component);
  const running = component.loaded && component.enabledInHierarchy;
  if (component.running === running) return;
  component.running = running;
  component.timers?.refresh();
  if (running) {
    if (!component.started) starting.add(component);
    if (component.update) updating.add(component);
    if (component.lateUpdate) lateUpdating.add(component);
  } else {
    starting.delete(component);
    updating.delete(component);
    lateUpdating.delete(component);
  }
  call(component, running ? 'onEnable' : 'onDisable');
}

function spreadActive(node: Node, active: boolean, affected: Component[]): void {
  node.activeInHierarchy = active;
  node.actions?.refresh();
  for (const component of node.components) affected.push(component);
  for (const child of node.children) if (child.active && !child.destroyed) spreadActive(child, active, affected);
}

/** Brings a tree up to date after its root was shown, hidden or moved. */
export function refreshNode(node: Node): void {
  const active = node.active && !node.destroyed && node.parent?.activeInHierarchy === true;
  if (node.activeInHierarchy === active) return;
  // The flags of the whole tree come first, so that every callback sees a settled scene.
  const affected: Component[] = [];
  spreadActive(node, active, affected);
  if (active) for (const component of affected) load(component);
  for (const component of affected) refreshComponent(component);
}

export function condemn(node: Node): void {
  node.destroyed = true;
  node.activeInHierarchy = false;
  for (const component of node.components) component.destroyed = true;
  for (const child of node.children) condemn(child);
}

export function endNodeLater(node: Node): void {
  dyingNodes.push(node);
}

export function endComponentLater(component: Component): void {
  dyingComponents.push(component);
}

export function runStarts(): void {
  for (const component of starting) {
    starting.delete(component);
    if (!component.enabledInHierarchy) continue;
    component.started = true;
    call(component, 'start');
  }
}

const isDue = ({ running, started, destroyed }: Component) => running && started && !destroyed;

function updateOne(component: Component, dt: number): void {
  if (isDue(component)) call(component, 'update', dt);
}

function lateUpdateOne(component: Component, dt: number): void {
  if (isDue(component)) call(component, 'lateUpdate', dt);
}

/** One that is hidden and shown in its own call joins the list anew, and must not be called again. */
export function runUpdates(dt: number): void {
  visitEach(updating, updateOne, dt);
}

export function runLateUpdates(dt: number): void {
  visitEach(lateUpdating, lateUpdateOne, dt);
}

function announceEnd(object: Node | Component): void {
  if (hooks.extDestroyImmediate) guarded('extDestroyImmediate', () => hooks.extDestroyImmediate?.(object));
}

function endComponent(component: Component): void {
  refreshComponent(component);
  if (component.loaded) call(component, 'onDestroy');
  call(component, 'onEnd');
  component.timers?.clear();
}

function closeComponent(component: Component): void {
  if (loadedLast.get(component.constructor) === component) loadedLast.delete(component.constructor);
  announceEnd(component);
  component.ended = true;
}

function endNode(root: Node): void {
  const tree: Node[] = [];
  root.walk((node) => tree.push(node));
  for (const node of tree) for (const component of node.components) refreshComponent(component);
  for (const node of tree) for (const component of node.components) endComponent(component);
  // Only now: an `onDestroy` above may still have changed what a sprite below holds.
  for (const node of tree) {
    announceEnd(node);
    for (const component of node.components) closeComponent(component);
    node.dispose();
    census.nodes--;
  }
}

export function finishDestruction(): void {
  // What ends here may destroy more.
  while (dyingNodes.length > 0 || dyingComponents.length > 0) {
    for (const component of dyingComponents.splice(0)) {
      endComponent(component);
      closeComponent(component);
    }
    for (const node of dyingNodes.splice(0)) endNode(node);
  }
}
