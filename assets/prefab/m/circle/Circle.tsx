import type { NodeProps } from '#engine/markup';
import {
  art,
  Badge,
  BIG,
  BigPage,
  Btn,
  Card,
  Column,
  Heading,
  Line,
  Rich,
  Row,
  type Tappable,
  Text,
  tappable,
  VirtualList,
  view,
} from '#kit';
import { AtTop, ButtonBadge } from '#prefab/m/grade/marks';
import { Circle } from '#s/m/circle/v/Circle';
import { circleCell, Stage, StepCost } from './pieces';

function Choice({ width = 0, onTap, children, ...props }: NodeProps & Tappable) {
  return tappable(
    <node size={[width, 52]} {...props}>
      <sprite name="normall" src={art('button-paper-s-up')} size={[width, 46]} />
      <sprite name="select" src={art('button-amber-s-up')} size={[width, 46]} />
      <Text role="heading" fontSize={25} />
      {children}
    </node>,
    { onTap },
  );
}

export default view(Circle, (self) => (
  <BigPage name="Circle" grows="picture" most={280}>
    <Stage ref={self.stage} height={510} shift={40}>
      <Column name="fz_content" size={[140, 480]} x={-242} gap={8} pin={{ top: 20 }}>
        {[0, 1, 2, 3, 4, 5, 6].map((at) => (
          <Choice node={self.type_nodes[at]} width={136} onTap={self.pickType} />
        ))}
      </Column>
      <Text name="activeNum" ref={self.activeNum} role="count" fontSize={22} x={-242} pin={{ bottom: 26 }} />
      <Btn
        name="BtnFind"
        node={self.BtnFind}
        form="s"
        text="认主"
        tone="red"
        x={248}
        pin={{ bottom: 74 }}
        onTap={self.on_find_clicked}
      >
        <ButtonBadge on={120} y={16} />
      </Btn>
    </Stage>
    <Row name="Layout" gap={6}>
      {[0, 1, 2, 3, 4, 5].map((at) => (
        <Choice name={`field${at}`} node={self.grade_nodes[at]} width={103} onTap={self.toggleEvent}>
          <Badge name="img_hongdian" x={42} y={16} />
        </Choice>
      ))}
    </Row>
    <VirtualList
      ref={self.list}
      render={self.renderCircle}
      item={circleCell(self.pickCircle)}
      horizontal
      size={[BIG.width, 140]}
      gap={14}
      padding={8}
      inset={8}
      ground={<Card deep />}
    />
    <Card name="growth" size={[BIG.width, 262]}>
      <Heading text="法阵属性" y={100} />
      <Rich name="RichPry" ref={self.RichPry} width={600} fontSize={23} lineHeight={34} y={42} />
      <Line width={600} y={-4} />
      <StepCost ref={self.cost} y={-64}>
        <Btn name="BtnActive" node={self.BtnActive} form="l" text="激活" onTap={self.on_lvup_clicked}>
          <ButtonBadge on={236} />
        </Btn>
        <Btn name="BtnUp" node={self.BtnUp} form="l" text="升阶" onTap={self.on_lvup_clicked}>
          <ButtonBadge on={236} />
        </Btn>
      </StepCost>
      <AtTop node={self.SpriteFull} text="已满阶" y={-68} />
    </Card>
  </BigPage>
));
