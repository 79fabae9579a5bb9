import { expect, test } from 'vitest';
import { stage } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { AudEng } from '#m/mgr/AudEng';
import { MINUTE } from '#m/uts/timeUnits';
import { BossFn } from '#s/m/boss/ids';
import { DungeonFn } from '#s/m/fuBen/ids';
import { MailFn } from '#s/m/mail/ids';
import { Top1 } from '#s/m/main/Top1';
import { MatchFn } from '#s/m/match/ids';
import { JJCM } from '#s/m/match/jjc/JJCM';
import { hostedNow } from '#sandbox/features/hosting';
import { raiseLevel } from '#sandbox/features/level';
import { attrs, countOf, setAttrs, whereIs } from '#sandbox/services';
import { Cfg_Boss_Multi } from '#table/bossLairs';
import { ITEM } from '#table/items';
import { Cfg_GameAssistant, FIRST_FRAME, FIRST_HEAD } from '#table/settings';
import { dropLine } from '#tests/support/cuts';
import { FIELD, type HeadlessGame, playHeadless } from '#tests/support/headless';
import { Msg, ProtoId, type S2CGetHelperNext } from '#types/proto';
import { RENAME_CARD } from './ids';
import { PortraitSkin, SetM } from './SetM';
import { SetN } from './SetN';

async function openSettings(query = {}) {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.tap('Top1/headArea/head');
  await game.see('SetNd');
  return game;
}

test('switches, volumes and the battle speed act at once and survive a new login', async () => {
  const game = await openSettings();
  await game.tap('PB_CW');
  await game.tap('togFrame60');
  await game.drag('Bgslider/knob', 400, 0);
  expect([AudEng.I.roleMusicVol, stage.frameRate]).toEqual([100, 60]);

  await game.tap('btnSwitches');
  for (const box of ['chk12', 'chk12', 'chk13']) await game.tap(box);
  expect(game.player.received(ProtoId.C2SClientSwitch_ID), 'the chosen and the locked speed').toHaveLength(1);
  await game.tap('SetUI/btn_close');
  await game.tap('btn_back');
  await game.pass(1);
  AiaCfg.I.SPEED = 1;
  await game.visit({});
  await game.inGame();
  expect(attrs(game.player)).toMatchObject({ PingBi_OwnPet: 1, SheZhi_BeiJingYinYue: 100, SheZhi_YinXiao: 80 });
  expect([AiaCfg.I.SPEED, stage.frameRate]).toEqual([0.5, 60]);

  await game.tap('soundB');
  expect(attrs(game.player).SheZhi_Sound).toBe(2);
  await game.tap('BT_Open');
  await game.gone('LobyQi/strong');
  await game.tap('BT_Open');
  await game.see('LobyQi/strong');
});

test('a head is activated, raised and worn; name and sex change at their prices', async () => {
  const game = await openSettings();
  const role = attrs(game.player);
  await game.tap('ChgeN');
  await game.type('EditBox', '青山');
  await game.tap('btn_ok');
  await game.tap('ChageS');
  await game.type('ChaNam/input', '白？云');
  await game.tap('bt_ok');
  await game.see({ text: '角色名称不能含有特殊符号' });
  await game.type('ChaNam/input', '');
  await game.tap('girl');
  await game.tap('bt_ok');
  await game.gone('ChaNam');
  expect([role.Nick, role.RoleId, countOf(game.player, RENAME_CARD)]).toEqual(['青山', 2, 1]);

  const power = role.FightValue;
  await game.tap({ text: '头像' });
  for (const button of [`skin${FIRST_HEAD + 1}`, 'btn_jihip', 'btn_jihip', 'Btn_Use']) await game.tap(button);
  await game.see({ text: '攻击+40' });
  expect([SetM.I.gtUsed(PortraitSkin.Head)?.Id, role.Show_Head]).toEqual([FIRST_HEAD + 1, 4]);
  expect(role.FightValue).toBeGreaterThan(power);
});

test('a worn frame shows in the top bar at once', async () => {
  const game = await openSettings();
  await game.tap({ text: '头像框' });
  for (const button of [`skin${FIRST_FRAME + 1}`, 'btn_jihip', 'Btn_Use']) await game.tap(button);
  await game.until('the frame', () => Top1.I?.uHeadk.spriteFrame?.name === 'frame-2', 2);
});

