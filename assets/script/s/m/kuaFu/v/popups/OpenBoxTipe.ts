import { isValid, type Label } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';

/** A question with one action, one at a time. */
export class OpenBoxTipe extends CmpBse {
  private static shown: OpenBoxTipe | null = null;

  static override get I(): OpenBoxTipe | null {
    return isValid(OpenBoxTipe.shown) ? OpenBoxTipe.shown : null;
  }

  static Show(text: string, onOk?: () => void): void {
    if (OpenBoxTipe.I) return;
    UIMgr.I.createUi({
      prefabName: 'p/m/kuafu/OpenBoxTipe',
      parent: GmMgr.I.defaultUI,
      callFunc: (node) => node.need('', OpenBoxTipe).ask(text, onOk),
    });
  }

  tip!: Label;

  private onOk?: () => void;

  confirm(): void {
    this.colse();
    this.onOk?.();
  }

  private ask(text: string, onOk?: () => void): void {
    if (OpenBoxTipe.I) {
      this.colse();
      return;
    }
    OpenBoxTipe.shown = this;
    this.tip.string = text;
    this.onOk = onOk;
  }
}
