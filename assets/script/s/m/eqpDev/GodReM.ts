import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { String2Item } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { held } from '#s/m/bag/BagM';

type Recipe = Row<'Cfg_Stick_Data'>;

/** The recipes of the god runes, which make a refining certain. */
export class GodReM extends ModBse {
  static get I(): GodReM {
    return single(GodReM);
  }

  /** The entries of a sub-category, lowest first. */
  getLvC(subCategory: number) {
    return rowsOf(Config.I.Cfg_Stick_Data)
      .filter(({ Type2 }) => Type2 === subCategory)
      .toSorted((a, b) => a.Level - b.Level)
      .map(({ ItemId, Desc }) => ({ Type: ItemId, Title: Desc, ItemId, P: subCategory, hadChild: false }));
  }

  gItmC(itemId: number): Recipe | undefined {
    return Config.I.Cfg_Stick_Data[itemId];
  }

  /** How many the bag pays for. */
  gMaxN(recipe: Recipe | undefined): number {
    const { id, num } = String2Item(recipe?.NeedItem);
    return num > 0 ? Math.floor(held(id) / num) : 0;
  }

  canStk(recipe: Recipe | undefined): boolean {
    return this.gMaxN(recipe) > 0;
  }

  /** What to select: the present item while it can be made, else the lowest that can, else the present or the first. */
  gBestC(category: number, subCategory: number, selected: number) {
    const items = this.getLvC(subCategory).map(({ ItemId }) => ItemId);
    const possible = [selected, ...items].find((itemId) => this.gMaxN(this.gItmC(itemId)) > 0);
    return { category, subCategory, itemId: possible ?? (selected || items[0] || 0) };
  }
}
