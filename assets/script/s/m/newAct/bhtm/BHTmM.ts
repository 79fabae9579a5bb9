import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { TaskQueue } from '#m/uts/TaskQueue';
import type { RuinsGrid, RuinsReward, S2CRuinsPlayerData } from '#types/proto';
import { GRAND_PRIZE, GridState, RuinsFn } from './ids';
import { floorRow } from './rules';

/** A cell of the board. */
export interface BHGridData {
  Id: number;
  state: GridState;
  Effect: number;
  ItemId: number;
  ItemNum: number;
}

const REWARDS_AFTER_MS = 1000;

/** The ruins: the floor that the player digs up, cell by cell. */
export class BHTmM extends ModBse {
  static get I(): BHTmM {
    return single(BHTmM);
  }

  PlayerData: S2CRuinsPlayerData | null = null;
  /** In the order of the board. */
  GridList: BHGridData[] = [];
  curFloor = 0;
  /** Cells open by themselves. */
  AutoGrid = false;
  /** A cell is being opened: from the request until it has turned over. */
  StartGrid = false;
  /** The grand prize that is marked in the choice. */
  selRewardId = 0;
  curFilterRewards: readonly RuinsReward[] = [];
  /** By activity id: what the other cells held, until it is shown. */
  readonly leftGridDataArr = new Map<number, readonly RuinsGrid[]>();

  /** The announcement of the grand prize has closed before the other cells came. */
  private awaitsLeft = false;

  get isGrandFound(): boolean {
    return this.GridList.some(({ state, Effect }) => state !== GridState.covered && Effect === GRAND_PRIZE);
  }

  gCurStageCfgData(floor: number, actId: number): Row<'Cfg_Ruins_Floor_Data'> | undefined {
    return floorRow(Config.I, floor, actId);
  }

  gTempBagRedId(): number {
    return Config.I.Cfg_WareHouse_Data[RuinsFn.ruins]?.RedId ?? 0;
  }

  gRewardByGZId(cellId: number): Row<'Cfg_Ruins_Grid_Data'> | undefined {
    return Config.I.Cfg_Ruins_Grid_Data[cellId];
  }

  getRwdOdd(): Row<'Cfg_Ruins_Odd_Data'>[] {
    return rowsOf(Config.I.Cfg_Ruins_Odd_Data);
  }

  setInitGridList(data: S2CRuinsPlayerData): void {
    this.PlayerData = data;
    this.curFloor = data.Floor || 1;
    this.GridList = data.DefaultGrids.map((Id) => {
      const opened = data.RuinsGrid.find((cell) => cell.Id === Id && cell.ItemId);
      if (!opened) return { Id, state: GridState.covered, Effect: 0, ItemId: 0, ItemNum: 0 };
      return { ...opened, state: GridState.opened };
    });
    E.I.onE(EId.On_BHTM_RuinsPData);
  }

  /** The count is that of the floor's list, not of an earlier choice. */
  setGrandPrize(ItemId: number): void {
    if (!this.PlayerData) return;
    const offer = this.PlayerData.RuinsFloorReward.find(({ Id }) => Id === ItemId);
    this.PlayerData.SelectItemInfo = { ItemId, ItemNum: offer?.ItemNum ?? 1 };
    E.I.onE(EId.On_BHTM_SelReward);
  }

  setOneGridData(opened: RuinsGrid): void {
    const isGrand = opened.Effect === GRAND_PRIZE;
    if (isGrand && this.PlayerData) {
      this.PlayerData.SelectItemInfo = { ItemId: opened.ItemId, ItemNum: opened.ItemNum };
      this.StartGrid = this.AutoGrid = false;
    }
    this.settle();
    const cell = this.GridList.find(({ Id }) => Id === opened.Id);
    if (cell) E.I.onE(EId.On_BHTM_SelOneGrid, Object.assign(cell, opened, { state: GridState.opening }));
  }

  takeLeftGrids(actId: number, cells: readonly RuinsGrid[]): void {
    this.leftGridDataArr.set(actId, cells);
    if (this.awaitsLeft) this.showLeftGrids(actId);
  }

  /** At once, or when they arrive. */
  showLeftGrids(actId: number): void {
    const cells = this.leftGridDataArr.get(actId);
    this.awaitsLeft = !cells;
    this.leftGridDataArr.delete(actId);
    if (cells) this.setLeftGridData(cells);
  }

  setLeftGridData(cells: readonly RuinsGrid[]): void {
    this.settle();
    for (const cell of cells) {
      const covered = this.GridList.find(({ Id }) => Id === cell.Id);
      if (covered) Object.assign(covered, cell, { state: GridState.opening });
    }
    E.I.onE(EId.On_BHTM_LeftGrid);
    const board = this.GridList;
    // The window may be gone by then, or on another floor.
    TaskQueue.I.setTimeout(() => this.GridList === board && Views.BHRwd.Show(), REWARDS_AFTER_MS);
  }

  setFilterRewards(rewards: readonly RuinsReward[]): void {
    this.curFilterRewards = rewards;
    E.I.onE(EId.On_BHTM_ScreenReward, rewards);
  }

  /** The window has closed. */
  reset(): void {
    this.PlayerData = null;
    this.GridList = [];
    this.curFloor = 0;
    this.AutoGrid = false;
    this.StartGrid = false;
    this.selRewardId = 0;
    this.curFilterRewards = [];
    this.awaitsLeft = false;
    this.leftGridDataArr.clear();
  }

  private settle(): void {
    for (const cell of this.GridList) if (cell.state === GridState.opening) cell.state = GridState.opened;
  }
}
