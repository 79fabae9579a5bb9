/** The places of a ladder team, and the tabs of the line-up's list. */
import { FuncType } from '#s/m/grade/FuncType';
import { WarUnitType } from '#s/m/player/info/ids';
import { Msg, type TTBattleSet } from '#types/proto';

const { Pet, Fairy, Mars, FyBoy, YanJia, Rchi, Hero, Drgon } = WarUnitType;

const PLACES = [
  [FyBoy, 1],
  [FyBoy, 2],
  [Fairy],
  [Mars],
  [YanJia],
  [Rchi],
  [Pet, 1],
  [Pet, 2],
  [Pet, 3],
  [Hero],
  [Drgon],
];

export const emptyTeam = (Team: number) =>
  PLACES.map(([UnitType, Pos]) => new Msg.TTBattleSet({ Team, UnitType, Pos }));

export const isVacant = ({ UnitType, StrId, IntId, Param1 }: TTBattleSet) =>
  UnitType === Pet ? !StrId : !IntId && !Param1;

export interface WarTab {
  name: string;
  kind: WarUnitType;
  func: FuncType;
  /** Of the fairy boys: 1 for the boy and 2 for the girl. */
  belong: number;
}

export const WAR_TABS: readonly WarTab[] = [
  { name: '宠物', kind: Pet, func: FuncType.Pet, belong: 0 },
  { name: '天仙', kind: Fairy, func: FuncType.Fairy, belong: 0 },
  { name: '英雄', kind: Hero, func: FuncType.Hero, belong: 0 },
  { name: '异兽', kind: Rchi, func: FuncType.YIShow, belong: 0 },
  { name: '战神', kind: Mars, func: FuncType.Warrior, belong: 0 },
  { name: '偃甲', kind: YanJia, func: FuncType.YanJia, belong: 0 },
  { name: '仙童', kind: FyBoy, func: FuncType.FairyBoy, belong: 1 },
  { name: '仙女', kind: FyBoy, func: FuncType.FairyBoy, belong: 2 },
  { name: '神龙', kind: Drgon, func: FuncType.DrgTrain, belong: 0 },
];

/** The list that offers units for a place. */
export const getTabIdx = (kind: number, position: number): number =>
  WAR_TABS.findIndex((tab) => tab.kind === kind && (!tab.belong || tab.belong === (position === 1 ? 1 : 2)));

export const getFuncId = (kind: number): FuncType | undefined => WAR_TABS.find((tab) => tab.kind === kind)?.func;
