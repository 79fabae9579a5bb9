/** Which sheets each kind of figure has, and how shots become a stored sheet. */
import type { Canvas } from '@napi-rs/canvas';
import { sheet } from '#look/workshop/index';
import { type Act, FACINGS, type Facing, type Moment, momentsOf } from './moments';
import type { Camera } from './render/camera';
import { centred, type Shot } from './render/render';

/** Pixels of the files for each design pixel. */
export const SHARPNESS = 1.5;
/** Design pixels for each unit of figure space. */
export const MAP_SCALE = 1.08;
export const PANEL_SCALE = 1.8;

export interface SheetPlan {
  /** The ends of the sheets' names, facing and action letter; several when actors ask for one picture by several. */
  endings: string[];
  moments: Moment[];
  camera: Camera;
}

export function onMap(act: Act, letters: string, riding = false, facings: Facing[] = ['dr', 'ur']): SheetPlan[] {
  return facings.map((facing) => ({
    endings: [...letters].map((letter) => `${facing}_${letter}`),
    moments: momentsOf(act, facing, riding),
    camera: { ...FACINGS[facing], scale: MAP_SCALE * SHARPNESS, samples: 3 },
  }));
}

export function inPanel(endings: string[], facing: Facing, riding = false, scale = PANEL_SCALE): SheetPlan {
  return {
    endings,
    moments: momentsOf('show', facing, riding),
    camera: { ...FACINGS[facing], scale: scale * SHARPNESS, samples: 2 },
  };
}

export const ON_FOOT = [...onMap('stand', 's'), ...onMap('run', 'r'), ...onMap('attack', 'a')];

/** Body, weapon and wings play together, so they have the same sheets with the same frames. */
export const ROLE_SHEETS = [
  ...ON_FOOT,
  ...onMap('stand', 'p', true),
  ...onMap('run', 'o', true),
  ...onMap('attack', 'i', true),
  // A rider in the show pose asks for "show_s" while the mount is hidden, and so must stand.
  inPanel(['foot_s', 'show_s'], 'show'),
  inPanel(['show_p'], 'parade', true),
];

/** From "texture/action/role/action_1001" and "dr_s" to "texture/action/role/action_1001/role1001_dr_s". */
export function sheetPath(folder: string, ending: string): string {
  const [type, directory] = folder.split('/').slice(-2);
  return `${folder}/${type}${directory.replace('action_', '')}_${ending}`;
}

export function storeFrames(path: string, images: readonly Canvas[], scale = SHARPNESS, dither = 0.3) {
  return sheet(
    path,
    images.map((image, index) => ({ name: String(index), image })),
    { scale, dither },
  );
}

export function storeSheets(
  folder: string,
  plans: readonly SheetPlan[],
  shoot: (moment: Moment, camera: Camera) => Shot,
) {
  return plans.map(({ endings, moments, camera }) => {
    const shots = new Map([...new Set(moments)].map((moment) => [moment, shoot(moment, camera)]));
    const images = centred(moments.map((moment) => shots.get(moment)!));
    return endings.map((ending) => storeFrames(sheetPath(folder, ending), images));
  });
}
