import type { Node } from '#engine';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { ProtoId, type S2CNearbyTarget } from '#types/proto';

const isInSurvival = () => MapCfg.I.currentMap?.InstanceType === MapType.JXSC;

/** In the survival scene: shows the server's list of nearby players or chests, but never during a fight. */
export class Nearby extends CmpBse {
  holder!: Node;

  private _curD: S2CNearbyTarget | null = null;
  private _bFight = false;
  private isAskedFor = false;

  override onLoad(): void {
    E.I.hear(ProtoId.S2CNearbyTarget_ID, (targets) => this.take(targets), this);
    this.addE(EId.On_FIGHT_STAR, () => this.setFighting(true));
    this.addE(EId.On_FIGHT_END, () => this.setFighting(false));
    this.addE(EId.On_Nearby_Show, (shown) => (this.holder.active = Boolean(shown)));
  }

  private take(targets: S2CNearbyTarget): void {
    this._curD = targets;
    this.redraw();
  }

  private setFighting(isFighting: boolean): void {
    this._bFight = isFighting;
    this.redraw();
  }

  private redraw(): void {
    const targets = this._curD;
    this.holder.active = Boolean(targets?.State) && !this._bFight && isInSurvival();
    if (!targets || !this.holder.active) return;
    const [panel] = this.holder.children;
    if (panel) Views.Nearlt.of(panel)?.refD(targets);
    if (this.isAskedFor) return;
    this.isAskedFor = true;
    UIMgr.I.createUi({ prefabName: 'p/m/main/com/Nearlt', parent: this.holder, callFunc: () => this.redraw() });
  }
}
