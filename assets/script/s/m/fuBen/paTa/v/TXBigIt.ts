import type { Node } from '#engine';
import type { Floor } from '../ToweM';
import { FloorItem, FloorState } from './FloorItem';

enum Style {
  top = 1,
  middle,
  bottom,
  none,
}

/** One storey of a pagoda. */
export class TXBigIt extends FloorItem {
  /** The spire, the walls, the walls with the steps, the eaves. */
  BJ_Ic1!: Node;
  BJ_Ic2!: Node;
  BJ_Ic3!: Node;
  BJ_Ic4!: Node;
  labNode!: Node;
  /** The lit lanterns of a floor that the role has reached. */
  Pass!: Node;
  Ani!: Node;

  showTopIcon(style: Style): void {
    this.BJ_Ic1.active = style === Style.top;
    this.BJ_Ic2.active = style <= Style.middle;
    this.BJ_Ic3.active = style === Style.bottom;
    this.BJ_Ic4.active = this.labNode.active = style !== Style.none;
  }

  protected draw({ Id }: Floor, state: FloorState, floorCount: number): void {
    this.Pass.active = state !== FloorState.locked;
    this.markCurrent(this.Ani, state);
    this.showTopIcon(Id === floorCount ? Style.top : Id === 1 ? Style.bottom : Style.middle);
  }
}
