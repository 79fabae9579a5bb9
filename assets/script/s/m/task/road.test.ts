/** Tasks, stored settings and the server's badges, across a reload. */
import { expect, test } from 'vitest';
import { AiaCfg, STEPB } from '#m/cfg/AiaCfg';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { SetM } from '#s/m/set/SetM';
import { setBadge } from '#sandbox/features/badges';
import { countOf } from '#sandbox/features/bag';
import { raiseLevel } from '#sandbox/features/level';
import { attrs, setAttrs } from '#sandbox/features/role';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { TaskData } from './TaskData';
import { TaskNet } from './TaskNet';
import { TaskType } from './TaskType';

test('a main task pays once, and the line, the settings and a badge are there at the next visit', async () => {
  const game = await playHeadless();
  const { player } = game;
  // Looked up anew at each call, because `mainTask` moves on to the next unclaimed task once the
  // first is claimed.
  const task = () => TaskData.I.mainTask()?.task;
  const silver = countOf(player, ITEM.silver);

  expect(task()).toMatchObject({ Id: 1, State: 0 });
  setAttrs(player, { CurrStage: 1 });
  await game.until('the task to be done', () => task()?.State === 1);
  TaskNet.I.C2SGetTaskPrize(1, 5);
  await game.pass(0.1);
  // The same claim again a moment later; the gain of exactly 500 silver checked below shows that
  // it pays nothing more.
  TaskNet.I.C2SGetTaskPrize(1, 5);
  SetM.I.allCloseFollow();
  // The reload must not come before the setting has reached the player's stored attributes.
  await game.until('the setting to be stored', () => attrs(player).PingBi_OwnSL === 1);
  expect(countOf(player, ITEM.silver) - silver).toBe(500);
  setBadge(player, RId.SLLH, 1);

  await game.visit();
  await game.inGame();
  // Task 1 is claimed by now, so the lowest unclaimed id is 2, and it still has to be claimed on
  // its own.
  expect(task()).toMatchObject({ Id: 2, State: 0, Count: 1 });
  expect(AiaCfg.I.setting(STEPB.PBCW)).toBe(true);
  await game.until('the badge', () => RDM.I.getSllhRedState() === 1);
});

test('an activity that opens during the day counts the login that came before it', async () => {
  const game = await playHeadless({ level: 5 });
  const feastTask = 119_005;
  const of = TaskType.TaskType_Activity;
  expect(TaskData.I.GetTaskByIdType(of, feastTask)).toBeUndefined();
  raiseLevel(game.player, 20);
  // Reaching level 20 brings the task, and its count is already 1 although nobody has logged in
  // since.
  await game.until('the task', () => TaskData.I.GetTaskByIdType(of, feastTask)?.Count === 1);
});
