import { Animation } from '#engine';
import { clip, use } from '#engine/markup';

const opacity = [
  [0, 255],
  [0.5, 170],
  [1, 255],
] as const;
const breathing = use(Animation, {
  clips: [clip({ name: 'lubiao', wrapMode: 'loop', nodes: { arrow: { opacity } } })],
});

export default (
  <node name="lubiao" with={[breathing]}>
    <node name="arrow" />
    <node name="touchNode" size={[120, 150]} />
  </node>
);
