import { expect, test } from 'vitest';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapCfg } from '#m/cfg/MapCfg';
import { MapID } from '#m/cfg/mapKinds';
import { Link } from '#m/mgr/Link';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { MailM } from '#s/m/mail/MailM';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { Outcome } from '#s/m/result/kinds';
import { trial } from '#sandbox/features/sect/godBeast';
import { postOf } from '#sandbox/features/sect/kin';
import { familyOf, moveToFamily, ownSect } from '#sandbox/features/sect/roster';
import { attrs, countOf, reportPrize, startFight, TAG } from '#sandbox/services';
import { ITEM } from '#table/items';
import { FIELD, playHeadless } from '#tests/support/headless';
import { Msg, ProtoId } from '#types/proto';
import { FamCptM } from '../famCpt/FamCptM';
import { FamCptN } from '../famCpt/FamCptN';
import { FamCptFn } from '../famCpt/ids';
import { HourFMM } from '../honrFm/HourFMM';
import { HourFMN } from '../honrFm/HourFMN';
import { FamilyPos } from '../ids';
import { SectM } from '../SectM';
import { actionsOn } from './Family';

type Game = Awaited<ReturnType<typeof playHeadless>>;
type Target = Parameters<Game['tap']>[0];

const YES = { text: '确定' };
const NOBODY = 7;
const MEMBERS = { text: '成员' };
const TRIAL = { text: '试炼' };

async function tapAll(game: Game, ...targets: Target[]): Promise<void> {
  for (const target of targets) await game.tap(target);
}

async function enter(query: Record<string, string | number>, ...targets: Target[]): Promise<Game> {
  const game = await playHeadless({ veteran: 1, ...query });
  await tapAll(game, 'btn_Sect', ...targets);
  return game;
}

test('a stranger pages, is accepted and leaves; founds a family, raises it, and dissolves it', async () => {
  const game = await enter({ family: 'none' }, 'b_JZ', 'btn_right', 'btn_right', 'btn_right');
  await game.see({ text: '3/3' });
  await game.tap('btn_CZ');
  await game.see({ text: '已申请' });
  await game.see('SFam');
  await tapAll(game, MEMBERS, 'bt_CZ', 'leave', YES, 'btn_Create');
  await game.type('e_FName', '天下第一大家族');
  await tapAll(game, 'badge1', 'btn_sure');
  expect(familyOf(game.player)).toMatchObject({ Name: '天下第一大家', SymbolId: 1, Level: 1 });

  const jade = countOf(game.player, ITEM.jade);
  await game.tap('btn_Donate');
  for (let times = 0; times < 10; times++) await game.tap('btn_JX');
  await tapAll(game, 'btn_close', 'btn_Prize', 'btn_lingqu', 'btn_close');
  const power = RoleM.I.d.FightValue;
  await tapAll(game, 'btn_Halo', 'btn_T', 'btn_Badge', 'badge2', 'btn_sure', 'btn_Rename');
  expect(RoleM.I.d.FightValue).toBeGreaterThan(power);
  await game.type('e_FName', '烟波客');
  await game.tap('btn_sure');
  await game.see({ text: '后可再次改名' });
  expect(SectM.I.family.getFamInfo()).toMatchObject({ Name: '烟波客', SymbolId: 2, Level: 2 });
  // The first level's came by mail, from the family that was left.
  expect([jade - countOf(game.player, ITEM.jade), SectM.I.family._GetLevelPrize.toSorted()]).toEqual([100, [1, 2]]);
  await tapAll(game, 'btn_close', MEMBERS, 'btn_JS', YES);
  await game.see('SFamList');
  expect(familyOf(game.player)).toBeUndefined();
});

test('what may be donated calls again on a new day', async () => {
  const game = await enter({}, 'b_JZ', 'btn_Donate', 'btn_JX', 'btn_close');
  const calls = () => RDM.I.isRed(RId.Sect_FamDnt);
  await game.until('it has been seen', () => !calls());
  game.player.setNow(game.player.now() + 86_400_000);
  await game.until('a new day', calls);
});

test('an expelled member loses the family record, and keeps what was reached', async () => {
  const game = await enter({}, 'b_JZ');
  moveToFamily(game.player, attrs(game.player).UserId, null);
  await game.see('SFamList');
  expect(SectM.I.family.getFamInfo()).toBeNull();
  await game.until('the levels by mail', () => MailM.I.list().some(({ Title }) => Title === '家族等级奖励'));
});

