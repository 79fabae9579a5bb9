/*
 * Lays out the draw page of ActivitySheet: two prize columns either side of a wheel, a log card, a
 * card of requirements, choices and a QR code, and a scrolling reward list. Each `ref` ties one
 * built component to a field or array slot of the sheet, which is how the script reaches it, so an
 * index here must agree with the script's.
 */
import { at, BIG, BigPage, Card, Picture, Row, Scroll, use, view } from '#kit';
import { PrizeChoice, Requirement, RollingLog, RollingPrizes } from '#prefab/com/widget/prizeCells';
import RewardRow from '#prefab/m/com/ScrRwd';
import { QRCodeCmp } from '#s/com/v/QRCodeCmp';
import { ScrollViewRecycle } from '#s/com/v/ScrollViewRecycle';
import { ShaderTime } from '#s/com/v/ShaderTime';
import { ActivitySheet } from '../../script/dev/ActivitySheet';

/**
 * With centred anchors, the columns' inner edges lie at 260 - 55 = 205 and the log card's edge at
 * 396 / 2 = 198, so they clear each other by 7. `node_itemP` finds the row by its node path, so
 * renaming that node breaks the recycling.
 */
export default view(ActivitySheet, (self) => (
  <BigPage grows="list">
    <Picture src="i/com/vista/sea" size={[BIG.width, 350]}>
      <RollingPrizes ref={self.columns[0]} size={[110, 336]} x={-260} />
      <RollingPrizes ref={self.columns[1]} size={[110, 336]} x={260} />
      <sprite src="i/com/fn/wheel" scale={1.5} y={76} with={[use(ShaderTime)]} />
      <Card size={[396, 150]} y={-88}>
        <RollingLog ref={self.log} size={[370, 128]} />
      </Card>
    </Picture>
    <Card deep size={[BIG.width, 176]}>
      <Row gap={10}>
        <Requirement ref={self.requirements[0]} />
        <Requirement ref={self.requirements[1]} />
        <PrizeChoice ref={self.choices[0]} />
        <PrizeChoice ref={self.choices[1]} />
        <node size={[140, 140]} anchor={[0, 0]} with={[use(QRCodeCmp, { ref: self.code })]} />
      </Row>
    </Card>
    <Scroll
      size={[BIG.width, 450]}
      with={[
        use(ScrollViewRecycle, {
          ref: self.rewards,
          type: 'vertical',
          itemComponent: 'ScrRwd',
          node_itemP: at('view/content/ActTaskItem'),
        }),
      ]}
    >
      {RewardRow}
    </Scroll>
  </BigPage>
));
