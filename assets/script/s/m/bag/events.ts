import type * as msg from '#types/proto';

/** A set of ids, as the keys of a record. */
export type IdSet = Record<number | string, true>;

declare module '#m/net/EId' {
  interface Events {
    On_Bag_Item_Change: [itemIds: IdSet];
    On_Bag_Item_Add_Id: [instanceIds: IdSet];
    On_Bag_Equip_Change: [];
    On_Bag_Size_Change: [];
    /** What the cells of the bag are marked for has changed, though the items have not. */
    On_Bag_RedItemCha: [];
    On_Bag_Setting_Change: [reply: msg.S2CAutoMelt];
    On_MeltEquip: [reply: msg.S2CMeltEquip];
    /** The melt window's list must be made anew. */
    On_MeltReset: [];
    On_AutoMeltGain: [];
    On_Bag_FenJie: [];
    On_ItemLianHua: [];
    On_TempBag_AddItem: [added: msg.S2CWareHouseAdd];
    On_TempBag_Data: [contents: msg.S2CWareHouseGetInfo];
    On_TempBag_GetAll: [reply: msg.S2CWareHouseReceiveItem];
    On_TempBag_GetById: [whId: number];
    On_Marry_checkRing: [];
    On_ToItemSourceLink: [functionId: number, param: string];
  }
}
