import { guarded } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { LinkTo } from '#s/com/LinkTo';
import { RedLgc } from '#s/m/redDot/RedLgc';
import type { Feature } from '#s/reg/Feature';
import { LoginPacketModel } from '#s/reg/LoginPacketModel';

// Fixed functions, so that the bus keeps each once however often the game side starts.
const holdToasts = () => MsgToast.MsgStop();
const releaseToasts = () => MsgToast.MsgStart();

/** Creates the models that must listen to client events from the start. */
export class RegEvent {
  static I(features: readonly Feature[]): void {
    void LoginPacketModel.I;
    MsgToast.I();
    for (const { models } of features) if (models) guarded('models', models);
    for (const { badges, routes } of features) {
      if (badges) guarded('badges', () => RedLgc.I.add(badges()));
      if (routes) LinkTo.I.add(routes);
    }
    E.I.addE(EId.On_FIGHT_STAR, holdToasts);
    E.I.addE(EId.On_FIGHT_END, releaseToasts);
  }
}
