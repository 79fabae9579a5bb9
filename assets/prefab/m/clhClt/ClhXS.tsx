import { art, Badge, Bar, BIG, BigPage, Btn, Card, Heading, Picture, Plate, place, Row, Text, use, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { CCTkIt } from '#s/m/clhClt/v/CCTkIt';
import { ClhXS } from '#s/m/clhClt/v/ClhXS';

/** Three on each side of the figure. */
const PLACES = Array.from({ length: 6 }, (_, at) => ({ x: at < 3 ? -238 : 238, y: 178 - 178 * (at % 3) }));

const wanted = view(CCTkIt, (self) => (
  <node name="CCTkIt" size={[150, 166]}>
    <ItemRow name="NodeProp" node={self.NodeProp} side={94} y={24} />
    <Plate solid size={[146, 56]} y={-56}>
      <Text name="LabelProgress" ref={self.LabelProgress} role="count" fontSize={20} y={12} />
      <Text name="LabelName" ref={self.LabelName} role="light" fontSize={16} y={-13} />
    </Plate>
  </node>
));

export default view(ClhXS, (self) => (
  <BigPage name="ClhXS" grows="scene" gap={10}>
    <Picture name="scene" src="i/com/vista/moon" size={[BIG.width, 640]}>
      <sprite src={art('dais')} y={-190} />
      <node name="NodeRole" node={self.NodeRole} y={-170} scale={1.5} />
      {PLACES.map((at, index) => (
        <node name={`Node${index + 1}`} {...at}>
          {place(wanted, { with: [use(CCTkIt, { ref: self.cells[index] })] })}
        </node>
      ))}
    </Picture>
    <Card size={[BIG.width, 300]}>
      <Heading text="集齐星石，换取仙装" y={118} />
      <Bar ref={self.Bar} tone="amber" width={520} y={74} label={{ ref: self.LabelBar }} />
      <ItemRow name="LayoutReward" node={self.LayoutReward} side={96} y={4} />
      <Row height={70} y={-94}>
        <Btn name="BtnGain" node={self.BtnGain} form="l" text="领取仙装" onTap={self.claim}>
          <Badge x={104} y={30} />
        </Btn>
        <sprite name="SpriteYLQ" node={self.SpriteYLQ} src={art('seal-claimed')} scale={0.8} active={false} />
        <Text name="SpriteTip" node={self.SpriteTip} role="caption" fontSize={21} text="点击星石可查看获取途径" />
      </Row>
    </Card>
  </BigPage>
));
