import type { Label, Node, Prefab } from '#engine';
import { Config } from '#m/cfg/Config';
import { MapID, MapType } from '#m/cfg/mapKinds';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { dateFormat } from '#m/uts/calendar';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { ActComM } from '#s/com/actCom/ActComM';
import { SceQut } from '#s/com/SceQut';
import { BagM } from '#s/m/bag/BagM';
import { showBoss } from '#s/m/stage/v/BossRow';
import { BossM } from '../../BossM';
import { BossN } from '../../BossN';
import { WORLD_BOSS_ACT } from '../../ids';
import { instanceType } from '../../roleInScene';
import { showRewards } from '../com/rewardCells';

/** The world boss's page: who comes and when, what it leaves, and the way in. */
export class WrdBos extends CmpBse {
  figure!: Node;
  bossName!: Label;
  level!: Label;
  hours!: Label;
  state!: Label;
  /** Of the owner, of all who fight, of the last blow. */
  rewards: Node[] = [];
  cell!: Prefab;
  enter!: Node;
  closed!: Node;

  private shownMonster = 0;

  override onLoad(): void {
    const { WorldOwnerPrize, WorldDropPrize, WorldLuckyPrize } = Config.I.Cfg_Boss_CfgCfg_Data;
    [WorldOwnerPrize, WorldDropPrize, WorldLuckyPrize].forEach((text, index) => {
      showRewards(this.rewards[index], this.cell, text);
    });
    this.addE(EId.On_WBInfoUpt, this.showBoss);
    this.showBoss();
  }

  override onEnable(): void {
    this.uptPerS();
  }

  override uptPerS(): void {
    const { BRTime, isWorldOpen } = BossM.I;
    const round = ActComM.I.ATime[WORLD_BOSS_ACT];
    const left = (end: number) => toDateFormat(end, 'H:i:s');
    this.enter.active = isWorldOpen;
    this.closed.active = !isWorldOpen;
    this.hours.string = round ? `每日 ${dateFormat(round.timeS, 'H:i')}-${dateFormat(round.timeE, 'H:i')}` : '暂未开放';
    if (isWorldOpen && BRTime > Now()) this.state.string = `首领将在 ${left(BRTime)} 后降临`;
    else if (isWorldOpen) this.state.string = `激战中，${left(round?.timeE ?? 0)} 后结束`;
    else if (round && round.timeS > Now()) this.state.string = `距离开启还有 ${left(round.timeS)}`;
    else this.state.string = '今日首领已离去';
  }

  join(): void {
    if (instanceType() === MapType.JJBOSS) Views.BossP.I?.colse();
    else if (!BagM.I.checkEqpFull()) SceQut.Show(MapID.WBos, () => BossN.I.c2sJA());
  }

  sayClosed(): void {
    MsgToast.Show(this.state.string);
  }

  showGoals(): void {
    Views.TagRwd.Show();
  }

  private showBoss(): void {
    const { MonsterId, Level } = BossM.I.wbLevel;
    const monster = Config.I.Cfg_Monster_Data[MonsterId];
    this.level.string = `${Level}级`;
    if (!monster || MonsterId === this.shownMonster) return;
    this.shownMonster = MonsterId;
    this.bossName.string = monster.Name;
    showBoss(this.figure, monster.AnimId);
  }
}
