/** The ways into the potential page and the skin window. A refusal is told. */
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { FayBoyM } from './FayBoyM';
import { BOY, GIRL } from './ids';

export function demandOwned(partnerId: number, words = '请先激活'): boolean {
  const row = FayBoyM.I.gPartnerCfg(partnerId);
  const isOwned = Boolean(FayBoyM.I.owned(partnerId));
  if (row && !isOwned) MsgToast.Show(words + row.Name);
  return isOwned;
}

export function demandAny(): boolean {
  if (FayBoyM.I.owned(BOY) || FayBoyM.I.owned(GIRL)) return true;
  MsgToast.Show(`请先激活${FayBoyM.I.gPartnerCfg(BOY)?.Name ?? ''}`);
  return false;
}

export function openSkins(partnerId: number, skinId = 0): void {
  const tab = Number(partnerId === GIRL);
  UIMgr.I.showWindowFrameBig({ prefabName: 'p/m/fayBoy/FyBySn', selectedIndex: tab }, tab, partnerId, skinId);
}
