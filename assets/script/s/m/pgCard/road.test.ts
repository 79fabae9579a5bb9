import { expect, test } from 'vitest';
import { DAY } from '#m/uts/timeUnits';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { attrs, GROUP } from '#sandbox/services';
import { PAID } from '#table/paidOffers';
import { playHeadless } from '#tests/support/headless';
import { CardBadge, CardNo } from './ids';
import { PgM } from './PgM';

test('all three cards are bought and pay, and growth rewards wait for the life card', async () => {
  const game = await playHeadless({ veteran: 1 });
  const role = attrs(game.player);
  const jade = role.Coin3;
  await game.tap('cards');
  await game.tap('PgWeek/buy');
  await game.see({ text: '周卡剩余06天' });
  expect(RDM.I.isRed(CardBadge.Pg_Entry)).toBe(true);
  await game.tap('PgWeek/get');
  await game.tap({ text: '月卡' });
  await game.tap('PgMont/buy');
  await game.tap('PgMont/get');
  expect(role.Coin3).toBe(jade + 120 + 100 + 300 + 200 + 60);
  expect(RDM.I.isRed(CardBadge.Pg_Entry)).toBe(false);
  await game.tap({ text: '主角光环' });
  await game.tap('LifCIt/get');
  await game.see({ text: '购买主角光环，即可领取成长奖励' });
  await game.tap('PgRole/buy');
  await game.tap('PrfCIt/get');
  expect(RDM.I.isRed(RId.Pg_RoleLabel)).toBe(true);
  const before = role.Coin3;
  await game.tap('LifCIt/get');
  expect(role.Coin3).toBeGreaterThan(before);

  game.player.setNow(game.player.now() + DAY * 1000);
  await game.until('the second day', () => RDM.I.isRed(RId.Pg_WeekLabel));
  expect(PgM.I.getWOrMPrizeT(CardNo.week).map(({ day }) => day)).toEqual([2, 3, 4, 5, 6, 7, 1]);
});

test('a week card that has run out loses its tab; the advertisement leads to a new month card', async () => {
  const game = await playHeadless({ veteran: 1, cardDays: 31 });
  await game.tap(`act${GROUP.more}`);
  await game.tap(`act${PAID.cards}`);
  await game.see('MonCar/Price5');
  expect(game.shows('MonCar/Price1')).toBe(false);
  await game.tap({ text: '至尊卡' });
  await game.tap('MonCar/BtnBuy');
  await game.tap('Rechrg/cards');
  await game.tap('PgMont/buy');
  await game.see({ text: '月卡剩余29天' });
  expect(game.shows({ text: '周卡' })).toBe(false);
});
