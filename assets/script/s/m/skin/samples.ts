import type { Samples } from '#m/ui/samples';
import { SKINTYPE, SPIRIT_PILL } from './kinds';
import { SkinM } from './SkinM';
import { SBatDl } from './v/SBatDl';
import { SkinUI } from './v/SkinUI';
import { SkLiaS } from './v/SkLiaS';
import { SknGet } from './v/SknGet';
import { SknXUI } from './v/SknXUI';
import { SkUpSt } from './v/SkUpSt';
import { SkZhuL } from './v/SkZhuL';

const query = { veteran: 1 };
const dressed = { veteran: 1, dressed: 1 };
const firstSkin = () => SkinM.I.gList()[0];

function showPart(kind: SKINTYPE, part: number): void {
  const skin = SkinM.I.gSInfo(SkinM.I.gGList(kind)[0].require[part], true);
  if (skin) SkUpSt.Show(skin, kind, part, '套装部件');
}

export default {
  Skin: { query, open: () => SkinUI.Show() },
  SkinOwned: { query: dressed, open: () => SkinUI.Show() },
  SknSZT: { query: dressed, open: () => SkinUI.Show(1) },
  SknHD: { query: dressed, open: () => SkinUI.Show(2) },
  SknYYT: { query, open: () => SkinUI.Show(3) },
  SknXan: { query: dressed, open: () => SknXUI.Show() },
  SknRYXan: { query, open: () => SknXUI.Show(1) },
  SknRYXanLevels: { query: dressed, open: () => SknXUI.Show(1) },
  SkUpSt: {
    query: dressed,
    open: () => SkUpSt.Show(SkinM.I.gList().find(({ act }) => act) ?? firstSkin(), SKINTYPE.SZ),
  },
  SkUpStPart: { query: dressed, open: () => showPart(SKINTYPE.SZT, 3) },
  SkZhuL: { query: dressed, open: SkZhuL.Show },
  SkLiaS: { query: dressed, open: SkLiaS.Show },
  SBatDl: { query: dressed, open: () => SBatDl.Show(0) },
  SknGet: { query, open: () => SknGet.Show((popup) => popup.setD(firstSkin())) },
  SknGetItem: { query, open: () => SknGet.Show((popup) => popup.showSkin(SPIRIT_PILL)) },
} satisfies Samples;
