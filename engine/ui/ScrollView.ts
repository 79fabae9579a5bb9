import { clamp, lerp, type Vec2 } from '../core/geometry';
import type { TouchEvent } from '../input/TouchEvent';
import { eases } from '../motion/ease';
import { Component } from '../scene/Component';
import type { Node } from '../scene/Node';

type AxisName = 'x' | 'y';

/** Per second: a fling loses speed as e to the minus this. */
const FRICTION = 2.6;
/** Per second: the same beyond the end, and the pull back from there. */
const EDGE_FRICTION = 28;
const SPRING = 13;
/** Pixels a second. */
const RESTING_SPEED = 12;
const CATCH_SPEED = 140;
const TOP_SPEED = 6000;
/** A fling's speed is that of the finger's last milliseconds. */
const SPEED_WINDOW = 100;
/** Beyond the end the content follows the finger only by this share. */
const OVERPULL = 0.35;

const EDGE_EVENTS = { x: ['scroll-to-left', 'scroll-to-right'], y: ['scroll-to-top', 'scroll-to-bottom'] } as const;

/**
 * Moves a content node inside its parent, the view port, under the finger.
 *
 * An offset is the way from the content's top left corner to that of the view port: x to the right, y downwards.
 */
export class ScrollView extends Component {
  static override readonly settings: readonly string[] = ['content', 'horizontal', 'vertical', 'inertia', 'elastic'];
  /** Pixels that the content moves for one pixel of the finger, in all scroll views. */
  static dragFactor = 1;

  content: Node | null = null;
  horizontal = false;
  vertical = true;
  inertia = true;
  /** Lets the content be pulled beyond its ends, from where it springs back. */
  elastic = true;

  private dragging = false;
  private velocity: Vec2 | null = null;
  private glide: { from: Vec2; to: Vec2; seconds: number; elapsed: number } | null = null;
  private trail: { time: number; way: Vec2 }[] = [];
  /** The corner of the view port where the content begins, which moves when the port is resized. */
  private origin: Vec2 = { x: 0, y: 0 };

  /** x is 0 or negative, y is 0 or positive. */
  getScrollOffset(): Vec2 {
    const { x, y } = this.offset;
    return { x: 0 - x, y };
  }

  getMaxScrollOffset(): Vec2 {
    return { x: this.range('x')[1], y: this.range('y')[1] };
  }

  /** x to the right and y downwards, held in range. Without seconds it jumps, before the call returns. */
  scrollToOffset(offset: Vec2, seconds = 0): void {
    this.stopAutoScroll();
    const from = this.offset;
    const to = this.inRange({ ...from, ...Object.fromEntries(this.axes.map((axis) => [axis, offset[axis] || 0])) });
    if (seconds > 0) this.glide = { from, to, seconds, elapsed: 0 };
    else this.moveTo(to);
  }

  /** 0 is the left end. */
  scrollToPercentHorizontal(share: number, seconds = 0): void {
    this.scrollToOffset({ x: lerp(...this.range('x'), share), y: this.offset.y }, seconds);
  }

  /** 1 is the top. */
  scrollToPercentVertical(share: number, seconds = 0): void {
    this.scrollToOffset({ x: this.offset.x, y: lerp(...this.range('y'), 1 - share) }, seconds);
  }

  scrollToTop(seconds = 0): void {
    this.scrollToPercentVertical(1, seconds);
  }

  scrollToBottom(seconds = 0): void {
    this.scrollToPercentVertical(0, seconds);
  }

  scrollToLeft(seconds = 0): void {
    this.scrollToPercentHorizontal(0, seconds);
  }

  scrollToRight(seconds = 0): void {
    this.scrollToPercentHorizontal(1, seconds);
  }

  stopAutoScroll(): void {
    this.velocity = null;
    this.glide = null;
  }

  /** True while a finger drags the content. */
  isScrolling(): boolean {
    return this.dragging;
  }

