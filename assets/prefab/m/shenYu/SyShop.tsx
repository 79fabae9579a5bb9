import { place, use, view } from '#kit';
import page from '#prefab/m/newAct/mysShp/MysShp';
import { SyShop } from '#s/m/newAct/shenYu/activity/v/shop/SyShop';
import { MysShp } from '#s/m/shop/v/MysShp';

export default view(
  SyShop,
  (self) => <node name="SyShop">{place(page, { with: [use(MysShp, { ref: self.page })] })}</node>,
  { BtnStrs: '神域商店' },
);
