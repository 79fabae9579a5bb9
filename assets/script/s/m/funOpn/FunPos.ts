import { Component, type Node, type Vec2 } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';

const shownMarkers = new Set<FunPos>();

/** Marks the control of the main screen to which the icon of a new function flies. */
export class FunPos extends Component {
  static override readonly settings: readonly string[] = ['PosId'];

  /** In the space of the layers; nothing while no such marker is on screen. */
  static getPos(slot: number): Vec2 | null {
    const marker = FunPos.getNode(slot);
    return marker && GmMgr.I.getWorldPosition(marker);
  }

  static getNode(slot: number): Node | null {
    return [...shownMarkers].find(({ PosId }) => PosId === slot)?.node ?? null;
  }

  PosId = 0;

  override onEnable(): void {
    shownMarkers.add(this);
  }

  override onDisable(): void {
    shownMarkers.delete(this);
  }
}
