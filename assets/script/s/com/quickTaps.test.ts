/** Over a line on which each answer takes 0.3 s. */
import { expect, test } from 'vitest';
import { centreOf, touches } from '#engine';
import { Views } from '#m/ui/Views';
import { HOUR } from '#m/uts/timeUnits';
import { openActivity } from '#s/m/activy/EntranceByType';
import bag from '#s/m/bag/samples';
import { StickP } from '#s/m/bag/v/combine/StickP';
import { EqDevM } from '#s/m/eqpDev/EqDevM';
import forge from '#s/m/eqpDev/samples';
import { HeroTab } from '#s/m/hero/ids';
import { BuyG } from '#s/m/shop/v/BuyG';
import { FEAST } from '#table/feast';
import { ITEM } from '#table/items';
import { PAID } from '#table/paidOffers';
import { WELFARE } from '#table/welfare';
import { type HeadlessGame, playHeadless } from '#tests/support/headless';

const QUICK = 0.1;
const DOUBLE = 0.2;

/** The names of those sent that match the pattern. */
const requests = ({ player }: HeadlessGame, pattern: string) =>
  player.frames.flatMap(({ from, name }) => (from === 'client' && new RegExp(pattern).test(name) ? [name] : []));

async function playSlowly(open: (game: HeadlessGame) => unknown) {
  const game = await playHeadless({ veteran: 1, forged: 1, heroes: 1 });
  await open(game);
  await game.rest();
  game.player.faults.delayMs = 300;
  return game;
}

function openWash(): void {
  EqDevM.I.wash.rfnCfm = true;
  forge.EqpRfn.open();
}

async function openCombining(game: HeadlessGame): Promise<void> {
  bag.StickP.open();
  // One at a time.
  (await game.see('StickP')).need('', StickP).addNum(-Infinity);
}

test.each([
  { tap: { text: '强化', within: 'strengthen' }, open: forge.EqpStrength.open, request: 'C2SEquipStrength' },
  { tap: 'wash', open: openWash, request: 'C2SEquipWash' },
  { tap: { text: '升1级' }, open: () => Views.HeroMn.Show(HeroTab.level), request: 'C2SHeroLevelUp' },
  { tap: 'StickP/bDo', open: openCombining, request: 'C2SItemStick' },
])('each of 12 quick taps is a step: $tap', async ({ tap, open, request }) => {
  const game = await playSlowly(open);
  await game.tapHurriedly(tap, 12, QUICK);
  expect(requests(game, request)).toHaveLength(12);
});

test.each([
  { tap: 'BtnBuy', open: () => BuyG.Show({ itemId: ITEM.goldPill }), request: 'C2SShopBuy' },
  { tap: { text: '免费', within: 'buy' }, open: () => openActivity(FEAST.gifts), request: 'C2SActShopBuy' },
  { tap: { text: '60仙玉' }, open: () => openActivity(PAID.shopGifts), request: 'C2SExchangeAtRShop' },
])('a double tap buys once: $tap', async ({ tap, open, request }) => {
  const game = await playSlowly(open);
  await game.tapHurriedly(tap, 2, DOUBLE);
  await game.pass(1);
  expect(requests(game, 'Buy|Exchange')).toEqual([request]);
});

test('a list of prizes is emptied as fast as one can tap', async () => {
  const game = await playHeadless({ veteran: 1 });
  game.player.setNow(game.player.now() + 5 * HOUR * 1000);
  openActivity(WELFARE.online);
  const list = await game.see('OLRwd/content');
  await game.rest();
  const place = centreOf(list.children[0].need('get'));
  const prizes = list.children.length;
  for (let tap = 0; tap < prizes; tap++) {
    touches.tap(place);
    await game.pass(0.3);
  }
  expect(requests(game, 'GetTaskPrize')).toHaveLength(prizes);
});
