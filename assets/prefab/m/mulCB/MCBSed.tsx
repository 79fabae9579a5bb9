/*
 * Lays out the dialog for giving an item to another player. The top shows the item and an arrow to
 * the receiver, the middle offers people or board places to choose from, and the bottom sets the
 * amount and gives. MCBSed holds the chosen receiver's portrait and name, so a choice in a list
 * can be shown at the top before give runs.
 */
import { art, Btn, Card, COLOR, DialogPage, Picture, Plate, Row, Tabs, Text, VirtualList, view } from '#kit';
import { ItemCell, ItemRow } from '#prefab/com/bag/BgItem';
import { Amount } from '#prefab/com/widgets';
import { Holder } from '#prefab/m/xinFCB/com/places';
import { MCBSdI } from '#s/m/mulCB/v/send/MCBSdI';
import { MCBSed } from '#s/m/mulCB/v/send/MCBSed';
import person from './com/MCBSIt';

/**
 * Shared by both lists and by the node around them, so they cover each other exactly when the tab
 * changes.
 */
const LIST = { size: [590, 400], gap: 4, inset: 8, ground: <Card deep /> } as const;

/**
 * The rank label comes after the medal at the same spot, so the number is drawn on top of it. The
 * prizes are anchored at their right end, 13 inside the card's edge at 287, and grow to the left
 * as more are added.
 */
const placeLine = view(MCBSdI, (self) => (
  <Card name="MCBSdI" size={[574, 92]}>
    <sprite ref={self.medal} size={[56, 56]} x={-244} />
    <Text ref={self.rankLab} role="heading" fontFamily="serif" x={-244} />
    <Text ref={self.nick} role="name" color={COLOR.text} align="left" size={[240, 30]} x={-200} y={15} />
    <Text ref={self.score} role="caption" fontSize={19} align="left" x={-200} y={-17} />
    <ItemRow node={self.prize} side={68} gap={6} anchor={[1, 0.5]} x={274} />
  </Card>
));

/**
 * The people list is active from the start and the places list is not, which matches the first
 * tab; changing the order of the tabs needs that flag moved as well.
 */
export default view(MCBSed, (self) => (
  <DialogPage name="MCBSed" size={[650, 940]} gap={10}>
    <Picture src="i/com/vista/spring" size={[590, 190]}>
      <ItemCell ref={self.cell} x={-150} y={24} />
      <Plate solid size={[180, 38]} x={-150} y={-56}>
        <Text name="held" ref={self.held} role="light" />
      </Plate>
      <sprite src={art('arrow')} x={-10} y={24} />
      <Holder ref={self.portrait} side={98} x={140} y={24} />
      <Plate solid size={[250, 38]} x={140} y={-56}>
        <Text name="receiver" ref={self.nick} role="light" color={COLOR.gold} size={[230, 30]} />
      </Plate>
    </Picture>
    <Row gap={10}>
      <Tabs texts={['推荐道友', '当前榜单']} tabWidth={146} onChange={self.changeList} />
      <Btn name="others" form="s" tone="paper" width={130} text="换一批" onTap={self.suggestOthers} />
      <Btn name="toSearch" form="s" tone="jade" width={130} text="搜索" onTap={self.search} />
    </Row>
    <node size={LIST.size}>
      <VirtualList name="people" ref={self.people} render={self.renderPerson} item={person} {...LIST} />
      <VirtualList
        name="places"
        ref={self.places}
        render={self.renderPlace}
        item={placeLine}
        {...LIST}
        active={false}
      />
    </node>
    <Amount ref={self.amount} bare />
    <Row gap={40}>
      <Btn name="log" form="l" tone="paper" text="赠送记录" onTap={self.showLog} />
      <Btn name="give" form="l" text="赠送" onTap={self.give} />
    </Row>
  </DialogPage>
));
