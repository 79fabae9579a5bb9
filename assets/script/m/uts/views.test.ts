import { afterEach, describe, expect, it, vi } from 'vitest';
import { Label, stage } from '#engine';
import { box } from '#engine/testing';
import { Game } from '#m/sdk/Game';
import { MsgBox } from '#m/ui/MsgBox';
import { storage } from './storage';
import { UIUtils } from './UIUtils';
import { Utils } from './Utils';
import { UtilsCC } from './UtilsCC';

const IPHONE = { userAgent: 'Mozilla/5.0 (iPhone; CPU iPhone OS 15_0 like Mac OS X)' };

afterEach(() => {
  stage.clear();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

describe('names by quality', () => {
  it('shows exactly one text in a label that is used again and again', () => {
    const cell = box('cell');
    const label = box('name', 0, 0, cell).addComponent(Label);
    const visible = (text: string, quality: number, write = Utils.I.showRainBowStr) => {
      write(text, label, quality);
      return cell.children.filter((node) => node.active).map((node) => (node.$Label ?? node.$RichText)?.string);
    };
    expect(visible('虹', 7)).toEqual(['<multiColor color=1>虹</multiColor>']);
    expect(visible('<b>', 7)).toEqual(['<multiColor color=1>&lt;b&gt;</multiColor>']);
    expect(visible('金', 6)).toEqual(['金']);
    expect(visible('暗', 6, Utils.I.showDarkRainBow)).toEqual(['暗']);
    visible('虹', 7);
    expect(visible('紫', 3)).toEqual(['紫']);
    expect([cell.childrenCount, `#${label.node.color.toHEX()}`]).toEqual([1, Utils.I.getNamecolor(3)]);
  });

  it('colours letter by letter on iOS', () => {
    vi.stubGlobal('navigator', IPHONE);
    const colors = Utils.I.getRainBowStr('一二三四五六七').match(/#\w+/g);
    expect(colors).toEqual([5, 4, 3, 2, 1, 0, 5].map(Utils.I.getNamecolor));
  });
});

it.each([
  ['44', 'iPhone11,8', 'RGBA4444'],
  ['44', 'iPhone12,1', null],
  ['44', 'iPhone', null],
  ['0', 'iPhone12,1', 'RGBA4444'],
])('with a notch of %s an %s draws text as %s', (notch, model, format) => {
  vi.stubGlobal('navigator', IPHONE);
  vi.stubGlobal('phone_model', model);
  storage.set('sdk_notch_height', notch);
  Utils.init();
  expect(Utils.I.getPixelFormat()).toBe(format);
});

it('measures angles counter-clockwise in whole degrees', () => {
  const ends = [
    [10, 0],
    [0, 10],
    [0, -10],
    [100, 1],
    [100, -1],
  ];
  expect(ends.map(([x, y]) => Utils.I.getAngle({ x: 0, y: 0 }, { x, y }))).toEqual([0, 90, 270, 1, 360]);
});

it('offers no recharge where paying is switched off', () => {
  const show = vi.spyOn(MsgBox, 'Show').mockImplementation(() => {});
  UIUtils.RechargeMsgBox('仙玉');
  Game.I.nocharge = 1;
  Game.I.platform = 'xyx_ios';
  UIUtils.RechargeMsgBox('仙玉');
  expect(
    show.mock.calls.map(([words, { btnConfirm } = {}]) => [words, btnConfirm?.text, Boolean(btnConfirm?.func)]),
  ).toEqual([
    ['<color=#ff3e40>仙玉</c>不足,是否充值', '充值', true],
    ['<color=#ff3e40>仙玉</c>不足,无法使用', '确定', false],
  ]);
});

it('grows and shrinks a list of copies, and writes into it by path', () => {
  const list = box('list');
  box('text', 0, 0, box('row', 0, 0, list)).addComponent(Label);
  const activeAfter = (count: number) => {
    UtilsCC.I.ensureListableChildren(list, count);
    return list.children.map((row) => Number(row.active));
  };
  expect([3, 1, 0, 2].map(activeAfter)).toEqual([
    [1, 1, 1],
    [1, 0, 0],
    [1, 0, 0],
    [1, 1, 0],
  ]);
  UtilsCC.I.set_string('text', list.children[1], '【%s】', '御剑');
  UtilsCC.I.set_string('no/text', list.children[1], 'lost');
  expect(UtilsCC.I.get_comp_label('text', list.children[1])?.string).toBe('【御剑】');
});
