/*
 * Brings the game up in `onLoad`: fits the screen, registers listeners, touches the services and
 * then calls `runGame`, which loads the root prefab under this node. A soft restart destroys only
 * the child named `root`, and Reconnection then comes back to `runGame` through the static
 * `instance`. The update hooks drive the task queue, the timers and GmPcy.
 */
import { instantiate, type Sprite } from '#engine';
import { GmCfg } from '#m/cfg/GmCfg';
import { AutoResolution } from '#m/com/AutoResolution';
import { watchHiddenPage } from '#m/lgn/hiddenPage';
import { LoginView } from '#m/lgn/LoginView';
import { hidePageBackground, showPageBackground } from '#m/lgn/pageBackground';
import { Reconnection } from '#m/lgn/Reconnection';
import { AudEng } from '#m/mgr/AudEng';
import { DragonBall, DragonBallId } from '#m/mgr/DragonBall';
import { ResMgr } from '#m/mgr/ResMgr';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { Report, ReportEnum } from '#m/net/Report';
import { GameCache } from '#m/pcy/GameCache';
import { GmPcy } from '#m/pcy/GmPcy';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { retry } from '#m/uts/retry';
import { TaskQueue } from '#m/uts/TaskQueue';
import { Tool } from '#m/uts/Tool';
import { TTimer } from '#m/uts/TTimer';
import { Utils } from '#m/uts/Utils';
import { page } from '#page/page';

/** The entry component of the first scene: starts the services, loads the root and outlives every soft restart. */
export class GameStart extends CmpBse {
  static instance: GameStart | null = null;

  BgSp: Sprite | null = null;

  override onLoad(): void {
    Utils.init();
    AutoResolution.updateRootSize();
    this.node.getOrAddComponent(AutoResolution);
    showPageBackground(this.BgSp);
    // LoginView sends this event just before it closes, so the background covers the page until
    // the game can be seen.
    this.addE(EId.On_StartHearBeat, () => hidePageBackground(this.BgSp));
    this.addE(EId.On_Game_Stop, () => showPageBackground(this.BgSp));
    Report.I.SendDelay(ReportEnum.GameStartOnLoad);
    if (!Game.I.isSmallGame() && !GmCfg.I.os_IOS_Native) {
      scrollTo(0, 0);
      page.KQSDK?.resetScroll?.();
    }
    void NetMgr.I;
    // It hears of the player's volumes with the first of the role's data.
    void AudEng.I;
    watchHiddenPage();
    void GmPcy.I;
    if (GameCache.I.isCanClear()) GameCache.I.requestCacleFileInfo();
    DragonBall.I.Clear();
    GameStart.instance = this;
    Game.I.init();
    // A platform that is already set is kept; the check runs only while it is empty.
    Game.I.platform ||= Utils.I.checkPlatfrom();
    Reconnection.I();
    this.runGame();
  }

  /** Also the way back in after a soft restart. */
  runGame(): void {
    Report.I.SendDelay(ReportEnum.Mpq0Loaded);
    this.loodRoot();
    const { BottomUI, LobUI, TopUI, LoginBack, MapLoaded } = DragonBallId;
    // Registered on every run, since a restart passes here too. `LoginView.hide` still checks
    // login and map for itself.
    DragonBall.I.AddConfig('LoginViewHide', [BottomUI, LobUI, TopUI, LoginBack, MapLoaded], LoginView.hide);
  }

  loodRoot(): void {
    retry(0, (again) => {
      Tool.I.log(`Start:${this}`);
      // Each failure is reported before the next try is asked for.
      const onFailure = () => {
        Report.I.SendDelay(ReportEnum.RootLoadFailed);
        again();
      };
      ResMgr.I.getPrefab(
        'p/com/root',
        (prefab) => {
          const root = instantiate(prefab);
          // Reconnection looks the old scene up by this name; under another one it would survive
          // the tear-down.
          root.name = 'root';
          this.node.addChild(root);
          // `onLoad` has put AutoResolution on this node; it must learn of the new root after each
          // restart.
          this.node.need('', AutoResolution).root = root;
          Report.I.SendDelay(ReportEnum.RootLoaded);
        },
        this,
        undefined,
        onFailure,
      );
    });
  }

  override update(dt: number): void {
    super.update(dt);
    TaskQueue.I.update();
  }

  override uptPerS(): void {
    TTimer.I.update();
  }

  override lateUpdate(): void {
    GmPcy.I.lateUpdate();
  }

  override onDestroy(): void {
    // A newer instance that has taken the place is left alone.
    if (GameStart.instance === this) GameStart.instance = null;
  }
}
