import type { Keyed, Row } from '#m/cfg/Config';
import { type ItemCount, String2Items } from '#m/uts/itemTexts';
import type { RandomGoods } from '#types/proto';

type Rules = Row<'Cfg_SecretMallCfg_Data'>;

/** A shop whose goods are drawn by lot, as the page `MysShp` needs it. It raises `On_RandomShop_Change`. */
export interface RandomShop {
  /** The picture at its head, in place of the mystery shop's. */
  readonly banner?: string;
  readonly rules: Rules | undefined;
  readonly rows: Keyed<Row<'Cfg_SecretMall_Data'>>;
  readonly stock: readonly RandomGoods[];
  /** When new goods come by themselves. */
  readonly nextTime: number;
  /** Refreshes made today. */
  readonly refreshes: number;
  /** What the player is asked before he buys an item that works at once; empty for others. */
  warning?(itemId: number): string;
  open(): void;
  buy(id: number): void;
  refresh(): void;
}

/** Of the refresh after `made` ones; nothing while it is free. */
export function refreshCost({ FreeRefresh, RefreshCost }: Rules, made: number): ItemCount | undefined {
  const costs = String2Items(RefreshCost);
  return made < FreeRefresh ? undefined : costs[Math.min(made - FreeRefresh, costs.length - 1)];
}
