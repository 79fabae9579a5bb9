import type { S2CPastureProgress } from '#types/proto';
import type { SearchResult } from './Park';

declare module '#m/net/EId' {
  interface Events {
    // The own park
    On_SPark_Group: [];
    On_SPark_Join: [];
    On_Spark_Leave: [];
    On_Spark_PetOrBuff: [result: SearchResult];
    On_SPark_SearchRecord: [];
    /** A pet has gone from the list. */
    On_Spark_GATimes: [];
    /** The beast has broken its seal, or is sealed again. */
    On_Spark_GATStampRe: [until: number];
    On_Spark_BossCD: [];
    On_S2CAutoSearch: [];
    On_S2CBstPetRec: [];

    // The pasture
    On_Crpark_Leave: [];
    On_CrossPastureTrap: [];
    On_Crs_TrapPet: [petId: number];
    /** The player has chosen trap items for the automatic mode. */
    On_Crs_AutoSch: [on: boolean];
    On_CatchCrossPet: [];
    On_CrsCatchRecord: [];
    On_Crs_SeizePet: [];
    On_Crs_SeizeRecord: [];
    /** Two pets are offered, of which the player keeps one. */
    On_Crs_PetOffers: [];
    On_SeizePetChoiceEnd: [];
    On_PlayerProBar: [progress: S2CPastureProgress];
    On_PlayerProBarBreak: [userId: number];
    On_Crs_BossRank: [];
    On_Crs_FgtTimes: [];
    On_Crs_BoxState: [];
    On_FightCrsBClearCD: [];
  }
}
