import { Card, DialogPage, SingleList, Text, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { LADDER_RULES } from '#s/m/newAct/crosTTi/ids';
import { TTiRecord } from '#s/m/newAct/crosTTi/v/TTiRecord';
import row from './com/TTiRecItm';

export default view(TTiRecord, (self) => (
  <DialogPage
    name="TTiRecord"
    size={[650, 758]}
    gap={8}
    over={<Help name="btn_Help" msgId={LADDER_RULES.records} x={-268} y={330} />}
  >
    <SingleList
      ref={self.src_View}
      render={self.renderRow}
      item={row}
      size={[590, 620]}
      gap={4}
      inset={8}
      ground={<Card deep />}
    >
      <Text node={self.n_NoList} role="heading" text="暂无挑战记录" active={false} />
    </SingleList>
  </DialogPage>
));
