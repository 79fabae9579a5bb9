import { MapCfg } from '#m/cfg/MapCfg';
import { LoginMsgBox } from '#m/login/LoginMsgBox';
import { DragonBall, DragonBallId } from '#m/mgr/DragonBall';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { Report, ReportEnum } from '#m/net/Report';
import { Game } from '#m/sdk/Game';
import { lasting } from '#m/uts/single';
import { steadyMs } from '#m/uts/steadyClock';
import { type Feature, MAIN_VIEWS } from '#s/reg/Feature';
import { GameRunTime } from '#s/reg/GameRunTime';
import { LoginNet } from '#s/reg/LoginNet';
import { ProtoId } from '#types/proto';

/** The entry of the game packages: starts the game side, and shows the main screen when the role's data is in. */
export class SubMain {
  static get I(): SubMain {
    return lasting(SubMain);
  }

  features: readonly Feature[] = [];

  /** Waits for the next `On_StartSub`: after the package has loaded, and again after every soft restart. */
  awaitStart(): void {
    E.I.remE(EId.On_Login_Return_RoleInfo, this.load, this);
    E.I.addE(EId.On_StartSub, this.initSub, this);
    E.I.addE(EId.On_Game_Stop, this.awaitStart, this);
  }

  initSub(): void {
    Report.I.SendDelay(ReportEnum.LoadMainUI);
    E.I.remE(EId.On_StartSub, this.initSub, this);
    E.I.addE(EId.On_Login_Return_RoleInfo, this.load, this);
    Game.I.StartTime = steadyMs();
    GameRunTime.I.startSub(this.features);
    LoginNet.I().C2SLoginStart();
    Game.I.tellAndroidShell('actionLogin', String(NetMgr.I.server.userId));
  }

  load(): void {
    GmMgr.I.loginSuccess = true;
    GmMgr.I.setFrameRate();
    this.enter();
    this.newStory();
  }

  /** A mark that no feature is there to give is given here, so that the login view waits only for what will come. */
  enter(): void {
    E.I.remE(EId.On_Login_Return_RoleInfo, this.load, this);
    const marks = { LobUI: DragonBallId.LobUI, Top1: DragonBallId.TopUI, Bottom1: DragonBallId.BottomUI };
    if (!this.features.some((feature) => feature.mapScene)) {
      MapCfg.I.firstLoadMapComplete = true;
      DragonBall.I.AddOne(DragonBallId.MapLoaded, true);
    }
    for (const name of MAIN_VIEWS) {
      const show = this.features.find((feature) => feature.mainViews?.[name])?.mainViews?.[name];
      if (show) showMainView(name, show);
      else DragonBall.I.AddOne(marks[name], true);
    }
    Report.I.SendDelay(ReportEnum.EnterGame);
  }

  newStory(): void {
    RoleM.I.d.NewStory = 1;
    NetMgr.I.sendMessage(ProtoId.C2SNewStory_ID);
  }
}

function showMainView(name: string, show: () => void): void {
  try {
    show();
  } catch (error) {
    console.error(`${name}:`, error instanceof Error ? error.stack : error);
    // Its mark will never come, and so the login view would never close.
    LoginMsgBox.show();
  }
}
