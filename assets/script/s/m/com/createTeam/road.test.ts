import { expect, test, vi } from 'vitest';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import { DungeonFn } from '#s/m/fuBen/ids';
import { ChtM } from '#s/m/newCht/ChtM';
import { contentOf } from '#s/m/newCht/chatTexts';
import { CCType } from '#s/m/newCht/kinds';
import { ties } from '#sandbox/features/chat/friends';
import { ownClan } from '#sandbox/features/team/clans';
import { freePeople, invitePlayer, teamIn } from '#sandbox/features/team/teams';
import { attrs, CAST, NEIGHBOURS, setAttrs } from '#sandbox/services';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { CTeamM } from './CTeamM';
import { CTeamN } from './CTeamN';
import { TeamFn } from './ids';

const FEATURE = DungeonFn.team;
const OK = { text: '确定' };

async function openTeams() {
  const game = await playHeadless({ veteran: 1 });
  Views.CTMain.Show(FEATURE, 1, 1);
  await game.see('CTMain/join');
  return game;
}

test('a leader sets a limit, shouts, invites, removes, starts one fight by the countdown, and dissolves', async () => {
  const game = await openTeams();
  const fights = vi.fn();
  const members = () => teamIn(game.player, FEATURE)?.members.length;
  E.I.addE(EId.On_CTeamFgt, fights, {});
  await game.tap('create');
  await game.tap(OK);
  await game.type('limit', '1500');
  await game.tap('save');
  expect(teamIn(game.player, FEATURE)?.FightLimit).toBe(1500);

  await game.tap('CTMyTm/invite');
  const willing = freePeople(game.player, FEATURE, NEIGHBOURS).find(({ UserId }) => UserId % 3);
  await game.tap(`player${willing?.UserId}/invite`);
  ties(game.player).follows = new Set([CAST[40].UserId]);
  await game.tap({ text: '好友', within: 'CTInvite' });
  await game.see(`player${CAST[40].UserId}`);
  setAttrs(game.player, { FTId: 1 });
  await game.tap({ text: '战队', within: 'CTInvite' });
  await game.see(`player${ownClan(game.player)?.members[0]}`);
  await game.tap('btn_close');
  await game.until('a member', () => members() === 2);
  await game.tap('kick');
  expect(members()).toBe(1);

  await game.tap('CTMyTm/auto');
  await game.until('the fight', () => fights.mock.calls.length > 0, 40);
  await game.pass(8);
  expect(fights.mock.calls).toEqual([[FEATURE]]);

  Views.CTMain.Show(FEATURE, 1, 1);
  await game.tap('CTMyTm/auto');
  await game.tap('shout');
  await game.tap({ text: '跨服', within: 'PrbShw' });
  const link = `|${TeamFn.joinShouted},${FEATURE},${attrs(game.player).InstanceTeamId},1,1,0|`;
  expect(JSON.stringify(ChtM.I.listOf(CCType.CCT_Cross).map(contentOf))).toContain(link);
  await game.tap('CTMyTm/exit');
  await game.tap(OK);
  await game.see('CTMain/join');
  expect([CTeamM.I.haveTm(FEATURE), attrs(game.player).InstanceTeamId]).toEqual([false, 0]);
});

test('a fight ends the countdown of a full team, and the open page starts the next one after it', async () => {
  const game = await playHeadless({ veteran: 1 });
  const fights = vi.fn();
  E.I.addE(EId.On_CTeamFgt, fights, {});
  Views.CTMain.Show(FEATURE, 1, 1);
  await game.tap('create');
  await game.tap(OK);
  await game.until('a full team', () => CTeamM.I.isFull(FEATURE), 60);
  const seconds = CTeamM.I.setting('HJ_FgtCD');
  RoleM.I.isFighting = true;
  CTeamM.I.setFgtLeftT(FEATURE, Now());
  await game.pass(seconds + 2);
  expect(fights).not.toHaveBeenCalled();
  RoleM.I.isFighting = false;
  await game.tap('CTMyTm/auto');
  await game.until('the fight', () => fights.mock.calls.length > 0, seconds + 2);
});

test('a team of another feature is in the way until the player leaves it; a shouted team is joined', async () => {
  const game = await openTeams();
  CTeamM.I.scenes[FEATURE] = { name: '通天Boss' };
  await game.tap('team1/join');
  await game.see({ text: '等待开始' });
  const teamId = attrs(game.player).InstanceTeamId;
  const answer = vi.fn();
  for (const first of ['取消', '离开队伍']) {
    CTeamM.I.checkInTeam(DungeonFn.trial, answer);
    await game.tap({ text: first });
  }
  await game.tap(OK);
  expect([answer.mock.calls, CTeamM.I.haveTm(FEATURE)]).toEqual([[[0], [1]], false]);
  Link.I.To(TeamFn.joinShouted, FEATURE, teamId, 1, 1, 0);
  await game.until('joined', () => CTeamM.I.haveTm(FEATURE));
});

test('an invitation refuses by itself, and joins when accepted', async () => {
  const game = await playHeadless({ veteran: 1 });
  E.I.addE(
    EId.On_S2CInviteTeamInfo,
    (from) => CTeamM.I.inviteMsg('邀请', from, () => CTeamN.I.c_JoinTm(from.TeamId)),
    {},
  );
  invitePlayer(game.player, FEATURE, { Key1: 1 });
  await game.see('CTMsg');
  await game.gone('CTMsg', 7);
  await game.pass(1);
  expect(game.player.received(ProtoId.C2SRefuseTeam_ID)).toHaveLength(1);
  invitePlayer(game.player, FEATURE, { Key1: 1 });
  await game.tap({ text: '接受' });
  expect(CTeamM.I.isCaptain1(FEATURE)).toBe(0);
});
