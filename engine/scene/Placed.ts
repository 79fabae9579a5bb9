import { Color, type ColorLike } from '../core/Color';
import { Emitter } from '../core/Emitter';
import { RADIANS_PER_DEGREE, type Rect, type Size, type Vec2 } from '../core/geometry';
import { Mortal } from '../core/Mortal';
import type { NodeEvents } from './events';

/** What about a node has changed since it was last drawn. */
export const STALE = { place: 1, look: 2, picture: 4, children: 8, all: 15 } as const;

/** @internal The nodes that the renderer has drawn before and must look at again. */
export const staleNodes: Placed[] = [];

/**
 * The half of a node that is a box in space: place, size, colour, and the events that tell of their changes.
 *
 * y points up, angles are degrees counter-clockwise, and a child's position counts from its parent's anchor point.
 * World space is root pixels from the bottom left, the space of touches.
 */
export abstract class Placed extends Mortal {
  /** @internal The renderer's counterpart, made when the node is first drawn. */
  view: { destroy(): void } | null = null;
  /** @internal */
  stale = 0;
  private emitter: Emitter<NodeEvents> | null = null;
  private placeX = 0;
  private placeY = 0;
  private boxWidth = 0;
  private boxHeight = 0;
  private pivotX = 0.5;
  private pivotY = 0.5;
  private zoomX = 1;
  private zoomY = 1;
  private degrees = 0;
  private alpha = 255;
  private tint = Color.WHITE;

  abstract get parent(): Placed | null;
  /** Size or anchor changed. */
  protected abstract reshaped(): void;
  protected abstract rescaled(): void;
  protected abstract recolored(): void;

  get x(): number {
    return this.placeX;
  }

  set x(value: number) {
    this.setPosition(value, this.placeY);
  }

  get y(): number {
    return this.placeY;
  }

  set y(value: number) {
    this.setPosition(this.placeX, value);
  }

  /** A copy: changing it does not move the node. */
  get position(): Readonly<Vec2> {
    return { x: this.placeX, y: this.placeY };
  }

  set position(value: Readonly<Vec2>) {
    this.setPosition(value.x, value.y);
  }

  setPosition(x: number, y: number): void {
    if (this.placeX === x && this.placeY === y) return;
    this.placeX = x;
    this.placeY = y;
    this.markStale(STALE.place);
    this.emitter?.emit('position-changed');
  }

  get width(): number {
    return this.boxWidth;
  }

  set width(value: number) {
    this.setContentSize(value, this.boxHeight);
  }

  get height(): number {
    return this.boxHeight;
  }

  set height(value: number) {
    this.setContentSize(this.boxWidth, value);
  }

  getContentSize(): Size {
    return { width: this.boxWidth, height: this.boxHeight };
  }

  setContentSize(width: number, height: number): void {
    if (this.boxWidth === width && this.boxHeight === height) return;
    this.boxWidth = width;
    this.boxHeight = height;
    this.reshaped();
    this.emitter?.emit('size-changed');
  }

  get anchorX(): number {
    return this.pivotX;
  }

  set anchorX(value: number) {
    this.setAnchorPoint(value, this.pivotY);
  }

  get anchorY(): number {
    return this.pivotY;
  }

  set anchorY(value: number) {
    this.setAnchorPoint(this.pivotX, value);
  }

  setAnchorPoint(x: number, y: number): void {
    if (this.pivotX === x && this.pivotY === y) return;
    this.pivotX = x;
    this.pivotY = y;
    this.reshaped();
  }

  get scaleX(): number {
    return this.zoomX;
  }

  set scaleX(value: number) {
    this.setScale(value, this.zoomY);
  }

  get scaleY(): number {
    return this.zoomY;
  }

  set scaleY(value: number) {
    this.setScale(this.zoomX, value);
  }

  /** Reads `scaleX`, writes both. */
  get scale(): number {
    return this.zoomX;
  }

  set scale(value: number) {
    this.setScale(value, value);
  }

  setScale(x: number, y = x): void {
    if (this.zoomX === x && this.zoomY === y) return;
    this.zoomX = x;
    this.zoomY = y;
    this.markStale(STALE.place);
    this.rescaled();
  }

  get angle(): number {
    return this.degrees;
  }

  set angle(value: number) {
    if (this.degrees === value) return;
    this.degrees = value;
    this.markStale(STALE.place);
  }

  /** 0 to 255. It also fades the children, but takes no touch away. */
  get opacity(): number {
    return this.alpha;
  }

  set opacity(value: number) {
    if (this.alpha === value) return;
    this.alpha = value;
    this.markStale(STALE.look);
  }

