/*
 * Lays out the beast damage ranking: a banner, a virtual list whose rows come from `renderRow`,
 * and a footer with the player's own standing and a condition. Rows are 636 wide, the 652 list
 * less an inset of 8 per side.
 */
import { BigPage, Card, Picture, Text, VirtualList, view } from '#kit';
import { SWRank } from '#s/m/sect/contest/v/SWRank';
import Place from './com/ClgRkI';

export default view(SWRank, (self) => (
  <BigPage name="SWRank" grows="list">
    <Picture src="i/m/sect/top_contest" size={[652, 150]}>
      <sprite src="i/m/sect/way_contest" x={-190} />
      <Text role="title" fontSize={48} text="神兽伤害榜" x={20} />
    </Picture>
    <VirtualList
      ref={self.list}
      render={self.renderRow}
      item={Place}
      size={[652, 756]}
      gap={4}
      inset={8}
      ground={<Card deep />}
    />
    <Card size={[652, 68]}>
      <Text ref={self.own} role="name" align="left" x={-300} />
      <Text ref={self.condition} fontSize={20} align="right" x={300} />
    </Card>
  </BigPage>
));
