/*
 * Wraps a banner in a short entrance that plays once on load: it fades in by 0.15 seconds and
 * settles at full size by 0.35.
 */
import { Animation } from '#engine';
import { clip, place, use } from '#engine/markup';
import { Banner } from '#prefab/com/batRst/parts';

const rise = {
  scale: [
    [0, 0.4],
    [0.35, 1, 'backOut'],
  ],
  opacity: [
    [0, 0],
    [0.15, 255],
  ],
} as const;

export function RisingBanner({ text }: { text: string }) {
  // The empty path aims the tracks at the banner's own root.
  const clips = [clip({ name: 'animation', nodes: { '': rise } })];
  return place(<Banner text={text} />, { with: [use(Animation, { playOnLoad: true, clips })] });
}
