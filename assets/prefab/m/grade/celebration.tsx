import { Animation } from '#engine';
import { clip, type NodeProps } from '#engine/markup';
import { art, type Tappable, use, Veil } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { CLOSE_SOUND } from '#m/ui/Taps';

const SWELLING = [
  [0, 0.6],
  [0.3, 1, 'backOut'],
] as const;

/** The root of a popup that presents something in rays of light, and which no notice covers. A tap anywhere runs `onTap`. */
export function Celebration({ name, onTap, children }: Pick<NodeProps, 'name' | 'children'> & Tappable) {
  const entrance = use(Animation, {
    playOnLoad: true,
    clips: [clip({ name: 'in', nodes: { '': { scale: SWELLING } } })],
  });
  return (
    <node name={name}>
      <Veil name="back" opacity={228} with={[use(Tap, { handler: onTap, sound: CLOSE_SOUND })]} />
      <node name="stage" with={[entrance]}>
        <sprite src={art('rays')} size={[760, 760]} color="#ffd877" opacity={150} y={90} />
        <sprite src={art('glow')} size={[620, 620]} color="#ffe9a0" opacity={120} y={90} />
        {children}
      </node>
    </node>
  );
}
