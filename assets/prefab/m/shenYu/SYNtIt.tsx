import { Column, Rich, view } from '#kit';
import { SYNtIt } from '#s/m/newAct/shenYu/activity/v/rows/SYNtIt';

export default view(SYNtIt, (self) => (
  <Column name="SYNtIt" width={590} padding={[0, 8]}>
    <Rich name="note" ref={self.note} width={550} lineHeight={32} />
    <sprite src="i/com/kit/line" size={[560, 4]} />
  </Column>
));
