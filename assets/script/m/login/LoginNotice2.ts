import type { Node, RichText } from '#engine';
import { showOnLoginLayer } from '#m/login/loginLayer';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';

/** The notice that the game has moved. It cannot be closed: its button leads to the successor. */
export class LoginNotice2 extends CmpBse {
  static show(): void {
    showOnLoginLayer('p/m/login/loginNotice2', LoginNotice2);
  }

  content!: RichText;
  BtnJump!: Node;

  override start(): void {
    const text = Game.I.getCutGameContent();
    if (text) this.content.string = `<color=#8d5d2c>${text}</color>`;
    UIMgr.I.clk(this.BtnJump, () => Game.I.cutGame(), this);
  }
}
