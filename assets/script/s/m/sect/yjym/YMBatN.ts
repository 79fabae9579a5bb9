import { readAttrLists, toAttrLists } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { GameRunTime } from '#s/reg/GameRunTime';
import type * as proto from '#types/proto';
import { ProtoId as P } from '#types/proto';
import { YMBatM } from './YMBatM';
import { YMBatMap } from './YMBatMap';
import { ATK_TERGET, GATE_MAP, MONSTER_NAME_LIST, MONSTER_TYPE } from './YMConfig';
import { cellOf } from './YMMonsterInfo';

/** The messages of the demon gate, which travel over the ordinary link. */
export class YMBatN extends NetBse {
  static get I(): YMBatN {
    return single(YMBatN);
  }

  override init(): void {
    this.hearDone(P.S2CEnterYJYM_ID, this.s_S2CEnterYJYM);
    this.hear(P.S2CLeaveYJYM_ID, this.s_S2CLeaveYJYM);
    // Whoever enters another scene has left the gate, too.
    this.hear(P.S2CChangeMap_ID, ({ MapId, Tag }) => MapId !== GATE_MAP && this.s_S2CLeaveYJYM({ Tag }));
    this.hear(P.J2CYJRelogin_ID, this.s_J2CYJRelogin);
    this.hear(P.S2CYJInfo_ID, this.s_S2CYJInfo);
    this.hear(P.J2CYJRound_ID, this.s_J2CYJRound);
    this.hear(P.J2CYJAppearPlayer_ID, this.s_J2CYJAppearPlayer);
    this.hear(P.J2CYJAppearMonster_ID, this.s_J2CYJAppearMonster);
    this.hear(P.J2CYJAppearBoss_ID, this.s_J2CYJAppearBoss);
    this.hear(P.J2CYJDisappearPlayer_ID, this.s_J2CYJDisappearPlayer);
    this.hear(P.J2CYJDisappearMonster_ID, this.s_J2CYJDisappearMonster);
    this.hear(P.J2CYJDisappearBoss_ID, this.s_J2CYJDisappearBoss);
    this.hear(P.J2CYJOther_ID, this.s_J2CYJOther);
    this.hear(P.J2CYJMove_ID, this.s_J2CYJMove);
    this.hear(P.J2CYJStop_ID, this.s_J2CYJStop);
    this.relay(P.J2CYJState_ID, EId.On_YJYMFB_STATE_CHANGE, ({ YjState }) => (YMBatM.I.fbState = YjState));
    this.hear(P.J2CYJAttackMonster_ID, this.s_J2CYJAttackMonster);
    this.hear(P.J2CYJAttackBoss_ID, this.s_J2CYJAttackBoss);
    this.hear(P.J2CYJBossHp_ID, this.s_J2CYJBossHp);
    this.hear(P.J2CYJMonsterHp_ID, this.s_J2CYJMonsterHp);
    this.hear(P.J2CYJCollect_ID, this.s_J2CYJCollect);
    this.hear(P.S2CYJOpen_ID, this.c_C2SYJInfo);
    this.hear(P.J2CYJRanking_ID, this.s_J2CYJRanking);
    this.hear(P.J2CYJRankingChange_ID, (change) => YMBatM.I.doRankingChange(change));
    this.hear(P.J2CYJBossAnger_ID, this.s_J2CYJBossAnger);
    this.relay(P.J2CYJBossAddition_ID, EId.On_YJYMFB_YW_ADDITION, ({ Addition }) => (YMBatM.I.ymAddition = Addition));
    this.hear(P.J2CYJDrops_ID, ({ Drops }) => YMBatM.I.setGained(Drops));
    this.hear(P.J2CYJDrop_ID, ({ Drop }) => Drop && YMBatM.I.setGained([Drop]));
    this.hear(P.J2CYJPlayer_ID, (limits) => YMBatM.I.setLimits(limits));
    this.relay(P.J2CYJBossNotice_ID, EId.On_YJYMFB_YW_BOSS_SHOW_TIME, ({ ShowTime }) => {
      YMBatM.I.bossShowTime = ShowTime;
    });
    this.hear(P.J2CYJCooldown_ID, ({ Cooldowns }) => YMBatM.I.setCoolDowns(Cooldowns));
    this.hear(P.J2CYJHeart_ID, ({ ServerTime }) => YMBatM.I.linkAnswers(ServerTime));
    this.hear(P.S2CYJKeyTip_ID, this.s_S2CYJKeyTip);
    this.hear(P.J2CYJChest_ID, this.s_J2CYJChest);
    this.addE(EId.On_Login_Success, this.c_C2SYJInfo);
  }

