import { place, use, view } from '#kit';
import { VipMn } from '#s/m/vip/v/VipMn';
import { VipP } from '#s/m/vip/v/VipP';
import page from './VipMn';

export default view(
  VipP,
  (self) => <node name="VipP">{place(page, { with: [use(VipMn, { ref: self.page })] })}</node>,
  {
    BtnStrs: 'SVIP,VIP',
  },
);
