import type { Node } from '#engine';
import { showOnLoginLayer } from '#m/login/loginLayer';
import { Game } from '#m/sdk/Game';
import { isXiaomiGame } from '#m/sdk/host';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { storage } from '#m/uts/storage';
import { Utils } from '#m/uts/Utils';

const ACCEPTED = '__xiaomiAgrement__';

const platformDemandsConsent = () => isXiaomiGame() || Utils.I.IsQQGame();

/** The consent that some mini-game platforms demand before anything else. */
export class LoginXieyi2 extends CmpBse {
  static show(): void {
    showOnLoginLayer('p/m/login/loginXieyi2', LoginXieyi2);
  }

  static showIfDue(): void {
    if (platformDemandsConsent() && !storage.get(ACCEPTED)) LoginXieyi2.show();
  }

  BtnAccept!: Node;
  BtnRefuse!: Node;

  override start(): void {
    UIMgr.I.clk(this.BtnAccept, this.accept, this);
    UIMgr.I.clk(this.BtnRefuse, this.refuse, this);
  }

  close(): void {
    this.colse();
  }

  private accept(): void {
    storage.set(ACCEPTED, true);
    this.close();
  }

  private refuse(): void {
    this.close();
    if (platformDemandsConsent()) Game.I.exitGame();
  }
}
