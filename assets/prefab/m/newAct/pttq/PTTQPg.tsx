import { art, Badge, BIG, BigPage, Card, COLOR, Picture, Plate, Text, tappable, VirtualList, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { PTTQIt } from '#s/m/newAct/pttq/v/PTTQIt';
import { PTTQPg } from '#s/m/newAct/pttq/v/PTTQPg';
import { claimRow, cumulativeRow } from './parts';

const day = view(PTTQIt, (self) =>
  tappable(
    <node name="PTTQIt" size={[120, 140]}>
      <Card node={self.Sprite1} size={[120, 140]}>
        <Text ref={self.Label1} role="heading" fontSize={25} y={46} />
      </Card>
      <Card deep node={self.Sprite2} size={[120, 140]}>
        <sprite src={art('cell-chosen')} size={[120, 140]} />
        <Text ref={self.Label2} role="heading" fontSize={28} color={COLOR.red} y={46} />
      </Card>
      <sprite ref={self.SpriteProp} size={[76, 76]} y={-16} />
      <sprite node={self.SpriteGet} src={art('check-mark')} scale={1.5} y={-14} />
      <Badge node={self.red} x={48} y={58} />
    </node>,
    { onTap: self.press },
  ),
);

export default view(PTTQPg, (self) => (
  <BigPage name="PTTQPg" grows="picture">
    <ActivityHead rules ref={self.head} src="i/m/newAct/banner/celebration" />
    <VirtualList
      name="days"
      ref={self.ScrollView1}
      render={self.renderDay}
      item={day}
      horizontal
      size={[BIG.width, 148]}
    />
    <Picture src="i/com/top/moon" size={[BIG.width, 352]}>
      <sprite src={art('rays')} color={COLOR.gold} size={[260, 260]} y={60} />
      <sprite ref={self.NodeAni} size={[160, 160]} y={60} />
      <Plate size={[460, 122]} y={-98}>
        <ItemRow node={self.rewards} side={92} gap={20} onDark />
      </Plate>
    </Picture>
    {claimRow(self)}
    {cumulativeRow(self)}
  </BigPage>
));
