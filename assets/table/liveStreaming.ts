import type { Sample } from '#m/cfg/tables/index';
import { ITEM } from './items';

export const Cfg_XCXTask: Sample<'Cfg_XCXTask'> = [20, 50, 100].map((ingots, at) => ({
  Id: at + 1,
  Prize: `${ITEM.ingot}:${ingots}`,
}));
