import type { Label, Node, RichText } from '#engine';
import { showOnLoginLayer } from '#m/login/loginLayer';
import { GmMgr } from '#m/mgr/GmMgr';
import { Game } from '#m/sdk/Game';
import { isXiaomiGame } from '#m/sdk/host';
import { askHost } from '#m/sdk/platformHost';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';

export enum AgreementKind {
  user = 0,
  privacy = 1,
}

/** The text of the user agreement or of the privacy policy. */
export class LoginXieyi extends CmpBse {
  static show(kind = AgreementKind.user): void {
    showOnLoginLayer('p/m/login/loginXieyi', LoginXieyi, (view) => {
      view.kind ??= kind;
    });
  }

  /** Once the login layer has gone. */
  static showInGame(kind: AgreementKind): void {
    UIMgr.I.showPrefab('p/m/login/loginXieyi', GmMgr.I.topUI, (node) => {
      node.need('', LoginXieyi).kind = kind;
    });
  }

  title!: Label;
  content!: RichText;
  BtnClose!: Node;
  BtnDone!: Node;
  BtnAccept!: Node;
  BtnRefuse!: Node;
  private kind?: AgreementKind;

  override start(): void {
    this.title.string = this.kind === AgreementKind.privacy ? '隐私政策' : '用户协议';
    this.BtnAccept.active = this.BtnRefuse.active = isXiaomiGame();
    this.BtnDone.active = !isXiaomiGame();
    for (const button of [this.BtnClose, this.BtnDone, this.BtnAccept]) UIMgr.I.clk(button, this.close, this);
    UIMgr.I.clk(this.BtnRefuse, this.refuse, this);
    this.requestXieyi(this.kind, (text) => this.isValid && this.updateUi(text));
  }

  requestXieyi(type: AgreementKind | undefined, done: (text: string) => void): void {
    const { game_id: app_id, channel_id, version: ver } = Game.I;
    const fields = { app_id, channel_id, ver, type: type ?? AgreementKind.user };
    askHost<{ content?: string }>('/api/smallgame/agreement', fields, ({ data }) =>
      done(data?.content || '内容加载失败，请稍后再试'),
    );
  }

  updateUi(text: string): void {
    this.content.string = text;
  }

  close(): void {
    this.colse();
  }

  /** By a tap beside it, where no answer is asked for. */
  leave(): void {
    if (!isXiaomiGame()) this.close();
  }

  private refuse(): void {
    this.close();
    if (isXiaomiGame()) Game.I.exitGame();
  }
}
