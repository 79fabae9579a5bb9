import { afterEach, describe, expect, it, vi } from 'vitest';
import {
  act,
  Component,
  census,
  hooks,
  isGone,
  isValid,
  living,
  Node,
  NodePool,
  registerComponents,
  stage,
} from '#engine';
import { box } from '../testing';

let log: string[] = [];

class Diary extends Component {
  data = 'nothing';
  private note(phase: string): void {
    log.push(`${this.node.name}.${phase}`);
  }
  override onLoad(): void {
    this.note(`load(${this.data})`);
  }
  override onEnable(): void {
    this.note('enable');
  }
  override start(): void {
    this.note(`start(${this.data})`);
  }
  override update(): void {
    this.note('update');
  }
  override onDisable(): void {
    this.note('disable');
  }
  override onDestroy(): void {
    this.note('destroy');
  }
}

function diary(name: string, parent: Node | null): Diary {
  return box(name, 10, 10, parent).addComponent(Diary);
}

const taken = () => log.splice(0).join(' ');
const names = (nodes: readonly Node[]) => nodes.map(({ name }) => name).join('');

afterEach(() => {
  stage.clear();
  log = [];
  delete hooks.extDestroyImmediate;
  vi.restoreAllMocks();
});

describe('life cycle', () => {
  it('loads inside the add call and starts on the next frame, with the data handed over in between', () => {
    const view = diary('a', null);
    diary('b', view.node);
    expect(taken()).toBe('');
    stage.canvas.addChild(view.node);
    expect(taken()).toBe('a.load(nothing) b.load(nothing) a.enable b.enable');
    view.data = 'data';
    stage.step();
    expect(taken()).toBe('a.start(data) b.start(nothing) a.update b.update');
  });

  it('gives a view under a hidden parent nothing until that is shown, and pauses its timers again after', () => {
    const parent = box('parent');
    parent.active = false;
    const view = diary('a', parent);
    view.scheduleOnce(() => log.push('timer'), 0.1);
    stage.advance(1);
    expect(taken()).toBe('');
    parent.active = true;
    stage.step();
    parent.active = false;
    stage.advance(1);
    expect(taken()).toBe('a.load(nothing) a.enable a.start(nothing) a.update a.disable');
    parent.active = true;
    stage.advance(0.1);
    expect(taken()).toBe('a.enable a.update timer a.update a.update');
  });

  it('lets a component remove itself while it loads', () => {
    class Quitter extends Diary {
      override onLoad(): void {
        this.destroy();
      }
    }
    const node = box('a');
    node.addComponent(Quitter);
    stage.step();
    expect([node.components, taken()]).toEqual([[], 'a.destroy']);
  });

  it('remembers the last component of a class from its load on, until it is destroyed', () => {
    diary('older', stage.canvas);
    const newer = diary('newer', stage.canvas);
    diary('hidden', new Node());
    expect(living(Diary)).toBe(newer);
    newer.node.destroy();
    expect(living(Diary)).toBeNull();
  });

  it('goes on after an error in a life-cycle call, a timer, an action or a listener', () => {
    const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
    const fail = () => {
      throw new Error('broken');
    };
    const broken = box('broken').addComponent(Component);
    broken.start = fail;
    broken.scheduleOnce(fail);
    broken.node.runAction(
      act.sequence(
        act.call(fail),
        act.call(() => log.push('next step')),
      ),
    );
    broken.node.on('size-changed', fail);
    broken.node.on('size-changed', () => log.push('next listener'));
    diary('a', stage.canvas);
    taken();
    broken.node.width++;
    stage.step();
    expect(taken()).toBe('next listener next step a.start(nothing) a.update');
    expect(errors).toHaveBeenCalledTimes(4);
  });

  it.each<[string, (node: Node, work: () => void) => unknown]>([
    [
      'an update',
      (node, update) =>
        node.addComponent(
          class extends Component {
            override update = update;
          },
        ),
    ],
    [
      'a late update',
      (node, late) =>
        node.addComponent(
          class extends Component {
            override lateUpdate = late;
          },
        ),
    ],
    ['a timer', (node, work) => node.addComponent(Component).schedule(work)],
    ['an action', (node, work) => node.runAction(act.tween(10, () => work))],
  ])('calls %s that hides and shows its own node once a frame', (_, arrange) => {
    const node = box('a');
    let calls = 0;
    arrange(node, () => {
      // The limit only keeps a failure from hanging the test.
      if (++calls > 100) return;
      node.active = false;
      node.active = true;
    });
    stage.advance(0.1);
    expect(calls).toBe(3);
  });

  it('replaces a timer of the same function and counts its calls', () => {
    const component = box('a').addComponent(Component);
    const tick = vi.fn();
    component.schedule(tick, 0.1);
    component.schedule(tick, 0.5, 3);
    stage.advance(1);
    expect(tick).toHaveBeenCalledTimes(2);
    stage.advance(5);
    expect(tick).toHaveBeenCalledTimes(3);
  });
});

