import { expect, test } from 'vitest';
import { freePeople } from '#sandbox/features/team/teams';
import { countOf, type Query } from '#sandbox/services';
import { HERO_ITEM } from '#table/hero';
import { PLACES, playHeadless } from '#tests/support/headless';
import { JZM } from './JZM';

async function toProvinces(game: Awaited<ReturnType<typeof playHeadless>>) {
  await game.tap('bkFu');
  await game.drag('WinFrm/foot/tabs', -400, 0);
  await game.tap({ text: '征战九州' });
  await game.see('ZZJZ/chest1');
}

async function openProvinces(query: Query) {
  const game = await playHeadless({ veteran: 1, ...query });
  await toProvinces(game);
  return game;
}

test.each(PLACES)('a team hires, clears the last checkpoint and opens a star chest, $place', async ({ where }) => {
  const game = await openProvinces({ ...where, provinces: 'last' });
  await game.tap('province9/fight');
  await game.fightEnds();
  const formTeam = async () => {
    await game.tap('ZJZFIT/create');
    await game.tap({ text: '确定' });
    for (const members of [2, 3]) {
      await game.tap(`hireling${freePeople(game.player, JZM.I.funId)[0].UserId}/hire`);
      expect(JZM.I.team?.Players).toHaveLength(members);
    }
    await game.see({ text: '今日剩余4次' });
  };
  await formTeam();
  // A look at another star level costs no helpers.
  await game.tap('ZJZFIT/exit');
  await game.tap({ text: '确定' });
  await game.see({ text: '今日剩余6次' });
  await formTeam();
  await game.tap('ZJZFIT/start');
  await game.see('BatSuc', 180);
  await game.gone('BatSuc');
  await toProvinces(game);
  expect(JZM.I.curTabId).toBe(1);
  await game.tap({ text: '凡界' });
  const before = countOf(game.player, HERO_ITEM.divineWine);
  expect(JZM.I.hasChest()).toBe(true);
  await game.tap('chest1');
  expect([countOf(game.player, HERO_ITEM.divineWine), JZM.I.hasChest()]).toEqual([before + 1, false]);
  await game.tap('chest2');
  await game.see('RwdPev');
});

test('the wait for the reset ends by itself', async () => {
  const game = await openProvinces({ now: '2025-06-08T23:59:30' });
  await game.see({ text: '九州重整中' });
  await game.see('province1/fight', 40);
});

test('the party button leads to the fight of an accepted invitation', async () => {
  const game = await playHeadless({ veteran: 1, provinces: 'invited' });
  await game.tap({ text: '接受' });
  await game.tap('HJTeam');
  await game.see({ text: '凡界·冀州' });
  await game.see('BatSuc', 180);
  await game.see('province2/fight');
});
