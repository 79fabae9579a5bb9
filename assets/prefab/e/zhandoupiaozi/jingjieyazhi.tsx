/*
 * Plays a one-and-a-half-second clash: two bands of portraits sweep past each other over a dark
 * veil while a word slams down. The keys of `motion` are node names, so they must match the names
 * in the markup.
 */
import { art, COLOR, Row } from '#kit';
import { picture, playing, slam, sweep } from './parts';

const SECONDS = 1.5;

/**
 * Each band has three slots with the same inner names, so a part is found through its numbered
 * slot.
 */
const side = (name: string, ground: string, y: number) => (
  <node name={name} y={y}>
    <sprite name="band" src={picture(`sl_img_${ground}`)} size={[900, 170]} />
    <Row name="Layout" gap={40} y={12}>
      {[1, 2, 3].map((slot) => (
        <node name={`touxiangkuang${slot}`} size={[110, 110]}>
          <sprite name="touxiang" size={[96, 96]} />
          <sprite name="touxiangkuang" />
          <sprite name="jingjie" y={-62} scale={1.3} />
        </node>
      ))}
    </Row>
  </node>
);

/**
 * The negative way sends the lower band from 420 to -420, against the upper one. The word's `y`
 * and `opacity` must follow the spread to replace those of `slam`, which would fade it out at 1.2
 * seconds, before the bands leave at 1.5.
 */
const motion = {
  veil: {
    opacity: [
      [0, 0],
      [0.15, 140],
      [SECONDS - 0.15, 140],
      [SECONDS, 0],
    ],
  },
  shangfang: sweep(SECONDS),
  xiafang: sweep(SECONDS, 0, -420),
  word: {
    ...slam(1.9),
    y: [[0, 0]],
    opacity: [
      [0, 0],
      [0.08, 255],
      [SECONDS - 0.15, 255],
      [SECONDS, 0],
    ],
  },
} as const;

/** The own role above, the enemies whose realm is lower below. */
export default (
  <node name="jingjieyazhi" y={40} with={[playing(motion, 'jingjieyazhi')]}>
    <sprite name="veil" src={art('white')} color={COLOR.veil} size={[2000, 2400]} />
    {side('shangfang', 'flzt', 160)}
    {side('xiafang', 'bfql', -160)}
    <sprite name="word" src={picture('jjyz')} />
  </node>
);
