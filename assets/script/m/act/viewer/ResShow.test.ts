/*
 * Drives the resource viewer as a user would, by typing ids and tapping buttons, and checks which
 * sheet is shown. The steps build on each other, so their order matters.
 */
import { expect, test } from 'vitest';
import { instantiate, loader, touches } from '#engine';
import { arrive, sheetOf, shown, useActorStage } from '../actors.fixture';
import { ResShow } from './ResShow';

useActorStage();

test('the viewer builds the typed figure, plays the chosen action, and clears for another kind', async () => {
  const page = shown(instantiate(await loader.loadAsync('prefab', 'p/com/SimConBat/CusRes/ReShow')));
  const viewer = page.need('', ResShow);
  const tap = async (path: string) => {
    touches.tap(page.need(path));
    await arrive();
  };
  await arrive();
  viewer.EB_Box1.string = '1002';
  await tap('btn_Show');
  expect(sheetOf(viewer._AiaPlyAni!.role)).toBe('role1002_show_s');
  await tap('togCon2/1');
  await tap('togCon4/2');
  // The chosen facing has no sheet of its own: the dr sheet is shown with a scaleX of -1.
  expect([sheetOf(viewer._AiaPlyAni!.role), viewer._AiaPlyAni!.role.scaleX]).toEqual(['role1002_dr_r', -1]);

  viewer.EB_Box2.string = '3001';
  await tap('btn_Show');
  // The action and facing chosen before still apply to the horse, and the single child shows that
  // the earlier figure was replaced.
  expect([sheetOf(viewer._AiaPlyAni!.outfit.horse), viewer.N_Ani.childrenCount]).toEqual(['horse3001_dr_p', 1]);

  await tap('togCon1/1');
  const boxes = page.need('ids').children.filter((box) => box.active);
  expect(boxes.map(({ name }) => name)).toEqual(['EB_Box1', 'EB_Box7']);
  expect([viewer.EB_Box1.string, viewer.N_Ani.childrenCount]).toEqual(['', 0]);
});
