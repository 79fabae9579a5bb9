import type { Sample } from '#m/cfg/tables/index';

/** Values of `Show_Role_Title`: ten times the id of a still title, or the id of an animated one. */
export const TITLES = [...[1, 2, 3, 4, 5, 6, 7, 8].map((number) => (300_100 + number) * 10), 300_400, 300_401];

/** The highest title has a taller picture. */
export const Cfg_SkinTitleNum: Sample<'Cfg_SkinTitleNum'> = [{ Id: 300_108, OffsetY: '164:304' }];

/** The stone giant looms a little larger than it is drawn, except in panels. */
export const Cfg_Model_Scale: Sample<'Cfg_Model_Scale_Data'> = [
  { Type: 'pet', Id: 2102, Scale: 90, NoActLiist: '["show_s"]' },
];
