import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { SampleBig } from '#dev/SampleBig';
import { Button, EventHandler, Node, ScrollView, stage, type TouchEvent, touches } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { MapType } from '#m/cfg/MapCfg';
import { Tap } from '#m/cmp/Tap';
import { AudEng, AudioEffectUri } from '#m/mgr/AudEng';
import type { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { loadGameData } from '#tests/support/assets';
import { settle, showRoot, textsOf } from '#tests/support/screen';
import { CmpBse } from './CmpBse';
import { mapSocket } from './mapCover';
import { UIMgr } from './UIMgr';
import { WinCnt } from './WinCnt';

const BIG = 'p/dev/SampleBig';
const PANEL = 'p/dev/SampleResult';

let layers: GmMgr;
beforeAll(loadGameData);
beforeEach(async () => {
  layers = await showRoot();
  mapSocket.state = () => ({ currentMap: { InstanceType: MapType.Default }, inMJTX: false });
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

/** Holds back the loads of one prefab until the test lets each arrive or fail. */
function holdLoads(held: string) {
  const load = ResMgr.I.getPrefab.bind(ResMgr.I);
  const waiting: { arrive(): void; fail(): void }[] = [];
  vi.spyOn(ResMgr.I, 'getPrefab').mockImplementation((path, ...request) => {
    if (path !== held) load(path, ...request);
    else waiting.push({ arrive: () => load(path, ...request), fail: () => request[3]?.(path, undefined) });
  });
  return waiting;
}

function box(parent: Node, side = 100): Node {
  const node = new Node();
  node.setContentSize(side, side);
  parent.addChild(node);
  return node;
}

describe('taps', () => {
  it.each([
    [undefined, AudioEffectUri.effect19],
    [2, AudioEffectUri.effect20],
    [0, 0],
  ])('sounds as the finger goes down and acts as it lifts (sound %s)', (sound, effect) => {
    const play = vi.spyOn(AudEng.I, 'playEffectMusic').mockReturnValue(undefined);
    const tapped = vi.fn();
    UIMgr.I.clkWith(sound, box(layers.topUI), tapped, layers);
    touches.begin({ x: 360, y: 640 });
    expect([play.mock.calls, tapped.mock.contexts]).toEqual([[[effect]], []]);
    touches.end({ x: 360, y: 640 });
    expect(tapped.mock.contexts[0]).toBe(layers);
  });

  it('taps a button but not the row around it, also when it is bound anew under the finger', () => {
    const heard: string[] = [];
    const row = box(layers.topUI, 300);
    const button = box(row);
    UIMgr.I.clk(row, () => heard.push('row'), layers);
    UIMgr.I.clk(button, () => heard.push('old'), layers);
    button.on('touchend', () => heard.push('plain listener'));
    touches.begin({ x: 360, y: 640 });
    UIMgr.I.removeNodeClick(button);
    UIMgr.I.clk(button, () => heard.push('new'), layers);
    touches.end({ x: 360, y: 640 });
    expect(heard).toEqual(['plain listener', 'new']);
  });

  it('counts each tap on a button, and drops a double tap that finds another in its place', () => {
    const heard: string[] = [];
    const button = (name: string) => {
      const node = box(layers.topUI);
      UIMgr.I.clk(node, () => heard.push(name), layers);
      return node;
    };
    const tapAfter = (...pauses: number[]) => {
      for (const pause of pauses) {
        stage.advance(pause);
        touches.tap({ x: 360, y: 640 });
      }
    };
    button('A');
    tapAfter(1, 0.1, 0.1);
    const window = button('B');
    // It goes on as long as the finger does.
    tapAfter(0.2, 0.3);
    expect(heard).toEqual(['A', 'A', 'A']);
    tapAfter(0.5, 0.1);
    window.destroy();
    tapAfter(0.3, 0.5);
    expect(heard).toEqual(['A', 'A', 'A', 'B', 'B', 'A']);
  });

  it('keeps a tap that the layout has bound from a button that is not interactable', () => {
    const node = box(layers.topUI);
    const button = node.addComponent(Button);
    const handler = new EventHandler<[TouchEvent]>(node, 'View', 'buy');
    const buy = vi.spyOn(handler, 'emit').mockReturnValue();
    node.addComponent(Tap).handler = handler;
    button.interactable = false;
    touches.tap(node);
    expect(buy).not.toBeCalled();
    button.interactable = true;
    touches.tap(node);
    expect(buy).toBeCalledTimes(1);
  });

  it('shows the ripple from the second tap on, at the finger', () => {
    vi.spyOn(AiaCfg.I, 'createAnimaForSheet').mockImplementation((_path, arrived) => arrived?.(new Node()));
    const node = box(layers.topUI);
    UIMgr.I.clk(node, null, layers);
    touches.tap(node);
    const [ripple] = layers.tipsUI.children;
    expect(ripple.active).toBe(false);
    touches.tap({ x: 380, y: 630 });
    expect([ripple.active, ripple.position]).toEqual([true, { x: 20, y: -10 }]);
  });
});

describe('panels', () => {
  it('makes one panel of a double tap, tells both callers, and makes a new one after it was destroyed', async () => {
    const loads = holdLoads(PANEL);
    const shown: Node[] = [];
    const show = (data: string) =>
      UIMgr.I.openPanel(PANEL, layers.topUI, { shown: (node) => shown.push(node), createData: data });
    show('first');
    show('second');
    for (const load of loads.splice(0)) load.arrive();
    await settle();
    expect(layers.topUI.childrenCount).toBe(1);
    expect(shown.map((node) => node.getComponent(CmpBse)?.createData)).toEqual(['first', 'first']);

    shown[0].destroy();
    show('third');
    loads[0].arrive();
    await settle();
    UIMgr.I.closePrefab(shown[2].need('', CmpBse));
    expect([layers.topUI.childrenCount, UIMgr.I.prefabPath2Component.size]).toEqual([0, 0]);
  });

  it('blocks a guarded panel that is already shown for ten seconds', async () => {
    UIMgr.I.showPrefab(PANEL, layers.topUI);
    await settle();
    vi.useFakeTimers();
    const shown = vi.fn();
    for (const pause of [0, 9_999, 1]) {
      vi.advanceTimersByTime(pause);
      UIMgr.I.openPanel(PANEL, layers.topUI, { shown, once: true });
    }
    expect(shown).toHaveBeenCalledTimes(2);
  });

  it('gives a load three tries, and puts nothing under a parent that has died', async () => {
    const log = vi.spyOn(console, 'error').mockImplementation(() => {});
    const loads = holdLoads(PANEL);
    const callFunc = vi.fn();
    const parent = box(layers.topUI);
    UIMgr.I.createUi({ prefabName: PANEL, parent, callFunc });
    for (const load of loads) load.fail();
    expect(loads).toHaveLength(3);

    UIMgr.I.createUi({ prefabName: PANEL, parent, callFunc });
    parent.destroy();
    loads[3].arrive();
    await settle();
    expect(callFunc).not.toHaveBeenCalled();
    expect(log).toHaveBeenCalledWith(`__FILETER__createUi:${PANEL}父级已清除`);
  });
});

it('opens one popup for an impatient double tap, and one for each piece of news', async () => {
  const loads = holdLoads(PANEL);
  const open = () => UIMgr.I.createUi({ prefabName: PANEL, parent: layers.topUI });
  const button = box(layers.defaultUI);
  UIMgr.I.clk(button, open, layers);
  touches.tap(button);
  touches.tap(button);
  for (const load of loads.splice(0)) load.arrive();
  await settle();
  expect(layers.topUI.childrenCount).toBe(1);
  open();
  open();
  for (const load of loads) load.arrive();
  await settle();
  expect(layers.topUI.childrenCount).toBe(3);
});

it('asks again for a page that would not load, at a tap or when its tab is opened anew', async () => {
  const loads = holdLoads(PANEL);
  const holder = box(box(layers.defaultUI, 400), 400);
  const fail = () => {
    for (const load of loads.splice(0)) load.fail();
  };
  const failAll = () => {
    for (let tries = 0; tries < 3; tries++) fail();
  };
  UIMgr.I.createUi({ prefabName: PANEL, parent: holder });
  failAll();
  expect(textsOf(holder)).toEqual(['加载失败，点击重试']);
  touches.tap(holder.children[0]);
  failAll();
  holder.active = false;
  holder.active = true;
  loads[0].arrive();
  await settle();
  expect(holder.getComponentsInChildren(CmpBse)).toHaveLength(1);
});

describe('big windows', () => {
  const mapShown = () => layers.map.opacity > 0;
  const drawn = () => [...UIMgr.I.winFrmA].filter(([, view]) => view.winframe.node.active).map(([path]) => path);

  it('opens on the asked tab, switches and refuses tabs, and gives the map back when it closes', async () => {
    SampleBig.Show(1);
    await settle();
    const { winframe, pages } = SampleBig.I!;
    const state = () => [winframe.title.string, pages.findIndex((page) => page.active)];
    expect([...state(), mapShown(), WinCnt.I.openNum]).toEqual(['每日修行', 1, false, 1]);
    touches.tap(winframe.btns[0]);
    touches.tap(winframe.btns[2]);
    expect(state()).toEqual(['法宝', 0]);
    SampleBig.Show(1);
    expect([...state(), layers.defaultUI.childrenCount]).toEqual(['每日修行', 1, 1]);

    touches.tap(winframe.btn_back);
    expect([SampleBig.I, mapShown(), layers.defaultUI.find('WinFrm')]).toEqual([null, true, null]);
    await settle();
    expect([layers.defaultUI.childrenCount, WinCnt.I.openNum]).toEqual([0, 0]);
  });

  it('drops a second call while the frame loads, and leaves nothing behind when the frame fails', async () => {
    const frames = holdLoads('p/com/WinFrm');
    SampleBig.Show();
    await settle();
    const waiting = UIMgr.I.winFrmA.get(BIG);
    SampleBig.Show();
    await settle();
    expect(frames).toHaveLength(1);
    for (const frame of frames) frame.fail();
    expect([waiting?.isValid, UIMgr.I.winFrmA.size, UIMgr.I.isPrefabLoading(BIG)]).toEqual([false, 0, false]);

    SampleBig.Show();
    await settle();
    UIMgr.I.closeWindowFrameBig(BIG);
    frames.at(-1)?.arrive();
    await settle();
    expect([layers.defaultUI.childrenCount, mapShown()]).toEqual([0, true]);
  });

  it('opens windows without a layout, keeps ten, draws the front one, and follows a clear-out', async () => {
    const log = vi.spyOn(console, 'error').mockImplementation(() => {});
    const open = (number: number) => UIMgr.I.showWindowFrameBig({ prefabName: `p/none/${number}` });
    for (const number of [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 1, 11]) {
      open(number);
      await settle();
    }
    expect(log).toHaveBeenCalledWith('__FILETER__预制件:p/none/1,加载错误');
    expect(textsOf(layers.defaultUI)).toEqual(['此界面暂未开放']);
    expect([UIMgr.I.winFrmA.size, UIMgr.I.winFrmA.has('p/none/2'), drawn()]).toEqual([10, false, ['p/none/11']]);
    UIMgr.I.closeWindowFrameBig('p/none/11');
    expect([drawn(), mapShown()]).toEqual([['p/none/1'], false]);

    layers.defaultUI.clearChildren();
    stage.step();
    expect([UIMgr.I.winFrmA.size, WinCnt.I.openNum, mapShown()]).toEqual([0, 0, true]);
  });
});

it('lets a view on a hidden layer start, but takes no taps there', () => {
  const tapped = vi.fn();
  UIMgr.I.changeNodeAct(layers.fightUI, false);
  const view = box(layers.fightUI).addComponent(CmpBse);
  UIMgr.I.clk(view.node, tapped, view);
  stage.step();
  touches.tap(view.node);
  expect([view.started, tapped.mock.calls]).toEqual([true, []]);
});

it('culls the items that lie more than half an item outside a scroll view', () => {
  const list = box(layers.topUI, 200);
  const content = box(box(list, 200));
  Object.assign(list.addComponent(ScrollView), { content, horizontal: true });
  content.x = -100;
  const faces = [-51, -50, 250, 251].map((x) => box(Object.assign(box(content), { x })));
  UIMgr.I.scrolling(list);
  expect(faces.map((face) => face.active)).toEqual([false, true, true, false]);
});

it('ticks a view a little over once a second, and takes its listeners and timers back when it closes', () => {
  vi.useFakeTimers();
  const view = box(layers.topUI).addComponent(CmpBse);
  const ticks: number[] = [];
  let frame = 0;
  view.uptPerS = () => ticks.push(frame);
  for (frame = 1; frame <= 10; frame++) view.update(0.25);
  expect(ticks).toEqual([5, 10]);

  const heard = vi.fn();
  E.I.addNE(1 as never, heard, view);
  E.I.addE(EId.On_Comb_Show, heard, view);
  view.every(100, heard);
  view.after(100, heard);
  view.colse();
  stage.step();
  E.I.onNE(1 as never, {});
  expect([heard.mock.calls, vi.getTimerCount()]).toEqual([[], 0]);
});
