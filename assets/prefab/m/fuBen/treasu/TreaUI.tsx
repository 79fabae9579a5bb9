/*
 * Lays out a page of three treasure scenes stacked above a row with the records and ten-fold
 * buttons. One template is mapped over SCENES, and the index ties each card to its entries in the
 * arrays on self, so those arrays must run in the same order.
 */
import { Badge, BIG, BigPage, Btn, Card, Picture, Plate, Row, Text, TitlePlate, view } from '#kit';
import { ItemCell, ItemRow } from '#prefab/com/bag/BgItem';
import { TreaUI } from '#s/m/fuBen/treasu/v/TreaUI';

/**
 * Each pair is the backdrop's file name and the rank word. Index 1 gives the card scene2 with the
 * jade vista, the text 中级宝地 and self.titles[1].
 */
const SCENES = [
  ['spring', '低级'],
  ['jade', '中级'],
  ['heaven', '高级'],
];

/**
 * The grows paths spell out the card names built from at + 1, so a change to either has to be made
 * in both.
 */
export default view(TreaUI, (self) => (
  <BigPage name="TreaUI" grows="scene1/picture scene2/picture scene3/picture">
    {SCENES.map(([vista, rank], at) => (
      <Card name={`scene${at + 1}`} size={[BIG.width, 294]}>
        <Picture src={`i/com/vista/${vista}`} size={[BIG.width, 182]} pin={{ top: 0 }}>
          <TitlePlate label={{ ref: self.titles[at] }} tone={at === 2 ? 'red' : 'teal'} x={-170} pin={{ top: 18 }} />
          <Plate solid size={[120, 38]} x={-170} pin={{ top: 92 }}>
            <Text role="light" text={`${rank}宝地`} />
          </Plate>
          <ItemCell ref={self.spades[at]} side={92} x={240} y={22} />
          <Card size={[132, 40]} x={240} y={-52}>
            <Text ref={self.counts[at]} role="number" size={[116, 28]} />
          </Card>
        </Picture>
        <node pin={{ bottom: 57 }}>
          <ItemRow node={self.prizes[at]} gap={8} anchor={[0, 0.5]} x={-308} />
          <Btn name="enter" node={self.buttons[at]} text="前往" width={160} x={230}>
            <Badge x={70} y={24} />
          </Btn>
        </node>
      </Card>
    ))}
    <Row gap={48}>
      <Btn name="records" text="挖宝记录" tone="paper" form="l" onTap={self.openRecords} />
      <Btn name="tenFold" text="十连挖宝" tone="jade" form="l" onTap={self.openTenFold} />
    </Row>
  </BigPage>
));
