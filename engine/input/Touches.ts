import { distance, type Size, type Vec2 } from '../core/geometry';
import { guarded } from '../core/guard';
import type { TouchType } from '../scene/events';
import type { Node } from '../scene/Node';
import { stage } from '../scene/Stage';
import type { Button } from '../ui/Button';
import { TouchEvent } from './TouchEvent';

/** A finger that strays less than this is still tapping: on a phone a rolling thumb strays by half of it. */
const DRAG_DISTANCE = 18;
/** A button that is hardly larger than a thumb also takes the touches that miss it by a little, such as on its name. */
const THUMB = 96;
const NEAR_MISS = 9;
const MISSES = [NEAR_MISS, 2 * NEAR_MISS];
const TURNS = [0, 1, 2, 3, 4, 5, 6, 7].map((eighth) => (eighth * Math.PI) / 4);
const TOUCH_TYPES: readonly TouchType[] = ['touchstart', 'touchmove', 'touchend', 'touchcancel'];

interface Touch {
  target: Node;
  /** The target and its ancestors at the time the finger came down. */
  chain: Node[];
  start: Vec2;
  last: Vec2;
  /** World space moves when the root is resized, and the points above then mean nothing. */
  rootSize: Size;
  /** The node that has taken the touch over. */
  dragged: Node | null;
  /** The finger came down beside the target. */
  isBeside: boolean;
  /** It may still drag, but taps nothing. */
  isRefused: boolean;
}

function covers({ width, height, anchorX, anchorY }: Node, x: number, y: number): boolean {
  const [left, bottom] = [-anchorX * width, -anchorY * height];
  return width > 0 && height > 0 && x >= left && x <= left + width && y >= bottom && y <= bottom + height;
}

/** The point is in the space of the node's parent. Each touch looks at the whole scene, so no objects are made. */
function frontmost(node: Node, outerX: number, outerY: number): Node | null {
  if (!node.activeInHierarchy || node.ignoresTouches) return null;
  const children = node.drawOrder;
  const isHeard = node.dragHandler !== null || node.hearsAny(TOUCH_TYPES);
  // Most nodes are pictures and texts that nobody listens to.
  if (children.length === 0 && !isHeard) return null;
  let x = (outerX - node.x) / node.scaleX;
  let y = (outerY - node.y) / node.scaleY;
  if (node.angle !== 0) ({ x, y } = node.fromParent({ x: outerX, y: outerY }));
  if (node.mask?.enabled && !node.mask.contains({ x, y })) return null;
  for (let index = children.length - 1; index >= 0; index--) {
    const hit = frontmost(children[index], x, y);
    if (hit) return hit;
  }
  return isHeard && covers(node, x, y) ? node : null;
}

/** By name: buttons are built upon touches. */
const buttonOf = (node: Node) => node.getComponent<Button>('Button');
const isControl = (node: Node) => node.takesTaps || buttonOf(node) !== null;

function chainOf(node: Node | null): Node[] {
  return node ? [node, ...chainOf(node.parent)] : [];
}

/** Carries the one finger to the nodes. Points are in world space, times in milliseconds. */
export class Touches {
  /** What the nodes are hearing of just now: whatever happens meanwhile, the player has asked for. */
  heard: TouchEvent | null = null;
  /** On the stage's clock: when a finger came down last. */
  beganAt = 0;
  private touch: Touch | null = null;

  /**
   * The node that a touch at this point would reach: the one in front among those that listen. Outside the stage there
   * is none, for what covers the whole screen ends there, and what it covers may not.
   */
  hitTest({ x, y }: Vec2): Node | null {
    const { width, height } = stage.size;
    return x >= 0 && y >= 0 && x <= width && y <= height ? frontmost(stage.scene, x, y) : null;
  }

  /** Whether a tap on the middle of the node would reach it. */
  reaches(node: Node): boolean {
    return Boolean(this.hitTest(centreOf(node))?.isWithin(node));
  }

  begin(point: Vec2, time = 0): void {
    this.cancel();
    this.beganAt = stage.time;
    const struck = this.hitTest(point);
    const target = this.smallButtonBeside(point, struck) ?? struck;
    if (!target) return;
    const touch: Touch = {
      target,
      chain: chainOf(target),
      start: point,
      last: point,
      rootSize: stage.size,
      dragged: null,
      isBeside: target !== struck,
      isRefused: false,
    };
    this.touch = touch;
    const event = new TouchEvent('touchstart', target, point, point, point, time);
    for (const node of touch.chain) {
      guarded('drag', () => {
        if (node.dragHandler?.press(event)) touch.dragged ??= node;
      });
    }
    this.deliver(event, touch.dragged ? [touch.dragged] : touch.chain);
  }

