/*
 * Shows the game's features as a grid, with one feature's picture, intro and opening gift above
 * it. Each cell is a FunOIt with its own tap handler, and the list has self.renderRow serve the
 * cells. The upper part is bound to FunOpen itself, so a change of selection has to be carried
 * there by the view classes.
 */
import { art, Badge, BigPage, Btn, Card, Heading, Picture, Plate, Text, tappable, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { FunOIt } from '#s/m/funOpn/v/page/FunOIt';
import { FunOpen } from '#s/m/funOpn/v/page/FunOpen';

/**
 * The cell and its selection frame share this size; as const makes it a pair instead of a plain
 * number array.
 */
const SIZE = [156, 210] as const;

/**
 * The three state texts lie on the same line at y -76, so at most one should be visible. The
 * icon's scale sits on a wrapper node, which leaves the sprite's own scale free.
 */
const item = view(FunOIt, (self) =>
  tappable(
    <Card size={SIZE}>
      <node y={38} scale={0.58}>
        <sprite ref={self.icon} />
      </node>
      <Text ref={self.title} role="heading" fontSize={26} y={-42} />
      <Text node={self.noLing} role="caption" fontSize={20} text="未开启" y={-76} />
      <Text node={self.canLig} role="name" fontSize={20} text="可领取" y={-76} />
      <Text node={self.lingNd} fontSize={20} text="已领取" y={-76} />
      <sprite node={self.selNd} src={art('cell-chosen')} size={SIZE} />
      <Badge node={self.redRNd} x={62} y={88} />
    </Card>,
    { onTap: self.onTap },
  ),
);

/**
 * The condition spans x 50 to 310, the same stretch that holds the claim button and the seal at
 * 200, so these three also take turns.
 */
export default view(FunOpen, (self) => (
  <BigPage name="FunOpen" gap={10} grows="list">
    <Picture src="i/m/funOpn/top" height={320}>
      <sprite src={art('glow')} color="#ffe9a8" size={[320, 320]} y={10} />
      <sprite ref={self.icon} y={6} />
      <Text ref={self.title} role="title" fontSize={46} align="left" x={-306} y={116} />
      <Plate size={[620, 40]} y={-130}>
        <Text ref={self.intro} role="light" size={[596, 32]} />
      </Plate>
    </Picture>
    <Card deep height={130}>
      <Text role="heading" text={'开启\n礼包'} x={-266} />
      <ItemRow node={self.gift} side={92} anchor={[0, 0.5]} x={-210} />
      <Text ref={self.condition} color="#ff3e40" width={260} x={180} />
      <Btn name="claim" node={self.btnClaim} text="领取" x={200} onTap={self.claim} />
      <sprite name="claimed" node={self.claimed} src={art('seal-claimed')} x={200} />
    </Card>
    <Heading text="功能一览" />
    <VirtualList ref={self.list} render={self.renderRow} item={item} lanes={4} height={484} />
  </BigPage>
));
