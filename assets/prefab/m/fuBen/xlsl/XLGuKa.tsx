/*
 * Introduces the guard of a stage: head, name, level and power on top, then the line-up, then the
 * challenge button. The line-up reuses unitCell, which self.renderUnit serves for each entry of
 * the list.
 */
import { Btn, Card, DialogPage, Heading, Text, VirtualList, view } from '#kit';
import { Head, Power } from '#prefab/com/widgets';
import { XLGuKa } from '#s/m/fuBen/xlsl/v/XLGuKa';
import { unitCell } from './unit';

/**
 * The cells are 226 high and the list 246, so an inset of 8 on both sides leaves 230 and they just
 * fit.
 */
export default view(XLGuKa, (self) => (
  <DialogPage name="XLGuKa" size={[650, 620]}>
    <Card size={[590, 136]}>
      <Head ref={self.head} side={96} x={-220} />
      <Text ref={self.nickLab} role="name" align="left" x={-150} y={34} />
      <Text ref={self.lvLab} role="number" align="right" x={266} y={34} />
      <Power ref={self.power} x={40} y={-24} />
    </Card>
    <Heading text="守关阵容" />
    <VirtualList
      ref={self.listCpt}
      render={self.renderUnit}
      item={unitCell}
      horizontal
      inset={8}
      size={[590, 246]}
      ground={<Card deep />}
    />
    <Btn name="fgtBtn" text="挑战" form="l" onTap={self.challenge} />
  </DialogPage>
));
