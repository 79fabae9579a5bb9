import { ResMgr } from '#m/mgr/ResMgr';
import { CmpBse } from '#m/ui/CmpBse';

/** Counts the three files of a skeleton that was loaded by address, for as long as its node lives. */
export class SktCpt extends CmpBse {
  textureUrl = '';
  atlasUrl = '';
  jsonUrl = '';
  private uses = 0;

  /** Call once, when all three have arrived. */
  useCount(): void {
    this.uses++;
    this.count(1);
  }

  /** Files that were never counted get an entry too, or nothing would ever free them. */
  override onEnd(): void {
    super.onEnd?.();
    this.count(-this.uses);
  }

  private count(change: number): void {
    for (const address of [this.textureUrl, this.atlasUrl, this.jsonUrl]) {
      ResMgr.I.uses.setSFUseCount(address, change, 0, this.textureUrl);
    }
  }
}
