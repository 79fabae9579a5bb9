import { Btn, Card, COLOR, Text, tappable, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import { ZooRkI } from '#s/m/sect/zoo/v/pop/ZooRkI';

const line = { role: 'caption', fontSize: 18, align: 'left', x: -132 } as const;

export default view(ZooRkI, (self) => (
  <Card name="ZooRkI" size={[584, 122]}>
    <sprite ref={self.medal} size={[56, 56]} x={-256} />
    <Text ref={self.place} role="number" fontSize={28} x={-256} />
    <Head ref={self.head} side={78} x={-184} />
    <Text {...line} name="nick" ref={self.nick} role="name" color={COLOR.text} fontSize={21} size={[180, 28]} y={40} />
    <node name="vip" node={self.vip} x={76} y={40} scale={0.75} />
    <Text {...line} ref={self.sect} size={[236, 24]} y={13} />
    <Text {...line} ref={self.family} size={[236, 24]} y={-13} />
    <Text {...line} ref={self.damage} color={COLOR.red} size={[236, 24]} y={-40} />
    {tappable(<sprite name="prize" ref={self.prize} size={[80, 80]} x={150} />, { onTap: self.previewPrize })}
    <Btn name="view" node={self.view} form="s" tone="jade" text="查看" width={80} x={240} onTap={self.openCard} />
  </Card>
));
