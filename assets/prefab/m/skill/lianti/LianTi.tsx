import {
  art,
  Badge,
  BigPage,
  Btn,
  Card,
  COLOR,
  Gap,
  Picture,
  place,
  Row,
  Scroll,
  Text,
  tappable,
  turning,
  use,
  view,
} from '#kit';
import { Attrs, Cost } from '#prefab/com/growth';
import { Power } from '#prefab/com/widgets';
import { LianTi } from '#s/m/skill/v/pages/LianTi';
import { LTItem } from '#s/m/skill/v/pages/LTItem';
import { LTPIt } from '#s/m/skill/v/pages/LTPIt';
import { TAB_ROOM } from '../parts';

/** On the seated figure, from its knees up to its brow. */
const POINTS = [
  [-118, -160],
  [118, -160],
  [0, -96],
  [-86, -30],
  [-54, 52],
  [0, 0],
  [54, 52],
  [0, 142],
] as const;

const LINES = POINTS.slice(1).map(([x, y], index) => {
  const [fromX, fromY] = POINTS[index];
  const angle = (Math.atan2(y - fromY, x - fromX) * 180) / Math.PI;
  return { x: (x + fromX) / 2, y: (y + fromY) / 2, angle, size: [Math.hypot(x - fromX, y - fromY), 12] as const };
});

const chart = view(LTPIt, (self) => (
  <node name="chart" y={16}>
    <sprite src="i/m/role/role/wheel" opacity={170} with={[turning(120)]} />
    <sprite name="figure" ref={self.modSp} />
    {LINES.map((line, index) => (
      <sprite name="line" ref={self.lineNd[index]} src="i/m/skill/lianti/line" {...line} />
    ))}
    {POINTS.map(([x, y], index) => (
      <sprite name={`point${index}`} ref={self.dianNd[index]} x={x} y={y}>
        <node name="flash" node={self.aniNd[index]} />
      </sprite>
    ))}
  </node>
));

const item = view(LTItem, (self) =>
  tappable(
    <node size={[122, 150]}>
      <sprite name="frame" ref={self.icBgSp} size={[92, 92]} y={24} />
      <sprite name="icon" ref={self.iconSp} size={[74, 74]} y={24} />
      <sprite name="chosen" node={self.ligthN} src={art('cell-chosen')} size={[92, 92]} y={24} active={false} />
      <Text name="name" ref={self.nameLb} role="name" y={-38} />
      <Text name="stage" ref={self.openLb} fontSize={19} y={-63} />
      <Text name="need" ref={self.descLb} fontSize={17} color={COLOR.red} y={-63} />
      <Badge node={self.redNd} x={40} y={64} />
    </node>,
    { onTap: self.choose },
  ),
);

export default view(LianTi, (self) => (
  <BigPage name="LianTi" grows="picture" gap={10}>
    <Gap size={TAB_ROOM} />
    <Picture src="i/m/skill/lianti/top" height={544}>
      {place(chart, { with: [use(LTPIt, { ref: self.chart })] })}
      <node name="sky" height={544} pin={{ top: 0 }}>
        <Text
          name="stage"
          ref={self.stage}
          role="title"
          fontFamily="serif"
          fontSize={34}
          align="left"
          x={-304}
          y={232}
        />
        <Text
          name="points"
          ref={self.points}
          role="light"
          outline={[COLOR.lacquerInk, 3]}
          align="left"
          x={-302}
          y={190}
        />
      </node>
      <Power ref={self.power} y={-234} />
    </Picture>
    <Card deep height={160}>
      <Scroll horizontal centred content={self.partCells} size={[640, 150]} gap={4}>
        {item}
      </Scroll>
    </Card>
    <Attrs ref={self.attrs} />
    <node name="foot" size={[652, 124]}>
      <Cost ref={self.cost} y={44} />
      <Row name="buttons" node={self.buttons} gap={48} y={-24}>
        <Btn name="raise" form="l" tone="jade" text="炼体" onTap={self.raise} />
        <Btn name="oneKey" form="l" text="一键炼体" label={{ ref: self.oneKeyText }} onTap={self.switchOneKey} />
      </Row>
      <Btn name="activate" node={self.btnActivate} form="l" text="激活" onTap={self.activate} />
      <Text name="reason" ref={self.reason} fontSize={26} color={COLOR.red} />
    </node>
  </BigPage>
));
