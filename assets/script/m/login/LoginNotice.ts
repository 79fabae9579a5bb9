import type { Node, RichText } from '#engine';
import { showOnLoginLayer } from '#m/login/loginLayer';
import { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';

/** The platform's notices before the login. */
export class LoginNotice extends CmpBse {
  static show(text: string): void {
    if (text) showOnLoginLayer(UI_PH.LogInNotice, LoginNotice, (view) => view.updateUi(text));
  }

  content!: RichText;
  Close1!: Node;
  Close2!: Node;

  override start(): void {
    for (const button of [this.Close1, this.Close2]) UIMgr.I.clk(button, this.close, this);
  }

  updateUi(text: string): void {
    this.content.string = text;
  }

  close(): void {
    this.colse();
  }
}
