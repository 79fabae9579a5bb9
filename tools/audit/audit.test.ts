/** Plants one fault of each kind, to show that the audit finds it and nothing else. */
import { expect, test } from 'vitest';
import { BlockTouches, Button, Label, loader, Node, RichText, Sprite, stage } from '#engine';
import { assetId } from '#engine/assets/formats';
import { box } from '#engine/testing';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId, type EventId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { OpenRequests } from '#m/ui/OpenRequests';
import type { Sample } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { dateFormat } from '#m/uts/calendar';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { BagM } from '#s/m/bag/BagM';
import { RENAME_CARD, RENAME_JADE } from '#s/m/set/ids';
import { MallType } from '#s/m/shop/ids';
import { World } from '#sandbox/core/World';
import { slice } from '#sandbox/feature';
import { CAST } from '#sandbox/world/cast';
import { CULTIVATION_ITEM } from '#table/cultivation';
import { goodsId } from '#table/shelves';
import { ProtoId } from '#types/proto';
import { Inspector } from './Inspector';
import { Rough } from './Rough';
import { ServerState } from './ServerState';
import { Stale } from './Stale';
import * as sources from './sources';

/**
 * `place` is assigned after the node gets its default name, so it may set name, position and scale
 * alike. At the default size of 24, a scale of 0.6 shows as 14.4 px, the figure that the row for
 * small text expects.
 */
function text(parent: Node, string: string, place: Partial<Node> = {}, fontSize = 24): Label {
  const node = Object.assign(new Node('text'), place);
  parent.addChild(node);
  return Object.assign(node.addComponent(Label), { fontSize, string });
}

/**
 * Without `onTap` the node has a Button but nothing bound through UIMgr, which plants a dead
 * button. Buttons are 80 wide, so two in one view need different `x` values: a covered centre
 * fails the hit test in `isTappable`, and that button would not be tapped.
 */
function button(parent: Node, onTap?: () => unknown, name = 'button', x = 0): void {
  const node = box(name, 80, 80, parent);
  node.x = x;
  node.addComponent(Button);
  if (onTap) UIMgr.I.clk(node, onTap, node);
}

/**
 * `fill` runs again at each opening and gets a new, empty node every time. What must survive a
 * reopening therefore has to live outside `fill`, as `atFirst` does below.
 */
const planted = (fill: (view: Node) => unknown): Sample => ({
  open: () => fill(box('planted', 0, 0, GmMgr.I.topUI)),
});

/**
 * Joins each finding into one line, so that a single pattern can check kind, place and text
 * together. The patterns start with `^` to pin the kind.
 */
async function findingsOf(sample: Sample): Promise<string[]> {
  const { findings } = await Inspector.inspect('Planted', sample);
  return findings.map(({ kind, where, what }) => `${kind} | ${where} | ${what}`);
}

const besideItsDialog: Sample = {
  async open() {
    MsgBox.Show('提示');
    // The dialog need not be in the scene when `Show` returns, so this looks once per frame. If it
    // did not come at all, the loop would go on until the test times out.
    while (!stage.scene.getComponentsInChildren(MsgBox).length) await new Promise((go) => stage.once('frame-end', go));
    // The text becomes a child of the dialog itself. Hung elsewhere, it would not have the dialog
    // as the frame that it leaves.
    text(stage.scene.getComponentsInChildren(MsgBox)[0].node, '框外', { y: 400 });
  },
};