  c_C2SYJInfo(): void {
    this.send(P.C2SYJInfo_ID);
  }

  c_C2JYJHeart(): void {
    this.send(P.C2JYJHeart_ID);
  }

  private s_S2CEnterYJYM(entry: proto.S2CEnterYJYM): void {
    GameRunTime.I.ClearAll();
    YMBatM.I.doEnterYJYM(entry);
    YMBatMap.I.initEvent();
  }

  private s_S2CLeaveYJYM({ Tag }: proto.S2CLeaveYJYM): void {
    if (Tag || !YMBatM.I.isFbing) return;
    E.I.onE(EId.On_YJYMFB_Exit);
    YMBatMap.I.removeEvent();
    YMBatM.I.clearData();
    YMBatM.I.upYjymRed();
    E.I.onE(EId.On_Show_LobUI_Bottom);
  }

  private s_J2CYJRelogin(): void {
    YMBatMap.I.removeAllAiaModel();
    YMBatM.I.forgetUnits();
  }

  private s_S2CYJInfo(times: proto.S2CYJInfo): void {
    YMBatM.I.YJYMBaseInfo = times;
    YMBatM.I.upYjymRed();
    E.I.onE(EId.On_YJYM_Times);
  }

  private s_J2CYJRound(clocks: proto.J2CYJRound): void {
    YMBatM.I.clocks = clocks;
    YMBatM.I.linkAnswers(clocks.ServerTime);
  }

  private s_J2CYJAppearPlayer({ Players }: proto.J2CYJAppearPlayer): void {
    for (const player of Players) {
      YMBatM.I.addPlayer(player);
      E.I.onE(EId.On_YJYMFB_GET_PLY_SHOW, player.UserId);
    }
  }

  private s_J2CYJAppearMonster({ Monsters, IsInit }: proto.J2CYJAppearMonster): void {
    const added = YMBatM.I.addUnits(Monsters);
    if (IsInit) {
      YMBatM.I.isInitFB = true;
      E.I.onE(EId.On_YJYMFB_INIT_INFO);
    } else for (const { Id } of added) E.I.onE(EId.On_YJYMFB_ADD_MONSTER, Id);
  }

  private s_J2CYJAppearBoss({ Bosses }: proto.J2CYJAppearBoss): void {
    for (const { Id } of YMBatM.I.addUnits(Bosses, true)) E.I.onE(EId.On_YJYMFB_ADD_BOSS, Id);
  }

  private s_J2CYJDisappearPlayer({ Ids }: proto.J2CYJDisappearPlayer): void {
    for (const id of Ids) {
      YMBatM.I.delPlayer(id);
      E.I.onE(EId.On_YJYMFB_DEL_PLY, id);
    }
  }

  private s_J2CYJDisappearMonster({ Ids }: proto.J2CYJDisappearMonster): void {
    for (const id of Ids) {
      YMBatM.I.delUnit(id);
      E.I.onE(EId.On_YJYMFB_DEL_MONSTER, id);
    }
  }

  private s_J2CYJDisappearBoss({ Ids }: proto.J2CYJDisappearBoss): void {
    for (const id of Ids) {
      YMBatM.I.delUnit(id);
      E.I.onE(EId.On_YJYMFB_DEL_BOSS, id);
    }
  }

  private s_J2CYJOther({ UserId, show }: proto.J2CYJOther): void {
    const player = YMBatM.I.getPlayerShowInfo(UserId);
    if (!player || !show) return;
    player.show = toAttrLists({ ...readAttrLists(player.show ?? {}), ...readAttrLists(show) });
    YMBatMap.I.redress(UserId, show);
  }