describe('destruction', () => {
  it('makes the tree invalid and gone at once, but ends it only with the frame', () => {
    const holder = box('holder');
    const view = diary('a', holder);
    const inner = diary('b', view.node);
    stage.step();
    taken();
    view.node.destroy();
    view.node.destroy();
    expect([view, view.node, inner, inner.node].map(isValid)).toEqual([false, false, false, false]);
    expect([holder.find('a'), holder.childrenCount, taken()]).toEqual([null, 0, '']);
    expect(view.node.need('b', Diary)).toBe(inner);
    stage.step();
    expect(taken()).toBe('a.disable b.disable a.destroy b.destroy');
    expect([null, {}, 0, view].map(isGone)).toEqual([false, false, false, true]);
  });

  it('gives a clean holder when it is emptied and refilled in one frame', () => {
    const holder = box('holder');
    for (const name of 'abcd') box(name, 1, 1, holder);
    holder.clearChildren();
    box('e', 1, 1, holder);
    expect(names(holder.children)).toBe('e');
  });

  it('tells the hook of what was never shown, for which no onDestroy runs', () => {
    const ended: unknown[] = [];
    hooks.extDestroyImmediate = (object) => ended.push(object);
    const view = diary('a', null);
    view.node.destroy();
    stage.step();
    expect([ended, taken()]).toEqual([[view.node, view], '']);
  });

  it('leaves nothing behind, not even what arrives for a closed window', () => {
    const { canvas } = stage;
    const before = { ...census };
    const view = diary('a', canvas);
    view.schedule(() => {});
    view.node.on('touchend', () => {});
    view.node.runAction(act.repeatForever(act.wait(1)));
    view.node.destroy();
    stage.step();
    view.node.addChild(new Node('late'));
    stage.step();
    expect(census).toEqual(before);
  });

  it('keeps pooled nodes alive and never hands out a dead one', () => {
    const pool = new NodePool();
    const kept = diary('a', stage.canvas).node;
    const lost = box('b');
    pool.put(kept);
    pool.put(lost);
    lost.destroy();
    expect([pool.get(), pool.get(), taken()]).toEqual([kept, null, 'a.load(nothing) a.enable a.disable']);
  });
});

describe('tree', () => {
  it('keeps sibling index and z-order apart', () => {
    const parent = box('parent');
    const [a, b, , d] = [...'abcd'].map((name) => box(name, 1, 1, parent));
    b.zIndex = 20;
    d.zIndex = -5;
    a.setSiblingIndex(100);
    expect([names(parent.children), names(parent.drawOrder)]).toEqual(['bcda', 'dcab']);
  });

  it('converts through moved, mirrored and turned parents, and keeps the local position on a move', () => {
    const outer = box('outer');
    const inner = box('inner', 10, 10, outer);
    outer.x = 100;
    outer.scaleX = -2;
    outer.angle = 90;
    inner.setPosition(10, 0);
    const world = inner.toWorld({ x: 0, y: 5 });
    expect(world).toEqual({ x: expect.closeTo(455), y: expect.closeTo(620) });
    expect(inner.toLocal(world)).toEqual({ x: expect.closeTo(0), y: expect.closeTo(5) });
    inner.parent = stage.canvas;
    expect(inner.toWorld()).toEqual({ x: 370, y: 640 });
  });

  it('finds derived components by their base, also by a registered name that is not the one in the source', () => {
    class Derived extends Diary {}
    registerComponents({ PublicName: Diary });
    const node = box('a');
    const component = node.addComponent(Derived);
    expect([node.getComponent(Diary), node.getComponent('PublicName')]).toEqual([component, component]);
  });

  it('takes subclasses that build in their constructor and extend active and destroy', () => {
    class Figure extends Node {
      constructor() {
        super('figure');
        diary('body', this);
      }
      override get active(): boolean {
        return super.active;
      }
      override set active(value: boolean) {
        log.push(`active ${value}`);
        super.active = value;
      }
    }
    const figure = new Figure();
    figure.parent = stage.canvas;
    figure.active = false;
    expect(taken()).toBe('body.load(nothing) body.enable active false body.disable');
  });

  it('removes listeners by type, by owner and during their event, without skipping or repeating', () => {
    const node = box('a');
    const first = {};
    const second = {};
    const note = (text: string) => () => log.push(text);
    node.on('size-changed', () => node.targetOff(second), first);
    node.on('size-changed', note('removed'), second);
    node.on('size-changed', note('kept'), first);
    node.on('position-changed', note('moved'), first);
    node.width++;
    node.off('size-changed');
    node.width++;
    node.x++;
    expect(taken()).toBe('kept moved');
  });
});
