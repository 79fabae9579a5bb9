import type { Bindings, NodeProps } from '#engine/markup';
import { BigPage, Btn, COLOR, Picture, Plate, Row, Text } from '#kit';
import { Picker } from '#prefab/com/pet/picker';
import type { RecyclingPage } from '#s/m/pet/v/recycle/RecyclingPage';
import { Returns } from './figures';
import { Dais, PetFigure } from './parts';

type RecyclingProps = Pick<NodeProps, 'name' | 'children'> & {
  self: Pick<Bindings<RecyclingPage>, 'picker' | 'figure' | 'returns' | 'noReturns' | 'action' | 'confirm'>;
  vista: string;
  title: string;
  rule: string;
  verb: string;
  empty: string;
};

/** The layout of a `RecyclingPage`. Children stand beside its button. */
export function Recycling({ self, name, vista, title, rule, verb, empty, children }: RecyclingProps) {
  return (
    <BigPage name={name} grows="picture picker">
      <Picture src={`i/com/top/${vista}`} height={320}>
        <Dais x={-146} y={-74}>
          <PetFigure ref={self.figure} scale={0.95} />
        </Dais>
        <Plate solid size={[266, 220]} x={178}>
          <Text role="title" text={title} y={70} />
          <Text role="light" color={COLOR.light} text={rule} width={230} y={-30} />
        </Plate>
      </Picture>
      <Returns node={self.returns}>
        <Text name="nothing" node={self.noReturns} role="caption" fontSize={22} text="暂无可返还的物品" y={-18} />
      </Returns>
      <Picker ref={self.picker} size={[652, 420]} empty={empty} />
      <Row gap={60} height={92}>
        {children}
        <Btn name="recycle" node={self.action} text={verb} form="l" onTap={self.confirm} />
      </Row>
    </BigPage>
  );
}
