import { act, type Node, type Vec2 } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { type ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';

const STEP_SECONDS = 0.5;
const SCALE = 0.9;

/** The player's own figure on a board. It goes from cell to cell; the board counts the steps. */
export class BoardWalker {
  private figure: AiaCom | null = null;

  constructor(private readonly holder: Node) {}

  /** Also ends a step that is under way. */
  stand(at: Vec2, direct: ACTION_DIRECT): void {
    const figure = this.show(direct, ACTION_TYPE.STAND);
    figure?.stopAllActions();
    figure?.setPosition(at.x, at.y);
  }

  step(to: Vec2, direct: ACTION_DIRECT, arrived: () => void): void {
    const figure = this.show(direct, ACTION_TYPE.RUN);
    figure?.runAction(act.sequence(act.moveTo(STEP_SECONDS, to.x, to.y), act.call(arrived)));
  }

  private show(direct: ACTION_DIRECT, action: ACTION_TYPE): AiaCom | null {
    const bodyId = Config.I.getJobInfoById(RoleM.I.d.RoleId)?.AnimID;
    if (!bodyId) return null;
    if (this.figure) this.figure.reset(bodyId, ACTION_RES_TYPE.ROLE, direct, action);
    else {
      this.figure = new AiaCom(bodyId, ACTION_RES_TYPE.ROLE, direct, action);
      this.figure.scale = SCALE;
      this.holder.addChild(this.figure, 0, 'walker');
    }
    return this.figure;
  }
}
