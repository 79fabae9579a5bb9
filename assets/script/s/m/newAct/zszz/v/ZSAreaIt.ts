import type { CombBox } from '#m/cmp/CombBox';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { type OpenRegion, ZszzM } from '../ZszzM';

/** The choice of the zone that the knock-out pages show. */
export class ZSAreaIt extends CmpBse {
  ComboBox!: CombBox;

  private _RegionId = 0;
  private _openRegions: OpenRegion[] = [];

  override onLoad(): void {
    this.addE(EId.On_Comb_Info, this.pick);
  }

  uptData(_round: number, zone: number): void {
    const regions = ZszzM.I.getOpenRegions();
    const isSame =
      regions.map(({ RegionId }) => RegionId).join() === this._openRegions.map(({ RegionId }) => RegionId).join();
    this._RegionId = zone;
    this._openRegions = regions;
    if (!isSame) this.ComboBox.initList(regions.map(({ name }) => ({ Title: name, Quity: 0 })));
    this.ComboBox.lblChange(this.shownAt);
  }

  private get shownAt(): number {
    return Math.max(
      this._openRegions.findIndex(({ RegionId }) => RegionId === this._RegionId),
      0,
    );
  }

  private pick(): void {
    const region = this._openRegions[this.ComboBox.getIndex()];
    if (!region || region.RegionId === this._RegionId) return;
    this._RegionId = ZszzM.I.curRegionId = region.RegionId;
    ZszzM.I.finals.sendAgainstInfo();
  }
}