// Every finding of a row has to match the row's one pattern, so a planted view must not bring a
// second kind of fault with it. Several findings of the expected kind are allowed.
test.each<[string, Sample, RegExp]>([
  ['an error', planted((view) => button(view, () => JSON.parse('{'))), /^error \| Planted > .*button \| .*SyntaxError/],
  [
    'an unanswered request',
    planted((view) => button(view, () => NetMgr.I.sendMessage(ProtoId.S2CPing_ID))),
    /^unanswered .*no feature answers S2CPing/,
  ],
  [
    'an unanswered web request',
    planted((view) => button(view, () => fetch('/as/guest/api/none'))),
    /^unanswered .*api\/none/,
  ],
  ['an empty sample', { open() {} }, /^empty/],
  ['a button without a handler', planted((view) => button(view)), /^dead .*planted\/button/],
  ['a handler that does nothing', planted((view) => button(view, () => {})), /^dead .*planted\/button/],
  ['a text scaled small', planted((view) => text(view, '小字', { scale: 0.6 })), /^small .*"小字": 14.4 px/],
  ['a text off the screen', planted((view) => text(view, '出了屏幕', { x: 340 })), /^outside .*leaves the screen/],
  ['a text beside its dialog', besideItsDialog, /^outside .*"框外" leaves its frame/],
  [
    'a text wider than its plate',
    planted((view) => {
      const plate = box('plate', 100, 40, view);
      // The custom size is set before the picture, so that the plate stays 100 wide whatever the
      // picture measures. Seven full-width characters at 24 px need about 168.
      Object.assign(plate.addComponent(Sprite), { sizeMode: 'custom' });
      setSprite(plate.$Sprite, 'i/com/kit/rail');
      text(plate, '七个字放不下了');
    }),
    /^outside .*leaves the picture plate/,
  ],
  [
    'two texts on one spot',
    planted((view) => [text(view, '攻击'), text(view, '防御', { x: 20 })]),
    /^overlap .*"攻击" and .*"防御"/,
  ],
  [
    'a badge on a number',
    planted((view) => {
      text(view, '等级12');
      // At x 20 the dot lies over the digits, not over the middle of the label.
      const dot = Object.assign(new Node('dot'), { x: 20 });
      view.addChild(dot);
      setSprite(dot.addComponent(Sprite), 'i/com/kit/badge-dot');
    }),
    /^dotted .*"等级12" under .*dot/,
  ],
  [
    'a fault that shows only on a tall phone',
    planted((view) => text(view, '出了屏幕', { x: stage.size.height > 1500 ? 340 : 0 })),
    /^outside \| Planted > at 390 x 844 .*leaves the screen/,
  ],
  [
    'a fault that the tap before would have hidden',
    planted((view) => {
      // Tapping `claim` changes this text, and from then on `ask` gives a harmless toast. The NaN
      // comes up only if `ask` is tapped while the text is still as it was at opening, so an audit
      // that tapped both in one view, one after the other, would miss it.
      const state = text(view, '未领取', { y: 100 });
      button(
        view,
        () => {
          state.string = '已领取';
        },
        'claim',
        -100,
      );
      button(view, () => MsgToast.Show(state.string === '未领取' ? '还差NaN' : '没有了'), 'ask', 100);
    }),
    /^raw \| Planted > [^>]*ask \|/,
  ],
  ['a hole in a text', planted((view) => text(view, '等级{0}')), /^raw .*等级\{0\}/],
  ['a hole in a toast', planted((view) => button(view, () => MsgToast.Show('获得NaN'))), /^raw .*the toast/],
  [
    'a picture that nobody has drawn',
    planted((view) => setSprite(view.addComponent(Sprite), 'i/none')),
    /^stand-in .*(planted|i\/none)/,
  ],
  ['a layout that is asked for in vain', planted(() => loader.load('prefab', 'p/none', () => {})), /^no layout/],
  ['a node left behind', planted(() => new Node()), /^leak .*nodes \+1/],
  ['a listener left behind', planted(() => E.I.addE(EId.On_Game_Hide, () => {})), /^leak .*busListeners \+1/],
  // Two, because one of the login's own may end meanwhile.
  ['timers left behind', planted(() => [1, 2].map(() => setInterval(() => {}, 1000))), /^leak .*pageTimers \+[12]/],
  ['a use left behind', planted(() => ResMgr.I.uses.useRes('p/com/root', 'prefab')), /^leak .*prefabUses \+1/],
])('finds %s', async (_what, sample, expected) => {
  const findings = await findingsOf(sample);
  // Needed because the loop below would also pass on an empty list.
  expect(findings).not.toEqual([]);
  for (const finding of findings) expect(finding).toMatch(expected);
});

/**
 * `onTap` runs before the request goes out. A toast from it therefore claims success before any
 * reply can have come, which is what the row for the early success plants.
 */
