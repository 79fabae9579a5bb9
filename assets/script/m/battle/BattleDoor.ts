import { loader, type Prefab } from '#engine';
import { MapCfg } from '#m/cfg/MapCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { loaderFor, loadPrefab, maxTry, placeInstance } from '#m/ui/createUi';
import { UI_PH } from '#m/ui/UICfg';
import { single } from '#m/uts/single';
import { ProtoId, type S2CBattlefieldReport } from '#types/proto';
import { SceneBattle } from './SceneBattle';

/**
 * Fetches the battle scene, a moment after the first map. On a slow line a fight may come first: its report waits here,
 * and the player sees that something loads.
 */
export class BattleDoor {
  static get I(): BattleDoor {
    return single(BattleDoor);
  }

  private waiting: S2CBattlefieldReport[] = [];
  private isPlayBack = false;

  listen(): void {
    E.I.addE(EId.On_FIGHT_RECEIVE_PROTO, this.receive, this);
    E.I.addE(EId.On_PlayBack, (isPlayBack) => (this.isPlayBack = isPlayBack), this);
    E.I.addE(EId.On_SceneBattleOnLoad, this.letIn, this);
  }

  /** Whether the report is still to be played. */
  holds(report: S2CBattlefieldReport): boolean {
    return this.waiting.includes(report);
  }

  /** The layout belongs to a feature, which a build need not hold. */
  fetchScene(): void {
    const parent = GmMgr.I.battle;
    if (!SceneBattle.instance && loader.has('prefab', UI_PH.Battle)) loaderFor(parent)(UI_PH.Battle, maxTry, place);
  }

  private receive(report: S2CBattlefieldReport): void {
    // While a map loads no fight is shown, with or without a scene.
    if (SceneBattle.instance) return;
    if (!MapCfg.I.isLoadMapComplete) {
      turnAway(report);
      return;
    }
    this.waiting.push(report);
    if (this.waiting.length === 1) loadPrefab(UI_PH.Battle, maxTry, place, () => this.giveUp());
  }

  private letIn(): void {
    SceneBattle.instance?.setZszzPlayBack(this.isPlayBack);
    for (const report of this.waiting.splice(0)) SceneBattle.instance?.initData(report);
  }

  /** The results follow as after fights that were played. */
  private giveUp(): void {
    for (const report of this.waiting.splice(0)) {
      turnAway(report);
      E.I.onE(EId.On_FIGHT_END);
      E.I.onE(EId.On_FIGHT_REAL_END, report.Win, report);
    }
  }
}

function turnAway({ Idx }: S2CBattlefieldReport): void {
  NetMgr.I.sendMessage(ProtoId.C2SEndFight_ID, { Idx });
}

/** Two may have asked for it. */
function place(prefab: Prefab): void {
  if (!SceneBattle.instance) placeInstance(prefab, { prefabName: UI_PH.Battle, parent: GmMgr.I.battle });
}
