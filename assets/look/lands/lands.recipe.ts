/*
 * Paints each land once and cuts its strips from the same pixels, so that a strip matches its
 * backdrop and costs no second painting.
 */
import { crop, picture, recipes } from '#look/workshop/index';
import { LANDS } from './lands.list';
import { LAND, paintLandscape } from './landscape';

/** A hazy painting needs fewer pixels than what stands in front of it. */
const SCALE = 1.25;
const JPEG = { format: 'jpeg', quality: 68, scale: SCALE } as const;

const STRIP = { width: 656, height: 288 };
const STRIP_TOPS = { peaks: 308, hall: 796 };

export default recipes('', LANDS, async ({ scene, mood, strips }, path) => {
  const painting = await paintLandscape(scene, mood, SCALE);
  const cut = ([name, top]: [string, number]) => {
    // Cropping counts painted pixels, not design pixels: x is (960 - 656) / 2 * 1.25 = 190, and
    // the peaks start at 308 * 1.25 = 385.
    const [x, y] = [((LAND.width - STRIP.width) / 2) * SCALE, top * SCALE];
    const strip = crop(painting, { x, y, width: STRIP.width * SCALE, height: STRIP.height * SCALE });
    return picture(`${strips}-${name}`, strip, JPEG);
  };
  return [picture(path, painting, JPEG), strips ? Object.entries(STRIP_TOPS).map(cut) : []];
});
