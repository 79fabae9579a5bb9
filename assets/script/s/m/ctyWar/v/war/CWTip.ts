import type { Label, Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Now } from '#m/uts/serverClock';
import type { TimeDw } from '#s/com/TimeDw';

const SECONDS = 5;

/** A notice on a war map that goes by itself. */
export class CWTip extends CmpBse {
  static Show(text: string, callback?: () => void): void {
    const callFunc = (node: Node) => node.need('', CWTip).init(text, callback);
    UIMgr.I.createUi({ prefabName: 'p/m/ctyWar/com/CWTip', parent: GmMgr.I.topUI, callFunc });
  }

  text!: Label;
  clock!: TimeDw;

  private callback?: () => void;

  init(text: string, callback?: () => void): void {
    this.text.string = text;
    this.callback = callback;
    this.clock.stTime(Now(), Now() + SECONDS, () => this.colse());
  }

  override colse(): void {
    const { callback } = this;
    this.callback = undefined;
    callback?.();
    super.colse();
  }
}
