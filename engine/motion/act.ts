/**
 * Timed motion: `node.runAction(act.sequence(act.moveBy(0.3, 0, 40, 'quadOut'), act.fadeOut(0.2), act.destroySelf()))`.
 * Times are seconds.
 */
import { lerp } from '../core/geometry';
import { guarded } from '../core/guard';
import type { Node } from '../scene/Node';
import { type Action, type Stepper, UNFINISHED } from './ActionList';
import { type Ease, type EaseName, eases } from './ease';

export type Easing = Ease | EaseName;

/** Sums of frame times fall a hair short of round numbers, which would cost a whole frame. */
const TOLERANCE = 1e-6;

/** Any change over time. `begin` reads the starting state and gives the function that shows a share of the way. */
export function tween(
  seconds: number,
  begin: (node: Node) => (share: number) => void,
  easing: Easing = 'linear',
): Action {
  const ease = typeof easing === 'string' ? eases[easing] : easing;
  return ({ node }) => {
    const show = begin(node);
    if (!(seconds > 0)) {
      show(1);
      return (dt) => dt;
    }
    let elapsed = 0;
    return (dt) => {
      elapsed += dt;
      const finished = elapsed >= seconds - TOLERANCE;
      show(finished ? 1 : ease(elapsed / seconds));
      return finished ? Math.max(0, elapsed - seconds) : UNFINISHED;
    };
  };
}

/** Unlike `lerp`, it lands exactly. */
const between = (from: number, to: number, share: number) => (share === 1 ? to : lerp(from, to, share));

export function moveTo(seconds: number, x: number, y: number, easing?: Easing): Action {
  const begin = (node: Node) => {
    const from = node.position;
    return (share: number) => node.setPosition(between(from.x, x, share), between(from.y, y, share));
  };
  return tween(seconds, begin, easing);
}

/** Adds up with whatever else moves the node meanwhile. */
export function moveBy(seconds: number, x: number, y: number, easing?: Easing): Action {
  const begin = (node: Node) => {
    const from = { ...node.position };
    let written = node.position;
    return (share: number) => {
      from.x += node.x - written.x;
      from.y += node.y - written.y;
      written = { x: from.x + x * share, y: from.y + y * share };
      node.position = written;
    };
  };
  return tween(seconds, begin, easing);
}

/** One number for both axes, or a pair. */
export function scaleTo(seconds: number, scale: number | readonly [x: number, y: number], easing?: Easing): Action {
  const [x, y] = typeof scale === 'number' ? [scale, scale] : scale;
  const begin = (node: Node) => {
    const { scaleX, scaleY } = node;
    return (share: number) => node.setScale(between(scaleX, x, share), between(scaleY, y, share));
  };
  return tween(seconds, begin, easing);
}

function change(
  field: 'angle' | 'opacity',
  seconds: number,
  target: (from: number) => number,
  easing?: Easing,
): Action {
  const begin = (node: Node) => {
    const from = node[field];
    const to = target(from);
    return (share: number) => {
      node[field] = between(from, to, share);
    };
  };
  return tween(seconds, begin, easing);
}

export const rotateTo = (seconds: number, angle: number, easing?: Easing) =>
  change('angle', seconds, () => angle, easing);
export const rotateBy = (seconds: number, angle: number, easing?: Easing) =>
  change('angle', seconds, (from) => from + angle, easing);
export const fadeTo = (seconds: number, opacity: number, easing?: Easing) =>
  change('opacity', seconds, () => opacity, easing);
export const fadeIn = (seconds: number, easing?: Easing) => fadeTo(seconds, 255, easing);
export const fadeOut = (seconds: number, easing?: Easing) => fadeTo(seconds, 0, easing);

export function blink(seconds: number, times: number): Action {
  return tween(seconds, (node) => {
    const { opacity } = node;
    return (share) => {
      node.opacity = share === 1 || (share * times) % 1 >= 0.5 ? opacity : 0;
    };
  });
}

export const wait = (seconds: number) => tween(seconds, () => () => {});

/** Runs in its turn, never inside `runAction`. An error in it is logged and the motion goes on. */
export function call(work: (node: Node) => void): Action {
  return ({ node }) =>
    (dt) => {
      guarded(`action on "${node.name}"`, () => work(node));
      return dt;
    };
}

// By opacity: an inactive node's actions pause, so it could never show itself again.
export const hide = () => fadeOut(0);
export const show = () => fadeIn(0);
export const destroySelf = () => call((node) => node.destroy());

/** `times` steps one after another, each starting with the time that the last one left over. */
function chain(times: number, stepAt: (index: number) => Action): Action {
  return (run) => {
    let index = 0;
    let current: Stepper | null = times > 0 ? stepAt(0)(run) : null;
    return (dt) => {
      let left = dt;
      let firstTurn = true;
      while (current) {
        const before = left;
        left = current(left);
        if (left === UNFINISHED || run.done) return UNFINISHED;
        current = ++index < times ? stepAt(index)(run) : null;
        // An endless round of steps that take no time must not hang the frame.
        if (times === Number.POSITIVE_INFINITY && left === before && !firstTurn) return UNFINISHED;
        firstTurn = false;
      }
      return left;
    };
  };
}

export const sequence = (...steps: Action[]) => chain(steps.length, (index) => steps[index]);
export const repeat = (times: number, step: Action) => chain(times, () => step);
export const repeatForever = (step: Action) => repeat(Number.POSITIVE_INFINITY, step);

export function parallel(...steps: Action[]): Action {
  return (run) => {
    const running = new Set(steps.map((step) => step(run)));
    return (dt) => {
      let left = dt;
      for (const step of running) {
        const unused = step(dt);
        if (run.done) return UNFINISHED;
        if (unused === UNFINISHED) continue;
        running.delete(step);
        left = Math.min(left, unused);
      }
      return running.size > 0 ? UNFINISHED : left;
    };
  };
}
