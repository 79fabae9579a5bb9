import { view } from '#kit';
import { PickDialog } from '#prefab/com/pet/picker';
import { DSGLChose } from '#s/m/pet/v/evolve/DSGLChose';

export default view(DSGLChose, (self) => (
  <PickDialog self={self} name="DSGLChose" size={[650, 580]} empty="还没有这种宠物" />
));
