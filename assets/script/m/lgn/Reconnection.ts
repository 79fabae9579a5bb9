import type { Node } from '#engine';
import { GameStart } from '#m/lgn/GameStart';
import { LoginMsgBox } from '#m/login/LoginMsgBox';
import { AudEng } from '#m/mgr/AudEng';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { HearBeat } from '#m/net/HearBeat';
import { NetMgr } from '#m/net/NetMgr';
import { dropAll, existing, lasting } from '#m/uts/single';
import { TaskQueue } from '#m/uts/TaskQueue';

const TEAR_DOWN_AFTER_MS = 500;
const START_AFTER_MS = 1000;

/**
 * The soft restart: stops the game, throws away its scene and its singletons, and starts again from the root.
 * It names no feature: they hear `On_Game_Stop`, and whatever was made with `single` is dropped.
 */
export class Reconnection {
  static I(): Reconnection {
    return lasting(Reconnection);
  }

  private restarting = false;

  init(): void {
    E.I.addE(EId.On_exitGame_close, this.initLastSceneData, this);
    E.I.addE(EId.On_Page_Outdated, () => LoginMsgBox.show('游戏已更新，点击确定进入新版本'), this);
  }

  initLastSceneData(): void {
    if (this.restarting) return;
    this.restarting = true;
    AudEng.I.closeAllMusic();
    HearBeat.canSendMsg = true;
    E.I.onE(EId.On_Game_Stop);
    // The closed connection stays until the tear-down, so that it swallows the last requests of the old game.
    existing(NetMgr)?.Close(false);
    TaskQueue.I.setTimeout(() => this.tearDown(), TEAR_DOWN_AFTER_MS);
  }

  loadScene(): void {
    // Dying views may have touched a model or sent a request, and so made singletons anew.
    dropAll();
    this.restarting = false;
    GameStart.instance?.runGame();
  }

  /** Children end before their parent. */
  removeNode(node: Node): void {
    for (const child of [...node.children]) this.removeNode(child);
    node.stopAllActions();
    node.destroy();
  }

  private tearDown(): void {
    const root = GameStart.instance?.node.getChildByName('root');
    if (root) this.removeNode(root);
    dropAll();
    TaskQueue.I.setTimeout(() => this.loadScene(), START_AFTER_MS);
  }
}
