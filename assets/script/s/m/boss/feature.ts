import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { ActComM } from '#s/com/actCom/ActComM';
import { FightUIType } from '#s/m/main/FightBoards';
import { FUNCTION } from '#s/m/main/functionIds';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { BossAutoTip } from './BossAutoTip';
import { BossM } from './BossM';
import { BossN } from './BossN';
import { CureM } from './CureM';
import { BOSS_PAGES, BossBadge, BossFn, Challenge, SoloKind, WORLD_BOSS_ACT } from './ids';
import { RnkCptM } from './rnkCpt/RnkCptM';

const onAttrs = (...names: Parameters<RoleM['getAttrEId']>[0][]) => names.map((name) => RoleM.I.getAttrEId(name));
const open = (kind: number) => () => OpenLmtM.isOpen(kind);

const soloBadge = (id: BossBadge, fn: BossFn, kind: SoloKind) => ({
  id,
  parent: RId.Boss_CurLabel,
  when: () => OpenLmtM.isOpen(fn) && BossM.I.getCBF(kind) === Challenge.ready,
  on: [EId.On_SoloBossInfo, ...onAttrs('Level', 'VipLevel', 'MonthCard', 'LifeCard')],
});

export default {
  models() {
    for (const kind of [BATTLE_TYPE.Boss_Multi, BATTLE_TYPE.worldBoss_PVE])
      LobbyPlugs.I.fights[kind] = () => ({ fightUIType: FightUIType.bossDamage });
    ActComM.I.timed.push(WORLD_BOSS_ACT);
    return [BossM.I, CureM.I, BossAutoTip.I];
  },
  packets: () => [BossN.I],
  badges: () => [
    { id: RId.BOSS, when: open(FUNCTION.bosses) },
    { id: RId.Boss_CurLabel, parent: RId.BOSS },
    { id: RId.Boss_CrLabel, parent: RId.BOSS, when: open(BossFn.home) },
    soloBadge(BossBadge.Boss_Personal, BossFn.personal, SoloKind.personal),
    soloBadge(BossBadge.Boss_Vip, BossFn.vip, SoloKind.vip),
    {
      id: BossBadge.Boss_Multi,
      parent: RId.Boss_CurLabel,
      when: () => OpenLmtM.isOpen(BossFn.multi) && BossM.I.hasMultiToFight(),
      on: [EId.On_BossInfoUpt, EId.On_BossSettings, EId.On_UptMulBosJoinSid, ...onAttrs('Level', 'MultiBoss_Times')],
    },
    {
      id: BossBadge.Boss_Bounty,
      parent: RId.Boss_CurLabel,
      when: () =>
        OpenLmtM.isOpen(BossFn.bounty) && (BossM.I.getCanRwd() || Boolean(BossM.I.xs_bossInfo?.LeftKillTimes)),
      on: [EId.On_S2CXuanShangBossInfo, ...onAttrs('Level')],
    },
    {
      id: RId.Boss_WrdLabel,
      parent: RId.Boss_CrLabel,
      when: () => OpenLmtM.isOpen(BossFn.world) && BossM.I.isWorldOpen,
      on: [EId.On_ActTime_Change, EId.On_BossRefreshTime, EId.On_WorldBossEnd, ...onAttrs('Level')],
    },
    { id: RId.Boss_HmeLabel, parent: RId.Boss_CrLabel },
    { id: RId.Boss_MulCurInc, parent: RId.Boss_HmeLabel },
    {
      id: BossBadge.Boss_HomeFight,
      parent: RId.Boss_HmeLabel,
      when: () => BossM.I.BosHomRed(),
      on: [EId.On_HomeBossInfoUpt, EId.On_BossSettings, ...onAttrs('Level', 'BossHome_BodyPower')],
    },
  ],
  routes: {
    [FUNCTION.bosses]: () => Views.BossP.Show(),
    ...Object.fromEntries(
      Object.entries(BOSS_PAGES).map(([id, [tab, subTab]]) => [
        id,
        (link: { param1?: number | string }) => Views.BossP.Show(tab, subTab, Number(link.param1) || 0),
      ]),
    ),
    [BossFn.rankChallenge](link) {
      RnkCptM.I.openAgainJJID = RnkCptM.I.bossOf(link.Cfg?.FuncId);
      Views.BossP.Show(...BOSS_PAGES[BossFn.rankChallenge]);
    },
  },
} satisfies Feature;
