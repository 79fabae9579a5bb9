import { art, Card, use, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { WarBstIm } from '#s/m/com/v/ladder/WarBstIm';

export default view(WarBstIm, (self) => (
  <Card name="WarBstIm" size={[140, 162]} with={[use(Tap, { handler: self.select })]}>
    <node name="showNd" node={self.showNd} />
    <sprite name="showBg" node={self.showBg} src={art('cell-chosen')} size={[138, 160]} active={false} />
    <sprite name="n_ChuZhan" ref={self.n_ChuZhan} x={-38} y={56} active={false} />
  </Card>
));
