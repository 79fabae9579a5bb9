import { Animation } from '#engine';
import { clip } from '#engine/markup';
import { use } from '#kit';

const TURN_SECONDS = 24;

/** Two rings that turn against each other, laid flat on the ground. The scene gives them their picture. */
export function formationCircle(direction: 1 | -1) {
  const turn = (sense: number) =>
    ({
      angle: [
        [0, 0],
        [TURN_SECONDS, 360 * sense * direction],
      ],
    }) as const;
  const nodes = { 'New Node/qmdj_mesh_01': turn(1), 'New Node/qmdj_mesh_01 copy': turn(-1) };
  const clips = [clip({ name: 'qimendunjia', wrapMode: 'loop', nodes })];
  return (
    <node name="formation" with={[use(Animation, { playOnLoad: true, clips })]}>
      <node name="New Node" scaleY={0.5}>
        <sprite name="qmdj_mesh_01" scale={1.2} opacity={200} />
        <sprite name="qmdj_mesh_01 copy" scale={0.5} />
      </node>
    </node>
  );
}
