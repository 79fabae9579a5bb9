import type { Sample } from '#m/cfg/tables/index';
import { GROUNDS } from './map';

/** The pieces, with their volumes. On the field music goes on for hours, and in a fight the blows are to be heard. */
const PIECES = {
  title: ['tiangong', 0.5],
  light: ['BJ_daiji_01', 0.5],
  walk: ['BJ_shenyu_01', 0.4],
  market: ['long_gong', 0.5],
  duet: ['tian_ting', 0.5],
  crowd: ['jingji1', 0.4],
  drums: ['BJ_zhandou_02', 0.4],
  abyss: ['BJ_daiji_Boss', 0.4],
} as const;

/**
 * By music index: the role's creation, which has that of the first map, so that a first visit loads one; what follows by
 * itself; the two of fights (7 and 8); field, domain and town.
 */
const BY_INDEX: Record<number, keyof typeof PIECES> = {
  0: 'walk',
  1: 'title',
  2: 'light',
  3: 'duet',
  4: 'market',
  7: 'drums',
  8: 'abyss',
  10: 'walk',
  12: 'title',
  13: 'market',
};

const BY_GROUND: Record<keyof typeof GROUNDS, keyof typeof PIECES> = {
  valley: 'walk',
  town: 'market',
  forest: 'light',
  cloud: 'duet',
  arena: 'crowd',
  tower: 'title',
  warField: 'drums',
  park: 'light',
  waste: 'abyss',
  sites: 'abyss',
  hall: 'title',
  temple: 'title',
};

const row = (Id: number, piece: keyof typeof PIECES) => ({ Id, Name: PIECES[piece][0], Vol: PIECES[piece][1] });

export const Cfg_MapBgm: Sample<'Cfg_MapBgm_Data'> = [
  ...Object.entries(BY_INDEX).map(([index, piece]) => row(Number(index), piece)),
  ...Object.entries(GROUNDS).map(([name, { ResId }]) => row(ResId, BY_GROUND[name as keyof typeof GROUNDS])),
];
