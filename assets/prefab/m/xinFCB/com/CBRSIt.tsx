import { art, Btn, Card, COLOR, Rich, Strip, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { CBRSIt } from '#s/m/xinFCB/v/wheel/CBRSIt';

const SIDE = { x: 205, y: -22 };

export default view(CBRSIt, (self) => (
  <Card name="CBRSIt" size={[590, 150]}>
    <Strip size={[566, 38]} y={47} />
    <Rich name="tit" ref={self.tit} align="left" x={-269} y={47} />
    <ItemRow name="Reward" node={self.Reward} gap={10} anchor={[0, 0.5]} x={-277} y={-21} />
    <Btn name="get" node={self.marks[0]} text="领取" width={144} {...SIDE} onTap={self.claim} />
    <Text name="never" node={self.marks[1]} role="heading" color={COLOR.caption} text="未达成" {...SIDE} />
    <sprite name="got" node={self.marks[2]} src={art('seal-claimed')} scale={0.8} {...SIDE} />
  </Card>
));
