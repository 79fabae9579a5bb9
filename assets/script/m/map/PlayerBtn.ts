import type { TouchEvent } from '#engine';
import { AiaPly } from '#m/act/AiaPly';
import { MapCfg } from '#m/cfg/MapCfg';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';

/** The fight and cancel buttons beside the figure that the player has chosen. */
export class PlayerBtn extends CmpBse {
  fight(touch: TouchEvent): void {
    const figure = MapCfg.I.clickRole;
    if (figure instanceof AiaPly) {
      if (figure.roleModel.isSimpleFit) {
        touch.stopPropagation();
        MsgToast.Show('玩家处于挑战中');
        return;
      }
      E.I.onE(EId.On_CHACT_CLICK, figure.role.resourceType, figure.roleModel, figure.walkType);
    }
    this.dismiss(touch);
  }

  dismiss(touch: TouchEvent): void {
    touch.stopPropagation();
    MapCfg.I.clickRole = null;
    this.node.active = false;
  }
}
