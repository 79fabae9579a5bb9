import { table } from '#m/cfg/table';

const cityGoods = table({ Id: 0, ItemID: 0 }).from('Cfg_ShopCity');
const mallGoods = table({ Id: 0, Type: 0, ItemID: 0 }).from('Cfg_ShopMall');

/** Shops and the recharge mall. */
export const shopTables = {
  Cfg_ShopCity_Data: cityGoods.by('Id'),
  Cfg_ShopCity_ByItem: cityGoods.by('ItemID>'),
  Cfg_ShopMall_ByItem: mallGoods.by('ItemID>'),
  Cfg_ShopMall_ByType: mallGoods.by('Type>Id'),
  Cfg_ShopCityType_Data: table().by('Id'),
  Cfg_ChargeMall_D: table().by('Gid'),
  Cfg_DH_D: table().list(),
  Cfg_SecretMall_Data: table().by('Id'),
  Cfg_SecretMallCfg_Data: table().by('Id'),
};
