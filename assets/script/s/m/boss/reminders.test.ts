import { expect, test, vi } from 'vitest';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { Views } from '#m/ui/Views';
import { isUnasked } from '#s/com/unasked';
import { GuideM } from '#s/m/guide/GuideM';
import { RDM } from '#s/m/redDot/RDM';
import { raiseLevel } from '#sandbox/features/level';
import { attrs, setAttrs } from '#sandbox/services';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { BossAutoTip } from './BossAutoTip';
import { BossM } from './BossM';
import { BossN } from './BossN';
import { BAutoFType, BossBadge, BossFn, HOME_MARK, MULTI_MARK, MultiState } from './ids';
import { offerPill } from './pills';

/** A veteran who has marked the first multi-person boss, which is away. */
async function withMarkedBoss() {
  const game = await playHeadless({ veteran: 1 });
  const { Cfg_Boss_Multi_Data: bosses, Cfg_Boss_Home_Boss_Data: homes, Cfg_Client_Func_Data: functions } = Config.I;
  const Id = 1;
  const BossId = 2104;
  Object.assign(bosses, { [Id]: { ...bosses[Id], Id, BossId, NeedLevel: 0 } });
  Object.assign(homes, { 2: { ...homes[2], 3: { ...homes[2]?.[3], HomeId: 2, BossId: 3, MonsterId: 2105 } } });
  Object.assign(functions, { [BossFn.multi]: { ...functions[BossFn.personal], Id: BossFn.multi, UI: BossFn.multi } });
  setAttrs(game.player, { MultiBoss_Times: 1 });
  const tell = (State: MultiState) => game.player.send(ProtoId.S2CMultiBossInfo_ID, { Items: [{ Id, State }] });
  tell(MultiState.gone);
  BossM.I.uptMBC(MULTI_MARK + Id, 1);
  await game.pass(1);
  return { game, Id, tell, name: Config.I.Cfg_Monster_Data[BossId]?.Name ?? '' };
}

test('the card of a marked boss comes and goes with it, and leads to its page', async () => {
  const { game, tell, name } = await withMarkedBoss();
  tell(MultiState.free);
  await game.see({ text: name, within: 'BosRve' });
  tell(MultiState.gone);
  await game.gone('BosRve');
  tell(MultiState.free);
  await game.tap('figBtn');
  await game.until('its page', () => Views.BossP.I?.shows(BossFn.multi));
});

test("a home boss's card takes the place of a multi-person boss's, and leads to its page", async () => {
  const { game, tell } = await withMarkedBoss();
  tell(MultiState.free);
  BossM.I.uptHBC(`${HOME_MARK}2`, 1);
  for (const State of [0, 1])
    game.player.send(ProtoId.S2CHomeBossInfo_ID, { Items: [{ HomeId: 2, BossId: 3, State }] });
  await game.pass(1);
  expect(BossM.I._M_S_id).toBe(0);
  await game.tap('figBtn');
  await game.until('its page', () => Views.BossP.I?.shows(BossFn.home));

  BossM.I.uptHBC(`${HOME_MARK}1`, 1);
  const Items = Object.values(BossM.I.HBInfo[1] ?? {}).map((boss) => ({ ...boss, State: 0 }));
  game.player.send(ProtoId.S2CHomeBossInfo_ID, { Items });
  await game.pass(1);
  expect([1, 2].map((floor) => BossM.I.getAllHBS(floor))).toEqual([true, false]);
  await game.until('the badge: one of two floors is enough', () => RDM.I.isRed(BossBadge.Boss_HomeFight));
});

test('the prompt offers no boss that is gone, and a box that was unticked again is not remembered', async () => {
  const { game, Id, tell } = await withMarkedBoss();
  expect(BossAutoTip.I.m_arr.map((boss) => boss.Id)).not.toContain(Id);
  tell(MultiState.contested);
  await game.pass(1);
  const join = vi.spyOn(BossN.I, 'c2sMBJS').mockReturnValue();
  BossAutoTip.I.sState(BAutoFType.multipBoss, true);
  for (const target of ['RcdTip/tog', 'RcdTip/tog', 'confirm']) await game.tap(target);
  expect(join.mock.calls).toEqual([[Id, true]]);
  expect(isUnasked(`RcdTipautoFgt${BAutoFType.multipBoss}`)).toBe(false);
});

test('an automatic challenge comes although nobody answers what has come up by itself', async () => {
  const game = await playHeadless({ veteran: 1 });
  game.player.send(ProtoId.S2CAskAppRating_ID, { Title: '' });
  await game.see('Score');
  BossAutoTip.I.sState(BAutoFType.multipBoss, true);
  await game.pass(10);
  expect(game.shows({ text: '自动挑战' })).toBe(false);
  await game.see({ text: '自动挑战' }, 90);
});

test('settings outlast a login, and text that is no JSON counts as none', async () => {
  const game = await playHeadless({ veteran: 1 });
  BossM.I.uptHBC(`${HOME_MARK}2`, 1);
  BossM.I.uptHBC(`${HOME_MARK}3`, 1);
  await game.until('the first echo', () => RoleM.I.d.BossHome_Cfg);
  BossM.I.uptHBC(`${HOME_MARK}4`, 1);
  await game.pass(1);
  setAttrs(game.player, { MultiBoss_Cfg: '{"bos_ref_m_1' });
  await game.visit({});
  await game.inGame();
  expect([BossM.I.getAllHBC(), BossM.I.getAllMBC(), attrs(game.player).MultiBoss_Cfg]).toEqual([
    [2, 3, 4],
    [],
    '{"bos_ref_m_1',
  ]);
});

test.each([
  ['btn_Ok', 'useCall'],
  ['btn_close', 'giveUpCall'],
  ['btn_Cel', ''],
  ['', 'autoBuyCall'],
])('before a kick-out, "%s" of the pill question runs "%s" alone', async (button, wanted) => {
  const game = await playHeadless({ veteran: 1 });
  const calls = { useCall: vi.fn(), giveUpCall: vi.fn(), autoBuyCall: vi.fn() };
  const notice = { KickOutTimestamp: Math.floor(game.player.now() / 1000) + 5 };
  offerPill({ ...calls, itemId: 2, tip: '使用？', tipStr: '', unasked: false, notice });
  if (button) await game.tap(button);
  await game.pass(8);
  expect(game.shows('QukUse')).toBe(false);
  expect(Object.entries(calls).flatMap(([name, call]) => call.mock.calls.map(() => name))).toEqual(
    wanted ? [wanted] : [],
  );
});

test.each([
  [BossFn.multi, 30, ['subTabs/2', 'fgtBtn']],
  [BossFn.home, 1_010_041, ['foot/tabs/1', 'btn_fht']],
  [BossFn.bounty, 45, ['subTabs/3', 'BT_XS', 'BT_GO']],
])('the guide of function %i leads from the lobby over the tabs to its button', async (id, level, steps) => {
  const shown = level % 10_000;
  const game = await playHeadless({ level: shown - 1 });
  raiseLevel(game.player, shown);
  setAttrs(game.player, { Level: level });
  for (const step of ['bBoss', ...steps]) {
    await game.until(
      `a pointer at ${step}`,
      () => game.shows('GuideUI/pointer') && GuideM.I.anchor?.Node === game.find(step),
    );
    await game.tap(step);
  }
  expect([GuideM.I.funcId === id, GuideM.I.getTaskS()]).toEqual(id === BossFn.bounty ? [false, false] : [true, true]);
});
