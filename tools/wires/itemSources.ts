interface Named {
  Id?: number;
}
export interface SourceRows {
  Cfg_Item: (Named & { Name?: string; FromID?: string })[];
  Cfg_ItemSource: (Named & { FuncId?: number; FuncParam?: string })[];
  Cfg_ShopCity: { ItemID?: number }[];
}

/** With a parameter it leads to a page, where a chest with the item may be sold. */
const MALL = 400;

/** The items whose list of sources leads nowhere: to a source that no table has, or to a mall that does not sell them. */
export function checkSources({ Cfg_Item, Cfg_ItemSource, Cfg_ShopCity }: SourceRows): string[] {
  const sources = new Map(Cfg_ItemSource.map((source) => [String(source.Id), source]));
  const sold = new Set(Cfg_ShopCity.map(({ ItemID }) => ItemID));
  return Cfg_Item.flatMap(({ Id, Name, FromID }) =>
    (FromID ? String(FromID).split('|') : []).flatMap((id) => {
      const source = sources.get(id);
      if (!source) return `item ${Id} ${Name} comes from the source ${id}, which has no row`;
      return source.FuncId === MALL && !source.FuncParam && !sold.has(Id)
        ? `item ${Id} ${Name} comes from the mall, which does not sell it`
        : [];
    }),
  );
}
