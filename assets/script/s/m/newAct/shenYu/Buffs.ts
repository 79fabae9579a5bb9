import { Config, type Row } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { SZBuff } from '#types/proto';
import { VEIN_BUFF } from './ids';
import { ShenYM } from './ShenYM';
import { SYStage } from './stages';
import { DragM } from './vein/DragM';

const rowOf = (id: number) => Config.I.Cfg_GodBuff_Data[id];

/** A buff as lists show it. */
export interface BuffItem {
  Id: number;
  name: string;
  /** When it ends; the seconds that it lasts. */
  time: number;
  cfgtime: number;
  itemid: number;
  /** Uses or stacks that are left. */
  value: number;
  param: number;
  priority: number;
  buffType: number;
  index: number;
  /** For the shared buff cell and its tip. */
  showbf: ReturnType<typeof looksOf>;
}

/** As the shared buff cell and its tip show a row. */
export const looksOf = (row: Row<'Cfg_GodBuff_Data'>) => ({
  Id: row.BuffId,
  Name: row.BuffName,
  Icon: Number(row.BuffIcon),
  Level: row.Priority,
  Quality: row.Character,
  Desc: row.ParamClient,
  Circle: 0,
  Time: 0,
  Type: 0,
  Round: 0,
  IsShowLv: 0,
});

/** The buffs of the domain: at most one of each type. */
export class Buffs {
  /** The last one has replaced another of its type. */
  isSameType = false;
  /** The percentage by which the horn weakens guards, as last told. */
  hornReduction = 0;
  private held: SZBuff[] = [];
  private unseen: SZBuff[] = [];

  getSZBuffs = (): readonly SZBuff[] => this.held;
  gnewBuffList = (): readonly SZBuff[] => this.unseen;
  gisHaveOneBuff = (id: number) => this.held.some(({ BuffId }) => BuffId === id);

  setAll(buffs: readonly SZBuff[]): void {
    this.held = buffs.filter(({ BuffId }) => rowOf(BuffId));
    this.unseen = this.unseen.filter(({ BuffId }) => this.gisHaveOneBuff(BuffId));
    E.I.onE(EId.On_SYBuff_Change);
  }

  setSZBuff(arrived: SZBuff): void {
    const row = rowOf(arrived.BuffId);
    if (!row) return;
    if (arrived.Value === 0) {
      this.unseen = this.unseen.filter(({ BuffId }) => BuffId !== arrived.BuffId);
      E.I.onE(EId.On_Clear_Buff_New);
    }
    const buff = { ...arrived };
    if (row.BuffType === VEIN_BUFF && DragM.I.isOpen()) buff.ExpireTime = DragM.I.getLmEndTime();
    this.snewBuffList(buff);
    const known = this.held.find(({ BuffId }) => rowOf(BuffId)?.BuffType === row.BuffType);
    this.isSameType = known !== undefined;
    if (known) Object.assign(known, buff);
    else if (this.held.length > 0 || ShenYM.I.getSYStage() !== SYStage.SY_OVER) this.held.push(buff);
    E.I.onE(EId.On_SYBuff_Change);
  }

  snewBuffList(buff: SZBuff): void {
    this.unseen.push(buff);
  }

  removeBuffByType(type: number): void {
    this.held = withoutType(this.held, type);
    E.I.onE(EId.On_SYBuff_Change);
  }

  removeNewBuffByType(type: number): void {
    this.unseen = withoutType(this.unseen, type);
  }

  /** The player has looked at the list. */
  clearNew(): void {
    this.unseen = [];
    E.I.onE(EId.On_Clear_Buff_New);
  }

  gtBuffInfo(): BuffItem[] {
    return this.held
      .flatMap(({ BuffId: Id, ExpireTime, Value }) => {
        const row = rowOf(Id);
        if (!row) return [];
        return {
          Id,
          name: row.BuffName,
          time: ExpireTime,
          cfgtime: row.Round,
          itemid: row.Itmid,
          value: Value,
          param: row.Param1,
          priority: row.Priority,
          buffType: row.BuffType,
          index: row.Index,
          showbf: looksOf(row),
        };
      })
      .sort((a, b) => a.index - b.index);
  }

  /** Drops what has run out. */
  gtTimeEndBuff(): void {
    const now = ShenYM.I.getSYServerTime();
    const running = this.held.filter(({ ExpireTime, Value }) => Value > 0 || !ExpireTime || ExpireTime > now);
    if (running.length === this.held.length) return;
    this.held = running;
    E.I.onE(EId.On_SYBuff_Change);
  }

  /** What a purchase of that buff would do to one that is held; empty when there is none. */
  gisHaveBuff(id: number): string {
    const wanted = rowOf(id);
    const known = this.held.findLast(({ BuffId }) => wanted && rowOf(BuffId)?.BuffType === wanted.BuffType);
    const better = (wanted?.Priority ?? 0) - (rowOf(known?.BuffId ?? 0)?.Priority ?? 0);
    if (!known) return '';
    if (better > 0) return '购买后将覆盖已有BUFF效果，是否购买？';
    if (better < 0) return '已获得同类型更高品质BUFF，购买低级的将不生效，是否购买？';
    return '已获得同类型BUFF，购买将延长持续时间或叠加次数，是否购买？';
  }

  /** The same for the item that gives the buff. */
  aboutItem(itemId: number): string {
    const row = rowsOf(Config.I.Cfg_GodBuff_Data).find(({ Itmid }) => Itmid === itemId);
    return row ? this.gisHaveBuff(row.BuffId) : '';
  }

  gFightBuffValue = () => this.hornReduction;
}

const withoutType = (buffs: SZBuff[], type: number) => buffs.filter(({ BuffId }) => rowOf(BuffId)?.BuffType !== type);
