import type { HSData, HSPhotoBookData, S2CHSPhotoBook, S2CHSPhotoBookStar } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_Rahi_Data: [];
    On_Rahi_Select: [alienId: number];
    On_Rahi_Fight: [];
    On_Rahi_Sth_Master: [];
    On_MP_Select: [plateId: number, index: number];
    On_MP_Part_Select: [position: number];
    On_MP_Func_Select: [work: number];
    /** The illusion beasts, their bag, the breeding time or the attached beast. */
    On_HSData: [];
    On_SingleHSData: [beast: HSData];
    On_HSSkillStudy: [beastId: number, skillId: number];
    On_HSSkillRecove: [];
    On_HSLianHua_Type: [rarities: number[]];
    On_TuJianList: [reply: S2CHSPhotoBook];
    On_HSPhotoBookActive: [entry: HSPhotoBookData];
    On_PhotoBookStar: [reply: S2CHSPhotoBookStar];
  }
}