const buys = (outcomes: object, onTap = () => {}) =>
  planted((view) => {
    button(view, () => {
      onTap();
      OpenRequests.I.ask(ProtoId.C2SShopBuy_ID, { GoodsId: 1, Num: 1 }, outcomes);
    });
  });
/** The quick shop sells any number. */
const CARD = goodsId(MallType.quick, RENAME_CARD);
/**
 * Counts the taps since the sample was last opened.
 */
let tappedBefore = 0;

// Unlike the table above, these rows fix the exact number of findings and their order. An empty
// list of patterns means that nothing may be found.
test.each<[string, Sample, RegExp[]]>([
  ['a request that tells its refusal', buys({}), []],
  [
    'a request that goes out again and again',
    {
      ...planted((view) => {
        // Nothing holds back a second request while the first is under way, so each tap sends
        // another.
        button(view, () => NetMgr.I.sendMessage(ProtoId.C2SShopBuy_ID, { GoodsId: CARD, Num: 1 }));
        text(view, `${RENAME_JADE}仙玉`, { y: 100 });
      }),
      query: { veteran: 1 },
    },
    [/^doubled .*C2SShopBuy goes out 3 times/],
  ],
  [
    'a success before the reply',
    buys({}, () => MsgToast.Show('购买成功')),
    [/^untrue .*C2SShopBuy that gets no answer.*购买成功/, /^untrue .*C2SShopBuy that is refused/],
  ],
  [
    'a button that waits for ever',
    planted((view) => {
      // Set back at every opening. Otherwise only the very first opening would send a request, and
      // later ones would have a button that does nothing from the start.
      tappedBefore = 0;
      button(view, () => {
        // Only the first tap asks. When that request gets no answer, another tap cannot send it
        // again.
        if (tappedBefore++ === 0) OpenRequests.I.ask(ProtoId.C2SShopBuy_ID, { GoodsId: 1, Num: 1 });
      });
    }),
    [/^stuck .*C2SShopBuy/],
  ],
  [
    'a handler that needs what an empty message lacks',
    { open: () => E.I.addNE(ProtoId.S2CShopBuy_ID, (reply) => JSON.parse(String(reply.Tag) && '{'), {}) },
    [/^error .*every message empty.*SyntaxError/s],
  ],
  [
    'a name that dresses itself up',
    planted((view) => {
      const node = new Node('name');
      view.addChild(node);
      // The name goes into the rich text as it stands, so tags within it would be read as markup.
      node.addComponent(RichText).string = `${CAST[CAST.length - 1].Nick}来了`;
    }),
    [/^markup .*来了/],
  ],
])('under rough conditions finds %s', async (_what, sample, expected) => {
  // This record belongs to `Rough` itself and outlives a single inspection. Several rows send the
  // same C2SShopBuy, so each has to start with an empty record to be independent of the rows
  // before it.
  Rough.tried.clear();
  const { findings } = await Rough.inspect('Planted', sample);
  const found = findings.map(({ kind, where, what }) => `${kind} | ${where} | ${what}`);
  // The findings serve as the failure message too, since a wrong length alone would not say what
  // was found.
  expect(found, found.join('\n')).toHaveLength(expected.length);
  for (const [place, pattern] of expected.entries()) expect(found[place]).toMatch(pattern);
});

test('lets pass a button at its limit, and what a sample excuses', async () => {
  const sample = planted((view) => {
    const amount = text(view, '1', { y: 100 });
    const change = (by: number) => () => {
      // At 1 a tap on `minus` gives max(1, 0) = 1 and changes nothing, while after one on `plus`
      // it goes from 2 back to 1. The audit must not call such a button dead.
      amount.string = Math.max(1, Number(amount.string) + by);
    };
    button(view, change(-1), 'minus', -100);
    button(view, change(1), 'plus', 100);
    text(view, '小字', { y: 200 }, 12);
  });
  // The 12 px text would count as small. The exception names both its kind and its place, and
  // nothing else may be left over.
  expect(await findingsOf({ ...sample, except: [{ kind: 'small', at: '小字', because: 'a footnote' }] })).toEqual([]);
});

