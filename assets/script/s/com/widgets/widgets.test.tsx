/*
 * Mounts shared widgets in a holder and compares their texts, fill shares and pictures with what
 * the calls should give. Tests that depend on time hold the clock and move it on by hand in
 * milliseconds, so steps between two states can be seen. Most widgets come from markup through
 * `show`; power display, portrait, title and corner mark are put straight into the holder by their
 * own static calls.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { type Component, type ComponentType, instantiate, Node, Sprite, touches } from '#engine';
import { type Element, prefabOf } from '#engine/markup';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Now } from '#m/uts/serverClock';
import { Amount, CompareRow, CountBar, Countdown, SmoothBar, TrackBar } from '#prefab/com/widgets';
import { NumSel } from '#s/com/NumSel';
import { PPyVaI } from '#s/com/PPyVaI';
import { BarText, PrgBase } from '#s/com/PrgBase';
import { PrgPro } from '#s/com/PrgPro';
import { Progress5 } from '#s/com/Progress5';
import { RHead } from '#s/com/RHead';
import { TimeDw } from '#s/com/TimeDw';
import { XinMark } from '#s/com/XinMark';
import { ZhanLiNode } from '#s/com/ZhanLiNode';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { TitleIcon } from '#s/uts/TitleIcon';
import { FIRST_FRAME } from '#table/settings';
import { loadGameData } from '#tests/support/assets';
import { settle, showRoot, textsOf } from '#tests/support/screen';
import { holdClock, watchEvent } from '#tests/support/wire';

/**
 * Made anew before each test, so `text` and `picturesOf` see nothing of an earlier one.
 */
let holder: Node;
beforeAll(loadGameData);
beforeEach(async () => {
  await showRoot();
  holder = new Node('holder');
  GmMgr.I.defaultUI.addChild(holder);
});
afterEach(() => void vi.restoreAllMocks());

/**
 * The component must sit on the root node of the layout; its children are not searched.
 */
function show<View extends Component>(layout: Element, type: ComponentType<View>): View {
  const node = instantiate(prefabOf(layout));
  holder.addChild(node);
  return node.getComponent(type)!;
}

const text = () => textsOf(holder).join(' ');

/** The pictures and sheets that are drawn at and below a node. */
async function picturesOf(root: Node, pass: (ms: number) => void): Promise<string[]> {
  await settle();
  // A sheet waits a frame for its turn to load.
  pass(100);
  await settle();
  const paths: string[] = [];
  root.walk((node) => {
    // A sheet takes precedence over a sprite, and a disabled sprite counts as not drawn.
    const path = node.sheetPath ?? (node.$Sprite?.enabled && node.$Sprite.__p__);
    if (path) paths.push(path);
  });
  return paths;
}

describe('the countdown', () => {
  // The first two cases count down and the third counts up. Without `showEnd` the last text stays
  // at 1 instead of going to 0.
  it.each([
    [{ prefix: '剩' }, true, ['剩00:00:03', '剩00:00:02', '剩00:00:00']],
    [{ bTmFm: false }, false, ['3', '2', '1']],
    [{ typeT: 1, endLb: '', timeFm: 'i:s' }, true, ['00:00', '00:01', '00:03']],
  ])('counts three seconds with %o', (props, showEnd, expected) => {
    const pass = holdClock();
    const ended = vi.fn();
    // The end is given as 0, so the length of 3 seconds decides.
    show(<Countdown {...props} />, TimeDw).stTime(Now(), 0, ended, 3, null, showEnd);
    // The steps add up: the texts are read after 0, 1 and 5 seconds, the last well past the end.
    const shown = [0, 1000, 4000].map((ms) => {
      pass(ms);
      return text();
    });
    expect(shown).toEqual(expected);
    expect(ended).toHaveBeenCalledOnce();
  });

  it('ends at once when the time is past, and lets its callback start again or destroy it', () => {
    const pass = holdClock();
    const clock = show(<Countdown />, TimeDw);
    // The end lies five seconds back, so the callback runs inside `stTime`. The run it starts must
    // survive the outer call, hence the two seconds shown; the second callback destroys the
    // clock's own parent.
    clock.stTime(Now(), Now() - 5, () => clock.stTime(Now(), Now() + 2, () => holder.destroy()));
    expect(text()).toBe('00:00:02');
    pass(2100);
    expect(holder.isValid).toBe(false);
  });
});

