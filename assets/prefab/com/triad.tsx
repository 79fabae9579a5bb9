import type { NodeProps, Settings } from '#engine/markup';
import { art, Btn, Card, COLOR, Plate, place, Text, tappable, turning, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { NeedCell } from '#prefab/com/growth';
import { Triad } from '#s/com/v/Triad';

const TARGET_Y = 190;
const SLOT_Y = -50;
const SLOT_XS = [-136, 0, 136];

/** Three pieces into one, 420 x 720, to stand on a picture. */
export function ThreeIntoOne({ ref, verb, ...props }: NodeProps & Pick<Settings<Triad>, 'ref' | 'verb'>) {
  const rise = TARGET_Y - SLOT_Y;
  const towardsTarget = (x: number) => (Math.atan2(x, rise) * 180) / Math.PI;
  const triad = view(
    Triad,
    (self) => (
      <node name="triad" size={[420, 720]}>
        {SLOT_XS.map((x, at) => (
          <sprite
            name="line"
            node={self.lines[at]}
            src={art('white')}
            color={COLOR.gold}
            opacity={190}
            size={[4, Math.hypot(x, rise)]}
            x={x / 2}
            y={SLOT_Y + rise / 2}
            angle={towardsTarget(x)}
          />
        ))}
        <sprite src={art('rays')} color={COLOR.gold} size={[300, 300]} y={TARGET_Y} with={[turning(24)]} />
        <ItemCell name="target" ref={self.target} side={128} y={TARGET_Y} />
        <Plate solid size={[200, 44]} y={TARGET_Y + 112}>
          <Text ref={self.targetName} role="title" fontSize={30} />
        </Plate>
        {SLOT_XS.map((x, at) =>
          tappable(
            <ItemCell name={`material${at}`} node={self.slots[at]} side={98} x={x} y={SLOT_Y}>
              <sprite name="plus" src={art('round-plus')} size={[44, 44]} />
              <node name="effect" x={-x / 2} y={rise / 2} angle={towardsTarget(x)} />
            </ItemCell>,
          ),
        )}
        <Card name="extra" node={self.extraHolder} size={[112, 126]} y={-178}>
          <NeedCell ref={self.extra} scale={0.86} />
        </Card>
        <Plate solid node={self.ruleHolder} size={[408, 38]} y={-268}>
          <Text ref={self.rule} role="light" fontSize={20} size={[388, 30]} />
        </Plate>
        <Btn name="combine" node={self.button} form="l" y={-332} label={{ ref: self.buttonText }} onTap={self.go} />
      </node>
    ),
    { ref, verb },
  );
  return place(triad, props);
}