test('a popup is tapped, and not the window that appears when it closes', async () => {
  const sample: Sample = {
    open() {
      // This button has no handler and would be reported as dead if it were tapped. Its absence
      // from the findings shows that the audit kept to the popup.
      button(box('window', 720, 1280, GmMgr.I.topUI));
      const popup = box('popup', 720, 1280, GmMgr.I.topUI);
      // The popup covers the whole window and takes its touches, so the window's button fails the
      // hit test until `close` destroys the popup.
      popup.addComponent(BlockTouches);
      button(popup, () => popup.destroy(), 'close');
      button(popup, () => {}, 'broken', 100);
    },
  };
  expect(await findingsOf(sample)).toEqual([expect.stringMatching(/^dead .*popup\/broken/)]);
});

test('a request counts as spending when it changes the sandbox, however deep, and not when it only reads', () => {
  const player = new World({} as never, []).player('guest');
  // Every pet points back to its player, so comparing and restoring must cope with a cycle as well
  // as with a Set inside an object inside a Map.
  const pets = slice(() => new Map([[1, { skills: new Set([7]), owner: player }]]));
  const server = new ServerState(player);
  // The slice is first asked for after the ServerState was made, and `hasChanged` is still false
  // below. Merely reading a slice for the first time must not count as spending.
  const pet = pets(player).get(1)!;
  expect(server.hasChanged).toBe(false);
  pet.skills.add(8);
  expect(server.hasChanged).toBe(true);
  // Moves only the point from which `hasChanged` counts. It does not move what `restore` goes back
  // to: skill 8, added before this call, is gone afterwards, just like pet 2, added after it.
  server.mark();
  expect(server.hasChanged).toBe(false);
  pets(player).set(2, { skills: new Set(), owner: player });
  server.restore();
  expect(pets(player)).toEqual(new Map([[1, { skills: new Set([7]), owner: player }]]));
  // The same object, not an equal copy: restoring has to work in place, so that references held
  // elsewhere stay valid.
  expect(pets(player).get(1)).toBe(pet);
});

test('a purchase hides no fault that shows only before it', async () => {
  const owned = () => BagM.I.getNumByIId(RENAME_CARD);
  let atFirst: number;
  const sample: Sample = {
    ...planted((view) => {
      // Set at the first opening only and kept through the later ones, so it holds the count from
      // before any purchase.
      atFirst ??= owned();
      button(view, () => OpenRequests.I.ask(ProtoId.C2SShopBuy_ID, { GoodsId: CARD, Num: 1 }));
      // Shows NaN only while the number of cards is what it was at first. If the purchase by the
      // other button were not undone before this tap, the toast would be harmless and the fault
      // would stay hidden.
      button(view, () => MsgToast.Show(owned() === atFirst ? '还差NaN' : '没有了'), 'ask', 100);
    }),
    query: { veteran: 1 },
  };
  expect(await findingsOf(sample)).toEqual([expect.stringMatching(/^raw .*ask/)]);
});

