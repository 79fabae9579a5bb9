import { Mask } from '#engine';
import type { Element } from '#engine/markup';
import { art, Badge, BIG, BigPage, Btn, Card, COLOR, Strip, Text, use, VirtualList, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { GftShf } from '#s/m/newAct/thmGft/v/GftShf';
import { GftShfI } from '#s/m/newAct/thmGft/v/GftShfI';
import type { ShelfName } from '#s/m/newAct/thmGft/v/shelves';

const gift = view(GftShfI, (self) => (
  <Card name="GftShfI" size={[208, 270]}>
    <Strip size={[188, 36]} y={108} />
    <Text name="title" ref={self.title} role="name" color={COLOR.text} size={[180, 32]} y={108} />
    <node name="stage" size={[192, 142]} y={20} with={[use(Mask)]}>
      <sprite src={art('rays')} color={COLOR.gold} size={[170, 170]} opacity={120} />
      <node scale={0.4} y={-14}>
        <sprite name="prize" ref={self.prize} />
        <node name="holder" node={self.holder} y={-105} />
      </node>
    </node>
    <Btn name="look" node={self.look} width={160} label={{ ref: self.price }} y={-82} onTap={self.open} />
    <Btn name="claim" node={self.claimable} tone="jade" width={160} text="领取" y={-82} onTap={self.open}>
      <Badge x={72} y={22} />
    </Btn>
    <sprite name="bought" node={self.bought} src="i/m/newAct/thmGft/bought" scale={0.8} y={-82} />
  </Card>
));

export const shelfPage = (name: string, banner: string, shelf: ShelfName, refreshes = false): Element =>
  view(
    GftShf,
    (self) => (
      <BigPage name={name} grows="list">
        <ActivityHead ref={self.head} src={`i/m/newAct/banner/${banner}`} />
        <VirtualList
          ref={self.list}
          render={self.renderGift}
          item={gift}
          lanes={3}
          stretch={0.5}
          size={[BIG.width, refreshes ? 660 : 748]}
        />
        {refreshes && <Btn name="refresh" tone="jade" text="换一批" onTap={self.refresh} />}
      </BigPage>
    ),
    { shelf },
  );
