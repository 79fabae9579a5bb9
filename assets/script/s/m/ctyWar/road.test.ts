import { expect, test } from 'vitest';
import { MapMove } from '#m/map/MapMove';
import { getDateToMs } from '#m/uts/calendar';
import { attrs, countOf, grant, sceneOf } from '#sandbox/services';
import { SPOILS } from '#table/crossScenes';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { CtyM } from './CtyM';
import { CrystalState } from './ids';

test('a family declares, collects, donates, takes a crystal, hunts, and holds the city', async () => {
  const game = await playHeadless({ veteran: 1, family: 'head', now: '2025-06-07T20:29' });
  const setClock = (time: string) => game.player.setNow(getDateToMs(`2025-6-7 ${time}`));
  await game.tap('bkFu');
  await game.tap({ text: '城池争夺' });
  await game.tap('city2/declare');
  await game.see('city2/declared');
  expect(game.shows('city1/declare')).toBe(false);

  setClock('20:30:00');
  await game.tap('city2/enter');
  await game.see('CountDownLab');
  await game.until('the hunt wins a duel', () => CtyM.I.MyScoreData?.Kill === 1, 60);
  const ingots = countOf(game.player, ITEM.ingot);
  await game.tap('clearCDBtn');
  await game.tap({ text: '确定' });
  expect(countOf(game.player, ITEM.ingot)).toBe(ingots - 20);

  await game.tap('herbalBtn');
  await game.until('a herb is collected', () => countOf(game.player, SPOILS.herb) > 0, 60);
  await game.tap('CrystalPNode/crystal');
  await game.until('the crystal is fought', () => game.shows('CwRank'), 40);
  await game.see('goBack', 60);
  await game.tap('CrystalPNode/crystal');
  await game.until('it is taken', () => CtyM.I.CrystalData?.Data.at(-1)?.State === CrystalState.own, 60);
  await game.see('goBack', 60);

  grant(game.player, { IId: SPOILS.gold, N: 10 });
  const herbs = countOf(game.player, SPOILS.herb);
  await game.tap('herbalBtn');
  await game.until('another herb is collected', () => countOf(game.player, SPOILS.herb) > herbs, 60);
  // Its reply is still on the way, and is not about the merchant.
  await game.tap('BusniessBtn');
  await game.see('donate', 40);
  await game.tap('donate');
  await game.see('CWNte');
  expect(countOf(game.player, SPOILS.gold)).toBe(0);
  await game.until('the role is out', () => attrs(game.player).MapId !== 2551);
  expect(game.player.received(ProtoId.C2SCityWarLeave_ID)).toHaveLength(1);

  await game.tap('bkFu');
  await game.tap({ text: '城池争夺' });
  await game.see('city2/nZhanling');
  expect(game.shows('city2/enter')).toBe(false);

  setClock('21:15:01');
  await game.pass(3);
  expect(game.texts('city2/winner').join()).toContain(attrs(game.player).FamilyName);
  await game.tap('CtyWar/rank');
  await game.until('the kills are ranked', () => Boolean(CtyM.I.gRank()?.MyData?.Kill));
  expect(JSON.stringify(game.player.frames)).toMatch(/城池占领奖励/);
});

test.each([
  ['20:46:20', '洛水郡', 5, 2552],
  ['21:01:20', '天都城', 7, 2553],
])(
  'at %s the family fights for %s, where a fallen role rises again',
  async (time, name, city, mapId) => {
    const game = await playHeadless({ veteran: 1, family: 'head', now: `2025-06-07T${time}` });
    await game.tap('bkFu');
    await game.tap({ text: '城池争夺' });
    await game.see({ text: name });
    await game.tap(`city${city}/enter`);
    await game.see('goBack');
    const scene = sceneOf(game.player)!;
    expect(scene.mapId).toBe(mapId);
    await game.until('the hunt begins', () => MapMove.I.isMove, 5);
    const enemy = scene.members.find(({ who }) => who && who.FamilyId !== attrs(game.player).FamilyId)!;
    await game.until(
      'the role falls',
      () => {
        if (scene.role.health) scene.role.health = 0.001;
        scene.attack(enemy, scene.role, true);
        return attrs(game.player).LifeState === 1;
      },
      90,
    );
    await game.see({ text: '复活' }, 40);
    await game.until('it lives', () => attrs(game.player).LifeState === 0, 40);
    await game.gone({ text: '复活' });
  },
  120_000,
);