  move(point: Vec2, time = 0): void {
    const touch = this.stillDown();
    if (!touch) return;
    if (!touch.dragged && distance(point, touch.start) >= DRAG_DISTANCE) this.offerDrag(touch, point, time);
    const event = this.eventOf(touch, 'touchmove', point, time);
    touch.last = point;
    const { dragged } = touch;
    if (dragged?.activeInHierarchy) guarded('drag', () => dragged.dragHandler?.drag(event));
    this.deliver(event, dragged ? [dragged] : touch.chain);
  }

  end(point: Vec2, time = 0): void {
    const touch = this.stillDown();
    if (!touch) return;
    const { target, dragged, isRefused } = touch;
    const { x, y } = target.toLocal(point);
    const isOnTarget = covers(target, x, y) || (touch.isBeside && distance(point, touch.start) < DRAG_DISTANCE);
    const tapped = !dragged && !isRefused && target.activeInHierarchy && isOnTarget;
    this.finish(touch, this.eventOf(touch, tapped ? 'touchend' : 'touchcancel', point, time));
  }

  cancel(): void {
    const { touch } = this;
    if (touch) this.finish(touch, this.eventOf(touch, 'touchcancel', touch.last, Number.POSITIVE_INFINITY));
  }

  /** The finger that is down taps nothing: when it is lifted, everybody hears of a cancel. */
  refuseTap(): void {
    if (this.touch) this.touch.isRefused = true;
  }

  /** Down and up on one spot; on a node, in the middle of its box. */
  tap(where: Vec2 | Node): void {
    const point = 'toWorld' in where ? centreOf(where) : where;
    this.begin(point);
    this.end(point);
  }

  wheel(point: Vec2, way: number): void {
    guarded('wheel', () => chainOf(this.hitTest(point)).some((node) => node.dragHandler?.wheel?.(way)));
  }

  /** Only bare ground gives way: no control, and nothing that could be dragged away under the other. */
  private smallButtonBeside(point: Vec2, struck: Node | null): Node | undefined {
    const under = chainOf(struck);
    if (under.some(isControl)) return undefined;
    const draggable = under.find(({ dragHandler }) => dragHandler);
    for (const reach of MISSES) {
      const controls = this.controlsAround(point, reach);
      const isAlone = controls.length === 1 && reach === NEAR_MISS;
      const near = controls.find((control) => {
        const button = buttonOf(control);
        const isSmall = Math.min(control.width, control.height) < THUMB;
        return isSmall && button && (isAlone || !button.isExact) && (!draggable || control.isWithin(draggable));
      });
      if (near) return near;
    }
    return undefined;
  }

  private controlsAround({ x, y }: Vec2, reach: number): Node[] {
    const hits = TURNS.map((turn) => this.hitTest({ x: x + reach * Math.cos(turn), y: y + reach * Math.sin(turn) }));
    return [...new Set(hits)].filter((node): node is Node => node !== null && isControl(node));
  }

  private stillDown(): Touch | null {
    if (this.touch?.rootSize !== stage.size) this.cancel();
    return this.touch;
  }

  private offerDrag(touch: Touch, point: Vec2, time: number): void {
    const way = { x: point.x - touch.start.x, y: point.y - touch.start.y };
    const taker = touch.chain.find((node) => node.activeInHierarchy && node.dragHandler?.wants(way));
    if (!taker) return;
    touch.dragged = taker;
    const losers = touch.chain.filter((node) => node !== taker);
    this.deliver(this.eventOf(touch, 'touchcancel', point, time), losers);
  }

  private finish(touch: Touch, event: TouchEvent): void {
    this.touch = null;
    for (const node of touch.chain) if (node.isValid) guarded('drag', () => node.dragHandler?.release(event));
    this.deliver(event, touch.dragged ? [touch.dragged] : touch.chain);
  }

  private eventOf(touch: Touch, type: TouchType, point: Vec2, time: number): TouchEvent {
    return new TouchEvent(type, touch.target, point, touch.last, touch.start, time);
  }

  private deliver(event: TouchEvent, nodes: readonly Node[]): void {
    const outer = this.heard;
    this.heard = event;
    for (const node of nodes) {
      // A node hidden under the finger still hears of the cancel, or its button would stay pressed.
      if (event.type === 'touchcancel' ? !node.isValid : !node.activeInHierarchy) continue;
      event.currentTarget = node;
      node.emit(event.type, event);
      if (event.stopped) break;
    }
    this.heard = outer;
  }
}

/** The middle of a node's box, in world space. */
export function centreOf(node: Node): Vec2 {
  return node.toWorld({ x: (0.5 - node.anchorX) * node.width, y: (0.5 - node.anchorY) * node.height });
}

export const touches = new Touches();
