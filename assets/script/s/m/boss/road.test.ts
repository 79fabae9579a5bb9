import { expect, test } from 'vitest';
import { BosCfg, WorldBossState } from '#m/cfg/BosCfg';
import { MapID } from '#m/cfg/mapKinds';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { RDM } from '#s/m/redDot/RDM';
import { SetM } from '#s/m/set/SetM';
import type { Boss } from '#sandbox/features/boss/bosses';
import { attrs, countOf, healthOf, pay, sceneOf, secondsOf, sendToMap, setAttrs, whereIs } from '#sandbox/services';
import { Cfg_Boss_Home } from '#table/bossLairs';
import { ITEM } from '#table/items';
import { FIELD, playHeadless } from '#tests/support/headless';
import { Msg, ProtoId } from '#types/proto';
import { BossM } from './BossM';
import { BossN } from './BossN';
import { BossBadge, BossFn } from './ids';

type Game = Awaited<ReturnType<typeof playHeadless>>;

const at = (time: string, more = {}) => playHeadless({ veteran: 1, now: `2025-06-11T${time}`, ...more });
const scene = (game: Game) => sceneOf(game.player)!;

async function enterWorldBoss(game: Game): Promise<void> {
  await game.tap('bBoss');
  await game.tap({ text: '跨服首领' });
  await game.tap({ text: '世界首领' });
  await game.tap('WrdBos/enter');
  await game.see('exitBtn');
}

/** Until the server has settled it. */
async function fightOnce(game: Game, target: string): Promise<void> {
  await game.tap(target);
  await game.until('the fight', () => RoleM.I.isFighting);
  await game.until('its end', () => !RoleM.I.isFighting, 120);
  await game.pass(1);
}

test.each([
  ['个人首领', ITEM.silver, 5000, '4转开启'],
  ['VIP首领', ITEM.ingot, 50, 'VIP5开启'],
])('%s: a boss is fought, then swept, and is spent for the day', async (tab, item, amount, lock) => {
  const game = await playHeadless({ veteran: 1 });
  const before = countOf(game.player, item);
  // The battle scene arrives after the lobby.
  await game.pass(5);
  await game.tap('bBoss');
  await game.tap({ text: tab, within: 'subTabs' });
  await fightOnce(game, 'boss1/BtnChall');
  await game.tap('btnGet');
  await game.see({ text: '剩余次数：1', within: 'boss1' });
  await game.tap('boss1/BtnSweep');
  expect(countOf(game.player, item)).toBe(before + 2 * amount);
  await game.drag('PBoss/list', 0, -500);
  await game.see({ text: '明日再来' });
  await game.see({ text: lock });
  setAttrs(game.player, { Level: 10_010_100, Reborn: 10, VipLevel: 10 });
  await game.gone({ text: lock });
});

test('a finger that goes on tapping after the last sweep does not fight the boss that has moved up', async () => {
  const game = await playHeadless({ veteran: 1 });
  await game.pass(5);
  await game.tap('bBoss');
  await fightOnce(game, 'boss1/BtnChall');
  await game.tap('btnGet');
  await game.tapHurriedly('boss1/BtnSweep', 6, 0.25);
  await game.pass(1);
  expect([game.player.received(ProtoId.C2SBossPersonalSweep_ID).length, RoleM.I.isFighting]).toEqual([1, false]);
});

test('the badge of a personal boss comes back with it, though no message tells', async () => {
  const game = await playHeadless({ veteran: 1 });
  const NT = secondsOf(game.player) + 20;
  const Items = Object.values(BossM.I.bossPI).map((boss) => ({ ...boss, NT }));
  const isLit = () => RDM.I.isRed(BossBadge.Boss_Personal);
  await game.until('the badge', isLit);
  game.player.send(ProtoId.S2CBossPersonalInfo_ID, { Items });
  await game.until('no badge', () => !isLit(), 10);
  await game.until('the badge again', isLit);
});

