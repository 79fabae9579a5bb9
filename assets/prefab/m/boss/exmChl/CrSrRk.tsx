import { Card, DialogPage, Tabs, Text, VirtualList, view } from '#kit';
import { CrSrRk } from '#s/m/boss/exmChl/v/CrSrRk';
import playerRow from './com/CSPRIt';
import sectRow from './com/CSSRIt';

const list = { size: [590, 654], gap: 4, inset: 8, ground: <Card deep /> } as const;

export default view(CrSrRk, (self) => (
  <DialogPage name="CrSrRk" size={[650, 866]} gap={8}>
    <Tabs texts={['本服排行', '仙宗排行']} tabWidth={170} refs={self.tabs} onChange={self.onSelect} />
    <VirtualList {...list} name="players" ref={self.lists[0]} render={self.renderPlayer} item={playerRow} />
    <VirtualList {...list} name="sects" ref={self.lists[1]} render={self.renderSect} item={sectRow} active={false} />
    <Card size={[590, 60]}>
      <Text text="我的排名：" align="left" x={-266} />
      <Text name="ownPlace" ref={self.ownPlace} role="number" align="left" x={-152} />
      <Text ref={self.valueTitle} text="我的伤害：" align="left" x={20} />
      <Text ref={self.ownValue} role="number" align="left" x={134} />
    </Card>
  </DialogPage>
));
