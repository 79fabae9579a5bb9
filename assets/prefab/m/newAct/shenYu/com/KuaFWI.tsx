import { art, Badge, BIG, Btn, Card, COLOR, Text, use, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Head } from '#prefab/com/widgets';
import { KuaFWI } from '#s/m/newAct/shenYu/activity/v/KuaFWI';

const WIDTH = BIG.width - 16;
const end = { x: 250 } as const;

export default view(KuaFWI, (self) => (
  <Card name="KuaFWI" size={[WIDTH, 100]}>
    <sprite name="mine" node={self.mine} src={art('white')} color={COLOR.gold} opacity={110} size={[WIDTH - 14, 86]} />
    <sprite name="medal" ref={self.medal} size={[56, 56]} x={-280} />
    <Text name="place" ref={self.place} role="heading" fontFamily="serif" x={-280} />
    <node name="face" size={[76, 76]} x={-208} with={[use(Tap, { handler: self.openCard })]}>
      <Head ref={self.head} side={72} />
      <sprite name="emblem" ref={self.emblem} size={[72, 72]} />
    </node>
    <Text
      name="who"
      ref={self.who}
      role="name"
      fontSize={21}
      color={COLOR.text}
      align="left"
      size={[200, 34]}
      x={-160}
    />
    <ItemRow name="prizes" node={self.prizes} side={68} gap={8} x={114} />
    <Text name="value" ref={self.value} role="number" size={[110, 32]} {...end} />
    <Btn name="gain" node={self.btnGain} form="s" width={110} text="领取" onTap={self.claim} {...end}>
      <Badge x={48} y={18} />
    </Btn>
    <sprite name="received" node={self.received} src={art('seal-claimed')} scale={0.7} {...end} />
  </Card>
));
