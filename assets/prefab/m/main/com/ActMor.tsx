import { Grid, Plate, use, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { ActMore } from '#s/m/activy/v/ActMore';

export default view(ActMore, (self) => (
  <node name="ActMor">
    <node name="bg" size={[2000, 2000]} with={[use(Tap, { handler: self.close })]} />
    <Plate solid name="ground" node={self.ground} anchor={[0.5, 1]} size={[200, 136]}>
      <Grid name="nParent" node={self.nParent} anchor={[0.5, 1]} width={184} gap={16} justify="center" y={-16} />
    </Plate>
  </node>
));
