import type { Label, Node, Toggle } from '#engine';
import type { CombBox } from '#m/cmp/CombBox';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { getDarkNamecolor, getQualityColorString } from '#m/uts/colors';
import { stringOutput } from '#m/uts/texts';
import type { PickYield } from '#s/com/v/PickYield';
import { RedDot } from '#s/m/redDot/RedDot';
import { RedN } from '#s/m/redDot/RedN';
import { RId } from '#s/m/redDot/RId';
import { BagM, type HeldItem } from '../../BagM';
import { BagN } from '../../BagN';
import { type BreakKind, FenJieM, type FilterEntry } from '../../FenJieM';
import { EquipType } from '../../itemKinds';

const KINDS: { kind: BreakKind; owners: string; ranks: string }[] = [
  { kind: EquipType.Beast, owners: '凶兽装备筛选', ranks: '装备星级筛选' },
  { kind: EquipType.Zorvan, owners: 'Zorvan装备筛选', ranks: '装备星级筛选' },
  { kind: EquipType.KingSuit, owners: '王者套装筛选', ranks: '装备阶级筛选' },
];
const SEEN = 0;
const LEAST_CELLS = 25;

const isOutgrown = ({ cfg_Item }: HeldItem) => FenJieM.I.hasWZTZMaxLevEquip(cfg_Item.ObjId, cfg_Item.EquipPart);

/** Decomposes the equipment of beasts, the spirit companion and the king suit. */
export class BagFJ extends WinBig {
  declare static readonly I: BagFJ | null;

  static Show(toggle = 0): void {
    UIMgr.I.showWindowFrameBig<BagFJ>({ prefabName: 'p/m/bag/BagFJ' }, toggle);
  }

  toggles: Toggle[] = [];
  lbl_EqpName!: Label;
  lbl_StarName!: Label;
  qualityFilter!: Node;
  /** By owner, by star or stage, by quality. */
  filters: CombBox[] = [];
  /** Takes the tap beside an open list. */
  no_Bg!: Node;
  pick!: PickYield;
  takeButton!: Node;

  _togT = -1;
  selType: BreakKind = EquipType.Beast;

  private entries: FilterEntry[][] = [];
  private filtered = '';

  private get isKing(): boolean {
    return this.selType === EquipType.KingSuit;
  }

  /** The values of the three filters; 0 for any. */
  private get wanted(): [objId: number, star: number, quality: number] {
    const [owner, star, quality] = this.filters.map((box, at) => this.entries[at][box.getIndex()]);
    return [owner?.objId ?? 0, star?.Type ?? 0, Math.max(0, quality?.Quity ?? 0)];
  }

  override init([toggle = 0]: number[]): void {
    const model = FenJieM.I;
    this.pick.takeButton = this.takeButton;
    this.pick.leastCells = LEAST_CELLS;
    this.pick.most = model.gMaxSelNum();
    this.pick.mostAtOnce = model.gMaxOneKeySelNum();
    this.pick.yieldOf = (pieces) => model.gNRewd(pieces, this.selType);
    this.pick.beforePick = (pieces, pick) => {
      if (this.isKing && !model.dazaoHightLevIsCheck && !pieces.every(isOutgrown)) this.showHasMaxLevWarn(pick);
      else pick();
    };
    for (const [at, { node }] of this.toggles.entries()) RedDot.Add(RId.Bag_FJ_Sign + at + 1, node);
    for (const badge of [RId.Bag_FJ_Sign + 1, RId.Bag_FJ_Sign + 2]) RedN.I.c_C2SAnyRedPoint(badge, SEEN);
    this.addE(EId.On_Bag_FenJie, this.refTopItems);
    this.addE(EId.On_Bag_Item_Change, this.refill);
    this.addE(EId.On_Comb_Info, this.onFilter);
    this.addE(EId.On_Comb_Show, () => {
      this.no_Bg.active = true;
    });
    this.changeTab(0, [toggle]);
  }

  /** `args` come with a jump. */
  override changeTab(_tab?: number, args?: number[]): void {
    super.changeTab(0);
    if (!args) return;
    this.toggles[args[0]].isChecked = true;
    this.onTog(this.toggles[args[0]]);
  }

  onTog({ node }: Toggle): void {
    if (Number(node.name) === this._togT) return;
    this._togT = Number(node.name);
    this.selType = KINDS[this._togT].kind;
    this.restoreData();
  }

  restoreData(): void {
    const model = FenJieM.I;
    const kind = this.selType;
    this.lbl_EqpName.string = KINDS[this._togT].owners;
    this.lbl_StarName.string = KINDS[this._togT].ranks;
    this.qualityFilter.active = !this.isKing;
    this.entries = [model.getEqpNameA(kind), model.getStarLvB(kind), model.getQuityLvB(kind)];
    for (const [at, box] of this.filters.entries()) box.initList(this.entries[at]);
    this.hideSelNode();
    this.refTopItems();
  }

  hideSelNode(): void {
    this.no_Bg.active = false;
    E.I.onE(EId.On_Comb_Close);
  }

  /** Starts the choice afresh. */
  refTopItems(): void {
    this.filtered = this.wanted.join();
    this.pick.forget();
    this.refill();
  }

  pickAll(): void {
    this.pick.pickAll();
  }

  decompose(): void {
    const kind = this.selType;
    const ids = this.pick.pickedIds;
    const func = () => BagN.I.C2SBagEquipBreak(kind, ids);
    const reasons = this.isKing ? [] : this.preciousLines();
    const question = ['您选定的装备中包含：', ...reasons, '<color=#FF3E40>是否确定分解?</color>'].join('<br/>');
    if (reasons.length === 0) func();
    else MsgBox.Ask(question, func, { cross: true });
  }

  showHasMaxLevWarn(onConfirm: () => void): void {
    const forget = () => {
      FenJieM.I.dazaoHightLevIsCheck = false;
    };
    MsgBox.Ask('目标装备可用于打造同部位高阶装备，是否确认分解？', onConfirm, {
      btnCancel: { func: forget },
      btnClose: { func: forget },
      hasCheck: ({ isChecked }) => {
        FenJieM.I.dazaoHightLevIsCheck = isChecked;
      },
    });
  }

  private preciousLines(): string[] {
    const star = FenJieM.I.gSelHaveStarLv();
    const quality = FenJieM.I.gSelHaveQualityLv();
    const { picked } = this.pick;
    const colour = stringOutput(getQualityColorString(quality), getDarkNamecolor(quality));
    return [
      ...(picked.some(({ itemData }) => BagM.I.rules.gStar(itemData) >= star) ? [`${star}星以上装备`] : []),
      ...(picked.some(({ cfg_Item }) => cfg_Item.Quality >= quality) ? [`${colour}品质以上装备`] : []),
    ];
  }

  private refill(): void {
    this.pick.show(FenJieM.I.gEquipByTypeStar(this.selType, ...this.wanted), this.isKing ? isOutgrown : undefined);
  }

  private onFilter(): void {
    this.no_Bg.active = false;
    if (this.wanted.join() !== this.filtered) this.refTopItems();
  }
}