test('hosting does the chosen tasks, logs them and stops', async () => {
  const game = await openSettings();
  const ingots = countOf(game.player, ITEM.ingot);
  const chores = Cfg_GameAssistant.filter(({ Id = 0 }) => [501, 502, 601].includes(Id));
  SetM.I.tasks.setSevGamAstcfg(chores.map(({ Id, FunId }) => new Msg.GamAstTask({ Id, FuncId: FunId })));
  await game.tap('GamAstBtn');
  const rows = Object.values(Config.I.Cfg_GameAssistant).flat();
  expect(SetM.I.tasks.GamAstCfg().map(({ name }) => name)).toEqual(['首领', '副本', '日常', '领奖']);
  expect(new Set(rows.map((row) => row?.Id)).size, 'every task has an id of its own').toBe(rows.length);
  await game.drag('task103', 0, -600);
  await game.pass(2);
  await game.tap('task502/box');
  await game.tap('openBtn');
  await game.tap('WinFS1/btn_close');
  await game.tap('btn_back');
  await game.until('the last task', () => hostedNow(game.player) === MailFn.mail);
  await game.tap('LobAst/closeBtn');
  await game.tap('confirm');
  await game.gone('LobAst/body');
  await game.pass(8);
  expect(attrs(game.player)).toMatchObject({ Respect: 1 });
  expect(attrs(game.player).RespectUnion).toBeFalsy();
  expect(countOf(game.player, ITEM.ingot), 'the mail was not reached').toBe(ingots + 20);
  await game.tap('Top1/headArea/head');
  await game.tap('GamAstBtn');
  await game.tap('logBtn');
  await game.until('the log', async () => (await game.texts('GamAuLog')).join().includes('本服膜拜'));
});

test('hosting does not log what the server has refused', async () => {
  const game = await playHeadless({ level: 40, stage: 40 });
  const tasks = Cfg_GameAssistant.filter(({ Id = 0 }) => [102, 501].includes(Id));
  // The world boss is out only in the evening.
  SetM.I.tasks.setSevGamAstcfg(tasks.map(({ Id, FunId, Name }) => new Msg.GamAstTask({ Id, FuncId: FunId, Name })));
  await game.tap('Top1/headArea/head');
  await game.tap('GamAstBtn');
  await game.tap('openBtn');
  await game.see('LobAst/body');
  await game.gone('LobAst/body', 120);
  await game.tap('logBtn');
  await game.until('the log', () => game.texts('GamAuLog').join().includes('本服膜拜'));
  expect(game.texts('GamAuLog').join()).not.toContain('世界首领');
});

test('hosting outlasts a phone that sleeps, though the boss it fought has gone; after a long absence it says that it has stopped', async () => {
  const game = await playHeadless({ ...FIELD, level: 80, stage: 40 });
  const { player } = game;
  const isAtBoss = () => whereIs(player).mapId === Cfg_Boss_Multi[0].MapId;
  await game.tap('Top1/headArea/head');
  await game.tap('GamAstBtn');
  await game.tap('openBtn');
  await game.until('the boss, after what takes seconds', isAtBoss, 40);
  const sleep = async (minutes: number) => {
    player.drop();
    player.setNow(player.now() + minutes * MINUTE * 1000);
    await dropLine(game);
  };
  await sleep(25);
  await game.until('the way out', () => !isAtBoss());
  await game.until('the next boss', isAtBoss, 60);
  await sleep(40);
  await game.see({ text: '离开过久，托管已停止' });
});

test('the first task is told once over a slow line; a partner who invites meanwhile costs hosting no task', async () => {
  const game = await playHeadless({ veteran: 1, marry: 'bound', partner: 'invites' }, { weather: 'slow' });
  const { player } = game;
  const tasks = Cfg_GameAssistant.filter(({ FunId = 0 }) => [DungeonFn.team, MatchFn.arena].includes(FunId));
  SetN.I.s_StartHelper(tasks.map(({ Id, FunId, Name }) => new Msg.GamAstTask({ Id, FuncId: FunId, Name })));
  await game.until('the run with the partner', () => BtlCfg.I.fightType === BATTLE_TYPE.Marry_FB, 60);
  const teams = () => player.received(ProtoId.C2STeamInstanceStartFight_ID).length;
  await game.until('the team that was matched before', teams, 300);
  const told = player.frames.filter(({ id }) => id === ProtoId.S2CGetHelperNext_ID).map(({ message }) => message);
  expect(told.filter((step) => (step as S2CGetHelperNext).Cfg?.FuncId === MatchFn.arena)).toHaveLength(1);
});