  isAutoScrolling(): boolean {
    return this.velocity !== null || this.glide !== null;
  }

  // Not in `onEnable`, which subclasses like to override.
  override onAttach(): void {
    this.node.dragHandler = {
      press: () => this.enabled && this.press(),
      wants: (way) => this.enabled && this.wants(way),
      drag: (event) => this.drag(event),
      release: (event) => this.release(event),
      wheel: (way) => this.enabled && this.wheel(way),
    };
  }

  override onBuilt(): void {
    this.origin = this.findOrigin();
    this.content?.parent?.on('size-changed', this.keepOffset, this);
  }

  override lateUpdate(dt: number): void {
    if (!this.content?.isValid || this.dragging) return;
    if (this.glide) this.stepGlide(this.glide, dt);
    else if (this.velocity) this.stepFling(this.velocity, dt);
    // Content or view may have changed size.
    else this.moveTo(this.inRange(this.offset));
  }

  /** The finger let go with the content at this speed, in offset pixels a second. */
  protected fling(velocity: Vec2): void {
    this.velocity = this.inertia ? velocity : { x: 0, y: 0 };
  }

  /** The content has come to rest. */
  protected settled(): void {
    this.node.emit('scroll-ended', this);
  }

  /** Both parts positive. */
  protected get offset(): Vec2 {
    const { content } = this;
    if (!content?.parent) return { x: 0, y: 0 };
    const port = content.parent.localRect;
    return {
      x: port.x - (content.x - content.anchorX * content.width * content.scaleX),
      y: content.y + (1 - content.anchorY) * content.height * content.scaleY - (port.y + port.height),
    };
  }

  private findOrigin(): Vec2 {
    const { x = 0, y = 0, height = 0 } = this.content?.parent?.localRect ?? {};
    return { x, y: this.content?.anchorY === 0 ? y : y + height };
  }

  private keepOffset(): void {
    const { content, origin: before } = this;
    this.origin = this.findOrigin();
    if (content?.isValid) for (const axis of this.axes) content[axis] += this.origin[axis] - before[axis];
  }

  private get axes(): AxisName[] {
    return (['x', 'y'] as const).filter((axis) => (axis === 'x' ? this.horizontal : this.vertical));
  }

  private range(axis: AxisName): [low: number, high: number] {
    const { content } = this;
    const port = content?.parent;
    if (!content || !port) return [0, 0];
    const excess =
      axis === 'x' ? content.width * content.scaleX - port.width : content.height * content.scaleY - port.height;
    // Short content stays at its start, which for one that grows upwards is the bottom.
    if (excess < 0 && axis === 'y' && content.anchorY === 0) return [excess, excess];
    return [0, Math.max(0, excess)];
  }

  private inRange(offset: Vec2): Vec2 {
    const held = { ...offset };
    for (const axis of this.axes) held[axis] = clamp(offset[axis], ...this.range(axis));
    return held;
  }

  private moveTo(offset: Vec2): void {
    const { content, offset: from } = this;
    if (!content || Math.abs(offset.x - from.x) + Math.abs(offset.y - from.y) < 1e-6) return;
    content.setPosition(content.x - (offset.x - from.x), content.y + (offset.y - from.y));
    this.node.emit('scrolling', this);
    for (const axis of this.axes) {
      const [low, high] = this.range(axis);
      if (offset[axis] <= low && from[axis] > low + 1e-6) this.node.emit(EDGE_EVENTS[axis][0], this);
      if (offset[axis] >= high && from[axis] < high - 1e-6) this.node.emit(EDGE_EVENTS[axis][1], this);
    }
  }

  private press(): boolean {
    const { velocity } = this;
    this.trail = [];
    if (!velocity || Math.hypot(velocity.x, velocity.y) < CATCH_SPEED) return false;
    this.beginDrag();
    return true;
  }

