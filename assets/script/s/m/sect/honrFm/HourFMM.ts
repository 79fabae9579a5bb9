import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import type { HonorHolder } from '#types/proto';
import { HONOUR_TITLES } from './ids';

/** Who holds the honour positions of the strongest family. */
export class HourFMM extends ModBse {
  static get I(): HourFMM {
    return single(HourFMM);
  }

  /** By position: 1 taken, 0 free. */
  posArr = HONOUR_TITLES.map(() => 0);

  private holders: HonorHolder[] = [];

  get playerArr(): HonorHolder[] {
    return this.holders;
  }

  set playerArr(holders: HonorHolder[]) {
    if (holders.length <= this.holders.length) this.posArr.fill(0);
    for (const { Pos } of holders) this.uptPosSta(Pos, 1);
    this.holders = holders;
  }

  uptPosSta(pos: number, flag: number): void {
    if (pos in this.posArr) this.posArr[pos] = flag;
  }

  /** The wanted position, else the lowest free one; 0 when none can be given. */
  getOnePos(pos: number): number {
    if (!(pos in this.posArr)) return 0;
    return this.posArr[pos] ? Math.max(0, this.posArr.indexOf(0)) : pos;
  }

  isLeader(): boolean {
    return this.holders.some(({ Pos, UserId }) => Pos === 0 && UserId === RoleM.I.d.UserId);
  }

  isFamily(): boolean {
    const own = RoleM.I.d.FamilyId;
    return Boolean(own && this.holders[0]) && RoleM.I.GetUser(this.holders[0]).d.FamilyId === own;
  }
}
