import { expect, test } from 'vitest';
import { Toggle } from '#engine';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { MsgBox } from '#m/ui/MsgBox';
import { Views } from '#m/ui/Views';
import { HOUR } from '#m/uts/timeUnits';
import { MailM } from '#s/m/mail/MailM';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { SetM } from '#s/m/set/SetM';
import { SetN } from '#s/m/set/SetN';
import type { Boss } from '#sandbox/features/boss/bosses';
import { attrs, countOf, healthOf, sceneOf, secondsOf, setAttrs, storedIn, whereIs } from '#sandbox/services';
import { LAIR_ITEM, REALM_BOX, REALM_STORE } from '#table/bossLairs';
import { ITEM } from '#table/items';
import { dropLine, say } from '#tests/support/cuts';
import { FIELD, PLACES, playHeadless } from '#tests/support/headless';
import { Msg, ProtoId } from '#types/proto';
import { BossAutoTip } from './BossAutoTip';
import { BossM } from './BossM';
import { BossN } from './BossN';
import { BAutoFType, BossFn, MULTI_MARK, MultiState } from './ids';
import { BosFbnM } from './realm/BosFbnM';
import { monsterOnMap } from './roleInScene';

type Game = Awaited<ReturnType<typeof playHeadless>>;

const stamina = (game: Game) => attrs(game.player).BossHome_BodyPower;
const mapOf = (game: Game) => whereIs(game.player).mapId;
const skip = (game: Game, seconds: number) => game.player.setNow(game.player.now() + seconds * 1000);

async function veteran(more = {}): Promise<Game> {
  const game = await playHeadless({ veteran: 1, reborn: '2|1', vip: 3, ...more });
  // The battle scene arrives after the lobby.
  await game.pass(5);
  return game;
}

async function openPage(game: Game, text: string): Promise<void> {
  await game.tap('bBoss');
  if (text !== '多人首领') await game.tap({ text: '跨服首领' });
  await game.tap({ text, within: 'subTabs' });
}

async function leave(game: Game): Promise<void> {
  await game.tap('exitBtn');
  await game.tap({ text: '确定' });
}

/** The role's next blow is the last, and no rival has come first. */
async function weaken(game: Game, index: number): Promise<void> {
  await game.until('the scene', () => sceneOf(game.player));
  const { foes, role } = sceneOf(game.player)!;
  Object.assign(foes[index], { wounds: foes[index].fighter.hp * 0.8, ownerId: role.id });
}

test('a multi-person boss is contested, ranked and slain, and its owner is paid', async () => {
  const game = await veteran();
  const pills = countOf(game.player, ITEM.purplePill);
  await openPage(game, '多人首领');
  await game.see({ text: '覆海蛟王' });
  await game.tap('fgtBtn');
  await game.see({ text: '首领逃跑倒计时' });
  await game.tap('bossHead');
  await game.until('the fight', () => RoleM.I.isFighting);
  await game.until('a rival on its damage board', () => {
    const nick = BossM.I.getMBD(4)?.Items[0]?.Nick;
    return nick && game.texts('LobUI').some((text) => text.includes(nick.slice(0, 3)));
  });
  await game.see('BatGKW', 90);
  await game.tap('btnGet');
  await leave(game);

  await game.see({ text: '争夺人数:5(排名第1)' });
  await game.tap('labRk');
  await game.tap('place1/reward');
  await game.see({ text: '个人排名到达第 1 名可领取' });
  for (const _ of ['reward', 'ranking']) await game.tap('btn_close');
  await game.tap('fgtBtn');
  await game.tap('atFgt');
  await game.tap('btnGet', 90);
  await game.pass(2);
  expect(RoleM.I.isFighting, 'there is time to switch it off').toBe(false);
  await game.see({ text: '本次首领争夺已经结束' }, 400);
  await game.tap({ text: '确定' });
  expect(attrs(game.player).MultiBoss_Times).toBe(2);
  expect(countOf(game.player, ITEM.purplePill)).toBe(pills + 1);
  expect(BossM.I.getIBI(4)).toMatchObject({ State: MultiState.gone, LastUserId: attrs(game.player).UserId });
  await game.see('BosMul');
});

