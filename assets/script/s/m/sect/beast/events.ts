import type { GodAnimalLayer, S2CSectGodAnimalInfo } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_Sect_SSInfo: [info: S2CSectGodAnimalInfo];
    On_SS_GAPdata: [];
    On_SS_GAPRecord: [records: GodAnimalLayer[]];
    On_S2CSectGodAnimalData: [];
  }
}
