import type { Bindings, Children } from '#engine/markup';
import { Bar, Picture, Plate, Row, Text } from '#kit';
import { Stand } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import type { Guardian } from '#s/m/newAct/shenYu/v/altar/Guardian';

type Props = {
  self: Bindings<Guardian>;
  src: string;
  width: number;
  height: number;
  children?: Children;
  raised?: number;
};

/** Who stands in the way: figure, power, and how long nobody may try again. `raised` leaves room for a plate below him. */
export function GuardianStage({ self, src, width, height, raised = 0, children }: Props) {
  return (
    <Picture src={src} size={[width, height]}>
      <Stand y={-height / 2 + 74 + raised} />
      <node name="NodeAni" node={self.NodeAni} y={-height / 2 + 80 + raised} />
      <Power ref={self.power} y={height / 2 - 36} />
      <Plate name="timePlate" node={self.timePlate} solid size={[230, 36]} y={height / 2 - 84} active={false}>
        <Text name="LabelTime" ref={self.LabelTime} role="count" fontSize={19} color="#8fd8ff" />
      </Plate>
      {children}
    </Picture>
  );
}

/** `x`: where its figures stand, when something covers the middle. */
export function HealthBar({ self, width, x = 0 }: { self: Bindings<Guardian>; width: number; x?: number }) {
  return <Bar ref={self.bar} tone="red" size={[width, 28]} label={{ ref: self.barText, x }} />;
}

/** How the guard compares with the player. */
export function StrengthHint({ self }: { self: Bindings<Guardian> }) {
  return (
    <Row name="strength" height={32} gap={6}>
      <sprite ref={self.jt_node} size={[26, 26]} />
      <Text ref={self.hint} fontSize={21} />
    </Row>
  );
}
