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
    On_Marry_checkRing: [];
    On_ToItemSourceLink: [functionId: number, param: string];
  }
}
