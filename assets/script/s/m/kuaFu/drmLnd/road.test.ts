import { expect, test } from 'vitest';
import { Config, rowsOf } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { getDateToMs } from '#m/uts/calendar';
import { ConstItem } from '#s/m/bag/itemKinds';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { ownParty } from '#sandbox/features/dream/party';
import { clearedOf, progress, sweepable } from '#sandbox/features/dream/progress';
import { openParts } from '#sandbox/features/fairy/gear';
import { countOf, type Query } from '#sandbox/services';
import { PLACES, playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { DrmLndM } from './DrmLndM';
import { CheckPointState } from './ids';

type Game = Awaited<ReturnType<typeof playHeadless>>;

const OK = { text: '确定' };

async function openDreamLand(query: Query = {}) {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.tap('bkFu');
  await game.tap({ text: '幻境' });
  await game.see('chapter1');
  return game;
}

async function createTeam(game: Game, chapter: number) {
  await game.fightEnds();
  await game.tap(`chapter${chapter}/fgtBtn`);
  await game.tap('DmLdCl/fgtBtn');
  await game.tap('createBtn');
  await game.tap(OK);
  await game.see('DrLdDt/start');
}

async function claimVictory(game: Game) {
  await game.see('BatGKW', 180);
  await game.tap('BatGKW/btnGet');
}

test('a jump to a locked difficulty tells why, and asks for no chapters', async () => {
  const game = await playHeadless({ stage: 70, level: 75 });
  const hard = rowsOf(Config.I.Cfg_IllusionType).find(({ Level }) => Level === 2)?.FuncId ?? 0;
  Link.I.To(hard);
  await game.see({ text: '通关普通难度解锁' });
  expect(game.player.received(ProtoId.C2SIllusionData_ID)).toEqual([]);
});

test.each(PLACES)(
  'a team invites from four ranges, clears a checkpoint by itself once it is full, and moves on, $place',
  async ({ where }) => {
    const game = await openDreamLand({ ...where, clan: 'member', marry: 'bound' });
    await createTeam(game, 2);
    await game.tap('addBtn');
    for (const text of ['宗友', '家族', '仙缘']) {
      await game.tap({ text, within: 'DLInvt' });
      await game.see({ text: `邀请${text}` });
      await game.see('DLInvt/inviteBtn');
    }
    await game.tap('DLInvt/inviteBtn');
    await game.see({ text: '成功发送邀请!' });
    await game.tap({ text: '战队', within: 'DLInvt' });
    await game.tap('DLInvt/oneKeyBtn');
    await game.until('the team is full', () => DrmLndM.I.isFull);
    await game.tap('btn_close');
    await game.tap('DrLdDt/auto');
    await claimVictory(game);
    await game.see({ text: '普通·2-4·我的队伍' });
    await game.tap('btn_close');
    await game.tap('DmLdCl/fgtBtn');
    await game.tap({ text: '取消', within: 'topUI' });
    expect(DrmLndM.I.haveTm()).toBe(true);
    expect(clearedOf(game.player, 21)).toBe(8);
    expect(game.player.received(ProtoId.C2SIllusionFight_ID)).toHaveLength(1);
  },
);

test('a sweep pays once a day, a chapter reward is claimed, and the lobby knows of both', async () => {
  const game = await openDreamLand();
  await game.until('the badge is lit', () => RDM.I.isRed(RId.HJ_Tab_3) && RDM.I.isRed(RId.KuaFu));
  const before = countOf(game.player, ConstItem.JinLiuLu);
  await game.tap('chapter1/fgtBtn');
  await game.tap('DmLdCl/oneKeyBtn');
  await game.tap('btn_lingqu');
  await game.tap('DmLdCl/oneKeyBtn');
  await game.see({ text: '暂无可扫荡的关卡' });
  expect(sweepable(game.player, 21)).toEqual([]);
  await game.tap('prizeBtn');
  await game.tap({ text: '领取', within: 'DLChRd' });
  expect(countOf(game.player, ConstItem.JinLiuLu) - before).toBe(7 + 20);

  await game.tap('btn_close');
  game.player.setNow(getDateToMs('2025-6-12 00:00:01'));
  await game.tap({ text: '幻兽幻境', within: 'kinds' });
  await game.tap('chapter1/fgtBtn');
  await game.until('the open chapter can be swept again', () =>
    DrmLndM.I.getZJ_GK(21, 1).every(({ CheckPointState: state }) => state === CheckPointState.cleared),
  );
});

test('the last checkpoint, cleared in a joined team, unlocks the next difficulty', async () => {
  const game = await openDreamLand({ dream: 'last' });
  await game.tap('level2');
  await game.see({ text: '通关普通难度解锁' });
  await game.tap('chapter4/fgtBtn');
  await game.tap('DmLdCl/fgtBtn');
  await game.tap('team1/joinBtn');
  await game.see({ text: '等待队长开始挑战' });
  await claimVictory(game);
  await game.see('DmLdCl');
  await game.tap('level2');
  await game.see({ text: '幻兽幻境·困难' });
});

test('each dream land has a way of its own', async () => {
  const game = await playHeadless({ veteran: 1 });
  for (const { FuncId, Name, Level } of rowsOf(Config.I.Cfg_IllusionType)) {
    if (Level > 1) continue;
    Link.I.To(FuncId);
    await game.see({ text: Name, within: 'WinFrm' });
    await game.tap('btn_back');
  }
});

test('a lost fight is fought again, and a shout reaches the chat', async () => {
  const game = await openDreamLand();
  Object.assign(progress(game.player).cleared, { 21: 20, 22: 20, 23: 19 });
  await game.tap({ text: '仙童幻境' });
  await game.tap({ text: '幻兽幻境' });
  await createTeam(game, 4);
  await game.tap('shout');
  await game.tap({ text: '跨服', within: 'PrbShw' });
  expect(game.player.received(ProtoId.C2SCommonShout_ID)).toMatchObject([
    { ReportId: expect.stringMatching(/^831\|23\|4\|5\|/) },
  ]);
  await game.tap('tiBtn');
  expect(game.player.received(ProtoId.C2SIllusionExitTeam_ID)).toHaveLength(1);
  await game.tap('DrLdDt/start');
  await game.tap(OK);
  await game.see('BatGKF', 180);
  await game.tap('BatGKF/nextGKBtn');
  await game.until('the fight is asked for', () => game.player.received(ProtoId.C2SIllusionTeamReFight_ID).length > 0);
  await game.see('BatGKF', 180);
  await game.gone('BatGKF');
  // Nobody has closed that one, so the team stays where it is.
  await game.pass(3);
  expect(game.player.received(ProtoId.C2SIllusionTeamReFight_ID)).toHaveLength(1);
  expect(clearedOf(game.player, 23)).toBe(19);
});

test('the party button leads to the team of an accepted invitation', async () => {
  const game = await playHeadless({ veteran: 1, dream: 'invited' });
  await game.tap({ text: '接受' });
  await game.tap('HJTeam');
  await game.see({ text: '普通·1-1·我的队伍' });
  await game.tap('DLRole/exitBtn');
  await game.tap(OK);
  expect(ownParty(game.player)).toBeUndefined();
});

test('an invitation that nobody answers is refused', async () => {
  const game = await playHeadless({ veteran: 1, dream: 'invited' });
  await game.see('DLMsg');
  await game.gone('DLMsg', 7);
  expect(game.player.received(ProtoId.C2SIllusionTeamInviteReply_ID)).toMatchObject([{ Answer: 0 }]);
});

test("the fairy dream land opens a part of the merged fairy's equipment", async () => {
  const game = await openDreamLand({ merged: 1, dreamLand: 0 });
  progress(game.player).cleared[1] = 4;
  await game.tap({ text: '天仙幻境' });
  await createTeam(game, 1);
  const before = openParts(game.player).length;
  await game.tap('DrLdDt/auto');
  await claimVictory(game);
  expect(openParts(game.player)).toHaveLength(before + 1);
});
