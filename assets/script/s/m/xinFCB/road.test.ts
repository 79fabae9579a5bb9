import { expect, test } from 'vitest';
import type { Node } from '#engine';
import { Views } from '#m/ui/Views';
import { FuncType } from '#s/m/grade/FuncType';
import { countOf, grant, type Player } from '#sandbox/services';
import { GRADE_ITEM } from '#table/grade';
import { ITEM } from '#table/items';
import { RUSH, RUSHES, WHEEL_TICKET } from '#table/rush';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { RushM } from './RushM';
import { RushN } from './RushN';

const WING_RUSH = 51_301;
const toLevel = (player: Player, level: number) =>
  player.world.features.find(({ commands }) => commands?.setgrade)?.commands?.setgrade(player, FuncType.Wing, level, 5);

async function openTab(actId: number) {
  const game = await playHeadless({ veteran: 1 });
  await game.tap('ActCbB/rush');
  await game.tap(`tab${actId}`);
  return game;
}

test('raising the line brings the bubble, a place, and at midnight the result and the next rush', async () => {
  const game = await playHeadless({ veteran: 1 });
  await game.see('ActCbB/rush');
  toLevel(game.player, 6);
  RushN.I.CActRank(WING_RUSH);
  await game.see('qipao');
  const bubble = game.find('qipao') as Node;
  expect(game.texts('qipao').join()).toMatch(/您还差\d+战力超过第\d+名/);
  await game.tap('qipao');
  await game.until('a place', () => RushM.I.gBaseInf(WING_RUSH).r > 0);
  await game.tap('listBtn');
  await game.see({ text: '羽翼战力达到2000可上榜' });
  await game.tap('btn_close');
  await game.tap('yesterdayRk');
  await game.see({ text: '2025年06月10日光武冲榜排名截止' });
  await game.tap('btn_close');

  // As it hangs there for whoever has not tapped it.
  bubble.active = true;
  const place = RushM.I.gBaseInf(WING_RUSH).r;
  game.player.setNow(Date.parse('2025-06-11T23:59:55+08:00'));
  await game.see({ text: '2025年06月11日羽翼冲榜排名截止' });
  expect(game.texts('CBRkOv/rankLb')).toEqual([String(place)]);
  await game.until('the next rush', () => game.texts('ActCbB').includes('法宝榜'));
  expect(bubble.active).toBe(false);
});

test('the turntable holds its prizes until the light stops, and draws again from the popup', async () => {
  const game = await openTab(RUSH.wheel);
  const claims = () => game.player.received(ProtoId.C2SGetBattlePrize_ID).length;
  const before = claims();
  await game.tap('btnXB1');
  await game.tap('btnXB10');
  await game.see({ text: '正在抽奖，请稍后...' });
  expect([countOf(game.player, WHEEL_TICKET), claims()]).toEqual([59, before]);
  await game.tap('Reward1/btnXB10');
  await game.until('the second result', () => claims() === before + 2);
  expect(countOf(game.player, WHEEL_TICKET)).toBe(49);
  Views.Reward1.of(game.find('Reward1') as Node)?.dismiss();
  await game.see({ text: '110/300' });

  await game.tap('MyRecord');
  await game.until('the log', () => game.texts('FndRcd').some((line) => line.includes('天降鸿福')));
  await game.tap('btn_close');
  await game.tap('GLYL');
  await game.see({ text: '1%' });
  await game.tap('btn_close');
  await game.tap('TabGearBtn');
  const ingots = countOf(game.player, ITEM.ingot);
  await game.tap({ text: '领取' });
  await game.until('the gear', () => countOf(game.player, ITEM.ingot) > ingots);
});

test('offers and gifts are bought, and a recharge tier is claimed', async () => {
  const game = await openTab(RUSH.offers);
  const books = countOf(game.player, GRADE_ITEM.skillBook);
  await game.tap({ text: '20', within: 'buy' });
  await game.until('the offer', () => countOf(game.player, GRADE_ITEM.skillBook) === books + 5);
  await game.tap(`tab${RUSH.gifts}`);
  await game.pass(1);
  await game.tap({ text: '6元' });
  await game.until('the gift', () => countOf(game.player, WHEEL_TICKET) === 65);
  await game.tap(`tab${RUSH.recharge}`);
  await game.tap({ text: '领取' });
  await game.see({ text: '领取成功' });
  expect(countOf(game.player, WHEEL_TICKET)).toBe(67);
});

test('a rush that ended while the player was away tells its result at the login, and mails its prize', async () => {
  const game = await playHeadless({ veteran: 1 });
  toLevel(game.player, 6);
  await game.visit({ veteran: 1, now: '2025-06-12T08:00' });
  await game.see({ text: '2025年06月11日羽翼冲榜排名截止' });
  expect(JSON.stringify(game.player.frames)).toContain('羽翼冲榜奖励');
});

test('a score rush counts the stones that raising its line takes', async () => {
  const { id, stone } = RUSHES.find(({ byScore }) => byScore)!;
  const game = await playHeadless({ veteran: 1, now: '2025-06-12T12:00' });
  grant(game.player, { IId: stone, N: 100 });
  const held = countOf(game.player, stone);
  await game.tap('ActCbB/rush');
  await game.tap('CBRkMn/btnUp');
  await game.tap('btn_Auto');
  await game.pass(1);
  await game.tap('btn_back');
  if (!game.shows('CBRkMn')) await game.tap('ActCbB/rush');
  await game.see(`tab${id}`);
  const spent = held - countOf(game.player, stone);
  expect(spent).toBeGreaterThan(0);
  await game.see({ text: `${10 * spent}`, within: 'batMyV' });
});

test('a prize that is not on the ring is shown at once, and so is any with the animation skipped', async () => {
  const game = await openTab(RUSH.wheel);
  game.player.faults.silent = true;
  await game.tap('btnXB1');
  game.player.faults.silent = false;
  // Its light runs, and no text tells of a prize that came before the reply.
  const prize = { IId: ITEM.lotus, N: 3 };
  grant(game.player, [prize]);
  const drawn = { ActId: RUSH.wheel, Prize: [{ ItemId: prize.IId, ItemNum: prize.N }] };
  game.player.send(ProtoId.S2CActTurntabDraw_ID, { ...drawn, SortId: 8 });
  await game.pass(1);
  expect(game.texts('tipsUI').join()).not.toContain('获得');
  game.player.send(ProtoId.S2CActTurntabDraw_ID, { ...drawn, SortId: 99 });
  await game.see('Reward1', 2);
  Views.Reward1.of(game.find('Reward1') as Node)?.dismiss();
  await game.gone('Reward1');
  await game.tap('CBTurn/jumpAni');
  await game.tap('btnXB1');
  await game.see('Reward1', 2);
});
