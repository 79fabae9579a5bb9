/** The partner cards, for line-ups and partner pickers. */
import type { Bindings, Children } from '#engine/markup';
import { art, Card, COLOR, Text, view } from '#kit';
import { TmPtI1 } from '#s/m/temPrt/v/TmPtI1';
import { TmPtI2 } from '#s/m/temPrt/v/TmPtI2';

type Parts = 'frame' | 'icon' | 'qua' | 'petType' | 'awakening' | 'caption' | 'petMask' | 'petFT' | 'selActive';

const SIZE = [150, 184] as const;

export function card(self: Pick<Bindings<TmPtI1>, Parts | 'placedMark'>, extra?: Children) {
  return (
    <Card name="TmPtI1" size={SIZE}>
      <node name="face" y={26}>
        <sprite name="frame" ref={self.frame} src={art('cell-0')} size={[104, 104]} />
        <sprite name="icon" ref={self.icon} size={[88, 88]} />
        {extra}
        <sprite name="qua" ref={self.qua} scale={0.7} x={36} y={42} />
        <sprite name="petType" ref={self.petType} scale={0.8} x={-34} y={-40} />
        <sprite name="awakening" ref={self.awakening} scale={0.7} x={36} y={-40} />
        <sprite name="petMask" ref={self.petMask} x={-48} y={44} />
        <sprite
          name="active"
          node={self.placedMark}
          src={art('white')}
          color={COLOR.veil}
          opacity={170}
          size={[96, 96]}
          active={false}
        >
          <Text role="count" fontSize={22} text="已上阵" />
        </sprite>
      </node>
      <Text name="name" ref={self.caption} role="name" fontSize={21} size={[138, 28]} y={-44} />
      <Text name="petFT" ref={self.petFT} role="number" fontSize={19} y={-69} />
      <sprite name="selActive" node={self.selActive} src={art('cell-chosen')} size={SIZE} active={false} />
    </Card>
  );
}

export const partnerCard = view(TmPtI1, (self) => card(self));

export const pairCard = view(TmPtI2, (self) =>
  card(
    self,
    <sprite name="girl" node={self.girl} ref={self.girlFrame} src={art('cell-0')} size={[58, 58]} x={38} y={-26}>
      <sprite ref={self.girlIcon} size={[48, 48]} />
    </sprite>,
  ),
);