  private s_J2CYJMove({ UserId, Steps }: proto.J2CYJMove): void {
    const player = YMBatM.I.getPlayerShowInfo(UserId);
    if (!player || !Steps.length) return;
    player.Grid = Steps[Steps.length - 1];
    player.Steps = [];
    E.I.onE(EId.On_YJYMFB_GET_MOVE_PATH, UserId, YMBatM.I.getCellPaths(Steps));
  }

  private s_J2CYJStop({ UserId, Grid }: proto.J2CYJStop): void {
    const player = YMBatM.I.getPlayerShowInfo(UserId);
    if (!player) return;
    player.Grid = Grid;
    E.I.onE(EId.On_YJYMFB_GET_MOVE_PATH, UserId, [cellOf(Grid)]);
  }

  private s_J2CYJAttackMonster({ Tag, MonsterId }: proto.J2CYJAttackMonster): void {
    if (Tag) E.I.onE(EId.On_YJYMFB_COLLECT_FAIL, Tag);
    else E.I.onE(EId.On_YJYMFB_RESULT_ATK, MonsterId, ATK_TERGET.GW);
  }

  private s_J2CYJAttackBoss({ Tag, MonsterId }: proto.J2CYJAttackBoss): void {
    if (Tag) E.I.onE(EId.On_YJYMFB_COLLECT_FAIL, Tag);
    else E.I.onE(EId.On_YJYMFB_RESULT_ATK, MonsterId, ATK_TERGET.BOSS);
  }

  private s_J2CYJCollect({ Tag, MonsterId }: proto.J2CYJCollect): void {
    if (!Tag) E.I.onE(EId.On_YJYMFB_RESULT_ATK, MonsterId, ATK_TERGET.CJ);
  }

  private s_J2CYJChest({ Tag, MonsterId }: proto.J2CYJChest): void {
    if (!Tag) E.I.onE(EId.On_YJYMFB_RESULT_ATK, MonsterId, ATK_TERGET.BOX);
  }

  private s_J2CYJBossHp({ Bosses }: proto.J2CYJBossHp): void {
    for (const unit of Bosses) {
      const king = YMBatM.I.getBossInfoById(unit.MonsterId);
      king?.setHp(unit.Hp, unit.MAXHp);
      king?.upAttr(unit);
      if (king) E.I.onE(EId.On_YJYMFB_BOSS_ATTR_CHANGE, king.Id);
    }
  }

  private s_J2CYJMonsterHp({ Monsters }: proto.J2CYJMonsterHp): void {
    for (const unit of Monsters) {
      const monster = YMBatM.I.getMonsterInfoById(unit.MonsterId);
      const isWhole = unit.Hp === unit.MAXHp;
      monster?.setHp(unit.Hp, unit.MAXHp);
      if (monster) E.I.onE(EId.On_YJYMFB_MONSTER_ATTR_CHANGE, monster.Id, Number(isWhole));
    }
  }

  private s_J2CYJRanking({ Ranking, RankingId }: proto.J2CYJRanking): void {
    YMBatM.I.ynRankData = { Ranking: Ranking.toSorted((a, b) => b.RankValue - a.RankValue), RankingId };
    E.I.onE(EId.On_YJYMFB_RANK_START_DATA);
    E.I.onE(EId.On_YJYMFB_RANK_CHANGE);
  }

  private s_J2CYJBossAnger({ Anger, Level }: proto.J2CYJBossAnger): void {
    YMBatM.I.ymBossAnger = Anger;
    YMBatM.I.MaxAngerLv = Level;
    E.I.onE(EId.On_YJYMFB_YW_BOSS_ANGER);
  }

  private s_S2CYJKeyTip({ Index }: proto.S2CYJKeyTip): void {
    const chest = MONSTER_NAME_LIST.at(MONSTER_TYPE.JBX + Index) ?? '';
    const most = YMBatM.I.getkeyMaxListCfg().at(Index) ?? 0;
    MsgToast.Show(`${chest}钥匙最多持有${most}把`);
  }
}
