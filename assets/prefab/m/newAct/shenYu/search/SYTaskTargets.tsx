import { Paper, Text, use, Veil, VirtualList, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { CLOSE_SOUND } from '#m/ui/Taps';
import { SYTaskTargets } from '#s/m/newAct/shenYu/search/v/SYTaskTargets';
import { targetRow } from './rows';

export default view(SYTaskTargets, (self) => (
  <node name="SYTaskTargets">
    <Veil opacity={90} with={[use(Tap, { handler: self.colse, sound: CLOSE_SOUND })]} />
    <node name="panel" node={self.panel}>
      <Paper size={[560, 380]} y={190}>
        <Text ref={self.title} role="heading" y={146} />
        <VirtualList ref={self.list} render={self.renderTarget} item={targetRow([490, 88])} size={[500, 284]} y={-24} />
      </Paper>
    </node>
  </node>
));
