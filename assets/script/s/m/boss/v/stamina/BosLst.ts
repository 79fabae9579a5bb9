/*
 * Lists the bosses around the role, from whichever of two models fits the present scene. Both
 * sources are brought to the `ListedBoss` shape, so the rows needn't know where they are. Boss
 * events rebuild the list, and picking a boss or leaving the scene closes the window.
 */
import type { Node } from '#engine';
import { rowsOf } from '#m/cfg/table';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { BossM } from '../../BossM';
import { REALM_MAP } from '../../ids';
import { BosFbnM } from '../../realm/BosFbnM';
import { instanceType } from '../../roleInScene';
import { BosLIt, type ListedBoss } from './BosLIt';

function homeBosses(): ListedBoss[] {
  const model = BossM.I;
  const { hJoinHid: floor, HBLData } = model;
  return rowsOf(model.gBInfoF(floor)).map((boss) => ({
    ...boss,
    floor,
    MonsterId: model.gHBCfg(floor, boss.BossId)?.MonsterId ?? 0,
    isFought: HBLData.HomeId === floor && HBLData.BossId === boss.BossId,
  }));
}

function realmBosses(): ListedBoss[] {
  const model = BosFbnM.I;
  const { prceLayer: floor, currDamaRank } = model;
  // Here a boss counts as fought when the damage rank is its own and has entries, whether or not
  // the role is among them.
  return model.bossesOf(floor).map((boss) => ({
    ...boss,
    floor,
    MonsterId: model.getMonsterCfg(floor, boss.BossId)?.MonsterId ?? 0,
    isFought: currDamaRank.BossId === boss.BossId && currDamaRank.Items.length > 0,
  }));
}

/** The bosses of the floor of the boss home, or of the layer of the secret realm, on which the role stands. */
export class BosLst extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<BosLst>({ prefabName: 'p/m/boss/BosLst', title: '首领列表' });
  }

  list!: List;

  private bosses: ListedBoss[] = [];

  override onShow(): void {
    // Both kinds of update are heard in either scene; `refDa` checks the scene itself, so an event
    // of the other kind merely redraws.
    this.addEach([EId.On_HomeBossInfoUpt, EId.On_MiJingBossInfo], this.refDa);
    // A row's fight button raises the first of these, so choosing a boss also closes the list.
    this.addEach([EId.On_ClickSceneBossInfoHead, EId.On_OutBossScene], this.colse);
    this.refDa();
  }

  refDa(): void {
    this.bosses = instanceType() === REALM_MAP ? realmBosses() : homeBosses();
    // Set after `bosses`, because `setItD` reads its row from there by index.
    this.list.numItems = this.bosses.length;
  }

  setItD(row: Node, index: number): void {
    row.need('', BosLIt).setD(this.bosses[index]);
  }
}
