import { expect, onTestFinished, test } from 'vitest';
import { WAR_FIELD } from '#look/maps/landmarks.list';
import { getDateToMs } from '#m/uts/calendar';
import { attrs, countOf, pay, sceneOf } from '#sandbox/services';
import { ITEM } from '#table/items';
import { loadGameData } from '#tests/support/assets';
import { say } from '#tests/support/cuts';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { StatueState, WAR_MAP } from './ids';
import { SctM } from './SctM';

type Game = Awaited<ReturnType<typeof playHeadless>>;

async function openTab(game: Game): Promise<void> {
  for (const target of ['btn_Sect', 'b_ZZ', { text: '仙宗战' }]) await game.tap(target);
}

const setClock = (game: Game, time: string) => game.player.setNow(getDateToMs(`2025-6-6 ${time}`));

/** What fights of all others would do in some minutes. */
function weaken(game: Game): void {
  for (const foe of sceneOf(game.player)?.foes ?? []) foe.wounds ||= 0.9 * foe.fighter.hp;
}

test('a sect takes the statue, breaks through to the crystal, and claims the city and its rank', async () => {
  const { middle } = WAR_FIELD;
  onTestFinished(() => {
    WAR_FIELD.middle = middle;
  });
  // Another server's statue stands in the middle of the map, far from the court that is fought for.
  WAR_FIELD.middle = [96, 64];
  const game = await playHeadless({ veteran: 1, now: '2025-06-06T20:29' });
  await openTab(game);
  await game.see('city1/countdown');
  expect(game.shows('city5/countdown'), 'its layer starts a quarter of an hour later').toBe(false);
  setClock(game, '20:30:00');
  await game.tap('city1/enter', 20);
  await game.see('goBack');
  expect(attrs(game.player).MapId).toBe(WAR_MAP);
  weaken(game);
  await game.see({ text: '挑战CD中' }, 60);
  await game.until('the statue is taken', () => SctM.I.SectWarWarrior?.State === StatueState.own, 120);
  expect(SctM.I.SctMapData?.Increase.map(({ I }) => I)).toEqual([1]);
  await game.tap('autoSS');
  const isWon = () => {
    weaken(game);
    return game.shows('CWNte');
  };
  await game.until('the city is won', isWon, 200);
  expect(game.texts('CWNte').join()).toContain('率先攻破敌方水晶');
  await game.until('the role is out', () => attrs(game.player).MapId !== WAR_MAP);
  expect(game.player.received(ProtoId.C2SSectWarLeave_ID)).toHaveLength(1);

  setClock(game, '20:46:00');
  await game.pass(3);
  await openTab(game);
  const chests = countOf(game.player, ITEM.jadeChest);
  await game.tap('city1/prize');
  await game.see('city1/winner');
  expect(countOf(game.player, ITEM.jadeChest)).toBe(chests + 3);
  await game.tap('SctWar/scores');
  const pills = countOf(game.player, ITEM.purplePill);
  await game.tap('SctWSR/claim');
  await game.gone('SctWSR/claim');
  expect(countOf(game.player, ITEM.purplePill)).toBeGreaterThan(pills);

  // The bar was kept from the first stay, and its carousel with it.
  await game.tap('WinFMi/btn_close');
  await game.tap('city5/enter');
  await game.see({ text: '战争雕像已经出现', within: 'Carsel' });
});

test('the prize that comes by itself is told once, and a broken line does not put it off', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-06T20:45:01' });
  say(ProtoId.C2SSectWarJoin_ID, { CityId: 5 });
  await game.see('goBack');
  await game.pass(18);
  game.player.faults.cutNextFrame = true;
  await game.see({ text: '获得元宝x' }, 20);
  await game.pass(0.5);
  expect(game.screen().match(/元宝x\d+/g)).toHaveLength(1);
});

test('each mode finds its own targets, on either half, and the cool-down is cleared for money', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-06T20:45:01' });
  await openTab(game);
  await game.tap('city5/enter');
  await game.see('goBack');
  expect(SctM.I.gCurCityInfo?.Sects[1].SectArea).toBe(attrs(game.player).LoginAreaId);
  const score = () => SctM.I.MyScoreData?.Score ?? 0;
  await game.see({ text: '挑战CD中' }, 60);

  await game.tap('atFgt');
  for (const mode of ['autoCollect', 'autoMons']) {
    const before = score();
    await game.tap(mode);
    await game.until(`${mode} scores`, () => score() > before, 120);
    await game.tap(mode);
  }
  const paid = () => game.player.received(ProtoId.C2SSectWarClearCD_ID).length;
  await game.tap('autoNear');
  await game.see('clearCDBtn', 60);
  const ingots = countOf(game.player, ITEM.ingot);
  await game.tap('clearCDBtn');
  await game.tap({ text: '确定' });
  expect(countOf(game.player, ITEM.ingot)).toBe(ingots - 20);

  await game.see('battleCD', 60);
  await game.tap('battleCD/tog');
  await game.tap({ text: '确定' });
  await game.until('the next one is paid at once', () => paid() === 3, 60);
  await game.see({ text: '扣除元宝20,自动清除cd成功' });

  pay(game.player, { IId: ITEM.ingot, N: countOf(game.player, ITEM.ingot) });
  await game.rest();
  const times = paid();
  await game.see('battleCD', 60);
  await game.gone('battleCD', 20);
  expect([paid(), game.shows('checkmark')]).toEqual([times, false]);
});

test('the zone of a team is told by its edges, and the next threshold by the score', async () => {
  await loadGameData();
  const model = SctM.I;
  const inside = (x: number, y: number, team?: number) => model.findRolePoint({ x, y }, team);
  expect([inside(4128, 2336), inside(0, 0), inside(2464, 2432), inside(5792, 2240)]).toEqual([
    true,
    false,
    true,
    false,
  ]);
  expect([inside(-4064, -1768, 2), inside(-5728, -1664, 7), inside(4128, 2336, 2)]).toEqual([true, true, false]);
  expect(model.formatWarPrize([]).map(({ Rank, Nick }) => Rank + Nick)).toEqual(
    Array.from({ length: 20 }, (_, at) => `${at + 1}虚位以待`),
  );
  expect([0, 49, 50, 599, 600, 9999].map((score) => model.gMapScoPri(score))).toEqual([50, 50, 150, 600, 600, 600]);
});
