import type { S2CUnlockNewPetA } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    /** The entries were rebuilt; with the id of the fairy that changed, if it was one. */
    On_Fairy_List: [fairyId?: number];
    /** The merged fairy's record or fight value has arrived. */
    On_Fairy_Merge: [];
    /** A function's total fight value, for the ranking activities. */
    On_ActCbFightVChange: [total: { FunType: number; Fv: number }];
    On_FairyIcon_Click: [fairyId: number];
    On_UnlockNewPetA: [reply: S2CUnlockNewPetA];
    On_PetABattlePos: [];
    On_StarUpFair: [];
    /** A worn part of the merged fairy was tapped. */
    On_EquipSelect: [part: number];
  }
}
