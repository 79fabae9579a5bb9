import type { Node, Toggle } from '#engine';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { CEquipM } from '#s/com/equip/CEquipM';
import { BreakKind } from '#s/com/equip/kinds';
import type { PickYield } from '#s/com/v/PickYield';
import type { HeldItem } from '#s/m/bag/BagM';
import { SmlN } from '#s/m/bag/SmlN';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import type { S2CMeltEquip } from '#types/proto';
import { breakable } from '../../chances';

export const TICKED_QUALITIES = [2, 3, 4, 5, 6, 7];

const MOST = 500;
const TOO_MANY = `单次分解上限为${MOST}个`;
const ALWAYS_PICKED = 1;
const EFFECT_MS = 300;
const PICKS_AGAIN_MS = 1000;
const KINDS = [
  { kind: BreakKind.Equipment, name: '装备', none: '天仙幻境产出\n大量装备', badge: RId.G_Fairy_HT_Break },
  { kind: BreakKind.Stone, name: '符石', none: '暂未拥有符石', badge: RId.G_Fairy_HT_Break1 },
];

/** Decomposes the merged fairy's spare pieces, or spare rune stones. */
export class FyCxFJ extends WinSm<WinFS1> {
  static Show(kind = BreakKind.Equipment): void {
    UIMgr.I.showWinFSmall1<FyCxFJ>({ prefabName: UI_PH.FyCxFJ }, kind);
  }

  kindTabs: Toggle[] = [];
  toggleList: Toggle[] = [];
  /** Its choices go by instance, so those of the other kind stay. */
  pick!: PickYield;
  takeButton!: Node;

  curType = BreakKind.Equipment;

  private readonly ticks = KINDS.map(({ kind }) => new Set(CEquipM.I.gEquipBreakType(kind)));
  private isMelting = false;
  /** After a melt nothing is picked for a moment. */
  private isEmptied = false;

  private get ticked(): Set<number> {
    return this.ticks[this.curType - 1];
  }

  override onShow([kind]: [BreakKind]): void {
    const { pick } = this;
    pick.takeButton = this.takeButton;
    pick.most = pick.mostAtOnce = MOST;
    pick.tooMany = TOO_MANY;
    pick.yieldOf = (items) =>
      Object.entries(CEquipM.I.gBreakAward(this.curType, items)).map(([id, N = 0]) => ({ IId: Number(id), N }));
    pick.onChange = (items) => {
      if (pick.counter && items.length === 0) pick.counter.string = `请勾选需要分解的${KINDS[this.curType - 1].name}`;
    };
    for (const [at, { badge }] of KINDS.entries()) RedDot.Add(badge, this.kindTabs[at].node);
    this.addE(EId.On_MeltEquip, this.onSmlS);
    this.addE(EId.On_Bag_Item_Change, () => this.isMelting || this.upTop());
    this.kindTabs[kind - 1].isChecked = true;
    this.changeTab(kind);
  }

  onKind({ node }: Toggle): void {
    this.changeTab(KINDS[Number(node.name)].kind);
  }

  onToggle(toggle: Toggle): void {
    const quality = TICKED_QUALITIES[this.toggleList.indexOf(toggle)];
    if (toggle.isChecked === this.ticked.has(quality)) return;
    if (toggle.isChecked && this.pick.picked.length >= MOST) {
      MsgToast.Show(TOO_MANY);
      toggle.isChecked = false;
      return;
    }
    if (!this.ticked.delete(quality)) this.ticked.add(quality);
    this.pick.pickWhere(({ cfg_Item }) => cfg_Item.Quality === quality, toggle.isChecked);
  }

  submit(): void {
    const ItemId = this.pick.pickedIds;
    const request = { Kind: this.curType, Qualities: [...this.ticked], ItemId };
    if (this.isMelting) return;
    if (ItemId.length === 0) MsgToast.Show(`请勾选需要分解的${KINDS[this.curType - 1].name}`);
    else this.isMelting = SmlN.I.C2SMeltEquip(request, () => this.isValid && this.endMelting());
  }

  private changeTab(kind: BreakKind): void {
    const offered = CEquipM.I.gBreakQList(kind);
    this.curType = kind;
    TICKED_QUALITIES.forEach((quality, at) => {
      this.toggleList[at].node.active = offered.includes(quality);
      this.toggleList[at].isChecked = this.ticked.has(quality);
    });
    this.pick.emptyText.string = KINDS[kind - 1].none;
    this.upTop();
  }

  private upTop(): void {
    const items = breakable(this.curType, CEquipM.I.gBreakQList(this.curType));
    const preselects = ({ cfg_Item: { Quality } }: HeldItem) => Quality === ALWAYS_PICKED || this.ticked.has(Quality);
    items.sort(({ cfg_Item: a }, { cfg_Item: b }) => a.Quality - b.Quality || a.Id - b.Id);
    this.pick.show(items, this.isEmptied ? undefined : preselects);
  }

  private onSmlS({ NewEquip }: S2CMeltEquip): void {
    this.pick.flashPicked('e/bag/ui_6528');
    this.after(EFFECT_MS, () => {
      if (NewEquip.length > 0) Views.Reward1.Show(NewEquip.map(({ IId, N }) => ({ Itemid: IId, Itemnum: N })));
      this.pick.forget();
      this.isEmptied = true;
      this.endMelting();
    });
    this.after(PICKS_AGAIN_MS, () => {
      this.isEmptied = false;
      this.upTop();
    });
  }

  private endMelting(): void {
    this.isMelting = false;
    this.upTop();
  }
}
