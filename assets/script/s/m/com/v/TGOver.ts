import type { Label, Node, Skeleton } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { createUi } from '#m/ui/createUi';
import { ShowItems } from '#s/com/item/itemLists';

const CONFIRM = '确 定';

/** The overlay of a dungeon that was passed, with its prizes. */
export class TGOver extends CmpBse {
  static Show(prize = '', buttonText = CONFIRM, closeCall: (() => void) | null = null): void {
    const onloadCall = (node: Node) => Object.assign(node.need('', TGOver), { prize, _btnText: buttonText, closeCall });
    createUi({ prefabName: 'p/m/com/TGOver', parent: GmMgr.I.topUI, onloadCall });
  }

  bAnim!: Skeleton;
  YHBox!: Node;
  /** Its parent is the prize box. */
  nPrize!: Node;
  btnText!: Label;

  prize = '';
  _btnText = CONFIRM;
  closeCall: (() => void) | null = null;

  override start(): void {
    this.bAnim.setAnimation('animation', false);
    this.bAnim.addAnimation('animation2', true);
    AiaCfg.I.showEffect('e/fuben/ui_8237', this.YHBox, 'loop');
    this.btnText.string = this._btnText;
    (this.nPrize.parent as Node).active = this.prize !== '';
    ShowItems(this.nPrize, this.prize);
  }

  confirm(): void {
    this.colse();
    this.closeCall?.();
  }
}
