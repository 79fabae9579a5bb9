import { census } from '../core/census';
import type { Graphic } from '../graphics/Graphic';
import type { Mask } from '../graphics/Mask';
import type { Sprite } from '../graphics/Sprite';
import type { DragHandler } from '../input/DragHandler';
import { type Action, ActionList, type RunningAction } from '../motion/ActionList';
import type { Label } from '../text/Label';
import type { RichText } from '../text/RichText';
import type { Button } from '../ui/Button';
import type { Layout } from '../ui/Layout';
import type { ScrollView } from '../ui/ScrollView';
import type { Toggle } from '../ui/Toggle';
import type { Component, ComponentClass, ComponentType } from './Component';
import { condemn, endNodeLater, refreshComponent, refreshNode } from './lifecycle';
import { Placed, STALE } from './Placed';
import { componentClass } from './registry';

/**
 * A place in the scene tree, with children and components.
 *
 * Fields of the game's own are declared beside the code that uses them:
 * `declare module '#engine/scene/Node' { interface Node { forever?: boolean } }`.
 */
export class Node extends Placed {
  /** True while the node is on the scene and it and all its ancestors are active. Only the layer writes it. */
  activeInHierarchy = false;
  /** Made at run time by its parent's component, which makes it anew in a copy: `instantiate` leaves it out. */
  transient = false;
  /** Set on the root of a prefab's instance, and of every copy of one. */
  prefabInfo: { readonly assetId: string; readonly fileId: string } | null = null;
  /** Takes a touch over from the children once it has become a drag. */
  dragHandler: DragHandler | null = null;
  /** Touches pass through the node and all below it, though it stays active. */
  ignoresTouches = false;
  /** Touches on it are meant for it, and never for a small button beside it. Buttons need not say so. */
  takesTaps = false;

  /** @internal */
  graphic: Graphic | null = null;
  /** @internal */
  mask: Mask | null = null;
  /** @internal */
  layout: Layout | null = null;
  /** @internal */
  actions: ActionList | null = null;

  private parentNode: Node | null = null;
  private readonly childList: Node[] = [];
  /** Replaced, never changed, so that a component may come or go during a walk over them. */
  private componentList: readonly Component[] = [];
  private sortedChildren: readonly Node[] | null = null;
  private shown = true;
  private order = 0;
  private apart = false;

  constructor(public name = '') {
    super();
    census.nodes++;
  }

  /** The node's own flag. Subclasses may extend this pair; the layer always writes through it. */
  get active(): boolean {
    return this.shown;
  }

  set active(value: boolean) {
    if (this.shown === value) return;
    this.shown = value;
    if (this.view) this.markStale(STALE.look);
    else this.parentNode?.markStale(STALE.children);
    this.parentNode?.layout?.invalidate();
    if (this.parentNode) refreshNode(this);
  }

  /** Higher is in front, whatever the sibling index; equal numbers keep the order of `children`. */
  get zIndex(): number {
    return this.order;
  }

  set zIndex(value: number) {
    if (this.order === value) return;
    this.order = value;
    this.parentNode?.drawOrderChanged();
  }

  /** For a large tree that moves as a whole, or changes while the rest stands still: neither then costs the other. */
  get drawnApart(): boolean {
    return this.apart;
  }

  set drawnApart(value: boolean) {
    this.apart = value;
    this.markStale(STALE.all);
  }

  get parent(): Node | null {
    return this.parentNode;
  }

  /** Moving to another parent keeps the local position, not the place on screen. */
  set parent(parent: Node | null) {
    if (this.parentNode === parent || this.destroyed) return;
    if (parent?.isWithin(this)) throw new Error(`"${this.name}" cannot be put inside itself`);
    if (parent?.destroyed) {
      // A late arrival for a closed window: nobody would ever give back what it holds.
      this.destroy();
      return;
    }
    const former = this.detach();
    if (parent) {
      this.parentNode = parent;
      parent.childList.push(this);
      parent.childrenChanged();
    }
    former?.emit('child-removed', this);
    parent?.emit('child-added', this);
    refreshNode(this);
  }

  /** In sibling order. The list is live: copy it before a loop that adds or removes. */
  get children(): readonly Node[] {
    return this.childList;
  }

  get childrenCount(): number {
    return this.childList.length;
  }

  /** The children from back to front. */
  get drawOrder(): readonly Node[] {
    this.sortedChildren ??= this.childList.some((child) => child.order !== 0)
      ? [...this.childList].sort((a, b) => a.order - b.order)
      : this.childList;
    return this.sortedChildren;
  }

  /** The names from the scene down to this node. */
  get path(): string {
    return this.parentNode?.name ? `${this.parentNode.path}/${this.name}` : this.name;
  }

  addChild(child: Node, zIndex?: number, name?: string): void {
    if (zIndex !== undefined) child.zIndex = zIndex;
    if (name !== undefined) child.name = name;
    child.parent = this;
  }

  insertChild(child: Node, index: number): void {
    child.parent = this;
    child.setSiblingIndex(index);
  }

  /** The node lives on with its components and listeners, until somebody destroys it. */
  removeFromParent(): void {
    this.parent = null;
  }

  /** Destroys all children. */
  clearChildren(): void {
    for (const child of [...this.childList]) child.destroy();
  }

  getSiblingIndex(): number {
    return this.parentNode?.childList.indexOf(this) ?? 0;
  }

  /** An index beyond the end, or below 0, means last. */
  setSiblingIndex(index: number): void {
    const siblings = this.parentNode?.childList;
    if (!siblings) return;
    siblings.splice(siblings.indexOf(this), 1);
    siblings.splice(index < 0 ? siblings.length : index, 0, this);
    this.parentNode?.childrenChanged();
  }