test('a head answers applicants, expels, appoints and hands over; a master changes the sect badge', async () => {
  const game = await enter(
    { family: 'head', sect: 'master' },
    'b_JZ',
    MEMBERS,
    'btn_Apply',
    'b_JJ',
    'b_TY',
    'btn_close',
  );
  const posts = () =>
    familyOf(game.player)
      ?.members.map(({ Pos }) => Pos)
      .sort();
  expect([posts(), SectM.I.family.famApplies.length]).toEqual([[10, 10, 10, 20, 30], 2]);
  await tapAll(game, 'bt_CZ', 'expel', YES, 'bt_CZ', 'makeDeputy');
  expect(posts()).toEqual([10, 20, 20, 30]);
  await tapAll(game, 'bt_CZ', 'handOver', YES);
  expect([postOf(game.player), game.shows('btn_JS')]).toEqual([FamilyPos.member, false]);
  await tapAll(game, 'btn_back', 'b_XD', 'btn_CSymbol', 'badge2', 'btn_sure');
  expect(ownSect(game.player).SymbolId).toBe(2);
});

test.each([
  ['head', 'deputy', ['handOver', 'makeMember', 'expel']],
  ['head', 'member', ['handOver', 'makeDeputy', 'expel']],
  ['deputy', 'member', ['expel']],
  ['deputy', 'deputy', []],
  ['deputy', 'head', []],
  ['member', 'member', []],
  ['member', 'deputy', []],
] as const)('a %s is offered for a %s: %j', (own, other, actions) => {
  const holder = (Id: number, post: keyof typeof FamilyPos) => new Msg.FamilyMember({ Id, Pos: FamilyPos[post] });
  expect(actionsOn(holder(1, own), holder(2, other))).toEqual(actions);
});

test('a member impeaches an absent head, and succeeds a day later', async () => {
  const game = await enter({ family: 'neglected' }, 'b_JZ', MEMBERS, 'post30/bt_CZ', 'impeach');
  await game.see({ text: '弹劾中' });
  game.player.setNow(game.player.now() + 86_401_000);
  await game.until('the new head', () => postOf(game.player) === FamilyPos.head);
});

test('the arena: two invitations, a series watched and then skipped, a box, a bought challenge, then quick automatic matches', async () => {
  const game = await enter(
    FIELD,
    'b_JZ',
    'btn_Arena',
    'BtnTeam',
    'FamTem/btn_plus',
    'btnInvite',
    'FamTem/btn_plus',
    'btnInvite',
    'btnMatch',
  );
  await game.see('FamPwr');
  await game.see('FamFgt');
  await game.see({ text: '第2场' }, 200);
  await game.tap({ text: '跳过2场' });
  await game.see('BatJJC');
  await game.gone('BatJJC');
  await tapAll(game, 'claim', 'BtnAdd', YES, 'BtnReward', { text: '家族排名' }, 'btn_close');
  expect(RoleM.I.d).toMatchObject({ FamilyJJC_Times: 1, FamilyJJC_TimesLeft: 5 });
  expect([RoleM.I.d.FamilyJJC_Score > 0, game.shows('claim')]).toEqual([true, false]);
  // Another server gives no prizes for a won series, and its result has another panel.
  const kind = BATTLE_TYPE.Family_Fight;
  game.player.faults.deaf = true;
  FamCptN.I.csFamFight(NOBODY);
  await game.pass(0.5);
  game.player.faults.deaf = false;
  startFight(game.player, {
    kind,
    enemies: [{ name: '', hp: 1, atk: 0, def: 0 }],
    onEnd: ({ report }) => reportPrize(game.player, { Type: Outcome.win, FBType: kind, Idx: report.Idx }, []),
  });
  await game.see('Battle');
  await game.gone('Battle', 60);
  await tapAll(game, 'togQuick', 'togMatch');
  await game.until('two more series', () => RoleM.I.d.FamilyJJC_Times === 3, 60);
});

