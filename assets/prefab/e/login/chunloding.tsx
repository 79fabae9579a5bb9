import { Animation } from '#engine';
import { clip } from '#engine/markup';
import { art, use } from '#kit';

const PETALS = 14;

/** Spread by the golden ratio, which looks like chance and is the same in every build. */
const scatter = (index: number) => (index * 0.618) % 1;

function petal(index: number) {
  const x = 900 * scatter(index) - 300;
  const seconds = 7 + 6 * scatter(index * 7 + 1);
  const top = 820 + 60 * index;
  const fall = clip({
    name: 'fall',
    wrapMode: 'loop',
    nodes: {
      '': {
        x: [
          [0, x],
          [seconds, x - 320],
        ],
        y: [
          [0, top],
          [seconds, -820],
        ],
        angle: [
          [0, 0],
          [seconds, 720],
        ],
      },
    },
  });
  return <sprite src={art('petal')} x={x} y={top} with={[use(Animation, { playOnLoad: true, clips: [fall] })]} />;
}

/** The animated loading background: spring petals drift over the picture. */
export default <node name="chunloding">{Array.from({ length: PETALS }, (_, index) => petal(index))}</node>;
