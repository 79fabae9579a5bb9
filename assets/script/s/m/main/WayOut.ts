import type { Node } from '#engine';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { SceQut } from '#s/com/SceQut';
import { GKM } from '#s/m/stage/GKM';
import { ProtoId } from '#types/proto';

/** The way back to the stage's map from an instance that brings no controls of its own. */
export class WayOut extends CmpBse {
  button!: Node;

  override onLoad(): void {
    this.addE(EId.On_MAP_DATA_COMPLETE, this.refresh);
  }

  override onEnable(): void {
    this.refresh();
  }

  leave(): void {
    const MapId = GKM.I.getCurrStage()?.MapId;
    if (MapId) SceQut.Show(MapId, () => NetMgr.I.sendMessage(ProtoId.C2SChangeMap_ID, { MapId }));
  }

  private refresh(): void {
    this.button.active = (MapCfg.I.currentMap?.InstanceType ?? MapType.Default) !== MapType.Default;
  }
}
