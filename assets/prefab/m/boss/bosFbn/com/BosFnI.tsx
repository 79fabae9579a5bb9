import { art, Badge, Card, COLOR, Plate, Text, tappable, view } from '#kit';
import { BosFnI } from '#s/m/boss/v/realm/BosFnI';

export default view(BosFnI, (self) =>
  tappable(
    <Card name="BosFnI" size={[168, 130]}>
      <sprite src={art('medal-blue')} size={[90, 90]} x={12} y={14} />
      <sprite ref={self.monsterICON} size={[72, 72]} x={12} y={14} />
      <Text ref={self.levelStatus} role="caption" fontSize={18} lineHeight={20} x={-58} y={14} />
      <Text ref={self.monsterName} role="name" color={COLOR.text} fontSize={20} size={[152, 28]} y={-44} />
      <Plate size={[76, 26]} x={12} y={14} active={false}>
        <Text ref={self.lastTime} role="count" fontSize={18} />
      </Plate>
      <sprite node={self.selectNode} src={art('cell-chosen')} size={[170, 132]} color="#ff5a2a" />
      <Badge node={self.redDot} x={68} y={50} />
    </Card>,
    { onTap: self.tapped },
  ),
);
