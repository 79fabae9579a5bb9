/*
 * Asks the server for the stage prizes when it loads and marks the entry to the map while the
 * answer lists some. The view loaded last is kept in a static field for others to reach.
 */
import { isValid, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { ProtoId, type S2CStagePrize } from '#types/proto';

/** The entry to the world map, which shows whether stage prizes wait there. */
export class CustomInfoView extends CmpBse {
  static override readonly nodeNames = ['customInfo'];
  private static loadedLast: CustomInfoView | null = null;

  static get instance(): CustomInfoView | null {
    return isValid(CustomInfoView.loadedLast) ? CustomInfoView.loadedLast : null;
  }

  mark!: Node;
  isWorldMapRedDot = false;

  override onLoad(): void {
    CustomInfoView.loadedLast = this;
    // The listener stands before the request goes out, so that no answer can slip past it.
    E.I.hear(ProtoId.S2CStagePrize_ID, this.notePrizes, this);
    NetMgr.I.sendMessage(ProtoId.C2SStagePrize_ID, {});
  }

  override onDestroy(): void {
    // A newer view may already have taken the place, and its reference must stay.
    if (CustomInfoView.loadedLast === this) CustomInfoView.loadedLast = null;
  }

  openWorldMap(): void {
    UIMgr.I.showPrefab(UI_PH.WorldMap, GmMgr.I.defaultUI);
  }

  private notePrizes({ Items }: S2CStagePrize): void {
    this.mark.active = this.isWorldMapRedDot = Items.length > 0;
    if (this.isWorldMapRedDot) E.I.onE(EId.On_RedDot_Need_Check);
  }
}
