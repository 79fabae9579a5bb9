import { expect, test } from 'vitest';
import { centreOf, touches } from '#engine';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { weaken } from '#sandbox/features/domain/beast';
import { countDeed, Deed } from '#sandbox/features/domain/deeds';
import { altarAt, campAt, landOf, prayersOf, takeCell } from '#sandbox/features/domain/land';
import { fame, giveBuff, member, ownCamp } from '#sandbox/features/domain/member';
import { raid } from '#sandbox/features/domain/rivals';
import { attrs, CAST, countOf, isFighting, type Player, secondsOf } from '#sandbox/services';
import { FIELD, type HeadlessGame, playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { DOMAIN_ITEM, DomainBuff } from '../ids';
import { blockOf, cellOf } from '../main/domainMap';
import { GridType } from '../main/mapTiles';
import type { SYMap } from '../main/v/SYMap';
import { SyMapM } from '../SyMapM';
import { SYGuideM } from '../syGuide/SYGuideM';

const view = () => SyMapM.SYMap as SYMap;

/** By taps, from the lobby. */
async function enter(query: Record<string, string | number> = {}): Promise<HeadlessGame> {
  const game = await playHeadless({ veteran: 1, ...query });
  // On some days an activity reminds the player of its end.
  if (game.shows('windowFrameSmall/cancel')) await game.tap('windowFrameSmall/cancel');
  await game.tap({ text: '神域' });
  await game.tap('SYWelc/BtnGo');
  await game.until('the map', () => view()?.begin.isPlaying === true);
  await game.see('SyMenu');
  await game.pass(1);
  return game;
}

async function tapCell(game: HeadlessGame, block: number): Promise<void> {
  E.I.onE(EId.On_SYMap_MoveToGridPos, block);
  await game.pass(1.5);
  touches.tap(view().mapNode.toWorld(view().placeOf(SyMapM.I.getTlByIndex(block))));
  await game.pass(0.4);
}

/** Of the first grade, at which pets pray. */
function nearestAltar(player: Player): number {
  const land = landOf(player);
  const own = cellOf(land.at);
  const cells = Array.from({ length: land.map.width ** 2 }, (_, at) => ({
    x: at % land.map.width,
    y: Math.floor(at / land.map.width),
  }));
  const altars = cells.filter((cell) => land.map.typeAt(cell.x, cell.y) === GridType.Altar_1);
  const distance = (cell: { x: number; y: number }) => Math.hypot(cell.x - own.x, cell.y - own.y);
  return blockOf(altars.sort((a, b) => distance(a) - distance(b))[0]);
}

test('the domain opens between two stage fights, and none begins in there', async () => {
  const game = await playHeadless({ ...FIELD, veteran: 1 });
  if (game.shows('windowFrameSmall/cancel')) await game.tap('windowFrameSmall/cancel');
  await game.until('a stage fight', () => BtlCfg.I.isFight, 60);
  await game.until('its end', () => !BtlCfg.I.isFight && !RoleM.I.isFighting, 60);
  await game.tap({ text: '神域' });
  await game.tap('SYWelc/BtnGo');
  await game.until('the map', () => view()?.begin.isPlaying === true);
  const fights = game.player.received(ProtoId.C2SStageFight_ID).length;
  await game.pass(30);
  expect([isFighting(game.player), game.player.received(ProtoId.C2SStageFight_ID).length]).toEqual([false, fights]);
});

test('an altar is won, prayed at, emptied, lost to a raid and reported, all by taps', async () => {
  const game = await enter();
  const { player } = game;
  const altar = nearestAltar(player);
  takeCell(player, altar, 0, 0);
  const { x, y } = cellOf(altar);
  takeCell(player, blockOf({ x, y: y + 1 }), ownCamp(player), attrs(player).UserId);
  giveBuff(player, DomainBuff.thrifty);
  await tapCell(game, altar);
  await game.tap('SyOper/center');
  await game.see({ text: '圣物精华', within: 'SYAltr' });
  // Somebody else has just fought here.
  Object.assign(altarAt(landOf(player), altar), { wound: 0.4, healsAt: secondsOf(player) + 8 });
  await game.tap('SYAltr/BtnAttack');
  await game.until('the guard as it is', () => game.texts('SYAltr').some((text) => /^\d+:\d+:\d+$/.test(text)));
  await game.pass(9);
  await game.tap('SYAltr/BtnAttack');
  await game.until('the victory', () => campAt(landOf(player), altar) === ownCamp(player), 120);
  await game.see('AltrLv', 60);
  await game.tap({ text: '小火凤' });
  const costs = game.texts('AltrLv').filter((text) => text.startsWith('(行动值'));
  const points = member(player).points.value;
  await game.tap('AltrLv/BtnStart');
  await game.until('the prayer', () => prayersOf(player).some(({ block }) => block === altar));
  // No buff changes what a prayer costs.
  expect([points - member(player).points.value, costs]).toEqual([2, ['(行动值-2)']]);
  await game.gone('AltrLv');

  await game.pass(62);
  await game.tap('SyNoti/Gain');
  const held = countOf(player, DOMAIN_ITEM.essence);
  await game.tap('SYSTReward/btn');
  await game.until('the income', () => countOf(player, DOMAIN_ITEM.essence) > held);
  await game.tap({ text: '神坛信息' });
  await game.see({ text: '祈祷中' });
  await game.tap('btn_back');

  raid(player, altar);
  await game.see({ text: '0/2', within: 'SYMain' });
  await game.see('SyNoti/ZhanBao/RedDot', 3);
  await game.tap('SyNoti/ZhanBao');
  await game.tap({ text: '失守', within: 'SYRept' });
  await game.see('SYRtDt');
  touches.tap({ x: 360, y: 40 });
  await game.gone('SYRtDt');
  await game.pass(1);
  expect(game.shows('PInfUI'), 'the enemy, whom nobody has asked for').toBe(false);
  await game.tap({ text: '失守', within: 'SYRept' });
  await game.tap({ text: '查看神坛' });
  await game.gone('SYRept');
  expect(member(player).reports.map(({ IsRead }) => IsRead)).toEqual([1]);
});

test('the tasks of a god position are claimed, and the next one is celebrated', async () => {
  const game = await enter();
  const { player } = game;
  for (const deed of [Deed.land, Deed.prayer, Deed.effort]) countDeed(player, deed, 99);
  await game.tap('img_btn_shenwei');
  for (let task = 0; task < 3; task++) await game.tap({ text: '领取', within: 'WinFrm' });
  await game.see('SWTS');
  expect([member(player).position, game.texts('SWTS')]).toEqual([2, expect.arrayContaining(['100', '120', '天将'])]);
  // What was done beyond the old tasks counts for the new ones.
  expect(game.texts('WinFrm')).toEqual(expect.arrayContaining(['10/10', '2/2', '60/60']));
});

test('the main task leads the hand through its windows to the prize', async () => {
  const game = await enter();
  const { player } = game;
  await game.tap(centreOf(game.find('SyMenu/jt')!));
  for (const [task, steps] of [
    [8, 3],
    [11, 2],
    [12, 4],
    [14, 3],
    [15, 3],
  ] as const) {
    for (let at = 0; at < 40 && !game.shows({ text: nameOfTask[task] }); at++) {
      for (const deed of [Deed.land, Deed.altar, Deed.prayer, Deed.effort, 99]) countDeed(player, deed, 200);
      await game.tap('SYTask');
    }
    await game.tap('SYTask');
    for (let step = 0; step < steps; step++) {
      await game.until('the hand', () => game.shows('SYGuideUI/pointer'));
      await game.pass(0.5);
      await game.pause();
      touches.tap(centreOf(SYGuideM.I.shown!.T_Node!));
      await game.pass(0.8);
    }
    // The last one leads out of the domain.
    if (task === 15) {
      await game.tap('BtnExit', 60);
      await game.tap({ text: '确定' });
    }
    await game.see({ text: '(完成)' }, 60);
  }
});
const nameOfTask = { 8: '查看小地图', 11: '查看赛季任务', 12: '查看排行榜', 14: '查看神域活动', 15: '参观神域殿堂' };

test('the camp beast is attacked from its panel, a box is opened, and the damage is ranked', async () => {
  const game = await enter({ now: '2025-06-15T10:05' });
  const { player } = game;
  const beast = SyMapM.I.beast.getCampBossGridInfo()!;
  await tapCell(game, beast.index);
  await game.see('SYSHSS');
  const held = countOf(player, DOMAIN_ITEM.essence);
  await game.tap('SYSHSS/BtnAttack');
  await game.until('the damage', () => SyMapM.I.beast.getMyBossHurt() > 0, 120);
  await game.see('SYSHSS', 60);
  weaken(player, 70);
  await game.tap('SYSHSS/dian0/baoxiang');
  await game.until('the box, and what the panel shows for an attack', () => {
    return countOf(player, DOMAIN_ITEM.essence) === held + 100 + 30;
  });
  await game.tap('SYSHSS/BtnSee');
  await game.see({ text: attrs(player).Nick, within: 'SYHmRk' });
});

test('the own city, the rankings, the guide book and the buffs are read from the map', async () => {
  const game = await enter();
  const { player } = game;
  await game.tap('backCity');
  const city = view().city_grid_info!;
  await tapCell(game, city.index);
  // The master of the sect leads the list.
  await game.see({ text: CAST[0].Nick, within: 'SYZYZC' });
  await game.tap('btn_back');

  await game.tap('img_btn_paihang');
  await game.see({ text: '凌波仙子', within: 'SYRankP' });
  await game.tap({ text: '阵营', within: 'SYRankP' });
  await game.see({ text: '我的阵营战功' });
  await game.tap({ text: '圣物精华榜' });
  await game.see({ text: '我的圣物精华' });
  await game.tap('btn_back');

  await game.tap('img_btn_shenyuzn');
  const held = countOf(player, DOMAIN_ITEM.essence);
  await game.tap({ text: '领取', within: 'SYGuid' });
  await game.until('the reward', () => countOf(player, DOMAIN_ITEM.essence) === held + 50);
  await game.tap({ text: '内域', within: 'SYGuid' });
  await game.tap({ text: '领取', within: 'SYGuid' });
  await game.tap('btn_back');

  giveBuff(player, DomainBuff.thrifty);
  await game.tap('SYBuff');
  await game.see({ text: '事半功倍', within: 'SYBFLs' });
  player.setNow(player.now() + 2 * 3600 * 1000);
  await game.gone({ text: '事半功倍', within: 'SYBFLs' });
});

test('the column folds into its first button; after the settlement a ranking pays its reward', async () => {
  const game = await enter({ now: '2025-06-21T22:30' });
  const { player } = game;
  await game.see('KngBrn');
  await game.gone('KngBrn');
  const fold = async () => {
    await game.pause();
    touches.tap(centreOf(game.find('SyMenu/jt')!));
  };
  await fold();
  await game.gone('SyMenu/img_btn_paihang');
  await fold();
  fame(player).merit = 1_000_000;
  await game.tap('img_btn_paihang');
  const held = countOf(player, DOMAIN_ITEM.essence);
  await game.tap({ text: '领取', within: 'SYRankP' });
  await game.until('the reward', () => countOf(player, DOMAIN_ITEM.essence) > held);
  await game.see({ text: '1', within: 'SYRankP/labelRnk' });
});
