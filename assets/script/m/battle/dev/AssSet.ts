import { Component, living, type Node, Toggle, type ToggleContainer } from '#engine';

/** The battle console's assist page: a choice for each side, which drives nothing. */
export class AssSet extends Component {
  static get I(): AssSet | null {
    return living(AssSet);
  }

  togCon1!: ToggleContainer;
  togCon2!: ToggleContainer;
  my_Nodes: Node[] = [];
  emy_Nodes: Node[] = [];
  my_SelType = 0;
  emy_SelType = 0;

  override start(): void {
    this.togCon1.node.need(String(this.my_SelType), Toggle).isChecked = true;
    this.togCon2.node.need(String(this.emy_SelType), Toggle).isChecked = true;
  }
}
