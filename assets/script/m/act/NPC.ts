import type { WrapMode } from '#engine';
import { ACTION_DIRECT, type ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import type { Callback, ResId } from './AiaBse';
import { AiaPly } from './AiaPly';
import { NPCCom } from './NPCCom';
import { onFoot } from './poses';

/** The figure of a monster or an NPC. Its sheets have no riding actions, and it holds none while it is hidden. */
export class NPC extends AiaPly {
  constructor(
    resID: ResId,
    resType: ACTION_RES_TYPE,
    resDirect: number = ACTION_DIRECT.DEFAULT,
    resAction = ACTION_TYPE.STAND,
    ignore = true,
    isFight = false,
  ) {
    super(resID, resType, resDirect, resAction, ignore, isFight);
    const localCfg = { resID, resType, resDirect, resAction, ignore, isFight };
    Object.assign(this.addComponent(NPCCom), { figure: this, localCfg });
  }

  override playAction(
    action: ACTION_TYPE | null,
    direct: number | null = null,
    wrapMode: WrapMode = 'loop',
    endCallback: Callback = null,
    context: unknown = null,
  ): void {
    super.playAction(action && onFoot(action), direct, wrapMode, endCallback, context);
  }

  /** While the body is away, its successor is told. */
  override refreshAnima(...[resID, resType, ...pose]: Parameters<AiaPly['refreshAnima']>): void {
    super.refreshAnima(resID, resType, ...pose);
    const keeper = this.getComponent(NPCCom);
    if (keeper) {
      keeper.localCfg.resID = resID;
      keeper.localCfg.resType = resType;
    }
  }

  override get rides(): boolean {
    return false;
  }
}
