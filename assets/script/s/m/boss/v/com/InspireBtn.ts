/*
 * Shows the attack bonus of a scene and opens `BosIpe` on a tap. The state is asked for when the
 * button is enabled and when `InstanceId` changes; `inspireUpt` then draws what `InspireM` holds,
 * on the change event and once a second for the clock.
 */
import type { Label, Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { BossN } from '../../BossN';
import { InspireM } from '../../InspireM';
import { BosIpe } from './BosIpe';

/** A scene's button for the attack bonus, with its size and the time that it still lasts. */
export class InspireBtn extends CmpBse {
  ipebg!: Node;
  labIpe!: Label;
  ipeBuf!: Label;

  /**
   * `SceneControls.setup` puts the scene's own check here. Once it returns true, taps and the
   * automatic inspiring stop, while the display goes on.
   */
  isOver = () => false;

  override onEnable(): void {
    this.addE(EId.On_MultiBossInspireChange, this.inspireUpt);
    this.addE(RoleM.I.getAttrEId('InstanceId'), this.askForState);
    this.askForState();
    this.inspireUpt();
  }

  override onDisable(): void {
    E.I.remAll(this);
  }

  override uptPerS(): void {
    this.inspireUpt();
    if (!this.isOver()) InspireM.I.autoIpe();
  }

  inspireUpt(): void {
    // Without a state the end is 0, which lies in the past, so the plate is hidden and the label
    // reads 00:00.
    const end = InspireM.I.getIpe()?.InspireTimestamp ?? 0;
    this.ipebg.active = end >= Now();
    this.labIpe.string = this.ipebg.active ? toDateFormat(end, 'i:s') : '00:00';
    this.ipeBuf.string = `攻击+${InspireM.I.getBuf()}%`;
  }

  tapped(): void {
    if (!this.isOver()) BosIpe.show();
  }

  private askForState(): void {
    if (RoleM.I.d.InstanceId) BossN.I.c2SIpe(0);
  }
}