test('a blow that is struck before the boss escapes still counts', async () => {
  const game = await veteran();
  const pills = countOf(game.player, ITEM.purplePill);
  await openPage(game, '多人首领');
  await game.tap('fgtBtn');
  await game.see({ text: '首领逃跑倒计时' });
  const { role, foes } = sceneOf(game.player)!;
  const [boss] = foes as Boss[];
  boss.wounds = boss.fighter.hp * 0.8;
  boss.hurt.set(role.id, boss.wounds);
  skip(game, BossM.I.getIBI(BossM.I.joinSid)!.RunAwayTimestamp - secondsOf(game.player) - 2);
  sceneOf(game.player)?.attack(role, boss, true);
  await game.see('BatGKW', 60);
  await game.tap('btnGet');
  expect(countOf(game.player, ITEM.purplePill)).toBe(pills + 1);
});

test('after a new login another challenge is bought while one recovers, and the card of a marked boss leads to it', async () => {
  const game = await veteran({ multiBoss: 1 });
  const ingots = countOf(game.player, ITEM.ingot);
  await openPage(game, '多人首领');
  await game.tap('refTge');
  await game.tap('fgtBtn');
  await game.tap('bossHead');
  await game.tap('btnGet', 120);
  await leave(game);
  const marked = BossM.I.sltDt?.Id;
  await game.visit({});
  await game.inGame();
  for (const seconds of [601, 301]) {
    skip(game, seconds);
    await game.pass(2);
  }
  await game.tap('figBtn');
  await game.see('BosMul');
  expect(BossM.I.sltDt?.Id).toBe(marked);

  await game.tap('addBtn');
  await game.tap({ text: '确定' });
  await game.see({ text: '挑战次数：3' });
  skip(game, 900);
  await game.see({ text: '挑战次数：4' });
  expect(game.texts().join()).toContain('(2/3)');
  expect(countOf(game.player, ITEM.ingot)).toBe(ingots - 50);
});

test.each(PLACES)('the automatic challenge fights once and is paid for its place, $place', async ({ where }) => {
  const game = await veteran(where);
  await openPage(game, '多人首领');
  await game.tap('fgtTge');
  await game.until('its scene', () => sceneOf(game.player), 60);
  await dropLine(game);
  await game.see('BatGKW', 120);
  await game.tap('btnGet');
  await game.until('the way out', () => !sceneOf(game.player));
  skip(game, 600);
  await game.until('the letter', () => MailM.I.list().some(({ Title }) => Title === '多人首领排名奖励'));
});

test('whoever is cut off in a contest is paid for his place, and finds each challenge that has come back meanwhile', async () => {
  const game = await veteran();
  await openPage(game, '多人首领');
  await game.tap('fgtBtn');
  await game.tap('bossHead');
  await game.tap('btnGet', 120);
  setAttrs(game.player, { MultiBoss_Times: 0 });
  game.player.drop();
  skip(game, 601);
  await game.visit({});
  await game.inGame();
  expect(BossM.I.joinSid, 'the contest is over').toBe(0);
  game.player.drop();
  skip(game, 3 * HOUR);
  await game.visit({});
  await game.inGame();
  await game.until('the letter', () => MailM.I.list().some(({ Title }) => Title === '多人首领排名奖励'));
  await game.until('the challenges', () => attrs(game.player).MultiBoss_Times === 3);
});

test('the automatic challenge waits while a window is read, and a question that comes by itself holds its fights up for a while only', async () => {
  const game = await veteran();
  await game.tap('btn_pkg');
  BossAutoTip.I.sState(BAutoFType.multipBoss, true);
  await game.pass(15);
  expect([game.shows('RcdTip'), sceneOf(game.player)]).toEqual([false, undefined]);
  await game.tap('btn_back');
  await game.until('the scene', () => sceneOf(game.player));
  MsgBox.Show('背包已满，是否前往熔炼？');
  await game.see('MsgBox');
  await game.until('a fight', () => RoleM.I.isFighting, 60);
});

