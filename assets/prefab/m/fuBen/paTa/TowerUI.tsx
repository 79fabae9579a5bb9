import { BIG, BigPage, Tabs, view } from '#kit';
import { TOWER_TYPES, TOWERS } from '#s/m/fuBen/paTa/towers';
import { TowerUI } from '#s/m/fuBen/paTa/v/TowerUI';

export default view(TowerUI, (self) => (
  <BigPage name="TowerUI" gap={8} grows="pages">
    <Tabs texts={TOWER_TYPES.map((type) => TOWERS[type].name)} tabWidth={122} refs={self.tabs} onChange={self.onTab} />
    <node name="pages" size={[BIG.width, 940]}>
      {TOWER_TYPES.map((type, at) => (
        <node name={`tower${type}`} node={self.holders[at]} size={[BIG.width, 940]} pin="parent" />
      ))}
    </node>
  </BigPage>
));