test('the world boss is awaited, fought with a bonus, pays a goal, and its scene closes', async () => {
  const game = await at('18:19:30');
  const { mapId } = whereIs(game.player);
  await enterWorldBoss(game);
  await game.see({ text: '世界BOSS入侵倒计时' });
  const ingots = countOf(game.player, ITEM.ingot);
  await game.tap('NodeInspire');
  await game.tap('withIngots');
  await game.see({ text: '攻击+10%', within: 'NodeInspire' });
  expect(countOf(game.player, ITEM.ingot)).toBe(ingots - 50);
  await game.tap('btn_close');

  await game.see('BatSuc', 120);
  // The next fight would begin at once.
  E.I.onE(EId.On_Click_Ground, true);
  await game.tap('btnGet');
  expect(BossM.I.wbInfo?.Hp).toBe(healthOf(scene(game).foes[0]));
  const silver = countOf(game.player, ITEM.silver);
  await game.tap('FgtRwd/btn_rwd');
  await game.see({ text: '1/3' });
  expect(countOf(game.player, ITEM.silver)).toBe(silver + 20_000);

  await game.tap('cureBtn');
  await game.tap('CureMb/cure');
  expect(scene(game).role.health).toBe(1);
  await game.tap('btn_close');

  game.player.setNow(Date.parse('2025-06-11T18:49:58+08:00'));
  await game.see({ text: '场景关闭倒计时' });
  await game.see({ text: '世界首领活动已结束，场景已关闭' }, 90);
  await game.see('WrdBos/closed');
  await game.tap({ text: '确定' });
  await game.tap('goals');
  await game.see({ text: '1/1', within: 'TagRwd' });
  expect(whereIs(game.player).mapId).toBe(mapId);
});

test('from the field, too, the role fights the world boss by itself on each visit', async () => {
  const game = await at('18:36', { map: '' });
  for (const _visit of ['first', 'second']) {
    BossN.I.c2sJA();
    await game.see('BatSuc', 60);
    // As a tap on the ground does.
    E.I.onE(EId.On_Click_Ground, true);
    await game.tap('btnGet');
    await game.tap('exitBtn');
    await game.tap({ text: '确定' });
    await game.gone('exitBtn');
  }
});

test('the shield is broken, the dice are thrown, and the owner who slays the boss is paid', async () => {
  const game = await at('18:36');
  await enterWorldBoss(game);
  await game.tap('atFgt');
  await game.see('BosBlg/shield');
  const [boss] = scene(game).foes;
  while (boss.shield?.left) {
    await fightOnce(game, 'bossHead');
    await game.tap('btnGet');
  }
  await game.tap('bossHead');
  await game.see('LobFgt/rank');
  expect(game.texts('LobFgt/rank')[1], 'what he has dealt before').not.toBe('暂无');
  await game.tap('btnGet', 120);
  await game.tap('roll');
  expect(BossM.I.wbShield.MyPoints).toBeGreaterThan(0);

  const fires = countOf(game.player, ITEM.trueFire);
  boss.wounds = boss.fighter.hp - 1;
  (boss as Boss).ownerId = attrs(game.player).UserId;
  await game.see({ text: '场景关闭倒计时' }, 60);
  expect(countOf(game.player, ITEM.trueFire)).toBe(fires + 1);
  await game.tap('FgtRwd/btn_rwd');
  await game.tap('exitBtn');
  await game.tap({ text: '确定' });
  await game.see('WrdBos/closed');
  await game.tap('goals');
  await game.see('goal2/btn_rec');
  expect(game.shows('goal1/btn_rec')).toBe(false);
});

test("the shield's panel goes with a boss that leaves unbroken", async () => {
  const game = await at('18:36');
  await enterWorldBoss(game);
  await game.tap('atFgt');
  await game.see('autoDice');
  game.player.setNow(Date.parse('2025-06-11T18:50:00+08:00'));
  await game.see({ text: '场景关闭倒计时' });
  await game.gone('autoDice', 3);
});

test('a weak owner loses the boss to the role; a strong one kills it and becomes its enemy', async () => {
  const game = await at('18:21');
  await enterWorldBoss(game);
  await game.tap('atFgt');
  const { foes, members, role } = scene(game);
  const weak = members[1];
  const strong = members.at(-1)!;
  const give = (ownerId: number) => {
    Object.assign(foes[0], { ownerId });
    scene(game).heal(role);
  };
  give(weak.id);
  weak.health = 0.01;
  await fightOnce(game, 'btn_pvp');
  expect(BossM.I.wbOwner.UserId).toBe(role.id);

  give(strong.id);
  role.health = 0.01;
  await fightOnce(game, 'btn_pvp');
  await game.tap('cureBtn');
  await game.see({ text: '你已阵亡，请先复活' });
  await game.tap('enemies');
  await game.until('the record', () => game.texts('Enemy').join().includes(`${strong.who?.Nick}击杀`));
  await game.tap('btn_close');
  const ingots = countOf(game.player, ITEM.ingot);
  await game.tap('BRev');
  await game.gone('NodeAlive');
  expect([role.health, countOf(game.player, ITEM.ingot)]).toEqual([1, ingots - 20]);
});