test('a running fight of the stage keeps the door to a boss shut until it is over', async () => {
  const game = await playHeadless({ level: 45, stage: 24, map: '' });
  await openPage(game, '多人首领');
  say(ProtoId.C2SStageFight_ID);
  await game.until('the fight', () => RoleM.I.isFighting);
  await game.tap('fgtBtn');
  await game.see({ text: '战斗中，请稍候' });
  expect(sceneOf(game.player)).toBeUndefined();
  await game.fightEnds();
  await game.tap('fgtBtn', 40);
  await game.see({ text: '首领逃跑倒计时' });
});

test('during a contest the automatic challenge goes to no other boss, and a boss entered by hand is not left after a fight', async () => {
  const game = await veteran();
  await openPage(game, '多人首领');
  await game.tap('fgtBtn');
  await leave(game);
  const { joinSid } = BossM.I;
  await game.visit({});
  await game.inGame();
  const other = joinSid - 1;
  BossM.I.uptMBC(MULTI_MARK + other, 1);
  expect(BossAutoTip.I.m_arr.map(({ Id }) => Id)).toEqual([joinSid]);
  BossN.I.c2sMBJS(other, true);
  await game.see({ text: '操作失败，请稍后再试' });
  expect(BossM.I.mul_autoFgtTipBossId).toBe(0);
});

test('in the boss home a kill takes stamina and fills the warehouse; the bar keeps to its floor', async () => {
  const game = await veteran();
  await openPage(game, '首领之家');
  await game.tap('head2');
  await game.tap('btn_fht');
  await weaken(game, 1);
  await game.until('the kill', () => stamina(game) === 40, 120);
  await game.see('nde_award/BgItem');
  await game.pass(2);
  expect(RoleM.I.isFighting, 'there is time to switch it off').toBe(false);
  await game.tap('atFgt');
  expect(sceneOf(game.player)!.foes.map((foe) => healthOf(foe) > 0)[1]).toBe(false);

  const silver = countOf(game.player, ITEM.silver);
  await game.tap('btn_Cur');
  await game.tap('btn_get');
  expect(countOf(game.player, ITEM.silver)).toBeGreaterThanOrEqual(silver + 20_000);
  expect(RDM.I.getDataById(RId.Boss_MulCurInc)?.isShow).toBeFalsy();

  Views.BossP.Show(1, 1);
  await game.tap({ text: '一层' });
  await game.tap('btn_back');
  await game.tap('btn_BList');
  await game.see({ text: '二转' });
  await game.tap('btn_close');
  await game.tap('buyAdd');
  await game.tap('btn_Ok');
  expect([stamina(game), countOf(game.player, LAIR_ITEM.staminaPill)]).toEqual([60, 9]);
  await game.tap('togBuy');
  game.player.drop();
  await game.tap('HearBeatTip/sure');
  await game.until('the ticked box', () => game.find('togBuy')?.getComponent(Toggle)?.isChecked);
  await game.tap('atFgt');
  await game.tap('floors');
  await game.tap({ text: '第一层' });
  await game.until('the walk there', () => mapOf(game) === 2050 && RoleM.I.isFighting);
});

test.each([
  ['btn_Ok', 20, 2051],
  ['btn_close', 0, undefined],
  ['', 0, undefined],
])('out of stamina, "%s" leaves %i and the role on %s', async (button, left, map) => {
  const game = await veteran({ stamina: 10 });
  await openPage(game, '首领之家');
  await game.tap('btn_fht');
  await weaken(game, 0);
  await game.see('QukUse', 120);
  if (button) await game.tap(button);
  await game.pass(button ? 1 : 17);
  expect([stamina(game), sceneOf(game.player)?.mapId]).toEqual([left, map]);
  if (button) return;
  await game.tap({ text: '确定' });
  await game.see('CurInc');
});

test('what a pill has added to the stamina outlasts the night', async () => {
  const game = await veteran({ stamina: 0, now: '2025-06-11T23:50' });
  BossN.I.cBuyP();
  await game.until('the pill', () => stamina(game) === 20);
  skip(game, 660);
  await game.until('a new day', () => stamina(game) === 70);
});

