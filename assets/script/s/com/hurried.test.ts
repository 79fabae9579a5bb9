import { expect, test } from 'vitest';
import { centreOf, touches } from '#engine';
import { Views } from '#m/ui/Views';
import { HOUR } from '#m/uts/timeUnits';
import { openActivity } from '#s/m/activy/EntranceByType';
import { ConstItem } from '#s/m/bag/BagM';
import bag from '#s/m/bag/samples';
import { FORGE_TABS, ForgeTab } from '#s/m/eqpDev/kinds';
import forge from '#s/m/eqpDev/samples';
import { HeroTab } from '#s/m/hero/ids';
import pets from '#s/m/pet/samples';
import { countOf, secondsOf, setAttrs } from '#sandbox/services';
import { FORGE_ITEM, runeId } from '#table/eqpDev';
import { FEAST } from '#table/feast';
import { ITEM } from '#table/items';
import { PAID } from '#table/paidOffers';
import { RUSH } from '#table/rush';
import { SWORD_ITEM } from '#table/swordSoul';
import { WELFARE } from '#table/welfare';
import { type HeadlessGame, playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';

const PURSE = [ITEM.jade, ITEM.ingot, FORGE_ITEM.starStone, SWORD_ITEM.flux];
const activity = (actId: number) => () => openActivity(actId);

async function openMall(game: HeadlessGame): Promise<void> {
  await game.tap('ShopP');
  await game.tap(`goods${ITEM.goldPill}`);
}

async function openStarUp(game: HeadlessGame): Promise<void> {
  await game.tap('btn_Forge');
  for (let shown = 3; shown < ForgeTab.starUp; shown += 2) {
    await game.drag(`tabs/view/content/${shown - 1}`, -300, 0);
  }
  await game.tap({ text: FORGE_TABS[ForgeTab.starUp].name, within: 'tabs' });
}

async function openSynthesis(game: HeadlessGame): Promise<void> {
  await game.tap('btn_MainRole');
  await game.tap('Bt_QinXin');
  await game.tap({ text: '合成' });
}

async function openTrialBonus(game: HeadlessGame): Promise<void> {
  await game.tap('bFBen');
  for (const step of [{ text: '试炼' }, 'trial2/challenge', 'TstBat/bonus']) await game.tap(step);
}

test.each([
  { what: 'a free pack', open: activity(FEAST.gifts), tap: { text: '免费', within: 'buy' }, spares: ITEM.jade },
  { what: 'runes', open: forge.GodRne.open, tap: 'GodRne/combine', spares: runeId(3) },
  { what: 'herbs', open: bag.StickP.open, tap: 'StickP/bDo', spares: ITEM.herb },
  { what: 'a pet', open: pets.PetLvPg.open, tap: 'useAll', spares: ConstItem.ExpPill2 },
])('who goes on tapping spends nothing but what he has chosen: $what', async ({ open, tap, spares }) => {
  const game = await playHeadless({ veteran: 1, forged: 1, raisedPets: 1 });
  await open();
  await game.see(tap);
  const before = countOf(game.player, spares);
  await game.tapHurriedly(tap, 8, 1.2);
  expect(countOf(game.player, spares)).toBe(before);
});

test.each([
  { what: 'a popup with the goods behind it', open: openMall, tap: 'BtnBuy', cost: [40, 0, 0, 0] },
  {
    what: 'a pack that is sold out then',
    open: activity(FEAST.noon),
    tap: { text: '30', within: 'buy' },
    cost: [0, 30, 0, 0],
  },
  { what: 'other goods, once', open: activity(WELFARE.yearShop), tap: 'PFLB/refresh', cost: [10, 0, 0, 0] },
  {
    what: 'a pack until its last piece',
    open: activity(FEAST.gifts),
    tap: { text: '60', within: 'buy' },
    cost: [180, 0, 0, 0],
  },
  { what: 'a pack that is claimed then', open: activity(PAID.shopGifts), tap: { text: '60仙玉' }, cost: [60, 0, 0, 0] },
  { what: 'a special offer', open: activity(RUSH.offers), tap: { text: '200', within: 'buy' }, cost: [0, 400, 0, 0] },
  {
    what: 'the two souls that were chosen, not the next two',
    open: openSynthesis,
    tap: 'BtnComb',
    cost: [0, 0, 0, 10],
  },
  {
    what: 'a bonus, of which the next costs twice as much',
    open: openTrialBonus,
    tap: 'Coin4/buy',
    cost: [0, 10, 0, 0],
  },
  { what: 'pieces that are only put in', open: openStarUp, tap: { text: '一键放入' }, cost: [0, 0, 0, 0] },
])('impatient taps pay for what the first one meant: $what', async ({ open, tap, cost }) => {
  const game = await playHeadless({ veteran: 1, swords: 1 });
  await open(game);
  const held = () => PURSE.map((id) => countOf(game.player, id));
  const before = held();
  await game.tapHurriedly(tap, 5, 0.3);
  expect(held().map((left, at) => before[at] - left)).toEqual(cost);
});

const IMPATIENT_SECONDS = 0.3;

test('a list of prizes is emptied as fast as one can tap', async () => {
  const game = await playHeadless({ veteran: 1 });
  game.player.setNow(game.player.now() + 5 * HOUR * 1000);
  openActivity(WELFARE.online);
  const list = await game.see('OLRwd/content');
  await game.rest();
  const prizes = list.children.length;
  const place = centreOf(list.children[0].need('get'));
  await game.pause();
  for (let tap = 0; tap < prizes; tap++) {
    touches.tap(place);
    await game.pass(IMPATIENT_SECONDS);
  }
  expect(game.player.received(ProtoId.C2SGetTaskPrize_ID)).toHaveLength(prizes);
});

test('a level comes with every tap, although each takes other amounts', async () => {
  const game = await playHeadless({ veteran: 1, heroes: 1 });
  Views.HeroMn.Show(HeroTab.level);
  await game.tapHurriedly({ text: '升1级' }, 10, IMPATIENT_SECONDS);
  expect(game.player.received(ProtoId.C2SHeroLevelUp_ID)).toHaveLength(10);
});

test('whoever taps on where a window has gone opens nothing of the main screen behind it', async () => {
  const game = await playHeadless({ veteran: 1 });
  setAttrs(game.player, { Guard: secondsOf(game.player) + 3600 });
  await game.tap('Top1/headArea/head');
  await game.tap('GamAstBtn');
  await game.tapHurriedly('openBtn', 8, IMPATIENT_SECONDS);
  await game.see('LobAst');
  expect(game.shows('NewCht')).toBe(false);
});
