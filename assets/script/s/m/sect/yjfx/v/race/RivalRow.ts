import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { YJFXSect } from '#types/proto';
import { YJFXM } from '../../YJFXM';

/** A sect that a prop can be used on. */
export class RivalRow extends CmpBse {
  LabelName!: Label;

  private attackIt: () => void = () => {};

  setData(sect: YJFXSect, useOn: (sectId: number) => void): void {
    this.LabelName.string = YJFXM.nameOf(sect);
    this.attackIt = () => useOn(sect.SectId);
  }

  attack(): void {
    this.attackIt();
  }
}
