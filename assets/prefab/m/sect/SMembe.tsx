import { BigPage, Card, Grid, Picture, place, use, VirtualList, view } from '#kit';
import { Membe } from '#s/m/sect/zongm/v/Membe';
import { SectLd } from '#s/m/sect/zongm/v/SectLd';
import { SectMb } from '#s/m/sect/zongm/v/SectMb';
import { SMembe } from '#s/m/sect/zongm/v/SMembe';
import Master from './com/SectLd';
import Post from './com/SectMb';
import { PersonRow } from './com/sectRow';

const row = view(Membe, (self) => (
  <PersonRow self={self} name="member" nameWidth={220}>
    <node name="vip" node={self.Vip} x={106} y={16} />
  </PersonRow>
));

export default view(SMembe, (self) => (
  <BigPage name="SMembe" grows="list">
    <Picture src="i/com/land/day-hall" size={[652, 180]}>
      {place(Master, { with: [use(SectLd, { ref: self.master })] })}
    </Picture>
    <Grid size={[652, 280]}>
      {[0, 1, 2, 3, 4, 5].map((at) => place(Post, { with: [use(SectMb, { ref: self.cards[at] })] }))}
    </Grid>
    <VirtualList
      ref={self.list}
      render={self.renderRow}
      item={row}
      size={[652, 514]}
      gap={4}
      inset={8}
      ground={<Card deep />}
    />
  </BigPage>
));
