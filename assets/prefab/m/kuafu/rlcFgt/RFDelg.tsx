/*
 * Builds the commission dialog with two lists, the wall of offers and the player's own
 * commissions, each with its own row view. Both lists stay mounted on the same spot, and chooseTab
 * is told which one is wanted. The foot with the prizes and the post button belongs to both tabs.
 */
import { Btn, Card, DialogPage, Tabs, Text, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { RFDelg } from '#s/m/kuaFu/rlcFgt/v/RFDelg';
import { RFDgIt } from '#s/m/kuaFu/rlcFgt/v/RFDgIt';
import { RFDgLt } from '#s/m/kuaFu/rlcFgt/v/RFDgLt';

/**
 * Shared by both row views, and 4 narrower than the lists that hold them.
 */
const ROW = [586, 108] as const;
/**
 * Spread into both lists, and its size is used for the node around them, so they cover each other
 * exactly.
 */
const list = { size: [590, 690], gap: 6 } as const;

/**
 * The state text and the take button are both centred at x 212, so RFDgLt should show one or the
 * other.
 */
const offer = view(RFDgLt, (self) => (
  <Card name="RFDgLt" size={ROW}>
    <node node={self.head} scale={0.88} x={-232} />
    <Text ref={self.nick} role="name" align="left" x={-172} y={18} />
    <Text ref={self.power} align="left" fontSize={20} x={-172} y={-18} />
    <Text ref={self.times} x={60} y={-18} fontSize={20} />
    <Text ref={self.state} x={212} />
    <Btn name="take" node={self.takeBtn} form="s" tone="jade" text="接取" x={212} onTap={self.take} />
  </Card>
));

/**
 * Here one text of three lines or so (306 by 84) replaces the separate name and power, and the
 * button calls askToEnd instead of ending at once.
 */
const relation = view(RFDgIt, (self) => (
  <Card name="RFDgIt" size={ROW}>
    <node node={self.head} scale={0.88} x={-232} />
    <Text ref={self.text} align="left" size={[306, 84]} x={-172} />
    <Text ref={self.state} role="number" x={212} />
    <Btn name="end" node={self.endBtn} form="s" tone="red" text="终止" x={212} onTap={self.askToEnd} />
  </Card>
));

/**
 * The wall starts visible, while the own list and the empty note start hidden. The note lies after
 * both lists, so it serves whichever is shown. The prize row is anchored at its left end and grows
 * from x -196 towards the post button at 164, so room for prizes is limited.
 */
export default view(RFDelg, (self) => (
  <DialogPage name="RFDelg" size={[650, 960]} gap={10}>
    <Tabs texts={['委托墙', '我的委托']} tabWidth={180} onChange={self.chooseTab} />
    <node name="lists" size={list.size}>
      <VirtualList {...list} name="wall" ref={self.wallList} render={self.renderOffer} item={offer} />
      <VirtualList
        {...list}
        name="own"
        ref={self.ownList}
        render={self.renderRelation}
        item={relation}
        active={false}
      />
      <Text node={self.empty} role="heading" text="暂无委托" active={false} />
    </node>
    <Card deep size={[586, 112]}>
      <Text role="heading" fontSize={25} text={'委托\n奖励'} x={-244} />
      <ItemRow node={self.prizes} anchor={[0, 0.5]} x={-196} />
      <Btn name="post" node={self.postBtn} form="l" text="发布委托" x={164} onTap={self.post} />
    </Card>
  </DialogPage>
));