test('before its first rebirth the boss home does not call the role', async () => {
  const game = await playHeadless({ ...FIELD, level: 40 });
  Link.I.To(BossFn.home);
  await game.see('btn_fht');
  expect(game.shows('btn_fht/red')).toBe(false);
});

test('a fallen role rises by itself, and a marked floor shows a card when its boss is back', async () => {
  const game = await veteran();
  await openPage(game, '首领之家');
  await game.tap('reborn_tog');
  await game.tap('btn_fht');
  await weaken(game, 0);
  await game.until('the kill', () => stamina(game) === 40, 120);
  await game.tap('atFgt');
  await game.tap('revive');
  const ingots = countOf(game.player, ITEM.ingot);
  const scene = sceneOf(game.player)!;
  scene.role.health = 0.001;
  scene.attack(scene.role, scene.members.at(-1)!);
  await game.until('the price of rising', () => countOf(game.player, ITEM.ingot) === ingots - 20, 90);
  await leave(game);
  await game.tap('btn_back');
  skip(game, 180);
  await game.tap('figBtn');
  await game.see('BosHme');
});

test.each([
  ['首领之家', 'btn_fht'],
  ['Zorvan天界', 'btnGo'],
])('whoever taps on and on at the door of %s stays inside', async (page, door) => {
  const game = await veteran();
  await openPage(game, page);
  await game.tapHurriedly(door, 4, 0.35);
  await game.pass(3);
  expect(sceneOf(game.player)).toBeTruthy();
});

test('a box of the secret realm that nobody has opened leaves its owner what costs nothing', async () => {
  const game = await veteran({ map: 2602, realmBox: 1 });
  skip(game, 121);
  await game.until('the income', () => storedIn(game.player, REALM_STORE).length);
  await game.until('the box to go', () => !monsterOnMap(REALM_BOX));
});

test('in the secret realm the owner opens the box twice and empties the warehouse', async () => {
  const game = await veteran();
  await openPage(game, '首领禁地');
  await game.tap({ text: '第三层' });
  await game.tap('chkWatchNode');
  await game.until('its badge', () => RDM.I.getDataById(RId.Red_BOSS_MJ)?.isShow);
  await game.tap('btnFight');
  await game.tap({ text: '确定' });
  await weaken(game, 0);
  await game.tap('btn_BList');
  await game.see({ text: '三转' });
  await game.tap('btn_close');
  // A fight against its shield is in vain.
  for (let fights = 0; fights < 4 && !monsterOnMap(REALM_BOX); fights++) {
    await game.tap({ text: '血影魔君', within: 'nde_leftF' });
    await game.until('the fight', () => RoleM.I.isFighting);
    await game.until('its end', () => !RoleM.I.isFighting, 120);
    await game.pass(1);
  }
  expect([stamina(game), countOf(game.player, LAIR_ITEM.realmPass)]).toEqual([40, 18]);

  const [ingots, pills] = [ITEM.ingot, ITEM.purplePill].map((id) => countOf(game.player, id));
  await game.pass(3);
  await game.tap(Object.assign(monsterOnMap(REALM_BOX)!, { name: 'realmBox' }).name);
  await game.tapHurriedly('BosFMO/open', 3, 0.3);
  expect(countOf(game.player, ITEM.ingot), 'a hurried second tap does not pay').toBe(ingots);
  await game.tap({ text: '再次开启' });
  await game.tap('confirm');
  await game.see({ text: '剩余开启次数：2/4' });
  await game.tap('timesTip');
  await game.see({ text: '提升VIP等级可增加开宝箱次数' });
  for (const _ of ['tip', 'box']) await game.tap('btn_close');
  await game.tap('btn_Cur');
  await game.tap('btn_get');
  expect([ITEM.ingot, ITEM.purplePill].map((id) => countOf(game.player, id))).toEqual([ingots - 50, pills + 2]);
  expect(storedIn(game.player, REALM_STORE)).toEqual([]);
  await leave(game);
  await game.see('BosFbn');
});

