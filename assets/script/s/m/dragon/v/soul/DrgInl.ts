import { Label, type Node, RichText } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { setTap } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinSm } from '#m/ui/WinSm';
import { showDarkRainBow } from '#m/uts/rainbow';
import { BgItem } from '#s/com/item/BgItem';
import type { HeldItem } from '#s/m/bag/BagM';
import { DragonM } from '../../DragonM';
import { DragonN } from '../../DragonN';
import { soulFightValue } from '../../dragonAttrs';
import { isBetter, isInlaid, soulRow } from '../../souls';
import { markSoul } from './marks';

/** The souls that fit a slot, the inlaid one first. */
export class DrgInl extends WinSm {
  declare static readonly I: DrgInl | null;

  static Show(slotIndex: number): void {
    UIMgr.I.showWinFSmall1<DrgInl>({ prefabName: 'p/m/dragon/DrgInl', title: '镶嵌选择' }, slotIndex);
  }

  list!: List;
  empty!: Node;
  _selIndex = 0;

  private souls: HeldItem[] = [];

  override onShow([slotIndex]: [number]): void {
    this._selIndex = slotIndex;
    this.addE(EId.On_SSLMosaic, this.colse);
    this.addE(EId.On_Bag_Item_Change, this.refresh);
    this.refresh();
  }

  renderSoul(row: Node, index: number): void {
    const soul = this.souls[index];
    const model = DragonM.I;
    const pos = this._selIndex + 1;
    const { Id, IId, Lev } = soul.itemData;
    const inlaid = model.soulIn(pos);
    const cell = row.need('cell/BgItem', BgItem);
    const button = row.need('inlay');
    row.name = `soul${index}`;
    cell.fill({ IId }, { needName: false, needLink: false });
    markSoul(cell, soul);
    showDarkRainBow(soul.cfg_Item.Name, row.need('name', Label), soul.cfg_Item.Quality);
    row.need('power', Label).string = `战力 ${soulFightValue(soul)}`;
    row.need('skill', RichText).string = model.gSkillDesc(soulRow(soul)?.SkillId ?? 0, Lev);
    row.need('worn').active = isInlaid(soul);
    button.active = !isInlaid(soul);
    button.need('img_hongdian').active = !inlaid || isBetter(soul, inlaid);
    setTap(row, () => Views.DrgSkT.Show(inlaid ? [inlaid.itemData.Id, Id] : [Id]));
    setTap(button, () => DragonN.I.dragMosaic(Id, pos));
  }

  onWish(): void {
    this.colse();
    DragonM.I.showDrgWsh();
  }

  private refresh(): void {
    const model = DragonM.I;
    const pos = this._selIndex + 1;
    this.souls = [model.soulIn(pos) ?? [], model.gDrgInMap()[model.gDrgSoulLimitType(pos)] ?? []].flat();
    this.empty.active = this.souls.length === 0;
    this.list.numItems = this.souls.length;
  }
}
