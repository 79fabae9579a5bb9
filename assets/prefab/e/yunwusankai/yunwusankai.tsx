/*
 * Covers the screen with mist between two cloud banks, then parts them in one second. The clip
 * does not play on load, so the cover stays until something starts it.
 */
import { Animation } from '#engine';
import { clip, use } from '#engine/markup';
import { banks } from '#prefab/com/CouldAni';

/** The banks stand this far to each side, with the sky between them. */
const APART = 330;

/**
 * Holds full opacity until the last half second.
 */
const fade = (seconds: number) =>
  [
    [seconds - 0.5, 255],
    [seconds, 0],
  ] as const;

/**
 * `side` is -1 or 1, so the left bank slides from -330 to -900.
 */
const away = (side: number) =>
  ({
    x: [
      [0, side * APART],
      [1, side * 900, 'sineIn'],
    ],
    opacity: fade(1),
  }) as const;

/**
 * The mist is gone at 0.5 seconds, just as the banks begin to fade.
 */
const parting = clip({ name: 'part', nodes: { mist: { opacity: fade(0.5) }, left: away(-1), right: away(1) } });

export default (
  <node name="yunwusankai" with={[use(Animation, { clips: [parting] })]}>
    <sprite name="mist" src="i/com/kit/white" pin="screen" color="#5aa9bd" />
    <node name="left" x={-APART}>
      {banks(-1)}
    </node>
    <node name="right" x={APART}>
      {banks(1)}
    </node>
  </node>
);
