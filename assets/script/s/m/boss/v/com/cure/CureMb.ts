/*
 * Shows the role's health and the price of a cure, and sends the request for one. `uptUI` redraws
 * from `CureM` on new data and once a second. The automatic switch is only passed back through
 * `switched`; the opener keeps its state. `CureBtn` also uses `getHp` and `canCure` without
 * opening the popup, for its liquid and its automatic cures.
 */
import type { Label, Node, ProgressBar, Sprite, Toggle } from '#engine';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { sayLacking } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ConvertNum } from '#m/uts/numbers';
import { SetGrey } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';
import { PriceTag } from '#s/com/v/PriceTag';
import { ensure } from '#s/m/bag/costs';
import type { S2CTreatData } from '#types/proto';
import { BossN } from '../../../BossN';
import { AUTO_CURE_AT_PERCENT, CureM, cureHindrance, healthOf } from '../../../CureM';

type Switched = (on: boolean) => void;

/** The cure popup: the role's health, the price of filling it, and the switch that does so unasked. */
export class CureMb extends WinSm<WinFS1> {
  static Show(isAuto: boolean, switched: Switched): void {
    UIMgr.I.showWinFSmall1<CureMb>({ prefabName: 'p/m/boss/CureMb', title: '治疗' }, isAuto, switched);
  }

  static getHp(state: S2CTreatData | null): number {
    return healthOf(state);
  }

  /** Whether an automatic cure is due. */
  static canCure(state: S2CTreatData | null, isAuto: boolean): boolean {
    return isAuto && !cureHindrance(state) && healthOf(state) <= AUTO_CURE_AT_PERCENT;
  }

  bar!: ProgressBar;
  health!: Label;
  state!: Label;
  coin!: Sprite;
  price!: Label;
  cureBtn!: Node;
  auto!: Toggle;

  private switched?: Switched;

  override onShow([isAuto, switched]: [boolean, Switched]): void {
    this.auto.isChecked = isAuto;
    this.switched = switched;
    this.addE(EId.On_uptCurrData, this.uptUI);
    this.uptUI();
  }

  override uptPerS(): void {
    this.uptUI();
  }

  uptUI(): void {
    const data = CureM.I.getData();
    // Without data the popup keeps what it last showed.
    if (!data) return;
    // `healthOf` gives a percentage and the bar takes a fraction: 45 becomes 0.45.
    this.bar.progress = healthOf(data) / 100;
    this.health.string = `${ConvertNum(data.Hp)}/${ConvertNum(data.MaxHp)}`;
    const hindrance = cureHindrance(data);
    // An empty hindrance means that a cure is possible. The same text decides the label, the grey
    // button and the refusal in `cure`.
    this.state.string = hindrance || '治疗后立即恢复全部生命';
    SetGrey(this.cureBtn, hindrance !== '');
    PriceTag.Show(this.price, data.CostId, data.CostNum);
    setItemIcon(this.coin, data.CostId, true);
  }

  cure(): void {
    const data = CureM.I.getData();
    // Worked out afresh, since the state may have changed after the last `uptUI`. The cost comes
    // last, so a hindrance is told before a lack of money.
    const hindrance = cureHindrance(data);
    if (!data || hindrance) MsgToast.Show(hindrance);
    else if (ensure({ id: data.CostId, num: data.CostNum }, sayLacking)) BossN.I.cTreat();
  }

  switchAuto({ isChecked }: Toggle): void {
    // An event of the toggle that comes before `onShow` has stored the callback does nothing.
    this.switched?.(isChecked);
  }
}
