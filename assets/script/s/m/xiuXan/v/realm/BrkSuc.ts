import { GmMgr } from '#m/mgr/GmMgr';
import { UIMgr } from '#m/ui/UIMgr';
import { RealM } from '../../RealM';
import { RisePopup } from '../RisePopup';
import { writeIn } from '../showing';

/** Celebrates a new realm level. */
export class BrkSuc extends RisePopup {
  static Show(level: number): void {
    UIMgr.I.showPrefab('p/m/xiuXan/realm/BrkSuc', GmMgr.I.topUI, (node) => node.need('', BrkSuc).showInfo(level));
  }

  showInfo(level: number): void {
    const realm = RealM.I;
    const row = realm.getLevInfo(level);
    if (!row) return void this.colse();
    const before = realm.getAttrInfo(realm.getLevInfo(level - 1)?.AttrId ?? 0);
    const font = realm.getFontPath(realm.getOrderInfo(row.RealmLevel)?.RealmQuality ?? 0);
    writeIn(font, this.l_JJName, `${row.RealmName}·${row.RealmPeriod}`);
    realm.addRoleAni(this.r_ani, level);
    this.showAttrs(before, before, realm.getAttrInfo(row.AttrId));
  }
}
