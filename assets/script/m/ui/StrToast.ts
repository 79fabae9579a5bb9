import { isValid, type Node } from '#engine';
import { single } from '#m/uts/single';
import { StrFlyPool } from './StrFlyPool';
import { StrToast1 } from './StrToast1';
import { ToastQueue } from './ToastQueue';

/** Short texts that rise inside a node of the caller's. */
export class StrToast extends ToastQueue<{ content: string; parent: Node }> {
  static I(): StrToast {
    return single(StrToast);
  }

  /** The colour is accepted and not applied. */
  static Show(parent: Node, text: string, _color: string = StrToast.defaultColor): void {
    StrToast.I().cacheFlyInfo({ content: text, parent });
  }

  static setStop(stop: boolean): void {
    StrToast.I().stop = stop;
  }

  /** The parent of the text started last. */
  curFlyP: Node | null = null;

  protected startNext(): void {
    const { content, parent } = this.msgList[0];
    if (isValid(parent)) {
      const node = StrFlyPool.I.get();
      if (!node) return;
      this.curFlyP = parent;
      if (node.$Sprite) node.$Sprite.enabled = false;
      node.need('', StrToast1).setInfo(content, parent);
    }
    this.msgList.shift();
  }
}
