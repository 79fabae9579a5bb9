import { guarded, Label, type Node } from '#engine';
import { DialogFrame } from './DialogFrame';
import { buttonsOf, type MbBtn, type MsgBoxBtnType } from './MbBtn';
import { Taps } from './Taps';

type Button = MbBtn | null | undefined;

export const CONFIRM_TEXT = '确定';
export const CANCEL_TEXT = '取消';

/** A dialog frame with a cancel and a confirm button at its foot. Each has a child "Label". */
export abstract class ButtonFrame extends DialogFrame {
  cancelBtnNode!: Node;
  confirmBtnNode!: Node;
  /** "点击空白处关闭", below the panel. */
  veilHint!: Node;

  confirmBtn: Button;
  cancelBtn: Button;
  confClose = true;
  private mustAnswer = false;

  override onLoad(): void {
    super.onLoad();
    this.bindLeaving(this.cancelBtnNode, this.onCancel);
    Taps.I.clk(this.confirmBtnNode, this.onConfirm, this);
  }

  onConfirm(): void {
    if (!this.isValid) return;
    const staysOpen = !this.confClose && this.confirmBtn?.func;
    this.call(this.confirmBtn);
    if (!staysOpen) this.colse();
  }

  onCancel(): void {
    if (!this.isValid) return;
    this.call(this.cancelBtn);
    this.colse();
  }

  onZhezhao(): void {
    if (!this.mustAnswer) this.dismiss();
  }

  protected dismiss(): void {
    guarded('veil', () => this.clickZhezhao?.());
    this.call(this.cancelBtn);
    this.colse();
  }

  /** Runs after the view's hook: a button that it has hidden, relabelled or given another record stays so. */
  protected setButtons(type: MsgBoxBtnType | null | undefined, confirm: Button, cancel: Button): void {
    const shown = buttonsOf(type);
    this.mustAnswer = shown.mustAnswer;
    this.confirmBtn ??= confirm;
    this.cancelBtn ??= cancel;
    this.closeBtnNode.active &&= shown.close;
    this.confirmBtnNode.active &&= shown.confirm;
    this.cancelBtnNode.active &&= shown.cancel;
    this.veilHint.active = !shown.mustAnswer && this.zhezhao.hasListener('touchend');
    relabel(this.confirmBtnNode, CONFIRM_TEXT, this.confirmBtn);
    relabel(this.cancelBtnNode, CANCEL_TEXT, this.cancelBtn);
  }
}

function relabel(button: Node, untouched: string, record: Button): void {
  const label = button.need('Label', Label);
  if (record?.text && label.string === untouched) label.string = record.text;
}
