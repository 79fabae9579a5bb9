import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { touches } from '#engine';
import type { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { loadGameData } from '#tests/support/assets';
import { settle, showRoot, tapVeil, textsOf } from '#tests/support/screen';
import { MsgBoxBtnType } from './MbBtn';
import { MsgBox, type MsgBoxOptions } from './MsgBox';
import { UIMgr } from './UIMgr';
import type { WinFMi } from './WinFMi';
import type { WinFS1 } from './WinFS1';
import type { WinFSm } from './WinFSm';
import { WinSe } from './WinSe';
import { WinSm } from './WinSm';

/** A layout without a view of its own. */
const PLAIN = 'p/com/NoLayout';

let layers: GmMgr;
beforeAll(loadGameData);
beforeEach(async () => {
  layers = await showRoot();
});
afterEach(() => {
  vi.restoreAllMocks();
});

async function showBox(options: MsgBoxOptions, text = '问') {
  MsgBox.Show(text, options);
  await settle();
  return MsgBox.I!;
}

describe('the message box', () => {
  const buttons = ({ closeBtnNode, cancelBtnNode, confirmBtnNode }: WinFSm) => ({
    close: closeBtnNode,
    cancel: cancelBtnNode,
    confirm: confirmBtnNode,
  });

  it.each([
    [undefined, 'close confirm'],
    [MsgBoxBtnType.Close, 'close'],
    [MsgBoxBtnType.Cancel_Confirm, 'cancel confirm'],
    [MsgBoxBtnType.Click_Confirm, 'confirm'],
    [MsgBoxBtnType.Click_Close_Cancel_Confirm, 'close cancel confirm'],
  ])('shows for the button set %s: %s', async (btnType, expected) => {
    const shown = Object.entries(buttons((await showBox({ btnType })).WFS)).filter(([, node]) => node.active);
    expect(shown.map(([name]) => name).join(' ')).toBe(expected);
  });

  it.each<['close' | 'cancel' | 'confirm' | 'veil', MsgBoxOptions, string[], boolean]>([
    ['close', {}, ['close'], false],
    ['cancel', {}, ['cancel'], false],
    ['confirm', {}, ['confirm'], false],
    ['confirm', { confClose: false }, ['confirm'], true],
    ['confirm', { confClose: false, btnConfirm: { text: '好' } }, [], false],
    ['veil', {}, ['cancel'], false],
    ['veil', { btnType: MsgBoxBtnType.Click_Confirm }, [], true],
  ])('a tap on %s with %j calls %j and leaves it open: %s', async (where, options, called, staysOpen) => {
    const heard: unknown[] = [];
    const [btnClose, btnCancel, btnConfirm] = ['close', 'cancel', 'confirm'].map((param) => ({
      param,
      func: (given: string) => heard.push(given),
    }));
    const btnType = MsgBoxBtnType.Close_Cancel_Confirm;
    const box = await showBox({ btnType, btnClose, btnCancel, btnConfirm, ...options });
    if (where === 'veil') tapVeil();
    else touches.tap(buttons(box.WFS)[where]);
    expect([heard, MsgBox.I !== null]).toEqual([called, staysOpen]);
  });

  it.each([
    [{}, 'cancel confirm', '确定'],
    [{ cross: true, yes: '购买' }, 'close cancel confirm', '购买'],
  ])('asks with %j by %s, and only 确定 goes on', async (options, expected, yes) => {
    const go = vi.fn();
    for (const answer of ['cancel', 'confirm'] as const) {
      MsgBox.Ask('是否购买？', go, options);
      await settle();
      const shown = Object.entries(buttons(MsgBox.I!.WFS)).filter(([, node]) => node.active);
      expect(shown.map(([name]) => name).join(' ')).toBe(expected);
      expect(textsOf(MsgBox.I!.WFS.confirmBtnNode)).toEqual([yes]);
      touches.tap(buttons(MsgBox.I!.WFS)[answer]);
      expect([go.mock.calls.length, MsgBox.I]).toEqual([answer === 'confirm' ? 1 : 0, null]);
      await settle();
    }
  });

  it('hears each change of the tick, whatever button follows', async () => {
    const ticks: boolean[] = [];
    const box = await showBox({ hasCheck: ({ isChecked }) => ticks.push(isChecked) });
    box.flipChoice();
    box.flipChoice();
    tapVeil();
    expect([ticks, MsgBox.I]).toEqual([[true, false], null]);
  });

  it('closes although its function throws, and keeps the box that the function has opened', async () => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const func = () => {
      MsgBox.Show('再问');
      throw new Error('broken');
    };
    touches.tap((await showBox({ btnConfirm: { func } })).WFS.confirmBtnNode);
    await settle();
    expect([layers.topUI.childrenCount, MsgBox.I?.label.string]).toEqual([1, '再问']);
  });

  it('keeps what its opening hook has set on the frame', async () => {
    MsgBox.Show('问', { btnType: MsgBoxBtnType.Cancel_Confirm, btnConfirm: { text: '拆解' } }, '', (box) => {
      box.setTit('选择');
      box.WFS.cancelBtnNode.active = false;
    });
    await settle();
    expect(textsOf(layers.topUI)).toEqual(['问', '选择', '拆解', '点击空白处关闭']);
  });

  it('grows with a long text, so that it stays clear of the title and the buttons', async () => {
    const { label, WFS } = await showBox({}, '一行<br/>'.repeat(12));
    const text = label.node.getBoundingBoxToWorld();
    const button = WFS.confirmBtnNode.getBoundingBoxToWorld();
    expect(text.y).toBeGreaterThan(button.y + button.height);
    expect(text.y + text.height).toBeLessThan(WFS.titleBg.getBoundingBoxToWorld().y);
  });
});

