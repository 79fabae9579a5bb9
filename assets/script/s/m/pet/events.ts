import type {
  Pet2,
  PetChip,
  S2CPet2Compose,
  S2CPetAwaken,
  S2CPetAwakenBackPets,
  S2CPetExchange,
  S2CTotemGearUp,
  S2CTotemHelpPetChange,
  S2CTotemUnlock,
  TotemNotice,
} from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_S2CAllPet2: [];
    /** Carries the pet only after a wash. */
    On_PetAttrChg: [washed?: Pet2];
    /** A pet has changed without a request. */
    On_Pet_Update: [];
    On_Red_PetAttrChg_ById: [petId: string];
    On_PetBPos: [position: number];
    On_PetLockPus: [petId: string];
    On_PetAttrUP: [talent: number, increase: number];
    On_Pet2Compose: [reply: S2CPet2Compose];
    On_PetSkChg: [skillId: number];
    On_PetXueSuc: [];
    On_UnlockNewPet2: [];
    /** The last new-pet popup has closed. */
    On_FinishPetShow: [];
    On_PetChp: [fragments: PetChip[]];
    On_Pet2Devour: [pair: [before: Pet2, after: Pet2], kind: number];
    On_KeyPet2Devour: [];
    On_Pet2Reset: [];
    On_PetAwken: [reply: S2CPetAwaken];
    /** The material picker has written the list of that slot. */
    On_PetHedAwkCostPan: [slot: number];
    On_PetHedAwkSel: [petId: string];
    On_PetAwkExcha: [reply: S2CPetExchange];
    On_PetAwkBackCost: [reply: S2CPetAwakenBackPets];
    On_PetAwkBack: [pet: Pet2];
    /** The chooser of the evolution page has been confirmed. */
    On_DSGLPetHedSel: [petId: string];
    /** A chosen secondary's head was tapped on the devour page. */
    On_Tun_Canel: [pet: Pet2];
    /** A wash has mutated a pet. */
    On_PetAttrBY: [];
    On_PetExgSel: [petId: string];
    On_PetToTe_SFamy: [];
    On_FamPetToTeUpd: [];
    On_PetToTeChange: [];
    On_PetToTeHelpChange: [reply: S2CTotemHelpPetChange];
    On_PetToTeUnlock: [reply: S2CTotemUnlock];
    On_PetTotemGearUp: [reply: S2CTotemGearUp];
    On_PetTotemNotLi: [notices: TotemNotice[]];
    /** The ranking challenge has changed a line-up. */
    On_S2CBangDanJJSetPartnerPos: [];
  }
}
