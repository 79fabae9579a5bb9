/*
 * Lays out the level page for `GhtLv` below a header with the equipment. One block shows the
 * progress of collecting a suit and where to find pieces; the other compares two levels and holds
 * the bar, the cost and the buttons to level up once or by one key.
 */
import { art, Bar, BigPage, Btn, Card, Column, Heading, Rich, Row, Text, view } from '#kit';
import { Cost } from '#prefab/com/growth';
import { GhtLv } from '#s/m/role/ghost/v/pages/GhtLv';
import { Header } from './ghostHeader';
import { Track } from './suitParts';

/**
 * Both blocks are 336 high, so exchanging one for the other does not move the page. In the level
 * block the card, the buttons and two gaps take 286, which leaves 50 for the cost; a higher card
 * would crowd it.
 */
export default view(
  GhtLv,
  (self) => (
    <BigPage name="GhtLv" grows="NodeTop/picture" gap={6}>
      <Header ref={self.equipsNode} height={530} />
      <Card name="nodeColl" node={self.nodeColl} height={336}>
        <Column size={[620, 316]} justify="center" gap={12}>
          <Heading label={{ ref: self.labelProgress }} />
          <Track ref={self.track} />
          <Rich name="suit" ref={self.suitText} width={400} />
          <Row height={36}>
            <Text text="获取途径：" />
            <Row name="LabelFind" node={self.LabelFind} height={36} />
          </Row>
        </Column>
      </Card>
      <Column name="nodeLV" node={self.nodeLV} size={[652, 336]} gap={6}>
        <Card height={196}>
          <Heading label={{ ref: self.LabelLv }} y={72} />
          <Rich name="Rich1" ref={self.Rich1} width={240} x={-150} y={4} />
          <sprite src={art('arrow')} y={4} />
          <Rich name="Rich2" ref={self.Rich2} width={240} x={150} y={4} />
          <Bar ref={self.Bar} label={{ ref: self.LabelBar }} size={[560, 28]} y={-68} />
        </Card>
        <Cost ref={self.needItem} />
        <Row height={78} gap={30}>
          <Btn name="nodeUp" node={self.nodeUp} form="l" tone="jade" text="升级" onTap={self.onUp} />
          <Btn name="nodeOneKeyUp" node={self.nodeOneKeyUp} form="l" text="一键升级" onTap={self.onOneKey} />
        </Row>
      </Column>
    </BigPage>
  ),
  { defultTitle: 'Zorvan升级' },
);
