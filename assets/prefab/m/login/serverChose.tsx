import { Card, COLOR, place, Scroll, Text, tappable, view } from '#kit';
import { ServerChose } from '#m/login/ServerChose';
import { ServerChoseItems1 } from '#m/login/ServerChoseItems1';
import { ServerRow } from '#m/login/ServerRow';
import { Sheet } from '#prefab/m/login/parts';

const tab = view(ServerChoseItems1, (self) =>
  tappable(
    <sprite name="tab" ref={self.Btn} src="i/com/b/btn_biaoqian1" size={[160, 64]}>
      <Text ref={self.TxtLabel} role="name" fontSize={25} color="#b87743" size={[136, 40]} />
    </sprite>,
  ),
);

const row = view(ServerRow, (self) =>
  tappable(
    <Card name="server" size={[412, 68]}>
      <Text ref={self.mark} role="name" fontSize={21} x={-166} />
      <Text ref={self.title} role="name" fontSize={24} color={COLOR.text} align="left" size={[196, 36]} x={-128} />
      <Text ref={self.role} role="caption" align="right" size={[116, 28]} x={190} />
    </Card>,
  ),
);

export default view(ServerChose, (self) => (
  <Sheet name="serverChose" size={[680, 900]} title={{ text: '选择区服' }} close={self.BtnClose} leave={self.colse}>
    <Scroll name="tabs" ref={self.tabs} size={[164, 810]} x={-230} y={-12} gap={12} padding={10} />
    <Scroll
      name="servers"
      ref={self.servers}
      size={[448, 810]}
      x={88}
      y={-12}
      ground={<Card deep />}
      inset={8}
      padding={10}
    />
    {place(tab, { node: self.tabTemplate, active: false })}
    {place(row, { node: self.rowTemplate, active: false })}
  </Sheet>
));
