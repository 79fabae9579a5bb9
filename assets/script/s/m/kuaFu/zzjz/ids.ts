export enum ProvincesFn {
  war = 828,
}

export const PROVINCES_RULES = 118_550;
export const ART = 'i/m/kuafu/zzjz/';
