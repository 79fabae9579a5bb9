import { instantiate, isValid, Label, type Node } from '#engine';
import { mustLoad } from '#m/lgn/mustLoad';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { storage } from '#m/uts/storage';

/** In the must-load group "load", because there may be no network when it is needed. */
const PATH = 'p/com/HearBeatTip';
const ABOVE_WINDOWS = 1000;

export interface ConfirmAction {
  func?: (param: unknown) => void;
  param?: unknown;
}

/** The reconnect dialog. Its confirm button may count down and then press itself. */
export class HearBeatTip extends CmpBse {
  static instance: HearBeatTip | null = null;
  /** The layer for which the prefab is on its way; a restart takes the layer, and with it the wait. */
  private static awaitedOn: Node | null = null;

  /** Does nothing while a dialog is shown or loading. */
  static Show(confirm: ConfirmAction, text?: string, seconds = 0): void {
    const layer = GmMgr.current?.topUI;
    if (!layer || isValid(HearBeatTip.instance) || isValid(HearBeatTip.awaitedOn)) return;
    HearBeatTip.awaitedOn = layer;
    mustLoad.prefab(PATH, layer, (prefab) => {
      HearBeatTip.awaitedOn = null;
      const node = instantiate(prefab);
      node.forever = true;
      layer.addChild(node, ABOVE_WINDOWS);
      node.need('', HearBeatTip).init(confirm, text, seconds);
    });
  }

  node_sure!: Node;
  node_cancel!: Node;
  node_content!: Node;
  btnConfirm: ConfirmAction = {};
  /** The seconds left; -1 without a countdown. */
  times = -1;

  init(confirm: ConfirmAction, text?: string, seconds = 0): void {
    HearBeatTip.instance = this;
    this.btnConfirm = confirm;
    if (text) this.node_content.need('', Label).string = text;
    if (seconds <= 0) return;
    this.times = seconds;
    this.timeCnt();
    // A page timer, so that a hidden tab, which draws no frames, reconnects too.
    this.every(1000, () => this.timeCnt());
  }

  override start(): void {
    UIMgr.I.clk(this.node_sure, this.btnSure, this);
    UIMgr.I.clk(this.node_cancel, this.btnCancel, this);
  }

  timeCnt(): void {
    if (this.times <= 0) {
      this.btnSure();
      return;
    }
    this.times--;
    this.node_sure.need('Label', Label).string = `重连(${this.times}s)`;
  }

  btnSure(): void {
    if (!this.isValid) return;
    this.close();
    this.btnConfirm.func?.(this.btnConfirm.param);
  }

  btnCancel(): void {
    storage.remove('reconnection');
    this.close();
  }

  close(): void {
    this.node.destroy();
    this.onDestroy();
  }

  override onDestroy(): void {
    if (HearBeatTip.instance === this) HearBeatTip.instance = null;
  }
}
