import { expect, test } from 'vitest';
import { DAY } from '#m/uts/timeUnits';
import { MailM } from '#s/m/mail/MailM';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { attrs, GROUP } from '#sandbox/services';
import { PAID } from '#table/paidOffers';
import { playHeadless } from '#tests/support/headless';
import { CardBadge, CardNo } from './ids';
import { PgM } from './PgM';

test('all three cards are bought and pay, and growth rewards wait for the life card', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-11T23:59' });
  const role = attrs(game.player);
  const jade = role.Coin3;
  await game.tap('cards');
  await game.tap('PgWeek/buy');
  await game.see({ text: '周卡剩余06天' });
  await game.until('the badge', () => RDM.I.isRed(CardBadge.Pg_Entry));
  await game.tap('PgWeek/get');
  await game.tap({ text: '月卡' });
  await game.tap('PgMont/buy');
  await game.tap('PgMont/get');
  expect(role.Coin3).toBe(jade + 120 + 100 + 300 + 200 + 60);
  await game.until('the badge to go out', () => !RDM.I.isRed(CardBadge.Pg_Entry));
  await game.tap({ text: '主角光环' });
  await game.tap('growth40/get');
  await game.see({ text: '购买主角光环，即可领取成长奖励' });
  await game.tap('PgRole/buy');
  await game.tap('PrfCIt/get');
  await game.pass(2);
  expect([CardBadge.Pg_LifeDay, RId.Pg_RoleLabel].map((id) => RDM.I.isRed(id))).toEqual([false, true]);
  const before = role.Coin3;
  await game.tap('growth40/get');
  expect(role.Coin3).toBeGreaterThan(before);

  await game.until('the second day', () => RDM.I.isRed(RId.Pg_WeekLabel), 70);
  expect(PgM.I.getWOrMPrizeT(CardNo.week).map(({ day }) => day)).toEqual([2, 3, 4, 5, 6, 7, 1]);
});

test('the week card of the iOS store brings each day what its page promises', async () => {
  const game = await playHeadless({ veteran: 1, shell: 'ios', iap: 1, cardDays: 1 });
  const jade = attrs(game.player).Coin3;
  await game.tap('cards');
  await game.see({ text: '每日可领', within: 'PgWeek' });
  expect(game.texts('PgWeek')).toEqual(expect.arrayContaining(['每日可领', '120', '仙玉']));
  await game.tap('PgWeek/get');
  expect(attrs(game.player).Coin3).toBe(jade + 120);
});

test('a week card that has run out loses its tab; the advertisement leads to a new month card', async () => {
  const game = await playHeadless({ veteran: 1, cardDays: 31 });
  await game.tap(`act${GROUP.more}`);
  await game.tap(`act${PAID.cards}`);
  await game.see('MonCar/Price5');
  expect(game.shows('MonCar/Price1')).toBe(false);
  await game.tap({ text: '主角光环' });
  await game.tap('MonCar/BtnBuy');
  await game.see('Rechrg');
  await game.visit({ veteran: 1 });
  await game.tap('cards');
  await game.tap({ text: '月卡' });
  await game.tap('PgMont/buy');
  await game.see({ text: '月卡剩余29天' });
  expect(game.shows({ text: '周卡' })).toBe(false);
});

test('the life card pays also for the days away', async () => {
  const game = await playHeadless({ level: 60 });
  await game.tap('cards');
  await game.tap({ text: '主角光环' });
  await game.tap('PgRole/buy');
  await game.tap('PrfCIt/get');
  game.player.drop();
  game.player.setNow(game.player.now() + 4 * DAY * 1000);
  await game.visit();
  await game.inGame();
  const letters = () => MailM.I.list().filter(({ Title }) => Title === '主角光环每日奖励');
  await game.until('a letter for each day away', () => letters().length === 3);
});