test('a partner who invites between two fights of a task costs hosting none of them', async () => {
  const game = await playHeadless({ veteran: 1, marry: 'bound', partner: 'invites' });
  const { player } = game;
  const left = () => player.world.rules('hostedRuns')[BossFn.beastLand]?.(player, []);
  const lastInReach = [0, 2];
  const tasks = Cfg_GameAssistant.filter(({ FunId }) => FunId === BossFn.beastLand);
  SetN.I.s_StartHelper(tasks.map(({ Id, FunId, Name }) => new Msg.GamAstTask({ Id, FuncId: FunId, Name })));
  await game.until('the run with the partner', () => BtlCfg.I.fightType === BATTLE_TYPE.Marry_FB, 60);
  expect(left()).toContainEqual(lastInReach);
  await game.until('the end of hosting', () => !SetM.I.AutoHelperState, 400);
  expect(left()).not.toContainEqual(lastInReach);
});

test('hosting waits for the only boss that a young role may fight', async () => {
  const game = await playHeadless({ ...FIELD, level: 60, stage: 20 });
  setAttrs(game.player, { MultiBoss_Times: 2 });
  SetM.I.tasks.setSevGamAstcfg([new Msg.GamAstTask({ Id: 101, FuncId: BossFn.multi, Name: '多人首领' })]);
  await game.tap('Top1/headArea/head');
  await game.tap('GamAstBtn');
  await game.tap('openBtn');
  await game.see('LobAst/body');
  await game.until('its end', () => !SetM.I.AutoHelperState, 1000);
  expect(attrs(game.player).MultiBoss_Times).toBe(0);
});

test.each([
  { what: 'a line that is cut', happen: dropLine },
  { what: 'a page that lies hidden', happen: (game: HeadlessGame) => game.hide(1300) },
])('$what in the first of several fights costs hosting none of the others', async ({ happen }) => {
  const game = await playHeadless({ ...FIELD, level: 80, stage: 40 });
  const role = attrs(game.player);
  setAttrs(game.player, { MultiBoss_Times: 2 });
  SetM.I.tasks.setSevGamAstcfg([new Msg.GamAstTask({ Id: 101, FuncId: BossFn.multi, Name: '多人首领' })]);
  await game.tap('Top1/headArea/head');
  await game.tap('GamAstBtn');
  await game.tap('openBtn');
  await game.until('the first blow', () => role.MultiBoss_Times === 1);
  await happen(game);
  await game.until('its end', () => !SetM.I.AutoHelperState, 700);
  expect(role.MultiBoss_Times).toBe(0);
});

test('hosting fights for a paid place in the arena before it sweeps', async () => {
  const game = await playHeadless({ stage: 31, level: 36 });
  SetM.I.tasks.setSevGamAstcfg([new Msg.GamAstTask({ Id: 510, FuncId: MatchFn.arena, Name: '竞技场' })]);
  await game.tap('Top1/headArea/head');
  await game.tap('GamAstBtn');
  await game.tap('openBtn');
  await game.until('its end', () => !SetM.I.AutoHelperState, 60);
  const { JJCRank, JJC_Times } = attrs(game.player);
  expect(JJCM.I.getJJCPrizeByRank(JJCRank).Prize).toBeTruthy();
  expect(JJC_Times).toBe(0);
});

test('hosting leaves out what the role has not reached, and what opens later starts unchosen', async () => {
  const game = await playHeadless({ stage: 31, level: 36 });
  const chosen = () => SetM.I.tasks.fmSevGamData().map(({ Name }) => Name);
  await game.tap('Top1/headArea/head');
  await game.tap('GamAstBtn');
  await game.tap('task102/box');
  await game.see({ text: '角色达到40级开启' });
  expect(chosen()).toContain('多人首领');
  expect(chosen()).not.toContain('世界首领');
  raiseLevel(game.player, 40);
  await game.rest();
  SetM.I.tasks.GamAstCfg();
  expect(chosen()).not.toContain('世界首领');
});

test('a role without a name is named, then gets the login gift once and uses it from the tip', async () => {
  const game = await playHeadless({ unnamed: 1, gift: 1 });
  await game.tap('btnRand');
  await game.tap('btnOk');
  await game.tap('node_lingJiang');
  await game.tap('AmeItm/btnUse');
  await game.gone('AmeItm');
  expect([attrs(game.player).Nick.length > 1, countOf(game.player, 67), countOf(game.player, 102001)]).toEqual([
    true,
    1,
    0,
  ]);
  await game.visit({});
  await game.inGame();
  await game.pass(2);
  expect(await game.shows('loginGift')).toBe(false);
});