test("the realm's automatic fight needs the life card, and stops at the role's box", async () => {
  const game = await veteran();
  setAttrs(game.player, { LifeCard: 0 });
  await openPage(game, '首领禁地');
  await game.tap('chkAutoNode');
  await game.tap({ text: '取消' });
  expect(attrs(game.player).MiJingBoss_AutoFight).toBe(0);
  setAttrs(game.player, { LifeCard: 1 });
  await game.tap({ text: '第二层' });
  await game.tap('chkAutoNode');
  await game.tap('btnFight');
  await game.until('the scene', () => sceneOf(game.player));
  Object.assign(sceneOf(game.player)!.foes[0], { ownerId: attrs(game.player).UserId });
  await game.until('the shield', () => BosFbnM.I.hSltInfo?.BossLockBloodTime, 120);
  await game.until('its count-down', () => game.shows('SpriteTip'));
  await game.see({ text: '护盾剩余' }, 60);
  await game.until('the box', () => monsterOnMap(REALM_BOX) && !BosFbnM.I.autoFight, 200);
  expect(countOf(game.player, LAIR_ITEM.realmPass)).toBe(20);
});

test("put out of the realm, the player is offered the realm's own warehouse", async () => {
  const game = await veteran({ stamina: 10 });
  await openPage(game, '首领禁地');
  await game.tap({ text: '第二层' });
  await game.tap('btnFight');
  await weaken(game, 0);
  const { foes, members } = sceneOf(game.player)!;
  foes[0].wounds = foes[0].fighter.hp * 0.95;
  Object.assign(foes[0], { ownerId: members[1].id });
  await game.tap({ text: '黄泉判官', within: 'nde_leftF' });
  await game.see({ text: '体力不足，你已离开场景。挑战所得已存入收益仓库' }, 120);
  await game.tap({ text: '确定' });
  expect(storedIn(game.player, REALM_STORE)).not.toEqual([]);
  await game.tap('btn_get');
  expect(storedIn(game.player, REALM_STORE)).toEqual([]);
  await game.visit({ map: 2602 });
  await game.see({ text: '是否使用体力丹' }, 30);
});

test.each([
  [101, BossFn.multi, []],
  [103, BossFn.home, [2]],
])('hosting task %i enters, fights and moves on', async (Id, FuncId, CfgParam) => {
  const game = await veteran({ ...FIELD, stamina: 10 });
  setAttrs(game.player, { Guard: secondsOf(game.player) + 3600 });
  SetM.I.tasks.setSevGamAstcfg([new Msg.GamAstTask({ Id, FuncId, CfgParam })]);
  await game.tap('Top1/headArea/head');
  await game.tap('GamAstBtn');
  await game.until("the end of the stage's fight", () => !RoleM.I.isFighting, 60);
  await game.tap('openBtn');
  await game.until('a fight', () => RoleM.I.isFighting, 60);
  await game.until('the next task', () => game.player.received(ProtoId.C2SGetHelperNext_ID).length, 500);
  expect(sceneOf(game.player)).toBeUndefined();
});

test('hosting takes a slow answer for no refusal, and leaves out no task', async () => {
  const game = await veteran(FIELD);
  setAttrs(game.player, { Guard: secondsOf(game.player) + 3600 });
  const task = (FuncId: number) => ({ Id: FuncId, FuncId, Name: '首领', CfgParam: [1], Status: 1 });
  await game.pass(1);
  SetN.I.s_StartHelper([task(BossFn.home), task(BossFn.multi)]);
  game.player.faults.busyMs = 12_000;
  await game.until('the entry', () => sceneOf(game.player), 40);
  game.player.faults.busyMs = 0;
  await game.until('the kill', () => stamina(game) === 40, 120);
  expect(game.player.received(ProtoId.C2SGetHelperNext_ID)).toEqual([]);
});

test('an invitation that a new login brings does not keep hosting from its fights', async () => {
  const game = await veteran({ ...FIELD, now: '2025-06-11T18:25' });
  await game.visit({ heralds: 0 });
  await game.see('ActPsh13', 30);
  setAttrs(game.player, { Guard: secondsOf(game.player) + 3600 });
  await game.pass(1);
  SetN.I.s_StartHelper([{ Id: 101, FuncId: BossFn.multi, Name: '首领', CfgParam: [], Status: 1 }]);
  await game.until('a fight', () => sceneOf(game.player) && RoleM.I.isFighting, 60);
});
