import { Config, type Keyed, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { String2Item } from '#m/uts/itemTexts';
import { BagM, held } from '#s/m/bag/BagM';
import type { ItemRow } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import type { EqDevM } from '../EqDevM';
import { countTo, PIECES_PER_RISE, RISEN_QUALITY } from '../kinds';
import { topKey } from './tables';

/** Three spare pieces of one star become one of the next. */
export class StarUp {
  private readonly risen = new Map<string, number>();

  constructor(readonly _forge: EqDevM) {}

  gRList(): number[] {
    const reached = Math.max(RoleM.I.getReborn(), 1);
    return Object.keys(Config.I.Cfg_EquipRise_Data)
      .map(Number)
      .filter((reborn) => reborn <= reached);
  }

  gMaxS(): number {
    return Math.max(0, ...rowsOf(Config.I.Cfg_EquipRise_Data).map(topKey));
  }

  /** The highest star that the role's own rebirth offers. */
  starCap(): number {
    return Math.min(Math.max(RoleM.I.getBreak(), 2), this.gMaxS());
  }

  starsOf(reborn: number): number[] {
    return countTo(reborn >= RoleM.I.getReborn() ? this.starCap() : this.gMaxS(), 2);
  }

  useItem(reborn: number, star: number) {
    const { id, num } = String2Item(Config.I.Cfg_EquipRise_Data[reborn]?.[star]?.NeedItem);
    return { nItem: id, nNum: num, own: id ? held(id) : 0 };
  }

  gUpSInf(reborn: number, star: number, part = 1) {
    const key = `${reborn}_${star}_${part}`;
    const isTarget = (row: ItemRow) =>
      row.Reborn === reborn && row.Star === star && row.EquipPart === part && row.Quality === RISEN_QUALITY;
    const isRolePiece = (row: ItemRow) => row.ObjType === FuncType.RoleEquip && isTarget(row);
    const tId = this.risen.get(key) ?? rowsOf(Config.I.Cfg_Item_Data).find(isRolePiece)?.Id ?? 0;
    if (tId) this.risen.set(key, tId);
    return { tId, nItems: this.spares(reborn, star - 1), ...this.useItem(reborn, star) };
  }

  /** By rebirth and star: 1 when it can be done now, 0 when only some of its pieces are there. */
  gCanUp(): Keyed<Keyed<number>> {
    const stars = (reborn: number) =>
      countTo(this.gMaxS(), 2)
        .filter((star) => this.spares(reborn, star - 1).length > 0)
        .map((star) => [star, Number(this.getCanUpS(reborn, star))]);
    return Object.fromEntries(this.gRList().map((reborn) => [reborn, Object.fromEntries(stars(reborn))]));
  }

  getCanUpS(reborn: number, star: number): boolean {
    const { own, nNum } = this.useItem(reborn, star);
    return own >= nNum && this.spares(reborn, star - 1).length >= PIECES_PER_RISE;
  }

  getCanUpR(reborn: number): boolean {
    return this.starsOf(reborn).some((star) => this.getCanUpS(reborn, star));
  }

  private spares(reborn: number, star: number): string[] {
    return rowsOf(BagM.I.equipedPlayer.un)
      .filter(({ cfg_Item }) => cfg_Item.Reborn === reborn && cfg_Item.Star === star)
      .map(({ itemData }) => itemData.Id);
  }
}
