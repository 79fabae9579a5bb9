import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { WELFARE } from '#table/welfare';
import { LoginM } from './LoginM';
import { DLGtRd } from './v/DLGtRd';
import { DLRChc } from './v/DLRChc';

const query = { veteran: 1 };
const tab = (actId: number) => ({ query, open: () => openActivity(actId) });

export default {
  DlyLog: tab(WELFARE.signIn),
  OLRwd: tab(WELFARE.online),
  CdKey: tab(WELFARE.giftCode),
  TotLog: tab(WELFARE.loginDays),
  DLRChc: { query, open: () => DLRChc.Show(3) },
  DLGtRd: { query, open: () => DLGtRd.Show(LoginM.I.gDTSCfg()[0]) },
} satisfies Samples;
