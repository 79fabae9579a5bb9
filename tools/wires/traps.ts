import { KEEPSAKES, keepsakeId } from '#table/actCollections';
import { MARKS } from '#table/boards';
import { STAGES_PER_MAP } from '#table/stage';

interface Row {
  Id?: number;
  Name?: string;
}
interface Item extends Row {
  Type?: number;
  EquipPart?: number;
  UseDropId?: number;
  Contain?: string;
}
interface Condition extends Row {
  ConditionFunc?: number;
  Param1?: number;
}
export interface TrapRows {
  Cfg_Item: Item[];
  Cfg_LimitCondition: Condition[];
  Cfg_Client_Func: (Row & { LimitLv?: number; LimitStage?: number; LimitVIP?: number })[];
  Cfg_RoleLevel: { Level: number }[];
  Cfg_Stage: unknown[];
  Cfg_VIP: { VIPLevel?: number; Stage?: number }[];
  [table: string]: unknown[];
}

/** What a condition asks for, by its `ConditionFunc`. */
const KINDS: Record<number, 'level' | 'stage' | 'VIP level'> = { 2: 'level', 4: 'stage', 19: 'VIP level' };
/** The columns that give, sell or show an item. Wherever else one is named, something is done with it. */
const GIVES = /Prize|Reward|Award|Drop|Show|Gift|Gain|ItemStr|Goods|Shop|Mall|Icon|PicID|DesImg|ResourceFind/i;
/** Tables that give by a column that is a cost elsewhere. What is mixed of others is not used by that either. */
const GIVING =
  /^Cfg_(Auction_Item|PlayDice_Item|Ruins_(Grid|Odd)|ActWishTree|Worship_(Draw|Score)|ZhuShen_Items|ActFirstRecharge2|Act(Re)?TurntabItem|ActXunExchange|CampItem|Night|PuTianTongQing|Boss_CfgCfg|ZSGodAttribute)\.|^Cfg_Stick\.ItemId/;
const CHEST = 3;
/** Whoever collects them is paid: their tasks count them by numbers of their own, and a board trades whole sets of marks. */
const COUNTED = [...KEEPSAKES.flatMap(([, ...names], group) => names.map((_, at) => keepsakeId(group, at))), ...MARKS];

/** Conditions that nobody can meet. */
function checkLimits(rows: TrapRows): string[] {
  const most = {
    level: Math.max(...rows.Cfg_RoleLevel.map(({ Level }) => Level)),
    stage: rows.Cfg_Stage.length * STAGES_PER_MAP,
    'VIP level': Math.max(...rows.Cfg_VIP.map(({ VIPLevel = 0 }) => VIPLevel)),
  };
  const asked = [
    ...rows.Cfg_VIP.map(({ VIPLevel = 0, Stage = 0 }) => ({
      what: `VIP level ${VIPLevel}`,
      kind: 'stage' as const,
      least: Stage,
    })),
    ...rows.Cfg_LimitCondition.flatMap(({ Id, ConditionFunc = 0, Param1 = 0 }) => {
      const kind = KINDS[ConditionFunc];
      return kind ? [{ what: `condition ${Id}`, kind, least: Param1 }] : [];
    }),
    ...rows.Cfg_Client_Func.flatMap(({ Id, Name, LimitLv = 0, LimitStage = 0, LimitVIP = 0 }) => {
      const what = `function ${Id} ${Name}`;
      return [
        { what, kind: 'level' as const, least: LimitLv },
        { what, kind: 'stage' as const, least: LimitStage },
        { what, kind: 'VIP level' as const, least: LimitVIP },
      ];
    }),
  ];
  return asked.flatMap(({ what, kind, least }) =>
    least > most[kind] ? `${what} asks for ${kind} ${least}, and the last is ${most[kind]}` : [],
  );
}

/** Items that tables give or sell, and that nothing uses. */
function checkUses(rows: TrapRows, sources: Record<string, string>): string[] {
  const used = new Set(COUNTED);
  const given = new Set<number>();
  for (const [table, list] of Object.entries(rows)) {
    if (table === 'Cfg_Item') continue;
    for (const row of list as object[]) {
      for (const [column, value] of Object.entries(row)) {
        const ids = typeof value === 'number' ? [value] : typeof value === 'string' ? (value.match(/\d+/g) ?? []) : [];
        const gives = GIVES.test(`${table}.${column}`) || GIVING.test(`${table}.${column}`);
        const into = gives && !/Cost|Need/.test(column) ? given : used;
        for (const id of ids) into.add(Number(id));
      }
    }
  }
  const idle = rows.Cfg_Item.filter(({ Id = 0, Type, EquipPart, UseDropId, Contain }) => {
    const acts = Type === CHEST || EquipPart || UseDropId || Contain;
    return !acts && given.has(Id) && !used.has(Id);
  });
  if (idle.length === 0) return [];
  const code = Object.entries(sources).flatMap(([file, text]) =>
    /^(assets\/script|sandbox)\/(?!.*\.test\.)/.test(file) ? (text.match(/\b\d[\d_]{2,}\b/g) ?? []) : [],
  );
  const named = new Set(code.map((digits) => Number(digits.replaceAll('_', ''))));
  return idle.flatMap(({ Id = 0, Name }) =>
    named.has(Id) ? [] : `item ${Id} ${Name} is given or sold, and has no use`,
  );
}

/** What a player would find out only after he has paid, or never. */
export function checkTraps(rows: TrapRows, sources: Record<string, string>): string[] {
  return [...checkLimits(rows), ...checkUses(rows, sources)];
}
