import type { Label, Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { ConvertNum } from '#m/uts/numbers';
import { type Attribute, powerOf } from './attr/Attribute';
import { withChildView } from './childView';

/** Bits that can be added up. */
export enum E_ZhanLiShowType {
  /** Shows everything, whatever the other bits say. */
  e_All = 1,
  e_hideBtn = 2,
  e_hideBg = 4,
  e_hideFpTip = 8,
}

export interface PowerDisplay {
  numFP?: number;
  showType?: number;
  /** What the details button does. */
  btnCallFunc?: (() => void) | null;
  prefabName?: string;
  bgWidth?: number;
}

const SHINE = 'e/com/ui_8002';
const SHORTENED_FROM = 100_000_000;

/** The fight-power display: the number on its plate, with a button for the details. */
export class ZhanLiNode extends CmpBse {
  /** Shows or updates the parent's one display. A bare number changes only the value. */
  static Show(param: PowerDisplay | number, parent: Node | null | undefined): void {
    const prefab = (typeof param === 'object' && param.prefabName) || 'p/com/ZhanLiNode';
    withChildView(parent, { name: 'ZhanLiNode', prefab, type: ZhanLiNode }, (view) => {
      if (typeof param === 'number') view.updateFP(param);
      else view.init((param.numFP ?? 0) > 0 ? param : { ...param, showType: E_ZhanLiShowType.e_hideBtn });
    });
  }

  static ShowParam(parent: Node | null, numFP: number, showType?: number, btnCallFunc?: (() => void) | null): void {
    ZhanLiNode.Show({ numFP, showType, btnCallFunc }, parent);
  }

  lbl_fp!: Label;
  node_bg!: Node;
  nAnim!: Node;
  node_lookInfo: Node | null = null;
  /** The word before the number. */
  node_fpTip: Node | null = null;

  private showDetails: (() => void) | null = null;

  override start(): void {
    AiaCfg.I.showEffect(SHINE, this.nAnim, 'loop');
  }

  /** With details, the button that shows them stands beside a value above 0. */
  show(numFP: number, details?: (() => void) | false | 0 | null): void {
    const showType = numFP > 0 && details ? 0 : E_ZhanLiShowType.e_hideBtn;
    this.init({ numFP, showType, btnCallFunc: details || null });
  }

  /** The details list attribute sets under their names. */
  showSets(numFP: number, hasDetails: boolean, sets: Record<string, Attribute | null | undefined>): void {
    const list = () => Views.AttrDetail.Show(Object.values(sets), '为角色加成属性', Object.keys(sets));
    this.show(numFP, hasDetails && list);
  }

  /** What the sets are worth together. */
  showSum(sets: Record<string, Attribute | undefined>, hasDetails = true): void {
    this.showSets(powerOf(Object.values(sets)), hasDetails, sets);
  }

  init({ numFP = 0, showType = 0, btnCallFunc, bgWidth }: PowerDisplay): void {
    this.updateFP(numFP);
    const hidden = showType & E_ZhanLiShowType.e_All ? 0 : showType;
    this.showDetails = btnCallFunc ?? this.showDetails;
    this.node_bg.active = !(hidden & E_ZhanLiShowType.e_hideBg);
    if (this.node_fpTip) this.node_fpTip.active = !(hidden & E_ZhanLiShowType.e_hideFpTip);
    if (this.node_lookInfo) this.node_lookInfo.active = !(hidden & E_ZhanLiShowType.e_hideBtn) && !!this.showDetails;
    if (bgWidth) this.node_bg.width = bgWidth;
  }

  updateFP(value: number): void {
    const whole = Math.floor(value);
    this.lbl_fp.string = whole >= SHORTENED_FROM ? ConvertNum(whole) : String(whole);
  }

  onDetails(): void {
    this.showDetails?.();
  }
}
