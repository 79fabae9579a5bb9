import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { loadImage } from '@napi-rs/canvas';
import sharp, { type Sharp } from 'sharp';
import { dyePixels } from '#engine/assets/dye';
import type { SheetData } from '#engine/assets/formats';
import { DYED } from '#look/figures/dyed';
import { drawIcon } from '#look/icons/drawIcon';
import type { Icon } from '#look/icons/icon';
import { type Design, SCALE, Sprite } from '#look/interface/paint/index';
import { STORE } from '#look/workshop/index';

/** What a picture shows: an icon, a design, the id of a figure that has been drawn, or the path of a stored picture. */
export type Subject = Icon | Design | number | string;

/** The sheets that show a figure best, in that order. A weapon's `show_s` is cut where a hand hides it. */
const POSES = ['solo_s', 'show_s', 'show_p', 'dr_s'];

export function storedFile(path: string): string {
  const file = ['png', 'jpg'].map((ending) => join(STORE, `${path}.${ending}`)).find(existsSync);
  if (!file) throw new Error(`the store has no picture "${path}"`);
  return file;
}

async function firstFrame(id: number): Promise<Sharp> {
  const dyed = DYED.find((figure) => figure.id === id);
  if (dyed) {
    const plain = (await firstFrame(dyed.of)).ensureAlpha().raw();
    const { data, info } = await plain.toBuffer({ resolveWithObject: true });
    dyePixels(data, dyed.dye);
    return sharp(data, { raw: { width: info.width, height: info.height, channels: 4 } });
  }
  const kinds = readdirSync(join(STORE, 'texture/action')).sort();
  const paths = POSES.flatMap((pose) =>
    kinds.map((kind) => `texture/action/${kind}/action_${id}/${kind}${id}_${pose}`),
  );
  const path = paths.find((path) => existsSync(join(STORE, `${path}.sheet.json`)));
  if (!path) throw new Error(`figure ${id} has not been drawn yet`);
  const { frames }: SheetData = JSON.parse(readFileSync(join(STORE, `${path}.sheet.json`), 'utf8'));
  const [left, top, width, height] = frames[0].rect;
  return sharp(storedFile(path)).extract({ left, top, width, height });
}

/** The subject as large as fits the room, in a box of its own shape. */
export async function drawSubject(subject: Subject, width: number, height = width): Promise<Sprite> {
  if (typeof subject === 'object') {
    if (!('draw' in subject)) return drawIcon(subject, Math.round(Math.min(width, height)));
    const whole = subject.draw(...subject.args);
    const zoom = Math.min(width / whole.width, height / whole.height);
    return new Sprite(whole.width * zoom, whole.height * zoom, Math.ceil(Math.max(...whole.overhang) * zoom)).put(
      whole,
      0,
      0,
      whole.width * zoom,
      whole.height * zoom,
    );
  }
  const source = typeof subject === 'number' ? await firstFrame(subject) : sharp(storedFile(subject));
  const fitted = source.resize(Math.round(width * SCALE), Math.round(height * SCALE), { fit: 'inside' });
  const image = await loadImage(await fitted.sharpen({ sigma: 0.8 }).png().toBuffer());
  const [across, down] = [image.width / SCALE, image.height / SCALE];
  return new Sprite(across, down).image(image, 0, 0, across, down);
}
