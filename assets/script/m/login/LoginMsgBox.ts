import type { Label, Node } from '#engine';
import { showOnLoginLayer } from '#m/login/loginLayer';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';

/** The login error box: says what went wrong, and its one button starts the login over. */
export class LoginMsgBox extends CmpBse {
  /** The first message stays: later ones are its consequences. */
  static show(message?: string): void {
    showOnLoginLayer(UI_PH.LoginMsgBox, LoginMsgBox, ({ text }) => {
      text.string ||= message || '出现未知错误,点击确定重新登陆';
    });
  }

  text!: Label;
  BtnOk!: Node;

  override start(): void {
    UIMgr.I.clk(this.BtnOk, this.restart, this);
  }

  close(): void {
    this.colse();
  }

  private restart(): void {
    this.close();
    Game.I.exitGame();
  }
}
