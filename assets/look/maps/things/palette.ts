/**
 * Shared colours of the models, as hex strings; a change here shows wherever the name is imported.
 */
export const GOLD = '#eebb4c';
export const LACQUER = '#b8382c';
export const TIMBER = '#7d4428';
export const PLANK = '#a8683c';
export const BEAM = '#2a6f78';
export const SIGNBOARD = '#1f4e7a';
export const WINDOW = '#ffd98a';
export const PLASTER = '#f6ead0';
export const STONE = '#d9d2bd';
export const STONE_TOP = '#ece4d0';
export const MARBLE = '#f4eee0';
export const SLATE_TRIM = '#8ea6ae';

export const ROOF_TILES = {
  teal: '#2b9196',
  blue: '#3a72b4',
  grey: '#5f7c8c',
  green: '#3f9068',
  violet: '#6c5a9c',
  red: '#c04a38',
  jade: '#56b0a0',
  stone: '#d8d0ba',
} as const;

/**
 * Taken from the table's keys, so a new tile colour is accepted without a second edit.
 */
export type RoofColour = keyof typeof ROOF_TILES;
