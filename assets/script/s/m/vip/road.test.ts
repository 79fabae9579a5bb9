import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { BossM } from '#s/m/boss/BossM';
import { BstLndM } from '#s/m/boss/bstLnd/BstLndM';
import { MatM } from '#s/m/fuBen/material/MatM';
import { TestM } from '#s/m/fuBen/test/TestM';
import { RoleN } from '#s/m/role/RoleN';
import { BuffM } from '#s/m/skill/BuffM';
import { SkillM } from '#s/m/skill/SkillM';
import { GKM } from '#s/m/stage/GKM';
import { CAST, setAttrs } from '#sandbox/services';
import { playHeadless } from '#tests/support/headless';
import { DayGift, PrivilegeType, TierEdge } from './kinds';
import { VipM } from './VipM';
import { VipN } from './VipN';

test('what a higher level may buy in a day is told at once, for its page may be open', async () => {
  const game = await playHeadless({ veteran: 1 });
  const left = () => [
    TestM.I.entryOf(1)?.LB,
    MatM.I.bkDat[0].LB,
    BstLndM.I.XLDBossArr[0].LB,
    BossM.I.xs_bossInfo?.LeftBuyKillTimes,
    GKM.I.buyInfo?.LeftTimes,
  ];
  const before = left();
  setAttrs(game.player, { VipExp: VipM.I.gNExp(11) });
  VipN.I.C2SGetVipPrize(12);
  await game.until('SVIP 1', () => VipM.I.getULv().SVIP === 1);
  await game.rest();
  expect(left().map((times = 0, at) => times > (before[at] ?? 0))).toEqual(before.map(() => true));
});

test('experience raises the level, whose prize and daily gift are paid once', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-01T12:00' });
  const vip = VipM.I;
  const jade = RoleM.I.d.Coin3;
  setAttrs(game.player, { VipExp: vip.gNExp(11) });
  VipN.I.C2SGetVipPrize(12);
  await game.until('SVIP 1', () => vip.getULv().SVIP === 1);
  expect([vip.hadGP(12), vip.getUnGetP(true), vip.dayGiftState()]).toEqual([false, true, DayGift.Claimable]);
  expect([vip.setLv(true, 3), vip.setLv(false, 9, 1), vip.setLv(true, 11, 1)]).toEqual([
    [11, TierEdge.First],
    [10, TierEdge.Last],
    [12, TierEdge.Inside],
  ]);
  expect(vip.gVDesc(11).map(({ type }) => type)).toEqual([
    PrivilegeType.Highlighted,
    PrivilegeType.Highlighted,
    PrivilegeType.Kept,
    PrivilegeType.Kept,
  ]);

  VipN.I.C2SGetVipPrize(11);
  for (const _ of [1, 2]) {
    VipN.I.C2SGetVipDayGift();
    await game.rest();
  }
  expect([vip.getUnGetP(true), vip.getUnGetP(false), vip.dayGiftState(), RoleM.I.d.Coin3 - jade]).toEqual([
    false,
    true,
    DayGift.Claimed,
    50,
  ]);
  expect(BuffM.I.forBuf.map(({ Desc }) => Desc)).toEqual(['生命提升11%']);
  expect(BuffM.I.unFBuf.map(({ Name }) => Name)).toEqual(['瑶池仙酿']);

  await game.visit({ now: '2025-06-02T13:00' });
  await game.inGame();
  expect([VipM.I.hadGP(11), VipM.I.dayGiftState(), BuffM.I.unFBuf]).toEqual([true, DayGift.Claimable, []]);
});

test('a new role has its first skill, and sees only the card that it asked for last', async () => {
  const game = await playHeadless();
  expect(
    SkillM.I.gUSkl()
      .filter(({ Active }) => Active)
      .map(({ Desc }) => Desc),
  ).toEqual(['对单个敌人造成100%伤害，附加20点伤害']);
  const seen: string[] = [];
  E.I.addE(EId.On_BShowOwnerInfo, (card) => seen.push(RoleM.I.GetUser(card).d.Nick), seen);
  for (const { UserId } of CAST.slice(0, 2)) RoleN.I.C2SOtherInfo(UserId);
  await game.pass(0.2);
  expect(seen).toEqual([CAST[1].Nick]);
});

test.each([
  { order: 'before', steps: ['pay', 'stages'] },
  { order: 'after', steps: ['stages', 'pay'] },
])('what is paid $order the stages bring their levels counts towards the next', async ({ steps }) => {
  const game = await playHeadless({ level: 60 });
  const deeds: Record<string, () => void> = {
    pay: () => setAttrs(game.player, { VipExp: RoleM.I.d.VipExp + 68 }),
    stages: () => setAttrs(game.player, { CurrStage: VipM.I.gStage(3) }),
  };
  for (const step of steps) {
    deeds[step]();
    VipN.I.C2SGetVipPrize(12);
    await game.rest();
  }
  expect([RoleM.I.d.VipLevel, RoleM.I.d.VipExp]).toEqual([4, 136]);
});
