import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId, type EventId } from '#m/net/EId';
import { single } from '#m/uts/single';
import { RDM } from './RDM';
import { RId } from './RId';

/** A node of the badge tree, as a feature lists it under `badges`. */
export interface Badge {
  id: number;
  /** The badge that lights up with this one. It need not be listed anywhere. */
  parent?: number;
  /** Leave it out for a badge that only follows its children, `ChgSta` or the server. */
  when?(): unknown;
  /** The events after which `when` is asked again. Without any it is asked at every check. */
  on?: readonly string[];
}

/** Builds the badge tree from what the features list, and asks for a check after every event that a badge names. */
export class RedLgc {
  static get I(): RedLgc {
    return single(RedLgc);
  }

  /** By event id. */
  readonly addListenerArr = new Map<string, () => void>();

  init(): void {
    this.add([
      { id: RId.True, when: () => true },
      { id: RId.False, when: () => false },
    ]);
    RDM.I.recheck(RId.True);
    // Nearly every badge depends on what the role is and owns.
    this.checkAfter(EId.On_RoleAttr_Change);
    this.checkAfter(EId.On_Bag_Item_Change);
    // A function that opens may light badges that listen to its own messages only.
    for (const name of ['OpenFunc', 'Level'] as const) E.I.addE(RoleM.I.getAttrEId(name), () => RDM.I.CheckAll(), this);
    // Some open on a day of the server.
    E.I.addE(EId.On_Game_ServerAge, () => RDM.I.beginDay(), this);
  }

  add(badges: readonly Badge[]): void {
    for (const { id, parent, when, on = [] } of badges) {
      RDM.I.addMap(id, when, parent, null, on);
      for (const eventId of on) this.checkAfter(eventId);
    }
    E.I.onE(EId.On_RedDot_State_Change);
  }

  private checkAfter(eventId: string): void {
    if (this.addListenerArr.has(eventId)) return;
    const check = () => RDM.I.Check(eventId);
    this.addListenerArr.set(eventId, check);
    E.I.addE(eventId as EventId<[]>, check, this);
  }
}
