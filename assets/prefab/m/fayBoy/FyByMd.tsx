import { art, Badge, BigPage, Card, Column, Heading, Line, Picture, Plate, Rich, Text, tappable, view } from '#kit';
import { Attrs, Cost } from '#prefab/com/growth';
import { Edge, FullMark, MainBtn, Stand } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { FyByMd } from '#s/m/fayBoy/v/FyByMd';

const HEIGHT = 620;
const PLACES = [
  [-200, 130],
  [200, 130],
  [-220, -130],
  [220, -130],
];

export default view(FyByMd, (self) => (
  <BigPage name="FyByMd" grows="picture" gap={6}>
    <Picture src="i/m/fayBoy/herbs" height={HEIGHT}>
      <Stand y={-150} scale={0.85}>
        <sprite src="i/m/fayBoy/cauldron" size={[260, 260]} y={112} />
        <node name="effect" node={self.effect} y={240} />
      </Stand>
      {PLACES.map(([x, y], at) =>
        tappable(
          <node name={`drug${at + 1}`} node={self.cells[at]} size={[150, 200]} x={x} y={y - 24}>
            <node name="sel">
              <sprite src={art('rays')} size={[250, 250]} color="#ffe6a0" y={30} />
              <sprite src={art('cell-chosen')} size={[140, 80]} y={-66} />
            </node>
            <sprite name="Background" size={[140, 140]} y={30} />
            <sprite name="SpriteIcon" size={[80, 80]} y={30} />
            <Plate solid size={[128, 68]} y={-66} />
            <sprite name="SpriteName" y={-52} />
            <Text name="count" role="count" y={-83} />
            <Badge x={52} y={82} />
          </node>,
        ),
      )}
      <Edge side="top" height={HEIGHT}>
        <Power ref={self.zhanNd} y={266} />
      </Edge>
    </Picture>
    <Card height={212}>
      <Heading label={{ ref: self.nameLb }} y={76} />
      <Attrs ref={self.attrs} width={620} anchor={[0.5, 1]} y={48} />
      <Line width={600} y={-6} />
      <Rich name="limit" ref={self.limitRt} width={610} lineHeight={32} y={-52} />
    </Card>
    <Column height={150} gap={10} justify="center">
      <Cost ref={self.cost} />
      <MainBtn name="btnEat" node={self.btnEat} text="一键吞食" onTap={self.onEat} />
      <FullMark node={self.fullNd} text="已达吞食上限" />
    </Column>
  </BigPage>
));
