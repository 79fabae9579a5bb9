/*
 * Shows whom a revenge would hit and what it would bring, then sends it. The record handed to Show
 * is kept, since the request needs the Lid of the robbery and not the id of the player.
 */
import type { Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { RobbedRecord } from '#types/proto';
import { ShenVN } from '../../ShenVN';
import { revengeGoods, showGoods } from './looks';
import type { SNPIfo } from './SNPIfo';

/** Asks before a robbery is avenged. */
export class SNRvg extends WinSm<WinFS1> {
  static Show(record: RobbedRecord): void {
    UIMgr.I.showWinFSmall1<SNRvg>({ prefabName: 'p/m/daily/dlyAct/shenNv/SNRvg', title: '复仇' }, record);
  }

  opponent!: SNPIfo;
  loot!: Node;

  private curD!: RobbedRecord;

  override onShow([record]: [RobbedRecord]): void {
    this.curD = record;
    this.opponent.setD(record, record.G);
    showGoods(this.loot, revengeGoods(record));
  }

  /**
   * Closes right after sending, without waiting for the answer.
   */
  attack(): void {
    ShenVN.I.CSRev(this.curD.Lid);
    this.colse();
  }
}
