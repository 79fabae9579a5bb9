import { Animation } from '#engine';
import { clip, type Settings } from '#engine/markup';
import { Text, type TextProps, use, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import type { RHead } from '#s/com/RHead';
import { SimBat } from '#s/m/com/v/SimBat';

const SIDE_X = 176;

const slideIn = (from: number, to: number) =>
  ({
    x: [
      [0, from],
      [0.25, to, 'backOut'],
    ],
  }) as const;

const clash = clip({
  name: 'animation',
  nodes: {
    left: slideIn(-620, -SIDE_X),
    right: slideIn(620, SIDE_X),
    vs: {
      scale: [
        [0, 3],
        [0.2, 3],
        [0.4, 1, 'quadIn'],
      ],
      opacity: [
        [0, 0],
        [0.2, 0],
        [0.35, 255],
      ],
    },
    '': {
      opacity: [
        [0, 255],
        [1.6, 255],
        [1.9, 0],
      ],
    },
  },
});

function Side({ way, head, name }: { way: -1 | 1; head: Settings<RHead>['ref']; name: TextProps['ref'] }) {
  return (
    <node name={way < 0 ? 'left' : 'right'} x={way * SIDE_X} y={way * -14}>
      <sprite src={`i/m/com/scene/${way < 0 ? 'attacker' : 'target'}`} scaleX={-way} />
      <Head ref={head} side={104} x={way * 116} y={10} />
      <Text ref={name} role="light" fontSize={22} size={[180, 32]} x={way * -28} />
    </node>
  );
}

export default view(SimBat, (self) => (
  <node name="SimBat">
    <node name="banner" y={300} with={[use(Animation, { ref: self.vs, playOnLoad: true, clips: [clash] })]}>
      <Side way={-1} head={self.atkHead} name={self.atkName} />
      <Side way={1} head={self.atkedHead} name={self.atkedName} />
      <sprite name="vs" src="i/m/com/scene/vs" scale={0.8} />
    </node>
  </node>
));
