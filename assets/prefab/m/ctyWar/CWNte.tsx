import { Picture, Rich, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { CWNte } from '#s/m/ctyWar/v/war/CWNte';

export default view(CWNte, (self) => (
  <Popup self={self} name="CWNte" size={[640, 520]} title="争夺结束" gap={16}>
    <Picture src="i/com/top/festival" size={[570, 190]}>
      <sprite src="i/m/ctyWar/city3" />
    </Picture>
    <Rich ref={self.lines[0]} fontSize={27} width={560} />
    <Rich ref={self.lines[2]} width={560} />
    <Rich ref={self.lines[1]} width={560} />
    <Text ref={self.exitIn} role="caption" fontSize={21} />
  </Popup>
));
