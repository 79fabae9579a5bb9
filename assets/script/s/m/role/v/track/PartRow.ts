import { Label, type Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { RedDot } from '#s/m/redDot/RedDot';

/** The buttons of the ten parts, of which one is chosen. */
export class PartRow extends CmpBse {
  buttons: Node[] = [];

  /** The player has chosen another part. */
  onChoose: (part: number) => void = () => {};

  private chosen = 0;

  override onLoad(): void {
    for (const [at, button] of this.buttons.entries()) {
      const part = at + 1;
      UIMgr.I.clk(button, () => part !== this.chosen && this.onChoose(part), this);
    }
  }

  /** `pieces` are in the order of their parts. */
  show(pieces: readonly { Name: string }[], chosen: number, hasBadge: (part: number) => boolean): void {
    this.chosen = chosen;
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
