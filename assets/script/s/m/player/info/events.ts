import type { S2COtherInfoEquip, S2COtherInfoGradeInfo, S2COtherTotemInfo, S2COwnerInfo } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    /** Of whoever was asked for, viewed or not. */
    On_OtherInfoEquip: [worn: S2COtherInfoEquip];
    // These follow a reply about the viewed player, once it is stored.
    On_Info_Pet: [];
    On_Info_Grade: [reply: S2COtherInfoGradeInfo];
    /** In place of `On_Info_Grade`, for a line that was asked for with `fetchLine`. */
    On_Info_Line: [];
    On_Info_Totem: [reply: S2COtherTotemInfo];
    On_Info_PetA: [];
    On_Info_Teams: [];
    On_Ref_FBboy: [];
    On_Ref_YanJia: [];
    On_Ref_Hero: [heroes: number];
    On_Ref_Alien: [];
    On_Ref_Beast: [];
    On_Ref_Ghost: [];
    On_Ref_Sword: [];
    // Choices on the pages.
    On_Sword_Sel: [slot: number];
    On_FBoy_Sel: [partnerId: number];
    On_Hero_sel: [heroId: number];
    On_Beast_Sel: [beastId: number];
    On_YJ_Suit_sel: [index: number];
    On_YJ_Core_sel: [index: number];
    On_YJ_Eqp_sel: [index: number];
    On_Rahi_Sel: [alienId: number];
    On_Ghost_Sel: [index: number, user: S2COwnerInfo];
  }
}
