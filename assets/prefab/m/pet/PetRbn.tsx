import type { Settings } from '#engine/markup';
import { art, Badge, BigPage, Btn, Card, Row, Text, view } from '#kit';
import { Cost } from '#prefab/com/growth';
import { PetRbn } from '#s/m/pet/v/raise/PetRbn';
import { StHvn } from '#s/m/pet/v/raise/StHvn';
import { TrsPry } from '#s/m/pet/v/raise/TrsPry';
import { BonusLines } from './com/bonus';
import { Talents } from './com/figures';
import { Stage } from './com/stage';

function Bonus({ ref }: Pick<Settings<TrsPry>, 'ref'>) {
  return view(
    TrsPry,
    (self) => (
      <Card name="TrsPry" size={[300, 140]}>
        <Text name="title" ref={self.title} role="heading" y={44} />
        <node name="sxNd" node={self.sxNd} y={-18}>
          <BonusLines self={self} />
        </node>
        <Text name="wenNd" node={self.wenNd} text="该稀有度的宠物无法转生" y={-16} active={false} />
      </Card>
    ),
    { ref },
  );
}

const Caps = ({ ref }: Pick<Settings<StHvn>, 'ref'>) =>
  view(
    StHvn,
    (self) => (
      <node name="StHvn" size={[652, 222]}>
        {['攻击', '防御', '生命'].map((name, at) => (
          <node x={210 * (at - 1)} y={94}>
            <Text text={name} fontSize={21} align="left" x={-50} />
            <Text ref={self.percents[at]} role="number" align="left" x={4} />
          </node>
        ))}
        <Talents ref={self.talents} y={-18} />
      </node>
    ),
    { ref },
  );

export default view(PetRbn, (self) => (
  <BigPage name="PetRbn" grows="picture" gap={10}>
    <Stage self={self} src="i/com/top/moon" />
    <Row gap={6} height={140}>
      <Bonus ref={self.bonuses[0]} />
      <sprite name="arrow" node={self.arrow} src={art('arrow')} />
      <Bonus ref={self.bonuses[1]} />
    </Row>
    <Caps ref={self.caps} />
    <Text name="condition" ref={self.condition} role="number" fontSize={23} size={[600, 34]} />
    <Cost ref={self.cost} />
    <Btn name="rebirth" node={self.btnRebirth} text="转生" form="l" onTap={self.rebirth}>
      <Badge x={104} y={28} active={false} />
    </Btn>
  </BigPage>
));
