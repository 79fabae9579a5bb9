/** Anything that can be posed, and how it becomes sheets and a head. */
import sharp from 'sharp';
import { type Frame, picture, sheet } from '#look/workshop/index';
import type { Head } from './beast/motion';
import type { Facing, Moment } from './moments';
import { portrait, SITTING } from './portrait';
import { centred, render } from './render/render';
import { inPanel, ON_FOOT, SHARPNESS, type SheetPlan, sheetPath } from './sheets';
import type { Model } from './solid/Model';

export type Figure = (moment: Moment) => { model: Model; head: Head };

/** Ornaments make large pictures, whose edges are smooth enough with fewer samples. */
const SAMPLES = 2;
/** Nobody sees the fine lines of a run or a blow, and those are over half of a figure's frames. */
const SHARPNESS_IN_MOTION = 1.25;
/** Cel shading has few tones, so a short palette does. */
const PALETTE = { inPanel: 25, onMap: 12 };

/** Now and then a short palette has no wholly clear colour, which would leave a faint box round every frame. */
async function leanSheet(path: string, frames: readonly Frame[], scale: number, quality: number) {
  const lean = await sheet(path, frames, { scale, dither: 0, quality });
  const { channels } = await sharp(lean[0].data).stats();
  return channels[3].min === 0 ? lean : sheet(path, frames, { scale, dither: 0 });
}

export function storeFigure(folder: string, plans: readonly SheetPlan[], model: (moment: Moment) => Model) {
  return plans.map(({ endings, moments, camera }) => {
    const [{ act }] = moments;
    const sharpness = act === 'run' || act === 'attack' ? SHARPNESS_IN_MOTION : SHARPNESS;
    const lens = { ...camera, scale: (camera.scale * sharpness) / SHARPNESS, samples: SAMPLES };
    const shots = new Map([...new Set(moments)].map((moment) => [moment, render(model(moment), lens)]));
    const frames = centred(moments.map((moment) => shots.get(moment)!)).map((image, i) => ({ name: `${i}`, image }));
    const quality = act === 'show' ? PALETTE.inPanel : PALETTE.onMap;
    return endings.map((ending) => leanSheet(sheetPath(folder, ending), frames, sharpness, quality));
  });
}

export const idIn = (name: string): string => name.replace(/^.*\D/, '');

export function storeHead(name: string, figure: Figure, backdrop: string, yaw = 22) {
  return picture(`i/m/pHdIcn/${idIn(name)}`, portrait({ ...figure(SITTING), yaw }, backdrop), { scale: SHARPNESS });
}

/** The sheets and the head of one who stands, runs and strikes. */
export function storeFighter(folder: string, figure: Figure, backdrop: string, facing: Facing, panelScale: number) {
  const plans = [...ON_FOOT, inPanel(['show_s'], facing, false, panelScale)];
  return [storeFigure(folder, plans, (moment) => figure(moment).model), storeHead(folder, figure, backdrop)];
}