test('an inspired role is inspired again when the bonus ends, not before its first and not in another scene', async () => {
  const game = await at('18:16', { map: MapID.WBos });
  const ingots = countOf(game.player, ITEM.ingot);
  const spent = () => ingots - countOf(game.player, ITEM.ingot);
  await game.tap('NodeInspire');
  await game.tap('autoInspire');
  await game.pass(3);
  expect(spent()).toBe(0);
  await game.tap('withIngots');
  expect(spent()).toBe(50);
  game.player.setNow(game.player.now() + 601_000);
  await game.until('the next inspiration', () => spent() === 100, 60);
  await game.tap('btn_close');
  sendToMap(game.player, Cfg_Boss_Home[0].MapId);
  await game.see({ text: '攻击+0%', within: 'NodeInspire' });
  await game.pass(3);
  expect(spent()).toBe(100);
});

test('automatic inspiring and curing ask once while the reply is due, and stop at a refusal', async () => {
  const game = await at('18:16', { map: MapID.WBos });
  await game.tap('cureBtn');
  await game.tap('autoCure');
  await game.tap('btn_close');
  await game.tap('NodeInspire');
  await game.tap('withIngots');
  pay(game.player, { IId: ITEM.ingot, N: countOf(game.player, ITEM.ingot) });
  await game.tap('autoInspire');
  game.player.setNow(game.player.now() + 601_000);
  await game.pass(1);
  scene(game).role.health = 0.3;
  scene(game).invite({ ...scene(game).members[1].who!, UserId: 1 });
  const asked = () =>
    [ProtoId.C2SBossInspireBuy_ID, ProtoId.C2STreatPlayer_ID].map((id) => game.player.received(id).length);
  // Neither is asked for during a fight.
  await game.until('both requests', () => `${asked()}` === '2,1', 90);
  await game.pass(10);
  expect(asked()).toEqual([2, 1]);
});

test('the prompt of the automatic challenge enters by itself', async () => {
  const game = await at('18:14:50', { bossAuto: 1 });
  await game.see('RcdTip');
  await game.see('exitBtn');
  expect(whereIs(game.player).mapId).toBe(MapID.WBos);
});

test('a double tap buys one challenge over a slow line', async () => {
  const game = await playHeadless({ veteran: 1 });
  const ingots = countOf(game.player, ITEM.ingot);
  await game.tap('bBoss');
  await game.tap({ text: '多人首领' });
  await game.tap('addBtn');
  game.player.faults.delayMs = 300;
  await game.tapHurriedly({ text: '确定' }, 2, 0.1);
  await game.until('the reply', () => !BossN.I.isAsking(ProtoId.C2SMultiBossBuyTimes_ID));
  expect(game.texts('MsgBox').join(), 'the next purchase has its price').toContain('是否花费75元宝');
  expect(countOf(game.player, ITEM.ingot)).toBe(ingots - 50);
});

test('hosting enters the world boss, fights it, and moves on when the scene closes', async () => {
  const game = await at('18:48:30', FIELD);
  setAttrs(game.player, { Guard: secondsOf(game.player) + 3600 });
  SetM.I.tasks.setSevGamAstcfg([new Msg.GamAstTask({ Id: 102, FuncId: BossFn.world })]);
  await game.tap('ActPsh13/btn_close');
  await game.tap('Top1/headArea/head');
  await game.tap('GamAstBtn');
  await game.tap('openBtn');
  await game.until('a fight with it', () => BossM.I.WldFTimes > 0, 90);
  await game.until('the next task', () => BosCfg.I.wbActS === WorldBossState.close, 180);
  await game.pass(1);
  expect(game.player.received(ProtoId.C2SGetHelperNext_ID)).not.toHaveLength(0);
});

test('the drop tab pins the best finds', async () => {
  const game = await playHeadless({ veteran: 1 });
  await game.tap('bBoss');
  await game.drag('WinFrm/foot/tabs', -400, 0);
  await game.tap({ text: '掉落记录' });
  await game.see('upImg');
  expect(game.texts('ItmDrp').filter((text) => /三昧真火|九品莲台/.test(text))).toHaveLength(5);
});