test('the trial: two allies on a layer that others have passed, then a first pass, and the record', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-10T19:05' });
  await game.pass(5);
  trial(game.player).passed = 5;
  if (game.shows('btn_close')) await game.tap('btn_close');
  await tapAll(game, 'btn_Sect', 'b_SS', TRIAL, 'btnFight', 'btnSummon');
  expect(SectM.I.trial.getGAI().filter((id) => MapMgr.I.getCharacter(id))).toHaveLength(2);
  await tapAll(game, 'BosBlg/btn_rwd');
  expect(game.texts('PasRwd')).toEqual(expect.arrayContaining(['首通奖励', '60', '18']));
  await tapAll(game, 'btn_close');
  const challenges = () => game.player.received(ProtoId.C2SChallengeGodAnimal_ID).length;
  game.player.faults.deaf = true;
  await game.until('a challenge', () => challenges() === 1, 20);
  game.player.faults.deaf = false;
  game.player.send(ProtoId.S2CFightRefused_ID, { Tag: TAG.fighting });
  await game.until('layer 7', () => SectM.I.trial.getGASPData().Num === 7, 120);
  await game.see({ text: '神兽实力：满属性' });
  await game.until('layer 8', () => attrs(game.player).SectGodAnimalChallenge === 7, 120);
  await tapAll(game, 'btnAuto', 'btnLeave', YES);
  await game.until('the way out', () => MapCfg.I.currentMap?.MapId !== MapID.SSSLT);
  await tapAll(game, 'btn_Sect', 'b_SS', TRIAL, 'btnRecords');
  const records = () => game.texts('FstRcd').join();
  const told = records();
  expect(told).toContain(RoleM.I.d.Nick);
  game.player.setNow(game.player.now() + 86_400_000);
  await tapAll(game, 'btn_close', 'btnRecords');
  await game.until('the same on the next day', () => records().includes(RoleM.I.d.Nick));
  expect(records().match(/S\d\.[^,]+/g)).toEqual(told.match(/S\d\.[^,]+/g));
});

test('the honoured leader praises, gives and clears a mandate, and draws the salary', async () => {
  const game = await playHeadless({ veteran: 1, family: 'head', honour: 'own' });
  await tapAll(game, { text: '更多活动' }, { text: '万仙争鸣' }, { text: '荣耀家族' });
  await tapAll(game, 'seat0/btnPraise', 'seat2/btnAppoint', 'btnGive', 'btn_close');
  await game.see({ text: '点赞 327' });
  expect(HourFMM.I.posArr).toEqual([1, 0, 1, 0, 0]);
  await tapAll(game, 'seat2/btnClear', 'btnSalary', 'btnClaim', 'btn_close', { text: '最强仙宗' }, 'HonrSC/btnPraise');
  expect(HourFMM.I.posArr).toEqual([1, 0, 0, 0, 0]);
  HourFMN.I.c_Mandate(3, NOBODY);
  await game.pass(1);
  expect(HourFMM.I.posArr, 'a refused mandate leaves no mark').toEqual([1, 0, 0, 0, 0]);
  expect(attrs(game.player)).toMatchObject({ SectHonorPrizeOpp: 1, SectWarTodayPraise: 1 });
});

test('on Sunday night the arena closes, and its rankings are settled', async () => {
  const game = await enter({ arenaScore: '600', now: '2025-06-08T21:59' }, 'b_JZ', 'btn_Arena');
  await game.see({ text: '我的积分 600' });
  await game.see({ text: '我的积分 0' }, 70);
  await game.tap('BtnMatch');
  expect([game.shows('FmCtMt'), game.shows('FamTem'), FamCptM.I.famState]).toEqual([false, false, 0]);
  for (const target of ['BtnTeam', 'FamTem/btnMatch']) await game.tap(target);
  await game.see({ text: '请先组建您的队伍' });
  // Nor is another match sold.
  const jade = attrs(game.player).Coin3;
  FamCptN.I.csFamButTimes();
  await game.pass(1);
  expect(attrs(game.player).Coin3).toBe(jade);
  expect(JSON.stringify(game.player.frames)).toContain('家族竞技个人排名奖励');
});

test('without a family the match button leads to the families, whose empty list has one page', async () => {
  const game = await playHeadless({ veteran: 1, family: 'none' });
  Link.I.To(FamCptFn.arena);
  await game.tap('BtnMatch');
  await game.see({ text: '1/3', within: 'SFamList' });
  game.player.send(ProtoId.S2CFamilyList_ID, {});
  await game.see({ text: '1/1', within: 'SFamList' });
});

test('a layer without a first passer forgets the last one, and its weakening is a round number', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-10T19:05' });
  await game.pass(5);
  if (game.shows('btn_close')) await game.tap('btn_close');
  await tapAll(game, 'btn_Sect', 'b_SS', TRIAL);
  game.player.send(ProtoId.S2CGodAnimalPlayerData_ID, { Layer: { Num: 1, PassNum: 2, UserId: 7, Nick: '先行者' } });
  await game.see({ text: '先行者' });
  await game.see({ text: '神兽削弱 7%' });
  game.player.send(ProtoId.S2CGodAnimalPlayerData_ID, { Layer: { Num: 2 } });
  await game.see({ text: '虚位以待', within: 'SSSLUI' });
});

test('the matching screen stands before the arena, and can be given up', async () => {
  const game = await enter({ arenaTeam: '1' }, 'b_JZ', 'btn_Arena', 'BtnMatch', 'FmCtMt/btnCancel');
  await game.pass(6);
  expect(game.player.received(ProtoId.C2SFamilyJJCJoin_ID)).toEqual([]);
});