  /** True for the node itself and for everything below it. */
  isWithin(ancestor: Node): boolean {
    return this === ancestor || (this.parentNode?.isWithin(ancestor) ?? false);
  }

  getChildByName(name: string): Node | null {
    for (const child of this.childList) if (child.name === name) return child;
    return null;
  }

  /** The node at "a/b/c" below this one; "" is the node itself. */
  find(path: string): Node | null {
    let node: Node | null = this;
    for (const name of path.split('/')) if (name && node) node = node.getChildByName(name);
    return node;
  }

  /** Like `find`, for a node (or its component) that the layout must have: says what is missing instead of giving null. */
  need(path: string): Node;
  need<T extends Component>(path: string, type: ComponentType<T>): T;
  need(path: string, type?: ComponentType): Node | Component {
    const node = this.find(path);
    const found = type ? node?.getComponent(type) : node;
    if (!found) throw new Error(`"${this.path}" has no ${type ? `${type.name} at` : 'node'} "${path}"`);
    return found;
  }

  /** Visits this node and all below it, parents first. */
  walk(visit: (node: Node) => void): void {
    visit(this);
    for (const child of this.childList) child.walk(visit);
  }

  get components(): readonly Component[] {
    return this.componentList;
  }

  addComponent<T extends Component = Component>(type: ComponentClass<T> | string): T {
    const found = typeof type === 'string' ? componentClass(type) : type;
    if (!found) throw new Error(`no component class is registered as "${type}"`);
    const component = new found() as T;
    component.node = this;
    component.destroyed = this.destroyed;
    this.componentList = [...this.componentList, component];
    component.onAttach?.();
    if (this.activeInHierarchy) refreshComponent(component);
    return component;
  }

  /** By class or registered name; finds derived classes too. */
  getComponent<T extends Component = Component>(type: ComponentType<T> | string): T | null {
    const wanted = typeof type === 'string' ? componentClass(type) : type;
    for (const component of this.componentList) {
      if (wanted ? component instanceof wanted : component.constructor.name === type) return component as T;
    }
    return null;
  }

  /** The same as `getComponent`. A node has so few components that remembering the answer would cost more. */
  getCom<T extends Component = Component>(type: ComponentType<T> | string): T | null {
    return this.getComponent(type);
  }

  getOrAddComponent<T extends Component>(type: ComponentClass<T>): T {
    return this.getComponent(type) ?? this.addComponent(type);
  }

  /** Of this node and all below it. */
  getComponentsInChildren<T extends Component>(type: ComponentType<T>): T[] {
    const found: T[] = [];
    this.walk((node) => {
      for (const component of node.componentList) if (component instanceof type) found.push(component);
    });
    return found;
  }

  removeComponent(type: ComponentType | string): void {
    this.getComponent(type)?.destroy();
  }

  get $Label(): Label | null {
    return this.getComponent<Label>('Label');
  }

  get $Sprite(): Sprite | null {
    return this.getComponent<Sprite>('Sprite');
  }

  get $Button(): Button | null {
    return this.getComponent<Button>('Button');
  }

  get $Toggle(): Toggle | null {
    return this.getComponent<Toggle>('Toggle');
  }

  get $Layout(): Layout | null {
    return this.layout;
  }

  get $ScrollView(): ScrollView | null {
    return this.getComponent<ScrollView>('ScrollView');
  }

  get $RichText(): RichText | null {
    return this.getComponent<RichText>('RichText');
  }

  /** Actions run side by side, pause while the node is hidden and end silently when it is destroyed. */
  runAction(action: Action): RunningAction {
    this.actions ??= new ActionList(this);
    return this.actions.run(action);
  }

  stopAllActions(): void {
    this.actions?.stopAll();
  }

  get runningActionCount(): number {
    return this.actions?.count ?? 0;
  }

  /**
   * The tree is invalid at once and leaves its parent, the look-ups, layout and touch. It stays usable until the end
   * of the frame, when `onDisable` and `onDestroy` run.
   */
  destroy(): void {
    if (this.destroyed) return;
    condemn(this);
    endNodeLater(this);
    this.detach()?.emit('child-removed', this);
  }

  /** Asks the node's `Graphic` for its picture again before the next frame is drawn. */
  repaint(): void {
    this.markStale(STALE.picture);
  }

  /** @internal */
  forgetComponent(component: Component): void {
    this.componentList = this.componentList.filter((other) => other !== component);
    if (this.graphic === component) this.graphic = null;
    if (this.mask === component) this.mask = null;
    if (this.layout === component) this.layout = null;
    this.markStale(STALE.all);
  }

  /** @internal */
  override copyFieldsOf(other: this): void {
    super.copyFieldsOf(other);
    this.shown = other.shown;
    this.order = other.order;
    this.apart = other.apart;
    this.prefabInfo = other.prefabInfo;
  }

  /** @internal */
  override dispose(): void {
    super.dispose();
    this.stopAllActions();
  }

  protected reshaped(): void {
    this.markStale(STALE.picture);
    this.graphic?.onNodeReshaped?.();
    this.layout?.invalidate();
    this.parentNode?.layout?.invalidate();
  }

  protected rescaled(): void {
    if (this.parentNode?.layout?.affectedByScale) this.parentNode.layout.invalidate();
  }

  protected recolored(): void {
    this.graphic?.onNodeRecolored?.();
  }

  private detach(): Node | null {
    const former = this.parentNode;
    if (!former) return null;
    former.childList.splice(former.childList.indexOf(this), 1);
    this.parentNode = null;
    former.childrenChanged();
    return former;
  }

  private childrenChanged(): void {
    this.drawOrderChanged();
    this.layout?.invalidate();
  }

  private drawOrderChanged(): void {
    this.sortedChildren = null;
    this.markStale(STALE.children);
  }
}
