import type { AiaPly } from '#m/act/AiaPly';
import type { ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import type { RoleM } from '#m/mgr/RoleM';
import type { AttrLists, RoleAttrs } from '#m/mgr/RoleMD';

declare module '#m/net/EId' {
  interface Events {
    /** The first and the last event of every tap on a figure. */
    On_CLICK_CHACTER: [figure: AiaPly, model: RoleM];
    On_CLICK_CHACTER_END: [figure: AiaPly, model: RoleM];
    /** A figure that can be fought was tapped. */
    On_CHACT_CLICK: [kind: ACTION_RES_TYPE, model: RoleM, walkFirst: boolean];
    /** A figure that is talked to or collected was tapped. */
    On_CHACT_CLICK_WALK: [kind: ACTION_RES_TYPE, model: RoleM, walkFirst: boolean];
    /** What another player shows has changed. */
    On_Other_Info: [record: RoleAttrs, update?: AttrLists];
  }
}