  /** Tints the node's own picture, and is the colour of its text. */
  get color(): Color {
    return this.tint;
  }

  set color(value: ColorLike) {
    const color = Color.from(value);
    if (this.tint.equals(color)) return;
    this.tint = color;
    this.markStale(STALE.look);
    this.recolored();
  }

  /** The node's box in its own space. */
  get localRect(): Rect {
    const { boxWidth: width, boxHeight: height } = this;
    return { x: -this.pivotX * width, y: -this.pivotY * height, width, height };
  }

  getBoundingBoxToWorld(): Rect {
    const { x, y, width, height } = this.localRect;
    const corners = [x, x + width].flatMap((cornerX) =>
      [y, y + height].map((cornerY) => this.toWorld({ x: cornerX, y: cornerY })),
    );
    const xs = corners.map((corner) => corner.x);
    const ys = corners.map((corner) => corner.y);
    const left = Math.min(...xs);
    const bottom = Math.min(...ys);
    return { x: left, y: bottom, width: Math.max(...xs) - left, height: Math.max(...ys) - bottom };
  }

  /** From the node's own space, whose origin is its anchor point, to world space. */
  toWorld(point: Vec2 = { x: 0, y: 0 }): Vec2 {
    const outer = this.toParent(point);
    return this.parent ? this.parent.toWorld(outer) : outer;
  }

  toLocal(worldPoint: Vec2): Vec2 {
    return this.fromParent(this.parent ? this.parent.toLocal(worldPoint) : worldPoint);
  }

  /** From the node's own space to that of another node. */
  toNode(other: Placed, point?: Vec2): Vec2 {
    return other.toLocal(this.toWorld(point));
  }

  toParent(point: Vec2): Vec2 {
    const { x, y } = turn(point.x * this.zoomX, point.y * this.zoomY, this.degrees);
    return { x: x + this.placeX, y: y + this.placeY };
  }

  fromParent(point: Vec2): Vec2 {
    const { x, y } = turn(point.x - this.placeX, point.y - this.placeY, -this.degrees);
    return { x: x / this.zoomX, y: y / this.zoomY };
  }

  /** The listener is called on its owner, and is dropped once that owner is destroyed. */
  on<Type extends keyof NodeEvents>(type: Type, handler: (...values: NodeEvents[Type]) => void, owner?: unknown): void {
    if (this.destroyed) return;
    this.emitter ??= new Emitter();
    this.emitter.on(type, handler, owner);
  }

  once<Type extends keyof NodeEvents>(
    type: Type,
    handler: (...values: NodeEvents[Type]) => void,
    owner?: unknown,
  ): void {
    if (this.destroyed) return;
    this.emitter ??= new Emitter();
    this.emitter.once(type, handler, owner);
  }

  /** Without a handler it removes every listener of the type, whoever added it. */
  off(type: keyof NodeEvents, handler?: (...values: never[]) => void, owner?: unknown): void {
    this.emitter?.off(type, handler, owner);
  }

  /** Removes all listeners of one owner. */
  targetOff(owner: unknown): void {
    this.emitter?.targetOff(owner);
  }

  hasListener(type: keyof NodeEvents): boolean {
    return this.emitter?.has(type) ?? false;
  }

  hearsAny(types: readonly (keyof NodeEvents)[]): boolean {
    const { emitter } = this;
    return emitter !== null && types.some((type) => emitter.has(type));
  }

  emit<Type extends keyof NodeEvents>(type: Type, ...values: NodeEvents[Type]): void {
    this.emitter?.emit(type, ...values);
  }

  /** @internal */
  markStale(what: number): void {
    if (!this.view) return;
    if (this.stale === 0) staleNodes.push(this);
    this.stale |= what;
  }

  /** @internal Takes over the fields of another node, telling nobody. */
  copyFieldsOf(other: this): void {
    this.placeX = other.placeX;
    this.placeY = other.placeY;
    this.boxWidth = other.boxWidth;
    this.boxHeight = other.boxHeight;
    this.pivotX = other.pivotX;
    this.pivotY = other.pivotY;
    this.zoomX = other.zoomX;
    this.zoomY = other.zoomY;
    this.degrees = other.degrees;
    this.alpha = other.alpha;
    this.tint = other.tint;
  }

  /** @internal */
  dispose(): void {
    this.emitter?.offAll();
    this.view?.destroy();
    this.view = null;
  }
}

function turn(x: number, y: number, degrees: number): Vec2 {
  if (degrees === 0) return { x, y };
  const cos = Math.cos(degrees * RADIANS_PER_DEGREE);
  const sin = Math.sin(degrees * RADIANS_PER_DEGREE);
  return { x: x * cos - y * sin, y: x * sin + y * cos };
}
