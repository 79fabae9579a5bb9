import { Label, type Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { RedDot } from '#s/m/redDot/RedDot';

/** The buttons of the ten parts, of which one is chosen. */
export class PartRow extends CmpBse {
  buttons: Node[] = [];

  onChoose: (part: number) => void = () => {};

  override onLoad(): void {
    for (const [at, button] of this.buttons.entries()) UIMgr.I.clk(button, () => this.onChoose(at + 1), this);
  }

  /** `pieces` are in the order of their parts. */
  show(pieces: readonly { Name: string }[], chosen: number, hasBadge: (part: number) => boolean): void {
    for (const [at, button] of this.buttons.entries()) {
      button.active = at in pieces;
      for (const face of [button.need('on'), button.need('off')]) {
        face.active = (at + 1 === chosen) === (face.name === 'on');
        face.need('Label', Label).string = pieces[at]?.Name ?? '';
      }
      RedDot.add1(button, null, hasBadge(at + 1));
    }
  }
}
