import { Container, Graphics } from 'pixi.js';
import { Color } from '../core/Color';
import { RADIANS_PER_DEGREE } from '../core/geometry';
import { reportError } from '../core/guard';
import { NO_PATCHES, type Patch } from '../graphics/patches';
import { Sprite } from '../graphics/Sprite';
import type { Node } from '../scene/Node';
import { STALE, staleNodes } from '../scene/Placed';
import { Picture } from './Picture';

/** Brings the display objects of all changed nodes up to date. False when there was nothing to do. */
export function syncStaleNodes(): boolean {
  const anything = staleNodes.length > 0;
  // Syncing may add to the list.
  for (let index = 0; index < staleNodes.length; index++) (staleNodes[index].view as NodeView | null)?.sync();
  staleNodes.length = 0;
  return anything;
}

/**
 * The display objects of one node. A group costs the renderer as much as a picture whenever an ancestor moves, so most
 * nodes go without: a leaf's one picture stands alone, and a node that only shifts its children hands their displays on
 * to the nearest group above it, until the day it moves, fades or hides.
 */
export class NodeView {
  private group: Container | null = null;
  private pictures: Picture[] = [];
  private stencil: Graphics | null = null;
  /** The summed positions of the nodes without a group that stand between this one and the group that holds it. */
  private shiftX = 0;
  private shiftY = 0;

  private constructor(private readonly node: Node) {}

  static of(node: Node): NodeView {
    if (!node.view) {
      const view = new NodeView(node);
      node.view = view;
      node.stale = 0;
      if (!node.destroyed) view.rebuild(STALE.all, false);
    }
    return node.view as NodeView;
  }

  /** Null for a node without a group that shows nothing itself. */
  get display(): Container | null {
    return this.group ?? this.pictures[0]?.display ?? null;
  }

  sync(): void {
    const { node } = this;
    const { stale } = node;
    node.stale = 0;
    if (stale === STALE.place && (this.group || node.childrenCount === 0)) {
      this.place();
      return;
    }
    if (stale === 0 || node.destroyed) return;
    if (stale === STALE.picture && this.turnPage()) return;
    const before = this.display;
    this.rebuild(stale, (stale & (STALE.place | STALE.look)) !== 0);
    const handsOn = !this.group && stale & STALE.children;
    if (handsOn || this.display !== before) node.parent?.markStale(STALE.children);
  }

  destroy(): void {
    this.dropGroup();
    for (const picture of this.pictures) picture.destroy();
  }

  private rebuild(stale: number, isRestless: boolean): void {
    const { node } = this;
    if (stale & STALE.picture && this.paint()) stale |= STALE.children;
    // A new group, because the library loses track of nested render groups when it switches a filled one over.
    if (this.group && this.group.isRenderGroup !== node.drawnApart) this.dropGroup();
    if (!this.group && this.needsGroup(isRestless)) {
      this.group = new Container({ isRenderGroup: node.drawnApart });
      const lone = this.pictures[0]?.display;
      if (lone) {
        lone.x = 0;
        lone.y = 0;
        lone.rotation = 0;
        lone.visible = true;
      }
      stale = STALE.all;
    }
    if (this.group) {
      if (stale & STALE.picture && this.clip(this.group)) stale |= STALE.children;
      if (stale & STALE.children) this.gather(this.group);
    }
    this.place();
    this.colour();
  }

  private dropGroup(): void {
    const { group } = this;
    if (!group) return;
    // The children's displays belong to their own nodes.
    group.removeChildren();
    group.mask = null;
    this.stencil?.destroy();
    group.destroy();
    this.group = this.stencil = null;
  }

  /** The short way for a leaf whose one plain picture gives way to another, as in every animation. */
  private turnPage(): boolean {
    const { node } = this;
    const picture = this.pictures[0];
    const { graphic } = node;
    if (this.group || node.mask || picture?.kind !== 'quad' || !(graphic instanceof Sprite)) return false;
    if (graphic.blend !== 'normal' || picture.display.blendMode !== 'inherit') return false;
    const patch = this.patches()[0];
    if (patch?.kind !== 'quad') return false;
    const { stretchX, stretchY } = picture;
    picture.show(patch, graphic.grey);
    patch.texture.awaitedBy?.add(node);
    if (picture.stretchX !== stretchX || picture.stretchY !== stretchY) this.place();
    return true;
  }

  private needsGroup(isRestless: boolean): boolean {
    const { node, pictures } = this;
    if (pictures.length > 1 || node.mask !== null || !node.parent) return true;
    const onlyShifts = node.scaleX === 1 && node.scaleY === 1 && node.angle === 0 && node.opacity === 255;
    return node.childrenCount > 0 && (isRestless || node.drawnApart || !node.active || !onlyShifts);
  }

