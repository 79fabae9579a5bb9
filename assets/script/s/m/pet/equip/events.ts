import type { Pet2 } from '#types/proto';
import type { LuckStuff } from './ids';

declare module '#m/net/EId' {
  interface Events {
    On_PetEquip_WearSuccess: [petId: string, pieceId: string];
    On_PetEquip_TakeOffSuccess: [petId: string];
    On_PetEquip_OneKeyWearSuccess: [petId: string];
    On_PetEquip_OneKeyTakeOffSuccess: [petId: string];
    On_PetEquip_ChangeEquipLock: [pieceId: string];
    On_S2CPetEquipBuild: [pieceId: string];
    On_S2CPetEquipStarUp: [pieceId: string];
    On_S2CPetEquipQualityUp: [pieceId: string];
    On_S2CPetEquipSmelt: [];
    /** The change window has chosen, or dropped, the piece to raise. */
    On_PetEquip_ChooseEquip: [pieceId: string];
    On_PetEquip_ChooseTakeOff: [pieceId: string];
    /** A pet has been chosen on the wear page. */
    On_PetHedEquipSel: [pet: Pet2];
    /** The button of a row on the wear page. */
    On_PetEquip_WearEquip: [pieceId: string];
    On_PetEquip_ChangeEquip: [pieceId: string];
    On_PetEquip_TakeOffEquip: [pieceId: string];
    /** The information popup leaves for the forge. */
    On_PetEquip_TipGoToDuanZao: [];
    On_PetEqpForgeLuckStuffChanged: [stuff?: LuckStuff];
  }
}