it('counts a middle window while it is open, and takes its veil for cancel, never for close', async () => {
  const heard: unknown[] = [];
  E.I.addE(EId.On_windowNumChange, (open) => heard.push(open), layers);
  const hooks = { onClose: () => heard.push('close'), onCancel: () => heard.push('cancel') };
  UIMgr.I.showWindowFrameMiddle({ prefabName: PLAIN, relY: 30, ...hooks });
  await settle();
  const panel = layers.defaultUI.find('WinFMi')?.getComponent<WinFMi>('WinFMi')?.content.parent;
  expect(panel).toMatchObject({ width: 640, height: 840, y: 30 });
  tapVeil();
  await settle();
  expect([heard, layers.defaultUI.childrenCount]).toEqual([[true, 'cancel', false], 0]);
});

it.each([
  [4, 280],
  [6, 280 + 58],
  [30, 650 - 58],
])('the second small form widens the plate of a title of %i characters to %i', async (length, width) => {
  class Own extends WinSm<WinFS1> {}
  let view: Own | null = null;
  UIMgr.I.showWinFSmall1({
    prefabName: 'p/dev/SampleSmall',
    cmpClass: Own,
    title: '字'.repeat(length),
    uiLayer: layers.sectUI,
    callFunc: (node) => {
      view = node.getComponent(Own);
    },
  });
  await settle();
  const { titleBg, node } = view!.WFS;
  expect([titleBg.width, node.parent?.name]).toEqual([width, 'sectUI']);
});

it('tells a result view of its end also when the corner button closes it', async () => {
  const onZheZhao = vi.fn();
  WinSe.S<WinSe>({ prefabName: PLAIN, isSucc: 0, onZheZhao });
  await settle();
  expect(textsOf(layers.topUI)).toContain('战斗失败');
  touches.tap(layers.topUI.need('WinFSe/panel/bg_img/btn_close'));
  expect([onZheZhao.mock.calls.length, layers.topUI.find('WinFSe')]).toEqual([1, null]);
});