  /** The one place where our y-up space becomes the renderer's. */
  private place(): void {
    const { node, group } = this;
    const lone = group ? undefined : this.pictures[0];
    const display = group ?? lone?.display;
    if (!display) return;
    display.position.set(this.shiftX + node.x, -(this.shiftY + node.y));
    display.scale.set(node.scaleX * (lone?.stretchX ?? 1), node.scaleY * (lone?.stretchY ?? 1));
    display.rotation = -node.angle * RADIANS_PER_DEGREE;
  }

  private colour(): void {
    const { node, group } = this;
    const opacity = Math.min(1, Math.max(0, node.opacity / 255));
    for (const { display, color, stretchX, stretchY } of this.pictures) {
      const tint = color ?? (node.graphic?.tinted ? node.color : Color.WHITE);
      display.tint = tint.rgb;
      display.alpha = (tint.a / 255) * (group ? 1 : opacity);
      if (group) display.scale.set(stretchX, stretchY);
    }
    if (group) group.alpha = opacity;
    const { display } = this;
    if (display) display.visible = node.active && opacity > 0;
  }

  /** True when display objects came or went. */
  private paint(): boolean {
    const { graphic } = this.node;
    const patches = this.patches();
    const { pictures } = this;
    let changed = pictures.length > patches.length;
    if (changed) for (const surplus of pictures.splice(patches.length)) surplus.destroy();
    for (let index = 0; index < patches.length; index++) {
      const patch = patches[index];
      if (pictures[index]?.kind !== patch.kind) {
        pictures[index]?.destroy();
        pictures[index] = new Picture(patch.kind);
        changed = true;
      }
      const picture = pictures[index];
      picture.show(patch, graphic?.grey ?? false);
      if (patch.kind !== 'shapes') patch.texture.awaitedBy?.add(this.node);
      const blend = graphic?.blend === 'add' ? 'add' : 'inherit';
      if (picture.display.blendMode !== blend) picture.display.blendMode = blend;
    }
    return changed;
  }

  private patches(): readonly Patch[] {
    const { graphic } = this.node;
    try {
      return graphic?.enabled ? graphic.paint() : NO_PATCHES;
    } catch (error) {
      reportError(`drawing "${this.node.path}"`, error);
      return NO_PATCHES;
    }
  }

  /** True when the stencil came or went. */
  private clip(group: Container): boolean {
    const { mask } = this.node;
    const had = this.stencil !== null;
    if (!mask?.enabled) {
      if (had) group.mask = null;
      this.stencil?.destroy();
      this.stencil = null;
      return had;
    }
    const { x, y, width, height } = this.node.localRect;
    this.stencil ??= new Graphics();
    this.stencil.clear();
    if (mask.type === 'rect') this.stencil.rect(x, -y - height, width, height);
    else this.stencil.ellipse(x + width / 2, -y - height / 2, width / 2, height / 2);
    this.stencil.fill(0xffffff);
    group.mask = this.stencil;
    return !had;
  }

  private collectChildren(displays: Container[], shiftX: number, shiftY: number): void {
    for (const child of this.node.drawOrder) {
      if (!child.active && !child.view) continue;
      const view = NodeView.of(child);
      if (view.shiftX !== shiftX || view.shiftY !== shiftY) {
        view.shiftX = shiftX;
        view.shiftY = shiftY;
        view.place();
      }
      const { display } = view;
      if (display) displays.push(display);
      if (!view.group && child.childrenCount > 0) view.collectChildren(displays, shiftX + child.x, shiftY + child.y);
    }
  }

  /** Makes the group hold the own pictures and then the children, changing no more than differs. */
  private gather(group: Container): void {
    const wanted = this.pictures.map(({ display }) => display);
    this.collectChildren(wanted, 0, 0);
    if (this.stencil) wanted.push(this.stencil);

    const { children } = group;
    if (children.length === wanted.length && wanted.every((display, index) => children[index] === display)) return;
    if (children.length > 0) {
      const keep = new Set(wanted);
      for (const display of children.filter((held) => !keep.has(held))) group.removeChild(display);
    }
    for (const display of wanted) if (display.parent !== group) group.addChild(display);
    if (wanted.every((display, index) => children[index] === display)) return;
    // Reordering in place spares every moved child the work of leaving and joining.
    wanted.forEach((display, index) => {
      children[index] = display;
    });
    const renderGroup = group.renderGroup ?? group.parentRenderGroup;
    if (renderGroup) renderGroup.structureDidChange = true;
  }
}
