import type { SkinsExtData } from '#types/proto';
import type { SInfo } from './SInfo';

declare module '#m/net/EId' {
  interface Events {
    On_Skin_SkinUnlock: [skinId: number];
    On_Skin_SkinUp: [skinId: number];
    On_S2CWearSkin: [skinId: number];
    On_S2CDropSkin: [skinId: number];
    /** Closes the star-up popup. */
    On_Skin_CloSt: [];
    /** A grade skin window has selected this skin, or is to. */
    On_GdSkinSel: [skin: SInfo];
    /** For the windows of `GradeSkin`: read the skins again; close. */
    On_GLSkinRefresh: [];
    On_HSSkinClose: [];
    On_PartnerSkin_Close: [funcType: number];
    /** A war god's gold change has been activated. */
    On_WarriorGoldChaItemRed: [];
    On_WearSuit: [];
    On_DropSuit: [];
    On_Skin_SuitExtAttr: [activated: 1];
    /** An extension line was unlocked or has risen. The role holds the record already. */
    On_SkinExtChange: [record: SkinsExtData];
    /** Follows `On_SkinExtChange` for a war god's skin. */
    On_WarriorGoldChangeInfo: [record: SkinsExtData];
  }
}
