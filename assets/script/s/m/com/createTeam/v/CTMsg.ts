import { Label, type RichText } from '#engine';
import { WinSm } from '#m/ui/WinSm';
import { Now } from '#m/uts/serverClock';

const TICK_MS = 250;

/** An invitation into a team, which refuses by itself when its time is up. */
export class CTMsg extends WinSm {
  tip!: RichText;

  override onShow([text, seconds]: [string, number]): void {
    this.tip.string = text;
    const closesAt = Now() + seconds;
    this.every(TICK_MS, () => {
      const left = closesAt - Now();
      if (left > 0) this.WFS.cancelBtnNode.need('Label', Label).string = `拒绝(${left})`;
      else this.WFS.onCancel();
    });
  }
}
