/** A window of each frame, played on three screens. */
import { expect, test } from 'vitest';
import { stage } from '#engine';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinBig } from '#m/ui/WinBig';
import { playHeadless } from '#tests/support/headless';
import samples from './samples';

// The whole sequence runs once per screen: upright, wide, and tall with a notch. All steps share
// one game, so each depends on the windows that earlier ones left open.
test.each([
  { width: 720, height: 1280, notch: 0 },
  { width: 1280, height: 720, notch: 0 },
  { width: 390, height: 844, notch: 80 },
])('the frames at $width x $height, notch $notch', async ({ width, height, notch }) => {
  // A notch of 80 comes with a bottom inset of 60.
  const kitLogin = JSON.stringify({ notch_height: notch, bottom_height: notch * 0.75 });
  const game = await playHeadless({ kitLogin }, { size: { width, height } });

  samples.big.open();
  await game.tap({ text: '升阶' });
  // The sample starts at 620 and one press adds 100.
  await game.see({ text: '720/1000' });
  const plate = (await game.see('WinFrm/head/title')).getBoundingBoxToWorld();
  // The y axis points up, so this is the gap between the title's top edge and the top of the
  // screen. It must exceed the notch.
  expect(stage.size.height - plate.y - plate.height).toBeGreaterThan(notch);
  await game.tap('WinFrm/tabs/1');
  await game.drag('tasks', 0, -stage.size.height / 3);
  await game.gone('task0');
  await game.tap('task9/go');
  await game.see({ text: '前往第10项' });

  samples.small.open();
  await game.tap('windowFrameSmall/plus');
  // One press raises the amount from 1 to 2, and two at 50 each cost 100.
  await game.see({ text: '100', within: 'windowFrameSmall' });
  await game.tap('windowFrameSmall/confirm');
  await game.see({ text: '聚灵丹x2' });

  samples.middle.open();
  await game.see('WinFMi');
  await game.tap('WinFMi/btn_close');

  samples.form.open();
  await game.tap('WinFS1/triangle');
  await game.see({ text: '红色及以下' });
  await game.tap({ text: '紫色及以下' });
  await game.see({ text: '分解紫色及以下的装备' });
  await game.tap({ text: '保存' });

  samples.result.open();
  await game.see({ text: '战斗胜利' });
  await game.tap('WinFSe/confirm');

  samples.msgBox.open(8);
  await game.tap('windowFrameSmall/togLabel');
  // Nobody taps cancel here: the countdown from 8 runs out and refuses by itself.
  await game.see({ text: '已拒绝邀请' });
  expect(game.shows({ text: '今日不再提示' })).toBe(false);
  await game.gone('windowFrameSmall');

  // A fight does not hold toasts back.
  MsgToast.MsgStop();
  samples.toasts.open();
  await game.see({ text: '聚灵丹x12' });

  // Ten more, all without a layout: they open all the same, and push the first one out.
  for (let number = 2; number <= 11; number++) {
    UIMgr.I.showWindowFrameBig<WinBig>({ prefabName: `p/none/${number}`, defultTitle: `第${number}窗` });
    await game.see({ text: `第${number}窗` });
  }
  // Each of the ten missing layouts, 2 to 11, must report exactly one load error.
  expect(game.takeErrors(/p\/none\/\d+,加载错误/)).toHaveLength(10);
  const paths = [...UIMgr.I.winFrmA.keys()];
  // Ten windows are kept, and the oldest of them is now number 2.
  expect([paths.length, paths[0]]).toEqual([10, 'p/none/2']);
  await game.tap('WinFrm/btn_back');
  // Closing number 11 uncovers the one below it.
  await game.see({ text: '第10窗' });
});

test('a failure says what stands in the way, and what is on the screen', async () => {
  const game = await playHeadless();
  samples.small.open();
  await game.see('windowFrameSmall');
  // The `s` flag lets `.*` cross lines, while `[^\n]*` demands that `confirm` stands on the same
  // line as `to tap:`.
  await expect(game.tap('btn_pkg', 1)).rejects.toThrow(/windowFrameSmall\S* is in front of it.*to tap: [^\n]*confirm/s);
});
