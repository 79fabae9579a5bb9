/*
 * Drives actions, clips and a skeleton by moving the stage's clock by hand, then checks what the
 * nodes show. Each test builds its own node, starts a motion on it and lets time pass with
 * `stage.advance` or `stage.step`. The stage is shared between tests, which is why it is cleared
 * after each one. The expected values follow from the durations, speeds and keys in the same test,
 * so a change to one of these needs new numbers in the assertions.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { Animation, AnimationClip, act, Component, Skeleton, SkeletonData, Sprite, stage, Texture } from '#engine';
import type { MeshPatch } from '../graphics/patches';
import { blankFrame, box } from '../testing';

afterEach(() => stage.clear());

describe('actions', () => {
  it('lands exactly, at once for no seconds, and adds relative moves to other writers', () => {
    const node = box('a');
    // With no seconds, `tween` shows the full share while the action starts, so the node has
    // arrived before any `advance`.
    node.runAction(act.moveTo(0, 0.1, 0));
    expect(node.x).toBe(0.1);
    // The ease overshoots, yet `toBe` can demand exactly 0.3, because `between` returns the target
    // itself at share 1.
    node.runAction(act.moveTo(0.37, 0.3, 0, 'backOut'));
    stage.advance(0.4);
    expect(node.x).toBe(0.3);
    node.runAction(act.moveBy(1, 0, 100));
    node.runAction(act.moveBy(0.5, 0, 30));
    stage.advance(0.2);
    // Both moves are still running here. Each takes in what others wrote since its own last write,
    // so the sum is 100 + 30 + 7 = 137.
    node.y += 7;
    stage.advance(1);
    expect(node.y).toBeCloseTo(137);
  });

  it('pauses while hidden', () => {
    const node = box('a');
    node.runAction(act.fadeOut(1));
    stage.advance(0.5);
    node.active = false;
    stage.advance(5);
    // Half of 255: the 5 hidden seconds add nothing, because the action list stops ticking while
    // its node is inactive.
    expect(node.opacity).toBeCloseTo(127.5);
    node.active = true;
    stage.advance(0.5);
    expect([node.opacity, node.runningActionCount]).toEqual([0, 0]);
  });

  it.each([
    ['stops all', act.call((node) => node.stopAllActions())],
    ['destroys its node', act.destroySelf()],
  ])('ends its own sequence and the others when a step %s', (_, step) => {
    const node = box('a');
    const later = vi.fn();
    // `later` waits for the same moment in three places: after the step, in the parallel branch
    // beside it, and in a second action below. `chain` and `parallel` check `run.done` after a
    // step, which holds back the first two.
    node.runAction(
      act.parallel(act.sequence(act.wait(0.1), step, act.call(later)), act.sequence(act.wait(0.1), act.call(later))),
    );
    node.runAction(act.sequence(act.wait(0.1), act.call(later)));
    stage.advance(1);
    expect(later).not.toHaveBeenCalled();
  });

  it('carries left-over time into the next round, and survives an endless round of no time', () => {
    const round = vi.fn();
    const node = box('a');
    node.runAction(act.repeatForever(act.sequence(act.wait(0.05), act.call(round))));
    // This step hands back all the time it gets, so `chain` gives up after its second turn in a
    // frame. Otherwise the loop would never end.
    node.runAction(act.repeatForever(act.call(() => {})));
    stage.advance(1);
    expect(round).toHaveBeenCalledTimes(20);
  });
});

describe('clips', () => {
  // Three frames at 10 per second make a clip of 0.3 seconds that plays once unless a test changes
  // the state.
  function figure() {
    const node = box('figure');
    const sprite = node.addComponent(Sprite);
    const animation = node.addComponent(Animation);
    const clip = AnimationClip.fromFrames(
      [...'abc'].map((name) => blankFrame(name)),
      10,
    );
    animation.addClip(clip);
    return { node, animation, clip, shown: () => sprite.spriteFrame?.name };
  }

  it('holds the last frame and still fires an event that lies beyond the end', () => {
    const { node, animation, clip, shown } = figure();
    const { attackEnd } = Object.assign(node.addComponent(Component), { attackEnd: vi.fn() });
    const finished = vi.fn();
    clip.events.push({ time: 0.5, func: 'attackEnd', params: ['x'] });
    animation.on('finished', finished);
    animation.play();
    stage.advance(0.4);
    // The pictures end at 0.3, but `finished` waits for the event at 0.5. In between, the frame
    // index is clamped to the last one, 'c'.
    expect([shown(), attackEnd.mock.calls, finished.mock.calls.length]).toEqual(['c', [], 0]);
    stage.advance(1);
    expect([attackEnd.mock.calls, finished.mock.calls.length]).toEqual([[['x']], 1]);
  });

  it('loops at its speed for its rounds, with its event once in each', () => {
    const { node, animation, clip, shown } = figure();
    const { step } = Object.assign(node.addComponent(Component), { step: vi.fn() });
    clip.events.push({ time: 0, func: 'step' });
    Object.assign(animation.play(), { wrapMode: 'loop', speed: 2, repeatCount: 3 });
    stage.advance(0.2);
    // 0.2 seconds at speed 2 are 0.4 of the clip, which is 0.1 into the second round, so frame 1.
    expect(shown()).toBe('b');
    stage.advance(2);
    expect([step.mock.calls.length, animation.isPlaying]).toEqual([3, false]);
  });

  it('lets the end callback restart the clip and then destroy the node', () => {
    const { node, animation } = figure();
    // The state is stopped before `finished` is emitted, so the new `play` is not undone by the
    // old ending.
    const finished = vi.fn(() => (finished.mock.calls.length === 1 ? animation.play() : node.destroy()));
    animation.on('finished', finished);
    animation.play();
    stage.advance(2);
    expect([finished.mock.calls.length, node.isValid]).toEqual([2, false]);
  });

  it('gives a clip that restarts itself one round in a frame that is longer than the clip', () => {
    const { animation } = figure();
    // At speed 4 the clip takes 0.075 seconds, less than the one frame of 0.1. The limit of 100
    // ends the test even if restarts were played in the same frame.
    const finished = vi.fn(() => finished.mock.calls.length < 100 && Object.assign(animation.play(), { speed: 4 }));
    animation.on('finished', finished);
    animation.play().speed = 4;
    stage.step(0.1);
    expect(finished).toHaveBeenCalledOnce();
  });

  it('moves the fields of named children by key frames', () => {
    const root = box('root');
    const child = box('child', 1, 1, root);
    const animation = root.addComponent(Animation);
    const tracks = {
      y: [
        [0, 10],
        [1, 30],
      ],
      color: [
        [0, '#000000'],
        [1, '#c8c8c8'],
      ],
      active: [
        [0, true],
        [0.8, false],
      ],
    } as const;
    animation.addClip(AnimationClip.fromKeys({ name: 'rise', nodes: { child: tracks } }));
    animation.play('rise');
    stage.advance(0.5);
    // Halfway, y is 20 and c8 (200) becomes 64 (100). `active` is not blended: it keeps the
    // earlier key's value until 0.8.
    expect([child.y, child.color.toHEX(), child.active]).toEqual([expect.closeTo(20), '646464', true]);
    stage.advance(1);
    expect([child.y, child.active]).toEqual([30, false]);
  });
});

describe('skeleton', () => {
  const atlas =
    '\narm.png\nsize: 64,64\nopen\n  rotate: false\n  xy: 2, 4\n  size: 20, 10\nfist\n  rotate: true\n  xy: 30, 0\n  size: 20, 10\n';
  const hand = { width: 20, height: 10 };
  const data = new SkeletonData(new Texture(64, 64), atlas, {
    bones: [{ name: 'root' }, { name: 'hand', parent: 'root', x: 100 }],
    slots: [{ name: 'hand', bone: 'hand', attachment: 'open' }],
    skins: { default: { hand: { open: hand, fist: hand } } },
    animations: {
      raise: { bones: { root: { rotate: [{ angle: 0 }, { time: 1, angle: 90 }] } } },
      grip: {
        slots: {
          hand: { attachment: [{ name: 'fist' }], color: [{ color: 'ffffffff' }, { time: 1, color: 'ffffff00' }] },
        },
      },
    },
  });

  it('carries pictures on their bones, and plays the queued animation after the first', () => {
    const skeleton = box('a').addComponent(Skeleton);
    const patch = () => skeleton.paint()[0] as MeshPatch;
    const completed = vi.fn();
    skeleton.skeletonData = data;
    skeleton.setCompleteListener(completed);
    skeleton.setAnimation('raise', false);
    stage.advance(2);
    // The root's quarter turn carries the hand from (100, 0) to (0, 100). The corner at (-10, 5)
    // of the 20 by 10 picture turns to (-5, -10), which gives (-5, 90).
    expect(patch().positions.slice(0, 2)).toEqual([expect.closeTo(-5), expect.closeTo(90)]);
    skeleton.setAnimation('raise', false);
    skeleton.addAnimation('grip', true);
    stage.advance(1.5);
    // `raise` has completed twice by now, while `grip` is only half a second into its first round.
    // The fist is stored rotated, so its rect is 10 by 20.
    expect([completed.mock.calls.flat(), patch().rect]).toEqual([
      ['raise', 'raise'],
      { x: 30, y: 0, width: 10, height: 20 },
    ]);
    // Precision -1 allows a difference of up to 5, since the switch to `grip` need not fall
    // exactly on a frame.
    expect(patch().color?.a).toBeCloseTo(127.5, -1);
  });
});
