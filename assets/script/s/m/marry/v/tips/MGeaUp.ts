import type { Label } from '#engine';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';
import type { BgItem } from '#s/com/item/BgItem';
import { MarryM } from '../../MarryM';
import { MarryN } from '../../MarryN';
import { ringGears, setOrZero } from '../../rules';

/** Offers to wear a higher ring that lies in the bag. */
export class MGeaUp extends WinSm {
  /** `ring` is "item id:instance id". */
  static Show(ring: string): void {
    UIMgr.I.showWindowFrameSmall<MGeaUp>(
      { prefabName: 'p/m/marry/MGeaUp', title: '缘戒进阶', btnType: MsgBoxBtnType.Close_Confirm },
      ring,
    );
  }

  /** The ring worn, then the new one. */
  cells: BgItem[] = [];
  gain!: Label;

  private ringId = '';

  override onShow([ring]: [string]): void {
    const [itemId, ringId] = ring.split(':');
    const worn = ringGears().find(({ Level }) => Level === MarryM.I.getRingGear());
    const offered = ringGears().find(({ ItemId }) => ItemId === Number(itemId));
    this.ringId = ringId;
    for (const [at, gear] of [worn, offered].entries()) this.cells[at].fill(gear && { IId: gear.ItemId });
    this.gain.string = `战力 +${setOrZero(offered).fightValue - setOrZero(worn).fightValue}`;
  }

  override onConfirm(): void {
    MarryN.I.CSWedRingGearUp(this.ringId);
    this.colse();
  }
}
