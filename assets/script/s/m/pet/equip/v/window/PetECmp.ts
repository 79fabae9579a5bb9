import type { Label, Node, TouchEvent } from '#engine';
import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { String2Item } from '#m/uts/itemTexts';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { FoldTree, Twig } from '#s/com/v/FoldTree';
import type { ItemNeed } from '#s/com/v/ItemNeed';
import { held } from '#s/m/bag/BagM';
import { BagN } from '#s/m/bag/BagN';
import { canPay, ensure } from '#s/m/bag/costs';
import { RedDot } from '#s/m/redDot/RedDot';
import type { Pet2 } from '#types/proto';

type Recipe = Row<'Cfg_PetEquip_Stick_Data'>;

const titleOf = (type: number) => Config.I.Cfg_PetEquip_StickType[type]?.Title;

/** A sub-group is one leaf, and its first row is its recipe. */
function leafRecipes(): Recipe[] {
  const isFirstOfGroup = (row: Recipe, at: number, rows: Recipe[]) =>
    rows.findIndex(({ Type, Type2 }) => Type === row.Type && Type2 === row.Type2) === at;
  return rowsOf(Config.I.Cfg_PetEquip_Stick_Data).filter(
    (row, at, rows) => !row.Type2 || isFirstOfGroup(row, at, rows),
  );
}

/** The page that composes pieces and materials from fragments. */
export class PetECmp extends CmpBse {
  tree!: FoldTree;
  ndPreviewProp!: BgItem;
  lblPreviewTitle!: Label;
  debris!: ItemNeed;
  lblMergeCount!: Label;
  ndMergeButton!: Node;

  private petData: Pet2 | undefined;
  private readonly recipes = leafRecipes();
  private recipe: Recipe | undefined;
  private mergeCount = 1;

  /** How many the fragments make, but at least one. */
  private get most(): number {
    const { id, num } = String2Item(this.recipe?.NeedItem);
    return Math.max(1, Math.floor(held(id) / num) || 0);
  }

  override onLoad(): void {
    this.tree.onChoose = (id) => this.select(this.recipes.find(({ Id }) => Id === id));
    this.addE(EId.On_Bag_Item_Change, () => this.draw());
  }

  init(pet: Pet2): void {
    this.petData = pet;
    this.select(this.recipes.find((recipe) => this.calls(recipe)) ?? this.recipes[0]);
  }

  /** A count button is named after what it adds. */
  addNum({ currentTarget }: TouchEvent): void {
    const wanted = this.mergeCount + Number(currentTarget.name);
    if (wanted > this.most) MsgToast.ShowWithColor('已到最高值');
    if (wanted < 1) MsgToast.ShowWithColor('已到最低值');
    this.mergeCount = Math.max(1, wanted);
    this.draw();
  }

  compose(): void {
    if (!this.recipe) MsgToast.Show('请选择要合成的物品');
    else if (ensure(this.debris.amount, showSources)) BagN.I.CItemStick(this.recipe.ItemId, this.mergeCount);
  }

  private calls(recipe: Recipe | undefined): boolean {
    return !!this.petData?.B && canPay(recipe?.NeedItem);
  }

  private select(recipe: Recipe | undefined): void {
    this.recipe = recipe;
    this.mergeCount = this.most;
    this.ndPreviewProp.fill(recipe && { IId: recipe.ItemId, N: 1 }, BARE);
    this.lblPreviewTitle.string = recipe?.Desc ?? '';
    this.draw(recipe?.Id);
  }

  private twigs(): Twig[] {
    return [...new Set(this.recipes.map(({ Type }) => Type))].map((id) => {
      const children = this.recipes
        .filter(({ Type }) => Type === id)
        .map((row) => ({ id: row.Id, text: titleOf(row.Type2) ?? row.Desc, marked: this.calls(row) }));
      return { id, text: titleOf(id) ?? '', children, marked: children.some(({ marked }) => marked) };
    });
  }

  private draw(reveal?: number): void {
    this.tree.show(this.twigs(), reveal);
    this.mergeCount = Math.min(this.mergeCount, this.most);
    this.lblMergeCount.string = String(this.mergeCount);
    RedDot.add1(this.ndMergeButton, null, this.calls(this.recipe));
    this.debris.node.active = !!this.recipe;
    if (!this.recipe) return;
    const { id, num } = String2Item(this.recipe.NeedItem);
    this.debris.setData(id, num * this.mergeCount);
  }
}
