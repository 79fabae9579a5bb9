/*
 * Shows gained equipment as a chain of rising toasts. A new record starts the chain only if none
 * is running; after that each toast, once filled, books the releases that drop the head and raise
 * the next. `cnaFlay` and `Nodelist` must change together, or the chain stalls or runs twice.
 */
import type { Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { placeInstance } from '#m/ui/createUi';
import { single } from '#m/uts/single';
import { TaskQueue } from '#m/uts/TaskQueue';
import type { ItemRow } from '#s/m/bag/itemKinds';
import { EquipToast } from './EquipToast';

export type ToastRecord = Pick<ItemRow, 'Id' | 'Name' | 'Quality'>;

const PREFAB = 'p/com/EquipToast';

/** The queue of equipment toasts. Its head is the toast that rose last. */
export class EquipToastData {
  static get I(): EquipToastData {
    return single(EquipToastData);
  }

  static ShowBagChangeEqiupTost(count: number, record: ToastRecord): void {
    for (let copy = 0; copy < count; copy++) EquipToastData.I.EquipToastDataList(record);
  }

  readonly Nodelist: ToastRecord[] = [];
  /** No chain of toasts is running. */
  cnaFlay = true;
  /** The finished toasts of the second kind of flight. */
  selNum = 0;

  EquipToastDataList(record: ToastRecord): void {
    this.Nodelist.push(record);
    if (!this.cnaFlay) return;
    // Must come before `DoFlay`: without a top layer that call fails at once and sets the flag
    // back to true, and clearing it afterwards would block later toasts for good.
    this.cnaFlay = false;
    this.DoFlay();
  }

  DoFlay(): void {
    const [record] = this.Nodelist;
    // A toast that cannot be shown books no release, so the failure itself drops the record and
    // goes on to the next.
    if (record)
      this.showFlay(
        (toast) => toast.need('', EquipToast).SetInifo(record),
        () => this.detletList(),
      );
  }

  releaseAfter(seconds: number): void {
    TaskQueue.I.addTask(() => this.detletList(), seconds);
  }

  detletList(): void {
    // Every toast releases twice, 0.75 and 1 second after its start. With A, B and C queued, A's
    // first release raises B and its second raises C. On an empty list the shift does nothing.
    this.Nodelist.shift();
    this.cnaFlay = this.Nodelist.length === 0;
    this.DoFlay();
  }

  detletFaBaoList(): void {
    this.selNum++;
  }

  /** Puts an unfilled toast on the top layer. */
  showFlay(callFunc?: (toast: Node) => void, failed?: () => void): void {
    const parent = GmMgr.current?.topUI;
    if (!parent) failed?.();
    else
      ResMgr.I.getPrefab(
        PREFAB,
        (prefab) => placeInstance(prefab, { prefabName: PREFAB, parent, callFunc }),
        parent,
        undefined,
        failed,
      );
  }
}
