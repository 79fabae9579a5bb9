import { Btn, Card, Text, tappable, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import { TTiRecItm } from '#s/m/newAct/crosTTi/v/TTiRecItm';

export default view(TTiRecItm, (self) => (
  <Card name="TTiRecItm" size={[574, 108]}>
    <sprite ref={self.outcome} x={-232} />
    {tappable(<Head ref={self.head} side={74} x={-138} />, { onTap: self.openCard })}
    <Text ref={self.nick} role="name" fontSize={22} align="left" size={[230, 30]} x={-88} y={28} />
    <Text ref={self.change} fontSize={20} align="left" size={[230, 28]} x={-88} />
    <Text ref={self.time} role="caption" fontSize={18} align="left" size={[230, 26]} x={-88} y={-28} />
    <Btn name="replay" form="s" tone="jade" width={100} text="回放" onTap={self.replay} x={220} />
  </Card>
));
