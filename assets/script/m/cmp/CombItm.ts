import type { Label, Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Taps } from '#m/ui/Taps';
import { Utils } from '#m/uts/Utils';

/** An entry of a drop-down box: its text, in the colour of a quality. */
export class cmbItm {
  Title = '';
  Quity = 0;
}

/** One row of a drop-down box. */
export class CombItm extends CmpBse {
  label!: Label;
  /** Marks the chosen entry. */
  sprite!: Node;
  private _index = 0;

  init(entries: readonly cmbItm[], index: number, chosenIndex: number): void {
    this.node.active = true;
    this._index = index;
    this.sprite.active = index === chosenIndex;
    Utils.I.showRainBowStr(entries[index].Title, this.label, entries[index].Quity);
  }

  override start(): void {
    Taps.I.clk(this.node, () => E.I.onE(EId.On_Comb_Sel, this._index), this);
  }
}
