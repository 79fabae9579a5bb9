import { UI_PH } from '#m/ui/UICfg';
import { BagWindowTab } from '#s/m/bag/ids';
import { openBig } from '#s/uts/openBig';
import { MailPage } from './ids';

export function showSparringLog(): void {
  openBig({ prefabName: UI_PH.BagUI, selectedIndex: BagWindowTab.mail }, BagWindowTab.mail, MailPage.sparring);
}
