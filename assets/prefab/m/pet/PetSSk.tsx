import { art, Btn, Card, DialogPage, Row, Tabs, Text, tappable, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { PetSSk } from '#s/m/pet/v/skills/PetSSk';
import { SlSkIt } from '#s/m/pet/v/skills/SlSkIt';

const TABS = ['全部', '初级', '中级', '高级', '顶级'];

const book = view(SlSkIt, (self) => (
  <Card name="SlSkIt" size={[282, 104]}>
    <sprite name="chosen" node={self.Selt} src={art('cell-chosen')} size={[282, 104]} />
    {tappable(
      <node name="choose" size={[182, 104]} x={50}>
        <Text name="name" ref={self.LaName} role="name" align="left" x={-84} y={20} />
        <Text name="count" ref={self.Count} fontSize={20} align="left" x={-84} y={-20} />
        <sprite name="Mark" node={self.Mark} src="i/m/pet/img_pet_yxh" x={48} y={-20} />
      </node>,
      { onTap: self.onTap },
    )}
    <ItemCell ref={self.ItemBg} side={80} x={-88} />
  </Card>
));

export default view(PetSSk, (self) => (
  <DialogPage name="PetSSk" size={[650, 808]}>
    <Tabs texts={TABS} tabWidth={110} refs={TABS.map((_, at) => self.tabs[at])} onChange={self.onTab} />
    <VirtualList
      ref={self.list}
      render={self.render}
      item={book}
      lanes={2}
      gap={6}
      inset={8}
      ground={<Card deep />}
      size={[590, 510]}
    >
      <Text name="empty" node={self.empty} role="heading" text="背包里没有这类秘籍" />
    </VirtualList>
    <Text name="description" ref={self.description} role="number" size={[580, 40]} />
    <Row gap={40}>
      <Btn name="getBooks" text="获取秘籍" tone="jade" form="l" onTap={self.getBooks} />
      <Btn name="confirm" text="学习" form="l" onTap={self.learn} />
    </Row>
  </DialogPage>
));
