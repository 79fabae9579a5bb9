/*
 * Moves nodes about by giving them engine actions, and hands floating texts on to one FloatTexts,
 * which keeps a pool. The simple motions are a single action sequence on the node. The drop of
 * rewards has more stages: sheets load one by one, the icons lie until a scheduled moment, then
 * those present fly off and destroy themselves, and a second schedule reports the end.
 */
import { act, isValid, type Node, type Vec2 } from '#engine';
import { sceneScheduler } from '#m/act/ActorTimers';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import type { FloatUnit, SeatData } from './floats/FloatBuilders';
import { FloatTexts } from './floats/FloatTexts';
import { type Singleton, single } from './single';

type Done<Param> = ((param: Param) => void) | null;

const RECOIL = { x: -32, y: 20, seconds: 0.2 };
const SHAKE = { distance: 14, seconds: 0.05, times: 3 };
/**
 * Times are in seconds. doneAfter counts from take-off and not from the last landing: nine icons
 * need at most 9 * 0.08 = 0.72 s of it.
 */
const DROP = { sheets: 'e/newStoy/', spacing: 100, lies: 1, flightStep: 0.08, aboveTarget: 100, doneAfter: 1.5 };
const ALL_ICONS = [5, 4, 3, 2, 1, 6, 7, 8, 9];
/**
 * Icon by item id, for items whose quality is not above 0.
 */
const CURRENCY_ICONS: Readonly<Record<number, number | undefined>> = { 1: 8, 2: 9, 3: 6, 4: 7 };
const FINE_QUALITY = 4;
const BEST_ICON = 5;

/** The motions of a fight: floating texts, recoil, shake, timed moves and the drop of rewards. */
export class TweenUtils implements Singleton {
  static get I(): TweenUtils {
    return single(TweenUtils);
  }

  readonly floats = new FloatTexts();

  onDrop(): void {
    this.floats.cleanNodePool();
  }

  /** `floats.rise` with its wishes in a row. */
  riseWorld(
    unit: FloatUnit,
    value: string | number | null | undefined,
    kind = 0,
    offset: Vec2 | null = null,
    done: (() => void) | null = null,
    target: unknown = null,
    _flag = false,
    keepPosition = 0,
    _number = 0,
    unitType?: number,
    seatData?: SeatData,
  ): void {
    // The wrapper gives done its target as `this`, and lets a missing done pass.
    const then = () => done?.call(target);
    this.floats.rise(unit, value, { kind, offset, done: then, keepPosition: keepPosition > 0, unitType, seatData });
  }

  /** Lays reward icons down round `origin`, and after a second flies them into `target`. */
  dropRes(
    parent: Node,
    target: Vec2,
    origin: Vec2,
    done: (() => void) | null = null,
    collected: Node[] = [],
    items: readonly { IId: number }[] | null = null,
  ): void {
    const icons = items ? iconsOf(items) : ALL_ICONS;
    // Nine icons make three columns at -100, 0 and 100 from the origin. Rows are shifted by the
    // column count too, so three icons stand in one column at 0, 100 and 200.
    const columns = Math.floor(Math.sqrt(icons.length));
    const fromMiddle = (place: number) => DROP.spacing * (place - (columns - 1) / 2);
    let hasFlown = false;
    for (const [index, icon] of icons.entries()) {
      const layDown = (node: Node) => {
        // A sheet that loads after take-off has no flight left to remove its node, so the node is
        // destroyed at once.
        if (hasFlown) return node.destroy();
        node.setPosition(origin.x + fromMiddle(index % columns), origin.y + fromMiddle(Math.floor(index / columns)));
        // The position has to be set before this, because the second argument is read from node.y.
        parent.addChild(node, -node.y);
        collected.push(node);
      };
      AiaCfg.I.createAnimaForSheet(DROP.sheets + icon, layDown, parent, 'loop');
    }
    sceneScheduler().scheduleOnce(() => {
      hasFlown = true;
      // The caller can pass `collected` and reach the icons while they lie, so destroyed ones are
      // left out. Whatever else is in that array flies too, in the order of the array, each 0.08 s
      // longer than the one before.
      for (const [index, node] of collected.filter(isValid).entries()) {
        const seconds = DROP.flightStep * (index + 1);
        const flight = act.parallel(
          act.moveTo(seconds, target.x, target.y + DROP.aboveTarget),
          act.scaleTo(seconds, 0),
        );
        node.runAction(act.sequence(flight, act.destroySelf()));
      }
      if (done) sceneScheduler().scheduleOnce(() => done(), DROP.doneAfter);
    }, DROP.lies);
  }

  attackMoveReverse(node: Node, upperSide = true): void {
    // The same offset is taken out and back, so the node ends where it began after 0.4 s.
    const [x, y] = upperSide ? [RECOIL.x, RECOIL.y] : [-RECOIL.x, -RECOIL.y];
    node.runAction(act.sequence(act.moveBy(RECOIL.seconds, x, y, 'quadOut'), act.moveBy(RECOIL.seconds, -x, -y)));
  }

  SceneShake(node: Node | null): void {
    // Each pair of jolts cancels out, so the shake leaves the node in place after 3 * 0.1 s.
    const jolt = (distance: number) => act.moveBy(SHAKE.seconds, distance, distance);
    if (isValid(node))
      node.runAction(act.repeat(SHAKE.times, act.sequence(jolt(-SHAKE.distance), jolt(SHAKE.distance))));
  }

  /** `done` runs only when it is given a target. */
  moveTo<Param>(node: Node, position: Vec2, ms: number, done?: Done<Param>, target?: unknown, param?: Param): void {
    this.move(true, node, position, ms, done, target, param);
  }

  moveBy<Param>(node: Node, distance: Vec2, ms: number, done?: Done<Param>, target?: unknown, param?: Param): void {
    this.move(false, node, distance, ms, done, target, param);
  }

  move<Param>(
    absolute: boolean,
    node: Node,
    { x, y }: Vec2,
    ms: number,
    done?: Done<Param>,
    target?: unknown,
    param?: Param,
  ): void {
    // Callers give milliseconds, actions take seconds: 500 becomes 0.5.
    const way = (absolute ? act.moveTo : act.moveBy)(ms / 1000, x, y);
    node.runAction(
      act.sequence(
        way,
        act.call(() => target && done?.call(target, param as Param)),
      ),
    );
  }
}

/** The fine things come first. */
function iconsOf(items: readonly { IId: number }[]): number[] {
  const icons: number[] = [];
  for (const { IId } of items) {
    const quality = Config.I.Cfg_Item_Data[IId]?.Quality;
    if (quality === undefined) continue;
    // Qualities above 5 share icon 5. Without a positive quality the id decides, so id 1 gets icon
    // 8, and an id outside the table gets no icon.
    const icon = quality > 0 ? Math.min(quality, BEST_ICON) : CURRENCY_ICONS[IId];
    if (icon && quality >= FINE_QUALITY) icons.unshift(icon);
    else if (icon) icons.push(icon);
  }
  return icons;
}
