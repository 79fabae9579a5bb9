import { expect, test } from 'vitest';
import { DAY } from '#m/uts/timeUnits';
import { countOf, GROUP, grant } from '#sandbox/services';
import { EVENTS, SEEKER_TOKEN, THEME_TASKS } from '#table/openingActsEvents';
import { playHeadless } from '#tests/support/headless';
import { QlxrM } from './QlxrM';

test('a search is activated, finished with tokens and paid; from the third on it is cheaper', async () => {
  const game = await playHeadless({ veteran: 1, day: 43, searches: 1 });
  const quick = `task${THEME_TASKS[0].Id}/finish`;
  grant(game.player, `${SEEKER_TOKEN}:200`);
  await game.tap(`act${GROUP.more}`);
  await game.tap(`act${EVENTS.theme}`);
  await game.tap(quick);
  await game.tap({ text: '68元激活' });
  await game.gone('XRDJ');
  // The payment has raised the VIP level, too.
  await game.see('VipUp');
  await game.gone('VipUp');
  // The login counts as a task that is done: claimed, it makes room at the top.
  await game.tap(`task${THEME_TASKS[3].Id}/get`);
  const tokens = countOf(game.player, SEEKER_TOKEN);
  await game.tap(quick);

  await game.tap({ text: '确定' });
  await game.until('the tokens are taken', () => countOf(game.player, SEEKER_TOKEN) === tokens - 10);
  await game.tap(`task${THEME_TASKS[0].Id}/get`);
  // The rest is done by play.
  for (const list of game.player.world.tasks)
    if (list.rows(game.player).some(({ Id }) => Id === THEME_TASKS[0].Id))
      list.progress = (_player, { Param }) => Param;
  await game.see({ text: '(4/4)' });
  await game.tap('milestone1');
  await game.tap('XRJL/press');
  await game.see('XRJL/got');
  await game.tap('WinFS1/btn_close');
  await game.tap('Qlxr/grand');
  await game.see('grandGot');
  game.player.setNow(game.player.now() + DAY * 1000);
  await game.tap('activate');
  await game.see({ text: '30元激活' });
  expect(QlxrM.I.isDis()).toBe(true);
});
