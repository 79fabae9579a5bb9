import type { Bindings } from '#engine/markup';
import { art, COLOR, Text } from '#kit';
import type { PetFace } from '#s/com/pet/v/PetFace';

type Parts = Pick<Bindings<PetFace>, 'pt_sk' | 'pt_Hed' | 'nod_BZ' | 'SSSR' | 'awakenSpr' | 'Lab_Le' | 'MaxBz'>;

export const FACE_SIDE = 104;

export function Face({ self, y = 0 }: { self: Parts; y?: number }) {
  return (
    <node name="face" size={[FACE_SIDE, FACE_SIDE]} y={y}>
      <sprite name="frame" ref={self.pt_sk} src={art('cell-0')} size={[FACE_SIDE, FACE_SIDE]} />
      <sprite name="head" ref={self.pt_Hed} size={[88, 88]} />
      <sprite name="kind" ref={self.nod_BZ} scale={0.8} x={-36} y={40} />
      <sprite name="rarity" ref={self.SSSR} scale={0.7} x={34} y={42} />
      <sprite name="awakening" ref={self.awakenSpr} scale={0.7} x={-38} y={8} active={false} />
      <Text name="level" ref={self.Lab_Le} role="count" fontSize={18} y={-37} />
      <Text
        name="max"
        node={self.MaxBz}
        role="count"
        fontSize={18}
        color={COLOR.gold}
        text="满"
        x={38}
        y={-14}
        active={false}
      />
    </node>
  );
}
