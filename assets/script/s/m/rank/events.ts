import type { S2COtherInfoEquip } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_Respect: [done: 1];
    On_RankNo1EquipInfo: [worn: S2COtherInfoEquip];
  }
}