  private wants(way: Vec2): boolean {
    const axis = Math.abs(way.x) > Math.abs(way.y) ? 'x' : 'y';
    if (this.axes.includes(axis) && this.range(axis)[1] > 0) return true;
    // With nothing to scroll it only bounces, and leaves that to no scroll view around it.
    for (let outer = this.node.parent; outer; outer = outer.parent) if (outer.dragHandler) return false;
    return this.axes.includes(axis);
  }

  private beginDrag(): void {
    this.dragging = true;
    this.stopAutoScroll();
    this.node.emit('scroll-began', this);
  }

  private drag(event: TouchEvent): void {
    const port = this.content?.parent;
    if (!port) return;
    if (!this.dragging) this.beginDrag();
    const location = event.getLocation();
    const delta = event.getDelta();
    const to = port.toLocal(location);
    const from = port.toLocal({ x: location.x - delta.x, y: location.y - delta.y });
    const way = { x: (from.x - to.x) * ScrollView.dragFactor, y: (to.y - from.y) * ScrollView.dragFactor };
    this.trail = [...this.trail.filter(({ time }) => event.time - time <= SPEED_WINDOW), { time: event.time, way }];

    const { offset } = this;
    const give = this.elastic ? OVERPULL / ScrollView.dragFactor : 0;
    for (const axis of this.axes) {
      const range = this.range(axis);
      const inside = clamp(offset[axis], ...range);
      const free = inside + (give ? (offset[axis] - inside) / give : 0) + way[axis];
      const held = clamp(free, ...range);
      offset[axis] = held + (free - held) * give;
    }
    this.moveTo(offset);
  }

  private release(event: TouchEvent): void {
    if (!this.dragging) return;
    this.dragging = false;
    const [first, ...later] = this.trail.filter(({ time }) => event.time - time <= SPEED_WINDOW);
    const seconds = first ? (event.time - first.time) / 1000 : 0;
    const velocity = { x: 0, y: 0 };
    for (const axis of seconds > 0 ? this.axes : []) {
      velocity[axis] = clamp(later.reduce((sum, { way }) => sum + way[axis], 0) / seconds, -TOP_SPEED, TOP_SPEED);
    }
    this.fling(velocity);
  }

  private wheel(way: number): boolean {
    const axis = this.vertical ? 'y' : 'x';
    if (this.dragging || !this.axes.includes(axis) || this.range(axis)[1] <= 0) return false;
    const target = { ...(this.glide?.to ?? this.offset) };
    target[axis] += way;
    this.scrollToOffset(target, 0.25);
    return true;
  }

  private stepGlide(glide: NonNullable<ScrollView['glide']>, dt: number): void {
    glide.elapsed += dt;
    const arrived = glide.elapsed >= glide.seconds - 1e-6;
    const share = arrived ? 1 : eases.cubicOut(glide.elapsed / glide.seconds);
    const to = this.inRange(glide.to);
    if (arrived) this.glide = null;
    this.moveTo({ x: lerp(glide.from.x, to.x, share), y: lerp(glide.from.y, to.y, share) });
    if (arrived) this.settled();
  }

  private stepFling(velocity: Vec2, dt: number): void {
    const { offset } = this;
    let resting = true;
    for (const axis of this.axes) {
      const range = this.range(axis);
      const beyond = offset[axis] - clamp(offset[axis], ...range);
      velocity[axis] *= Math.exp(-(beyond ? EDGE_FRICTION : FRICTION) * dt);
      const next = offset[axis] + velocity[axis] * dt - beyond * (1 - Math.exp(-SPRING * dt));
      const held = clamp(next, ...range);
      const loose = this.elastic && Math.abs(next - held) > 0.5;
      offset[axis] = loose ? next : held;
      if (!loose && next !== held) velocity[axis] = 0;
      if (loose || Math.abs(velocity[axis]) > RESTING_SPEED) resting = false;
    }
    if (resting) this.velocity = null;
    this.moveTo(offset);
    if (resting) this.settled();
  }
}
