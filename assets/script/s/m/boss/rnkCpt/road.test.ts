import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { PetM } from '#s/m/pet/PetM';
import { countOf } from '#sandbox/services';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { Period } from './ids';
import { RnkCptM } from './RnkCptM';
import { RkCpRk } from './v/RkCpRk';

type Game = Awaited<ReturnType<typeof playHeadless>>;

async function openPage(query = {}): Promise<Game> {
  const game = await playHeadless({ veteran: 1, ...query });
  // The battle scene arrives after the lobby.
  await game.pass(5);
  await game.tap('bBoss');
  await game.drag('WinFrm/foot/tabs', -400, 0);
  await game.tap({ text: '榜单竞技' });
  return game;
}

test('a line-up is set and fights, the rank is taken, the rest is swept, and the settlement ends the period', async () => {
  const game = await openPage({ beasts: 1, heroes: 1 });
  const fangs = countOf(game.player, ITEM.fang);
  await game.see({ text: '未上榜' });
  await game.tap('btnFight');
  await game.tap('windowFrameSmall/cancel');
  await game.tap('petPos1/btn');
  // Pets share their names, but not their power.
  const powers = game.texts('picker/content').filter((text) => text.startsWith('战力'));
  await game.tap({ text: powers[1], within: 'picker/content' });
  await game.tap('petPos2/btn');
  for (const [text, place] of [
    ['天仙', 'nde_Fairy'],
    ['英雄', 'nde_Hero'],
    ['异兽', 'nRahi'],
  ]) {
    await game.tap({ text, within: 'picker/tabs' });
    // The first cell: the last may lie below the list's edge.
    await game.tap({ text: game.texts('picker/content')[0], within: 'picker/content' });
    await game.tap(`${place}/btn`);
    await game.gone(`${place}/btn`);
  }
  const { PetId1, PetId2, PetAId, HeroId, AlienId } = RnkCptM.I.lineUp(1);
  expect([PetId1, PetId2, PetAId, HeroId, AlienId].every(Boolean)).toBe(true);
  expect(PetM.I.gPById(PetId2)?.BdjjIds).toEqual([1]);
  RnkCptM.I.fightDownByPet(PetId2);
  await game.tap('WinFMi/btn_close');
  expect(PetM.I.gPById(PetId2)?.BdjjIds).toEqual([]);

  await game.tap('btnFight');
  await game.tap({ text: '仍要挑战' });
  await game.see('myRank', 180);
  await game.tap('btnSweep');
  await game.tap({ text: '仍要挑战' });
  await game.tap({ text: '确定' });
  await game.gone('btnSweep');
  expect([countOf(game.player, ITEM.fang) - fangs, game.texts('lblFightCount')]).toEqual([9, ['2/5']]);

  game.player.setNow(Date.parse('2025-06-11T23:01+08:00'));
  await game.see({ text: 'BOSS尚在沉睡，无法挑战' });
  await game.tap('btnRank');
  await game.see('RkCpRk/empty');
  await game.tap({ text: '上期排行' });
  await game.until('the last rank', () => Number(game.texts('ownRank')[0]) > 0);

  await game.tap('WinFMi/btn_close');
  game.player.setNow(Date.parse('2025-06-12T04:59+08:00'));
  await game.until('the new day', () => RnkCptM.I.getData(1)?.LeftTimes === 5);
  // A server need not count the challenges at a boss that sleeps.
  const Datas = RnkCptM.I.datas.map((boss) => ({ ...boss, LeftTimes: 0 }));
  game.player.send(ProtoId.S2CBangDanJJInfo_ID, { Datas });
  await game.until('none', () => RnkCptM.I.getData(1)?.LeftTimes === 0);
  game.player.setNow(Date.parse('2025-06-12T05:00+08:00'));
  await game.until('the challenges of the boss that wakes', () => RnkCptM.I.getData(1)?.LeftTimes === 5);
});

test('a leader’s fight is replayed, and the ranking of that boss comes back', async () => {
  const game = await openPage();
  await game.tap('RnkCIt1');
  await game.tap('btnRank');
  await game.tap({ text: '上期排行' });
  await game.tap('rank1/btnDetail');
  await game.tap('btnReplay');
  await game.until('the replay', () => RoleM.I.isFighting);
  await game.gone('RnkCpt');
  await game.see('RkCpRk/RnkCIt1/chosen', 120);
  expect(game.find('RkCpRk')?.need('', RkCpRk).rankType).toBe(Period.last);
  await game.tap('WinFMi/btn_close');
  await game.tap('RnkCpt/btnReward');
  await game.see('RwdPev');
});

test('the lobby’s entrance leads to the boss that it counts down to', async () => {
  const game = await playHeadless({ veteran: 1 });
  await game.tap('ActNIn');
  await game.see({ text: '赤甲蝎王', within: 'RnkCpt/bossName' });
});
