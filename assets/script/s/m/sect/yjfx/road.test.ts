import { expect, test } from 'vitest';
import { getDateToMs } from '#m/uts/calendar';
import { MailM } from '#s/m/mail/MailM';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { countOf } from '#sandbox/services';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { YJFXM } from './YJFXM';
import { YJFXN } from './YJFXN';

type Game = Awaited<ReturnType<typeof playHeadless>>;

const setClock = (game: Game, time: string, day = 3) => game.player.setNow(getDateToMs(`2025-6-${day} ${time}`));
const own = () => YJFXM.I.ownMatch();

async function enter(game: Game): Promise<void> {
  for (const target of ['btn_Sect', 'b_ZZ', { text: '御剑飞行' }, 'YjfxMn/go', 'btnDJ']) await game.tap(target);
  await game.gone('btnDJ');
}

test('a member boards, channels, uses all props, meets a boss, and has the result of each race', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-03T20:08' });
  await enter(game);
  const herbs = countOf(game.player, ITEM.herb);
  const speed = YJFXM.I.dengJianInfo!.Speed;
  await game.tap('btnYG');
  await game.tap('YjYunG/channel');
  await game.see({ text: '已运功' });
  expect(countOf(game.player, ITEM.herb)).toBe(herbs - 10);
  expect(YJFXM.I.dengJianInfo!.Speed).toBeGreaterThan(speed);
  await game.tap('btn_close');

  setClock(game, '20:10:00');
  await game.see('btnHuDun');
  await game.pass(6);
  await game.tap('btnHuDun');
  await game.tap('YJCptNode/use');
  await game.until('the shield is up', () => own()!.HuDunTimes > 0);
  await game.tap('btnQiangHua');
  await game.tap('YJCptNode/use');
  await game.until('it flies faster', () => own()!.QiangHuaTimes > 0);
  const rivals = () => YJFXM.I.matchData!.ShowMatchInfo.filter((sect) => sect !== own());
  await game.tap('btnZhangQi');
  await game.tap('YJCptNode/BtnAttack');
  await game.until('a rival is slowed', () => rivals().some(({ ZhangQiTimes }) => ZhangQiTimes > 0));
  await game.tap('btnYuJian');
  await game.tap('YJCptNode/BtnAttack');
  await game.until('a rival is struck', () => rivals().some(({ Durable }) => Durable < 100));
  await game.tap('bufClose');

  const ranks = new Set<number>();
  await game.until('a boss is met', () => Boolean(ranks.add(own()!.Rank)) && game.shows('YjBoss/panel'), 120);
  // Whoever comes back to it is told of the boss before its panel is there.
  await game.tap('leave');
  YJFXN.I.enter();
  await game.see('YjBoss/panel');
  expect(game.texts('YjBoss').join()).toContain('减缓飞剑');
  for (let minute = 12; minute < 14; minute++) {
    setClock(game, `20:${minute}:30`);
    await game.until('news come', () => Boolean(ranks.add(own()!.Rank)), 4);
    await game.pass(4);
  }
  expect(ranks.size).toBeGreaterThan(1);

  const pills = countOf(game.player, ITEM.purplePill);
  setClock(game, '20:18:00');
  await game.see('YjRslt');
  expect(game.texts('YjRslt').join()).toContain('飞完全程');
  expect(countOf(game.player, ITEM.purplePill)).toBe(pills + 5);
  await game.tap('closeNd');
  await game.see('btn_Sect');
  expect(game.player.received(ProtoId.C2SYJFXLeave_ID)).toHaveLength(2);

  // The others still fly.
  for (const target of ['btn_Sect', 'b_ZZ', { text: '御剑飞行' }, 'YjfxMn/go']) await game.tap(target);
  await game.see('btnHuDun');
  ShenYM.I.enterShenYu();
  await game.gone('Yjfx', 60);
  ShenYM.I.sureExitShenYu();
  await game.see('btn_Sect', 60);

  setClock(game, '20:08:00', 10);
  await game.pass(3);
  expect(YJFXM.I.dengJianInfo, 'the last crew').toBeNull();
  await enter(game);
  setClock(game, '20:10:00', 10);
  await game.see('btnHuDun');
  setClock(game, '20:18:00', 10);
  await game.see('YjRslt');
});

test('whoever only looks on has his share of the prizes, too', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-03T20:12' });
  for (const target of ['btn_Sect', 'b_ZZ', { text: '御剑飞行' }, 'YjfxMn/go']) await game.tap(target);
  const pills = countOf(game.player, ITEM.purplePill);
  setClock(game, '20:18:00');
  await game.see({ text: '您可获得', within: 'YjRslt' });
  expect(countOf(game.player, ITEM.purplePill)).toBeGreaterThan(pills);
});

test('a login leads back to the race, whose end settles a sword that is still on its way', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-03T20:19:40', race: 'late' });
  const pills = countOf(game.player, ITEM.purplePill);
  await game.see('YjRslt', 60);
  expect(game.texts('YjRslt').join()).toContain('未飞完全程');
  expect(countOf(game.player, ITEM.purplePill)).toBe(pills);
  await game.tap('toRkBtn');
  await game.see({ text: '您已报名', within: 'YjRank' });
  expect([game.shows('Yjfx'), YJFXM.I.isInside]).toEqual([false, false]);
});

test('whoever was cut off finds a letter, and does not stand on the course a week later', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-03T20:12', race: 'aboard' });
  await game.see('btnHuDun');
  game.player.drop();
  setClock(game, '20:08:00', 10);
  await game.visit({});
  await game.inGame();
  expect(MailM.I.list().filter(({ Title }) => Title === '御剑飞行奖励')).toHaveLength(1);
  expect([game.shows('Yjfx'), YJFXM.I.isInside]).toEqual([false, false]);
});
