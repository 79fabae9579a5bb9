import type { Keyed } from '#m/cfg/table';
import { FyBoyIMAP, HuanShen } from '#s/m/fayBoy/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { ZORVAN_SKINS } from '#s/m/grade/lines';
import { SkinFn } from './ids';

interface ExtensionKind {
  /** What the player calls it, and the function whose link opens its page. */
  name: string;
  functionId: number;
  table: `Cfg_${'Partner_QianNeng' | 'FairySkinExt_ShengXian' | 'GoldChange_Warrior' | 'YanJia_zhujia' | 'Hero_WuSheng' | 'ZV_HuanShen'}`;
  settings?: `Cfg_${'Partner' | 'YanJia' | 'Hero' | 'ZV'}_Peizhi`;
  /** The function that must be open. */
  opensWith?: number;
  /** The path of a grade's icon, up to the grade's number. */
  icon: string;
  /** By grade: what follows `icon` in place of the number. */
  iconNames?: Keyed<string>;
}

const TRANSFORM: ExtensionKind = {
  name: '化神',
  functionId: SkinFn.companionTransform,
  table: 'Cfg_ZV_HuanShen',
  settings: 'Cfg_ZV_Peizhi',
  opensWith: SkinFn.companionTransform,
  icon: 'i/m/role/huanShen/',
  iconNames: HuanShen,
};

/** The skin types that have extension lines. */
export const EXTENSION_KINDS: Keyed<ExtensionKind> = {
  [FuncType.FairyBoy]: {
    name: '潜能',
    functionId: SkinFn.fairyBoyPotential,
    table: 'Cfg_Partner_QianNeng',
    settings: 'Cfg_Partner_Peizhi',
    opensWith: SkinFn.fairyBoyPotential,
    icon: 'i/m/fayBoy/poten/',
    iconNames: FyBoyIMAP,
  },
  [FuncType.FairyCx]: {
    name: '升仙',
    functionId: SkinFn.fairyAscension,
    table: 'Cfg_FairySkinExt_ShengXian',
    opensWith: SkinFn.fairyAscension,
    icon: 'i/m/fairy/h_',
  },
  [FuncType.Warrior]: {
    name: '星变',
    functionId: FuncType.GoldChange,
    table: 'Cfg_GoldChange_Warrior',
    icon: 'i/m/mars/img_biaoshi',
  },
  [FuncType.YanJa]: {
    name: '铸甲',
    functionId: SkinFn.mechaArmour,
    table: 'Cfg_YanJia_zhujia',
    settings: 'Cfg_YanJia_Peizhi',
    opensWith: SkinFn.mechaArmour,
    icon: 'i/m/yanJia/h_',
  },
  [FuncType.HeroSknExt]: {
    name: '武圣',
    functionId: FuncType.HeroSknExt,
    table: 'Cfg_Hero_WuSheng',
    settings: 'Cfg_Hero_Peizhi',
    opensWith: FuncType.HeroSknExt,
    icon: 'i/m/hero/saint/d_',
  },
  ...Object.fromEntries(ZORVAN_SKINS.map((type) => [type, TRANSFORM])),
};