describe('bars', () => {
  // Above the total, `Share` caps the text and `Uncapped` does not, while both fill to 1. In
  // floating point 0.29 * 100 is slightly below 29, so plain rounding down would show 28%. A total
  // of 0 gives 0, not NaN.
  it.each([
    [150, 100, BarText.Share, '100/100', 1],
    [150, 100, BarText.Uncapped, '150/100', 1],
    [29, 100, BarText.Percent, '29%', 0.29],
    [0, 0, BarText.Percent, '0%', 0],
    [1, 4, BarText.None, '', 0.25],
  ])('show %i of %i in form %i', (value, total, form, label, share) => {
    const bar = show(<CountBar />, PrgBase);
    bar.uptPrg(value, total, form);
    const logged = vi.spyOn(console, 'error').mockReturnValue();
    // Not a number: the bar keeps its former text and share and logs one error.
    bar.uptPrg(Number.NaN, 9);
    expect([text(), bar.ProCom?.progress, logged.mock.calls]).toEqual([label, share, [['进度条currNum isNaN']]]);
  });

  // Values 10 and 100 sit at marks 0.2 and 0.8. So 5 lies halfway between 0.1 and 0.2, and 55
  // halfway between 0.2 and 0.8. Past the last mark 110 stays at 0.8, and only the full 120 gives
  // 1.
  it.each([
    [0, 0],
    [5, 0.15],
    [55, 0.5],
    [110, 0.8],
    [120, 1],
  ])('put %i between uneven marks', (value, share) => {
    const track = show(<TrackBar marks={[0.1, 0.2, 0.8]} />, Progress5);
    track.setBarData(value, 120, [10, 100]);
    expect(track.ProCom?.progress).toBeCloseTo(share);
  });

  it('rise smoothly, drop at once, and wait before a new level', () => {
    const pass = holdClock();
    const bar = show(<SmoothBar />, PrgPro);
    const after = (ms: number) => {
      pass(ms);
      return text();
    };
    // The first value shows without a run, as `RightNow` is turned off only afterwards.
    bar.setNewData(20, 100);
    bar.RightNow = false;
    bar.setNewData(80, 100);
    // The rise from 20 to 80 takes 100 ms, so 50 stands at half time.
    expect([after(0), after(50), after(50)]).toEqual(['20/100', '50/100', '80/100']);
    bar.setNewData(30, 100);
    expect(after(0)).toBe('30/100');
    bar.setFullDelayReal(10, 120, 0.3);
    // The new level waits 300 ms: 200 ms in, the old text is still there.
    expect([after(200), after(200)]).toEqual(['30/100', '10/120']);
    bar.setFullDelayReal(1, 140, 0.3);
    // New data during the wait replaces the level that was pending, so 1/140 must not turn up
    // later.
    bar.setNewData(5, 140);
    expect(after(500)).toBe('5/140');
  });

  it('compare rates', () => {
    const row = show(<CompareRow />, PPyVaI);
    // Rates are in hundredths of a percent: 1250 reads 12.5%. The other side may come as a string,
    // and 800 of 2000 fills 0.4.
    row.setdt({ pName: '暴击', self: 1250, other: '800', max: 2000, isRate: true });
    expect([textsOf(holder), row.spOther.progress]).toEqual([['暴击', '12.5% ', '8%'], 0.4]);
  });
});

it('keeps one power display, as the last call wants it', async () => {
  const details = vi.fn();
  ZhanLiNode.ShowParam(holder, 5);
  // Called before the first display has settled; the two must end as one, with the later number,
  // cut to a whole one.
  ZhanLiNode.ShowParam(holder, 99_999_999.9, 0, details);
  await settle();
  expect(text()).toBe('战力 99999999');
  touches.tap(holder.need('ZhanLiNode', ZhanLiNode).node_lookInfo!);
  expect(details).toHaveBeenCalledOnce();
  ZhanLiNode.Show({ numFP: 123_456_789, showType: 10 }, holder);
  expect(text()).toMatch(/^1\.2\d*亿$/);
  // Zero is a value to show, not a reason to keep the former number.
  ZhanLiNode.Show({ numFP: 0, showType: 10 }, holder);
  expect(text()).toBe('战力 0');
});

