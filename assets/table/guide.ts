/*
 * Ties two lobby functions to the level, the lobby slot and the tip text that go with each.
 */
import type { Sample } from '#m/cfg/tables/index';
import { BagFn } from '#s/m/bag/ids';
import { LobbySlot } from '#s/m/main/functionIds';
import { StageFn } from '#s/m/stage/ids';

export const Cfg_Guide: Sample<'Cfg_Guide_Data'> = [
  { FuncId: StageFn.guide, Level: 1, Pos: LobbySlot.stage, Tips: '前往闯关，赢取装备' },
  { FuncId: BagFn.smelt, Level: 7, Pos: LobbySlot.bag, Tips: '打开背包，整理装备' },
];