test('a rise of strength that the role does not get in full is found', async () => {
  // The label rises by `promised`, the role by 50 in any case. With 50 both agree, 150 on the
  // label and 50 gained; with 80 the label says 180 and the audit must report the gap.
  const raising = (promised: number) =>
    planted((view) => {
      const value = text(box('ZhanLiNode', 200, 40, view), '100', { y: 60, name: 'value' });
      button(view, () => {
        value.string = String(100 + promised);
        RoleM.I.d.FightValue += 50;
      });
    });
  expect(await findingsOf(raising(50))).toEqual([]);
  expect(await findingsOf(raising(80))).toEqual([expect.stringMatching(/^gain .*strength by 80, the role's by 50/)]);
});

test('an open window that does not follow the bag or the day is stale', async () => {
  const owned = () => `拥有：${BagM.I.getNumByIId(CULTIVATION_ITEM.rebirthPill)}`;
  const today = () => dateFormat(Now(), '第d日');
  // Reads the value at opening and again at each of the named events. With no events the label
  // keeps its first text, which is how staleness is planted.
  const label = (view: Node, read: () => string, y: number, ...events: (keyof typeof EId)[]) => {
    const shown = text(view, read(), { y });
    for (const id of events)
      E.I.addE(
        EId[id] as EventId<[]>,
        () => {
          shown.string = read();
        },
        shown,
      );
  };
  const windowOf = (...events: (keyof typeof EId)[]): Sample => ({
    ...planted((view) => {
      label(view, owned, 100, ...events);
      label(view, today, 0, ...events);
    }),
    query: { veteran: 1 },
  });
  const findings = async (sample: Sample) => (await Stale.inspect('Planted', sample)).findings.map(({ what }) => what);
  expect(await findings(windowOf('On_Bag_Item_Change', 'On_Game_ServerAge'))).toEqual([]);
  // Each finding sets the open window's text against that of one opened afresh. The gain is
  // compared with a window that shows 0, so that window was opened when the goods were already
  // gone.
  expect(await findings(windowOf())).toEqual([
    expect.stringMatching(/^after a loss of all goods, open:.*拥有：[1-9].*afresh:.*拥有：0/s),
    expect.stringMatching(/^after a gain of goods, open:.*拥有：0.*afresh:.*拥有：[1-9]/s),
    expect.stringMatching(/^after a new day, open:.*第12日.*afresh:.*第13日/s),
  ]);
});

test('a tap is not made again where another sample looks the same, and what only this one has is found', async () => {
  // Shared by the three inspections below. It carries the outcomes of taps from one sample to the
  // next.
  const outcomes = new Map();
  const alike = (...more: string[]) =>
    planted((view) => {
      for (const [at, name] of ['one', 'two', ...more].entries()) {
        // A name from `more` ends the expression at `includes`, so that button shows no toast and
        // is dead. The others all show the same one.
        button(view, () => more.includes(name) || MsgToast.Show('好'), name, at * 100 - 100);
      }
    });
  const inspect = (sample: Sample) => Inspector.inspect('Planted', sample, outcomes);
  expect(await inspect(alike())).toMatchObject({ taps: 2, findings: [] });
  // Both buttons look as they did in the sample before, so their outcomes are known and no tap is
  // made.
  expect(await inspect(alike())).toMatchObject({ taps: 0, findings: [] });
  expect(await inspect(alike('broken'))).toMatchObject({ findings: [{ kind: 'dead' }] });
});

test('finds in the source the layouts that are missing or never opened', () => {
  const layouts = new Map(
    ['Pan', 'Row', 'Lost', 'Excused'].map((name) => [`p/m/x/${name}`, `assets/prefab/m/x/${name}.tsx`]),
  );
  // The later entry for Pan replaces the plain one from the spread, because a Map keeps the last
  // value of a key. So Pan is the one layout that imports another.
  const code = new Map([
    ...[...layouts.values()].map((file) => [file, 'export default <node />;'] as const),
    ['assets/prefab/m/x/Pan.tsx', "import row from './Row';\nexport default <node />;"],
    ['X.ts', "open('p/m/x/Pan'); open('p/m/x/Typo'); open('p/m/y/Later');"],
  ]);
  const opened = new Set([assetId('file', 'p/m/x/Pan')]);
  // Only Pan was opened. Row passes because Pan imports it and Excused because it is listed with a
  // reason, which leaves Lost.
  expect(sources.unopenedLayouts(layouts, code, opened, { 'p/m/x/Excused': 'why' })).toMatchObject([
    { kind: 'unopened', where: 'assets/prefab/m/x/Lost.tsx' },
  ]);
  const covered = new Map(['Pan', 'Row'].map((name) => [assetId('file', `p/m/x/${name}`), 'Popup']));
  // Here being imported is not enough: Row is in `covered` but not in `opened`, so it is reported.
  // Lost and Excused are not in `covered` and do not appear.
  expect(sources.untappedWindows(layouts, opened, covered, {})).toMatchObject([
    { kind: 'unopened', where: 'assets/prefab/m/x/Row.tsx' },
  ]);
  // Typo and Later both lack a layout, but Later is excused. Pan exists, so naming it is no fault.
  expect(sources.missingLayouts(code, layouts, { 'p/m/y/Later': 'why' })).toEqual([
    { kind: 'no layout', where: 'X.ts', what: 'p/m/x/Typo' },
  ]);
});