it('keeps the number selector within its bounds', async () => {
  const limits = watchEvent(EId.On_SendGoodsLimit);
  const submitted = vi.fn();
  const selector = show(<Amount />, NumSel);
  // Starts at 2 with bounds 1 and 15 and a step of 3.
  selector.SetData(submitted, 2, 1, 15, 3, 1);
  await settle();
  const buttons = ['btnLess', 'btnPlus', 'btnPlus10', 'btnPlus', 'btnPlus', 'btnLess10', 'btnMin', 'btnMax'] as const;
  const counts = [...buttons, 'btnSubmit' as const].map((button) => {
    touches.tap(selector[button]!);
    return selector.count;
  });
  // Less goes from 2 to 1 instead of -1, plus to 4, plus ten to 14, and the next two presses stop
  // at 15. The whole run reports the limit once.
  expect(counts).toEqual([1, 4, 14, 15, 15, 5, 1, 15, 15]);
  expect([limits.length, submitted.mock.calls]).toEqual([1, [[15]]]);
});

it('shows the own frame moving from its level on, and never a frame that was asked for earlier', async () => {
  const pass = holdClock();
  // The ids may be left out, which shows the player's own portrait; the cast lets a list of any
  // length through.
  const portrait = (...ids: number[]) => {
    RHead.show(holder, ...(ids as [number, number]));
    return picturesOf(holder, pass);
  };
  const wear = (L: number) => RoleM.I.setUserSkinInfo([{ Id: FIRST_FRAME + 2, L, W: 1 }]);
  RoleM.I.d.RoleId = 2;
  wear(2);
  expect(await portrait()).toEqual(['i/m/roleHead/head-2', 'i/m/roleHead/frame-3']);
  wear(3);
  expect(await portrait()).toEqual(['i/m/roleHead/head-2', 'e/newCht/ui_1']);
  // Not awaited on purpose: its pictures are still on their way when the next portrait is asked
  // for, and must not appear in it.
  RHead.show(holder, 3, 104);
  expect(await portrait(999, 0)).toEqual(['i/com/g/role_moren', 'i/m/roleHead/3112001']);
});

it('shows a title still or moving', async () => {
  const pass = holdClock();
  const after = (change: () => void) => {
    change();
    return picturesOf(holder, pass);
  };
  // The path holds the id without its last digit: 3004001 becomes 300400.
  expect(await after(() => TitleIcon.setTitleAmin(3004001, holder))).toEqual(['e/player/title/300400']);
  expect(await after(() => TitleIcon.setTitleAmin(3001030, holder))).toEqual(['i/m/player/title/300103']);

  // One row with both forms: `true` picks the moving `Dynamic`, leaving it out picks the still
  // `AnimId`.
  Object.assign(Config.I.Cfg_SkinTitle, { 1: { Id: 1, AnimId: '300101', Dynamic: 300401, Level: 2 } });
  expect(await after(() => TitleIcon.setTitle(1, holder, true))).toEqual(['e/player/title/300401']);
  expect(await after(() => TitleIcon.setTitle(1, holder))).toEqual(['i/m/player/title/300101']);
  // The same holder showed a moving title before, so its sprite must be on again.
  expect(holder.getComponent(Sprite)?.enabled).toBe(true);
});

it('marks a corner while one of the activities wants it', () => {
  let running = 51301;
  // Reads `running` at the time of the call, so the test can switch activities midway.
  vi.spyOn(CountActTaskN.I, 'isCorenrMarkShow').mockImplementation((id) => id === running);
  const marks = () => holder.children.map((child) => child.active);
  XinMark.A(holder, [0, 51301], 159);
  expect(marks()).toEqual([]);
  XinMark.A(holder, [51001, 51301], 159);
  expect(marks()).toEqual([true]);
  // The mark follows only once the event is sent.
  running = 0;
  E.I.onE(EId.On_CorenrMark_Change);
  expect(marks()).toEqual([false]);
  holder.active = false;
  // Changed while the holder is hidden and without an event: the mark must ask again when it is
  // shown.
  running = 51001;
  holder.active = true;
  expect(marks()).toEqual([true]);
});
