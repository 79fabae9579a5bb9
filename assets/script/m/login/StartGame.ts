import { isValid, type Node } from '#engine';
import { LoginView } from '#m/lgn/LoginView';
import { LoginNotice } from '#m/login/LoginNotice';
import { LoginNotice2 } from '#m/login/LoginNotice2';
import { ServerChose } from '#m/login/ServerChose';
import type { ServerRow } from '#m/login/ServerRow';
import { Game } from '#m/sdk/Game';
import { iOSSDK, type ServerLogin } from '#m/sdk/iOSSDK';
import { admission, isSameServer, pickServer, type ServerInfo } from '#m/sdk/servers';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { drawMark } from '#m/ui/Waiting';

export { PlayServerStatus } from '#m/sdk/servers';

/** The start-game page: the chosen server, the notices, and the button that starts the game. */
export class StartGame extends CmpBse {
  declare static readonly I: StartGame | null;

  serverRow!: ServerRow;
  BtnStart!: Node;
  BtnNotice!: Node;

  private server?: ServerInfo;
  private noticeWasShown = false;
  /** While the login to the chosen server runs. */
  private mark: Node | null = null;

  override onLoad(): void {
    UIMgr.I.clk(this.BtnStart, this.startGame, this);
    UIMgr.I.clk(this.BtnNotice, () => LoginNotice.show(noticeText()), this);
    UIMgr.I.clk(this.serverRow.node, this.openList, this);
  }

  override start(): void {
    this.reFreshUI();
    if (Game.I.getCutGameContent()) LoginNotice2.show();
  }

  reFreshUI(): void {
    const list = Game.I.serverList;
    this.server ??= list?.user_servers[0] ?? pickServer(list?.server_list ?? []);
    if (this.server) this.serverRow.show(this.server);
    const notice = noticeText();
    this.BtnNotice.active = notice !== '';
    if (!notice || this.noticeWasShown || Game.I.getCutGameContent()) return;
    this.noticeWasShown = true;
    LoginNotice.show(notice);
  }

  private openList(): void {
    ServerChose.show((server) => this.choose(server));
    this.refresh(() => ServerChose.instance?.draw());
  }

  /** Maintenance may have begun or ended since the list came. */
  private refresh(done: () => void): void {
    iOSSDK.I.refreshServers(() => {
      if (!this.isValid) return;
      const { user_servers = [], server_list = [] } = Game.I.serverList ?? {};
      const present = [...user_servers, ...server_list].find((server) => isSameServer(server, this.server));
      if (present) this.choose(present);
      done();
    });
  }

  private choose(server: ServerInfo): void {
    this.server = server;
    this.reFreshUI();
  }

  private startGame(): void {
    const { server } = this;
    if (!server) {
      MsgToast.ShowWithColor('服务器数据为空');
      return;
    }
    if (isValid(this.mark)) return;
    const mark = drawMark();
    this.mark = mark;
    this.node.addChild(mark);
    if (admission(server.server_status, server.role_id).b) this.enter(mark);
    else this.refresh(() => this.enter(mark));
  }

  private enter(mark: Node): void {
    const { server } = this;
    if (!server) return;
    const entered = (login: ServerLogin) => {
      mark.destroy();
      // On a slow line the player may have chosen another one meanwhile.
      if (isSameServer(server, this.server)) LoginView.I?.enterServer(server, login);
      else this.startGame();
    };
    iOSSDK.I.LoginServer(server, entered, false, () => mark.destroy());
  }
}

function noticeText(): string {
  const notices = iOSSDK.I.noticeInfo.map(({ title, content }) =>
    title ? `<color=#c53428>${title}</color>\n${content}` : content,
  );
  return iOSSDK.I.htmlDecodeByRegExp(notices.join('\n\n'));
}
