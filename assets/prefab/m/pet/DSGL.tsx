import { art, BigPage, Btn, Card, Picture, Plate, Row, Text, view } from '#kit';
import { Cost } from '#prefab/com/growth';
import { DSGL } from '#s/m/pet/v/evolve/DSGL';
import { Change } from './com/figures';
import { PetFigure } from './com/parts';

export default view(DSGL, (self) => (
  <BigPage name="DSGL" grows="picture">
    <Picture src="i/com/top/ember" height={420}>
      {[-165, 165].map((x, side) => (
        <node x={x} y={-80}>
          <sprite src={art('dais')} size={[270, 74]} y={-8} />
          <PetFigure ref={self.figures[side]} />
          <Plate solid size={[190, 44]} y={-84}>
            <Text ref={self.names[side]} role="name" fontSize={25} />
          </Plate>
        </node>
      ))}
      <sprite src={art('arrow')} scale={1.4} y={10} />
    </Picture>
    <Card size={[652, 390]}>
      <Change ref={self.change} y={22} />
      <Text name="chosen" ref={self.chosenText} role="number" fontSize={23} y={-166} />
    </Card>
    <Cost ref={self.cost} />
    <Row gap={60}>
      <Btn name="choose" text="选择宠物" tone="jade" form="l" onTap={self.choose} />
      <Btn name="evolve" text="进阶" form="l" onTap={self.evolve} />
    </Row>
  </BigPage>
));
