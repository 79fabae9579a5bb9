import type { EditBox, Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';

export enum InputKind {
  text = 1,
  password = 2,
}

export interface FormRow {
  /** The key of the field. */
  name: string;
  label: string;
  placeHolder?: string;
  type?: InputKind;
}

/** One row of a form: a caption and an edit box. */
export class RegItems extends CmpBse {
  LabelStr!: Label;
  Input!: EditBox;

  updateUi({ name, label, placeHolder = '', type }: FormRow): void {
    this.Input.node.name = name;
    this.Input.placeholder = placeHolder;
    if (type === InputKind.text || type === InputKind.password) this.Input.password = type === InputKind.password;
    this.LabelStr.string = label;
  }

  getInputValue(): { key: string; value: string } {
    return { key: this.Input.node.name, value: this.Input.string };
  }

  hide(): void {
    this.node.destroy();
  }
}
