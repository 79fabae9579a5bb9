import { view } from '#kit';
import { MBossB } from '#s/m/boss/v/multi/MBossB';
import { Ownership } from './com/BosBlg';
import { Controls } from './com/controls';
import { LeftPanel } from './com/sceneParts';

export default view(MBossB, (self) => (
  <node name="MBossB">
    <Ownership ref={self.BosBlgInst} />
    <LeftPanel ref={self.panel} />
    <Controls ref={self.controls} without={['cure', 'revive']} />
  </node>
));
