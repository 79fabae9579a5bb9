import { FUNCTION } from '#s/m/main/functionIds';

type Row = Record<string, unknown>;
export interface LinkRows {
  Cfg_Client_Func: { Id?: number; UI?: number }[];
  Cfg_Item: { Id?: number; Name?: string; FromID?: string; UseDropId?: number }[];
  Cfg_ItemSource: { Id?: number; FuncId?: number; Desc2?: string }[];
  Cfg_Drop: { DropId?: number; DropItemId?: number }[];
  Cfg_ShopCity: { ItemID?: number }[];
  [table: string]: object[];
}

/** The columns that name the function to which a button leads. */
const LEADS = /^(Up)?ClientFunc|^Func?I[dD]\d?$|^Link(To|Id)$/;
/** Columns with such a name that are no links, by what they are. */
const NO_LINKS: Record<string, string[]> = {
  'sources that only tell how are checked apart': ['Cfg_ItemSource.FuncId'],
  'a guide may belong to no function, and a tab may stand behind one that has no window': [
    'Cfg_Guide.FuncId',
    'Cfg_ImgViewSub.FuncID',
  ],
  'the steps of the domain have numbers of their own': ['Cfg_SY_LinkTask.ClientFuncId'],
  'groups of prizes': ['Cfg_ActXunBaoWish.FuncId', 'Cfg_ActXunExchange.FunId'],
};

/** The buttons that lead to a function without a window, and the sources of items that do not have them. */
export function checkLinks(rows: LinkRows): string[] {
  const windows = new Set(rows.Cfg_Client_Func.flatMap(({ Id, UI }) => (UI ? String(Id) : [])));
  const others = Object.values(NO_LINKS).flat();
  const links = Object.entries(rows).flatMap(([table, list]) =>
    table === 'Cfg_Client_Func'
      ? []
      : (list as Row[]).flatMap((row) =>
          Object.entries(row).flatMap(([column, value]) => {
            if (!value || !LEADS.test(column) || others.includes(`${table}.${column}`)) return [];
            const lost = String(value)
              .split('|')
              .filter((id) => !windows.has(id));
            return lost.map((id) => `${table} ${row.Id ?? row.Name} leads to the function ${id}, which has no window`);
          }),
        ),
  );
  return [...new Set(links), ...checkSources(rows, windows)];
}

function checkSources({ Cfg_Item, Cfg_ItemSource, Cfg_Drop, Cfg_ShopCity }: LinkRows, windows: Set<string>): string[] {
  const sources = new Map(Cfg_ItemSource.map((source) => [String(source.Id), source]));
  const sold = new Set(Cfg_ShopCity.map(({ ItemID }) => ItemID));
  const chests = new Set(Cfg_Item.flatMap(({ Id, UseDropId }) => (sold.has(Id) && UseDropId ? UseDropId : [])));
  for (const { DropId = 0, DropItemId } of Cfg_Drop) if (chests.has(DropId)) sold.add(DropItemId);

  return Cfg_Item.flatMap(({ Id, Name, FromID }) =>
    (FromID ? String(FromID).split('|') : []).flatMap((id) => {
      const { FuncId, Desc2 } = sources.get(id) ?? {};
      const from = (fault: string) => [`item ${Id} ${Name} comes from ${fault}`];
      if (!FuncId) return from(`the source ${id}, which has no row`);
      if (!windows.has(String(FuncId))) return Desc2 ? [] : from(`the source ${id}, which leads nowhere`);
      return FuncId === FUNCTION.shop && !sold.has(Id) ? from('the mall, which does not sell it') : [];
    }),
  );
}
