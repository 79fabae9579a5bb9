/** Tasks, stored settings and the server's badges, over the real socket. */
import { expect, test } from 'vitest';
import { RId } from '#s/m/redDot/RId';
import { setBadge } from '#sandbox/features/badges';
import { countOf } from '#sandbox/features/bag';
import { attrs, setAttrs } from '#sandbox/features/role';
import { ITEM } from '#table/items';
import { type Client, enterGame } from './support/journey';

type Game = Client<
  typeof import('#m/cfg/AiaCfg') &
    typeof import('#s/m/redDot/RDM') &
    typeof import('#s/m/set/SetM') &
    typeof import('#s/m/task/TaskData') &
    typeof import('#s/m/task/TaskNet')
>;

test('a main task pays once, and the line, the settings and a badge are there at the next visit', async () => {
  const game = await enterGame();
  const { player } = game;
  const task = () => game.evaluate(({ TaskData }: Game) => TaskData.I.mainTask()?.task);
  const claim = () => game.evaluate(({ TaskNet }: Game) => TaskNet.I.C2SGetTaskPrize(1, 5));
  const silver = countOf(player, ITEM.silver);

  await expect.poll(task).toMatchObject({ Id: 1, State: 0 });
  setAttrs(player, { CurrStage: 1 });
  await expect.poll(task).toMatchObject({ Id: 1, State: 1 });
  await claim();
  await claim();
  await game.evaluate(({ SetM }: Game) => SetM.I.allCloseFollow());
  await expect.poll(() => attrs(player).PingBi_OwnSL).toBe(1);
  expect(countOf(player, ITEM.silver) - silver).toBe(500);
  setBadge(player, RId.SLLH, 1);

  await game.visit();
  await game.inGame();
  await expect.poll(task).toMatchObject({ Id: 2, State: 0, Count: 1 });
  expect(await game.evaluate(({ AiaCfg, STEPB }: Game) => AiaCfg.I.setting(STEPB.PBCW))).toBe(true);
  await expect.poll(() => game.evaluate(({ RDM }: Game) => RDM.I.getSllhRedState())).toBe(1);
});
