import type * as msg from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_SwordSelectIndex: [cellId: number];
    On_SwordSoul_GetAttr: [];
    On_S2CSwordSoulEquip: [reply: msg.S2CSwordSoulEquip];
    On_S2CSwordSoulLvUp: [reply: msg.S2CSwordSoulLvUp];
    On_S2CSwordSoulHeCheng: [reply: msg.S2CSwordSoulHeCheng];
    On_S2CSwordSoulResolve: [reply: msg.S2CSwordSoulResolve];
    On_S2CSwordSoulResolveQuality: [reply: msg.S2CSwordSoulResolveQuality];
    /** Only after a success. */
    On_S2CSwordSoulStarUp: [reply: msg.S2CSwordSoulStarUp];
    On_S2CSwordSoulStarDown: [reply: msg.S2CSwordSoulStarDown];
    On_S2CSwordSoulStrength: [reply: msg.S2CSwordSoulStrength];
    On_SwrdJZ_UpdateJZ: [];
    On_SwrdJZ_ActiveSuccess: [id: number];
  }
}
