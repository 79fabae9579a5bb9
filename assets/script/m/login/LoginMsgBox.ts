import type { Label, Node } from '#engine';
import { showOnLoginLayer } from '#m/login/loginLayer';
import { GmMgr } from '#m/mgr/GmMgr';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';

/** Over the reconnect dialog too. */
const ABOVE_ALL = 1001;

/** The login error box: says what went wrong, and its one button starts the login over. */
export class LoginMsgBox extends CmpBse {
  /** The first message stays: later ones are its consequences. During play it lies over every window. */
  static show(message?: string): void {
    const { loginUI, topUI } = GmMgr.current ?? {};
    const fill = ({ node, text }: LoginMsgBox) => {
      node.forever = !loginUI;
      node.zIndex = ABOVE_ALL;
      text.string ||= message || '出现未知错误,点击确定重新登陆';
    };
    showOnLoginLayer(UI_PH.LoginMsgBox, LoginMsgBox, fill, loginUI ?? topUI);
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
