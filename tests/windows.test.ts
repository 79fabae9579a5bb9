/** A window of each frame, played with the mouse on three screens. The pictures land in shots/windows-*.png. */
import { expect, test } from 'vitest';
import { type Client, enterGame, playground } from './support/journey';

type Framework = Client<typeof import('#m/ui/MsgToast') & typeof import('#m/ui/UIMgr')>;

test.each([
  { width: 720, height: 1280, notch: 0 },
  { width: 1280, height: 720, notch: 0 },
  { width: 390, height: 844, notch: 80 },
])('the frames at $width x $height, notch $notch', async ({ width, height, notch }) => {
  const kitLogin = JSON.stringify({ notch_height: notch, bottom_height: notch * 0.75 });
  const game = await enterGame({ size: { width, height }, density: notch ? 2 : 1, query: { kitLogin } });
  await game.run((await playground()).site.scripts.samples);
  const open = (key: string, ...args: unknown[]) =>
    game.run(`__probe.client.openSample(...${JSON.stringify([key, args])})`);
  const picture = async (name: string) => {
    await game.evaluate(({ stage }) => stage.advance(0.3));
    await game.shot(`windows-${width}-${name}`);
  };

  await open('big');
  await game.tap({ text: '升阶' });
  await game.see({ text: '720/1000' });
  await picture('big');
  const titleGap = await game.evaluate(({ stage }) => {
    const plate = __probe.find('WinFrm/head/title')!.getBoundingBoxToWorld();
    return stage.size.height - plate.y - plate.height;
  });
  expect(titleGap).toBeGreaterThan(notch);
  await game.tap('WinFrm/tabs/1');
  await game.drag('tasks', 0, -height / 3);
  await game.gone('task0');
  await game.tap('task9/go');
  await game.see({ text: '前往第10项' });

  await open('small');
  await game.tap('windowFrameSmall/plus');
  await game.see({ text: '100', within: 'windowFrameSmall' });
  await picture('small');
  await game.tap('windowFrameSmall/confirm');
  await game.see({ text: '聚灵丹x2' });

  await open('middle');
  await game.see('WinFMi');
  await picture('middle');
  await game.tap('WinFMi/btn_close');

  await open('form');
  await game.tap('WinFS1/triangle');
  await game.see({ text: '红色及以下' });
  await picture('form');
  await game.tap({ text: '紫色及以下' });
  await game.see({ text: '分解紫色及以下的装备' });
  await game.tap({ text: '保存' });

  await open('result');
  await game.see({ text: '战斗胜利' });
  await picture('result');
  await game.tap('WinFSe/confirm');

  await open('msgBox', 8);
  await game.tap('windowFrameSmall/togLabel');
  await game.see({ text: '今日不再提示' });
  await picture('msgBox');
  await game.evaluate(({ stage }) => stage.advance(10));
  await game.see({ text: '已拒绝邀请' });
  await game.gone('windowFrameSmall');

  // A fight does not hold toasts back.
  await game.evaluate(({ MsgToast }: Framework) => MsgToast.MsgStop());
  await open('toasts');
  await game.see({ text: '聚灵丹x12' });
  await picture('toasts');

  // Ten more, all without a layout: they open all the same, and push the first one out.
  for (let number = 2; number <= 11; number++) {
    await game.evaluate(({ UIMgr }: Framework, n) => {
      UIMgr.I.showWindowFrameBig({ prefabName: `p/none/${n}`, defultTitle: `第${n}窗` });
    }, number);
    await game.see({ text: `第${number}窗` });
  }
  expect(game.takeErrors(/p\/none\/\d+,加载错误/)).toHaveLength(10);
  const paths = await game.evaluate(({ UIMgr }: Framework) => [...UIMgr.I.winFrmA.keys()]);
  expect([paths.length, paths[0]]).toEqual([10, 'p/none/2']);
  await game.tap('WinFrm/btn_back');
  await game.see({ text: '第10窗' });
});
