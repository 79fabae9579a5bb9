import { Component, Label } from '#engine';

export enum ButtonText {
  Ok,
  Cancle,
  Go,
  Get,
  Challenge,
  Active,
  Use,
}

const TEXTS: Record<ButtonText, string> = {
  [ButtonText.Ok]: '确定',
  [ButtonText.Cancle]: '取消',
  [ButtonText.Go]: '前往',
  [ButtonText.Get]: '领取',
  [ButtonText.Challenge]: '挑战',
  [ButtonText.Active]: '激活',
  [ButtonText.Use]: '使用',
};

/** Writes one of the fixed button texts into the label on its node. */
export class UIBLbl extends Component {
  static override readonly settings: readonly string[] = ['labelName'];

  labelName = ButtonText.Ok;

  override start(): void {
    const label = this.getComponent(Label);
    if (label) label.string = TEXTS[this.labelName];
  }
}
