import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Animation, type Node, Sprite, SpriteAtlas, stage, Texture } from '#engine';
import { blankFrame, box } from '#engine/testing';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { Config } from '#m/cfg/Config';
import { ResMgr } from '#m/mgr/ResMgr';
import type { ResItem } from '#m/mgr/res/ResItem';
import { upStar } from './badges';
import { setSprite } from './sprites';
import { UIUtils } from './UIUtils';

/** Requests that wait for the test to answer them. */
let requests: ResItem[];

function arrive(path?: string): void {
  for (const item of requests.filter((request) => !path || request.path === path)) {
    requests.splice(requests.indexOf(item), 1);
    const frames = [0, 1, 2].map((index) => blankFrame(`${index}`));
    const sheet = new SpriteAtlas(new Texture(10, 10), frames);
    item.complete(item.resType === 'atlas' ? sheet : blankFrame(item.path, 800, 200), item);
  }
}

function fail(): void {
  for (const item of requests.splice(0)) item.nullCallback?.(item.path, item.useData);
}

/** Sheets are asked for a moment after the call. */
function sheetsArrive(): void {
  vi.runOnlyPendingTimers();
  arrive();
}

const shown = (node: Node) => node.$Sprite?.spriteFrame?.name;

beforeEach(() => {
  vi.useFakeTimers();
  requests = [];
  vi.spyOn(ResMgr.I, 'loadObject').mockImplementation((item) => void requests.push(item));
});
afterEach(() => {
  stage.clear();
  vi.restoreAllMocks();
  vi.useRealTimers();
});

describe('setSprite', () => {
  it('shows the last picture asked for and gives the loser back', () => {
    const released = vi.spyOn(ResMgr.I.uses, 'releaseSpriteFrame');
    const sprite = box('icon').addComponent(Sprite);
    const lost = vi.fn();
    setSprite(sprite, 'a', lost);
    setSprite(sprite, 'b');
    arrive('b');
    arrive('a');
    expect([shown(sprite.node), released.mock.calls.map(([frame]) => frame.name)]).toEqual(['b', ['a']]);
    expect(lost).not.toHaveBeenCalled();
  });

  it('loads a path once, and reports it only when it is shown', () => {
    const sprite = box('icon').addComponent(Sprite);
    sprite.spriteFrame = blankFrame('old');
    const seen: unknown[] = [];
    const ask = () => setSprite(sprite, 'a', () => seen.push(shown(sprite.node)));
    ask();
    ask();
    expect(requests).toHaveLength(1);
    arrive();
    ask();
    expect([seen, requests]).toEqual([['a', 'a', 'a'], []]);
  });

  it("leaves no other item's picture after a failure, and tries again when asked", () => {
    const sprite = box('icon').addComponent(Sprite);
    sprite.spriteFrame = blankFrame('old');
    const failed = vi.fn();
    setSprite(sprite, 'a', null, 'png', failed);
    fail();
    expect([shown(sprite.node), failed.mock.calls]).toEqual([undefined, [['a']]]);
    setSprite(sprite, 'a');
    arrive();
    expect(shown(sprite.node)).toBe('a');
  });
});

it('deals stars out in turns, sparkles on the newest, and hides slots left over', () => {
  const row = box('stars');
  upStar(row, 0, 7);
  upStar(row, 12, 5, true);
  sheetsArrive();
  const slots = row.children.filter((slot) => slot.active);
  expect(slots.map(shown)).toEqual([3, 3, 2, 2, 2].map((stars) => `i/com/b/star-${stars}`));
  expect(slots.map((slot) => slot.childrenCount)).toEqual([0, 1, 0, 0, 0]);
  stage.advance(0.5);
  expect(slots[1].childrenCount).toBe(0);
});

it('swaps an animated head frame for a still one', () => {
  const rows = [
    { Id: 1, AnimId: 'moving', IsJd: 1 },
    { Id: 2, AnimId: 'still' },
  ];
  Config.I.load({ Items: { Cfg_HeadFrameSkin: rows } });
  const [head, frame] = ['head', 'frame'].map((name) => box(name).addComponent(Sprite));
  UIUtils.HdAnS(0, head, 1, frame);
  expect([frame.enabled, frame.node.childrenCount]).toEqual([false, 1]);
  UIUtils.HdAnS(0, head, 2, frame);
  sheetsArrive();
  expect([frame.enabled, frame.node.childrenCount]).toEqual([true, 0]);
  expect([shown(head.node), shown(frame.node)]).toEqual(['i/com/g/role_moren', 'i/m/roleHead/still']);
});

describe('sheet effects', () => {
  it('shows one per path and parent, and none that was called off while it loaded', () => {
    const kept = box('kept');
    const calledOff = box('calledOff');
    for (const parent of [kept, kept, calledOff]) AiaCfg.I.showEffect('e/com/glow', parent, 'loop');
    AiaCfg.I.delEffect('e/com/glow', calledOff);
    sheetsArrive();
    stage.advance(1);
    expect([kept.children.map((child) => child.name), calledOff.childrenCount]).toEqual([['__EFFECT__glow'], 0]);
    expect(kept.children[0].getComponent(Animation)?.isPlaying).toBe(true);
  });

  it('finishes after the rounds asked for', () => {
    const holder = box('holder');
    const finished = vi.fn();
    AiaCfg.I.createAnimaForSheet('e/com/glow', (node) => holder.addChild(node), holder, 'loop', finished, 10, 2);
    sheetsArrive();
    stage.advance(0.5);
    expect(finished).not.toHaveBeenCalled();
    stage.advance(0.2);
    expect(finished.mock.calls).toEqual([[holder.children[0]]]);
  });

  it('gives the sheet back also when the effect was never on the scene', () => {
    const used = vi.spyOn(ResMgr.I.uses, 'useRes');
    const released = vi.spyOn(ResMgr.I.uses, 'releaseRes');
    AiaCfg.I.createAnimaForSheet('e/com/glow', (node) => node.destroy());
    sheetsArrive();
    stage.step();
    expect([used.mock.calls, released.mock.calls]).toEqual([[['e/com/glow', 'atlas']], [['e/com/glow', 'atlas']]]);
  });
});

describe('battle clouds', () => {
  it('are made once and keep drifting', () => {
    const battle = new BtlCfg();
    const sky = box('sky');
    battle.creatCloud(sky);
    arrive();
    battle.creatCloud(sky);
    stage.advance(25);
    expect(sky.children.map((cloud) => cloud.runningActionCount)).toEqual([1, 1, 0]);
  });

  it('do not come after the battle has ended', () => {
    const battle = new BtlCfg();
    const sky = box('sky');
    battle.creatCloud(sky);
    battle.cleanCloud();
    arrive();
    expect(sky.childrenCount).toBe(0);
  });
});
