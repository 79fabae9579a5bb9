import { RoleM } from '#m/mgr/RoleM';
import type { Samples } from '#m/ui/samples';
import { VipUp } from './v/levelUp/VipUp';
import { SpVip } from './v/SpVip';
import { VipDRw } from './v/VipDRw';
import { VipP } from './v/VipP';
import { VipPg } from './v/VipPg';

const at = (vip: number) => ({ veteran: 1, vip });

export default {
  VipNone: { needs: 'game', open: () => VipP.Show() },
  VipP: { query: at(3), open: () => VipP.Show() },
  VipTop: { query: at(13), open: () => VipP.Show() },
  SVipMn: {
    query: at(11),
    open() {
      RoleM.I.setUserVIPPrize([1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
      VipP.Show();
    },
  },
  VipPg: { query: at(11), open: () => VipPg.Show(11, true) },
  VipDRw: { query: at(11), open: () => VipDRw.Show() },
  SpVip: { query: at(11), open: () => SpVip.Show() },
  VipUp: { query: at(3), open: () => VipUp.Show() },
} satisfies Samples;
