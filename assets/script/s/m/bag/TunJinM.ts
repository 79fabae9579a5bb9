import { Config, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { getDateToMs } from '#m/uts/calendar';
import { randomByWeight } from '#m/uts/numbers';
import { NowS } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { BagM, type HeldItem } from './BagM';
import { isWorn } from './BagStore';

export enum SayState {
  IDLE = 1,
  TUN = 2,
}

const FROM_DATE = 0;
const WHILE_SWITCHED = 1;

const levels = () => rowsOf(Config.I.Cfg_LianHua_Level_Data);

/** Refining: items that have had their day are fed into levels that give attributes. */
export class TunJinM extends ModBse {
  static get I(): TunJinM {
    return single(TunJinM);
  }

  sysState: readonly { Value: string }[] = [];
  /** The last refining has raised the level exactly when `newLv` is above `oldLv`. */
  oldLv = 0;
  newLv = 0;
  newExp = 0;

  private _maxLv = 0;

  getMaxLevel(): number {
    this._maxLv ||= levels().at(-1)?.Level ?? 0;
    return this._maxLv;
  }

  getLevelConfig(level: number) {
    return Config.I.Cfg_LianHua_Level_Data[Math.min(level, this.getMaxLevel())];
  }

  getCurrentLevel(): number {
    return RoleM.I.d.LianHuaLevel || 0;
  }

  getCurrentExp(): number {
    return RoleM.I.d.LianHuaExp || 0;
  }

  getNextLevelExp(): number {
    return this.getLevelConfig(this.getCurrentLevel() + 1)?.NeedExp ?? 0;
  }

  getAttrByLevel(level: number): Attribute {
    return AttrModel.GetAttribute(this.getLevelConfig(Math.max(1, level))?.AttrId ?? 0);
  }

  getSayCfg(state: SayState) {
    const lines = rowsOf(Config.I.Cfg_LianHua_Word_Data).filter(({ State }) => State === state);
    return lines.at(randomByWeight(lines.map(({ Right }) => Right)) ?? 0);
  }

  getLianHuaItemConfig(itemId: number) {
    return Config.I.Cfg_LianHua_Item_Data[itemId];
  }

  getLianHuaItems(): HeldItem[] {
    return rowsOf(Config.I.Cfg_LianHua_Item_Data)
      .filter(({ ConditionType, ConditionValue }) => this.isMet(ConditionType, ConditionValue))
      .flatMap(({ ItemId }) => BagM.I.getItemDataByIId(ItemId))
      .filter((record) => !isWorn(record));
  }

  /** 0 keeps all. */
  filterLianHuaItems(type: number): HeldItem[] {
    return this.getLianHuaItems().filter(
      ({ cfg_Item }) => !type || this.getLianHuaItemConfig(cfg_Item.Id)?.Type === type,
    );
  }

  getTotalExpByLevel(level: number): number {
    return levels().reduce((sum, row) => (row.Level <= level ? sum + row.NeedExp : sum), 0);
  }

  getLevelByTotalExp(total: number): number {
    let [sum, reached] = [0, 0];
    for (const { Level, NeedExp } of levels()) {
      sum += NeedExp;
      if (sum > total) break;
      reached = Level;
    }
    return reached;
  }

  /** What would go in of these stacks, and its experience: all of them, but no more than the top level takes. */
  portionOf(stacks: readonly HeldItem[]): { items: { Id: string; IId: number; N: number }[]; exp: number } {
    const gained = this.getTotalExpByLevel(this.getCurrentLevel()) + this.getCurrentExp();
    const room = this.getTotalExpByLevel(this.getMaxLevel()) - gained;
    let exp = 0;
    const items = stacks.flatMap(({ itemData: { Id, IId, N: held } }) => {
      const each = this.getLianHuaItemConfig(IId)?.Exp ?? 0;
      const N = each > 0 ? Math.min(held, Math.ceil((room - exp) / each)) : 0;
      if (N <= 0) return [];
      exp += N * each;
      return [{ Id, IId, N }];
    });
    return { items, exp };
  }

  initRedPoint(): void {
    RDM.I.ChgSta(RId.Bag_TunJin_Tab, this.getLianHuaItems().length > 0);
    E.I.onE(EId.On_RedDot_State_Change);
  }

  private isMet(condition: number, value: string): boolean {
    if (condition === FROM_DATE) return NowS() >= getDateToMs(value);
    return condition === WHILE_SWITCHED && this.sysState.some(({ Value }) => Value === value);
  }
}
