import { guarded, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { HearBeat } from '#m/net/HearBeat';
import { UIMgr } from '#m/ui/UIMgr';
import { callOffWishes } from '#m/ui/wishes';
import { single } from '#m/uts/single';
import type { Feature } from '#s/reg/Feature';
import { FrameRateManager } from '#s/reg/FrameRateManager';
import { LoginPacketModel } from '#s/reg/LoginPacketModel';
import { RegEvent } from '#s/reg/RegEvent';
import { RegNetPck } from '#s/reg/RegNetPck';

const REOPEN_ENTRANCES_AFTER_SECONDS = 0.5;

/** The running game's services: attaches them at the start, and clears the windows away before a change of scene. */
export class GameRunTime {
  static get I(): GameRunTime {
    return single(GameRunTime);
  }

  init(): void {
    E.I.addE(EId.On_Game_Stop, this.closeWindows, this);
  }

  startSub(features: readonly Feature[]): void {
    RegEvent.I(features);
    RegNetPck.I(features);
    GmMgr.I.node.addComponent(FrameRateManager);
    for (const { attach } of features) if (attach) guarded('attach', attach);
    for (const { mapScene } of features) if (mapScene) guarded('mapScene', mapScene);
    GmMgr.I.node.need('Hearbeat').addComponent(HearBeat);
  }

  ClearAll(): void {
    this.closeWindows();
    if (!HearBeat.instance?.isByOffLine) return;
    GmMgr.I.scheduleOnce(() => LoginPacketModel.I.checkEntranceOpenEnable(), REOPEN_ENTRANCES_AFTER_SECONDS);
  }

  /** The windows alone: what came by itself stays. */
  clearWindows(): void {
    const { sectUI, defaultUI } = GmMgr.I;
    callOffWishes();
    clearLayer(sectUI, survivesOnce);
    UIMgr.I.winFrmA.clear();
    UIMgr.I.winBBMap.clear();
    clearLayer(defaultUI, survivesOnce);
  }

  private closeWindows(): void {
    const { topUI, tipsUI } = GmMgr.I;
    this.clearWindows();
    clearLayer(topUI, ({ name }) => name === 'LoginView');
    clearLayer(tipsUI, ({ name }) => name === 'ConnectAimn' || name === 'ZhanLiUp');
  }
}

/** For a request that leads into a scene: no window stays in front of it. */
export const intoTheScene = { done: () => GameRunTime.I.ClearAll() };

function clearLayer(layer: Node, stays: (child: Node) => boolean): void {
  for (const child of [...layer.children]) {
    if (child.forever || stays(child)) continue;
    if (child.hideOnClose) child.active = false;
    else child.destroy();
  }
}

function survivesOnce(child: Node): boolean {
  if (!child.notCloseOnce) return false;
  child.notCloseOnce = false;
  return true;
}
