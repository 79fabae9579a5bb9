/*
 * Lays out the dialog for selling bag items: a five-lane list of cells, a text for the takings,
 * and two buttons. The BagSell component reaches the list and the text through refs, fills each
 * cell through renderCell, and handles both taps, so this layout keeps no state of its own.
 */
import { art, Btn, Card, CELL, DialogPage, Row, Text, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { BagSell } from '#s/m/bag/v/BagSell';

/**
 * The chosen mark stacks a translucent dark square, 8 smaller than the cell so that the frame
 * stays visible around it, then the frame at full cell size, then a check mark.
 */
const cell = (
  <ItemCell named>
    <node name="chosen" y={15}>
      <sprite src={art('white')} color="#071820" opacity={110} size={[CELL.dialog - 8, CELL.dialog - 8]} />
      <sprite src={art('cell-chosen')} size={[CELL.dialog, CELL.dialog]} />
      <sprite src={art('check-mark')} scale={1.6} />
    </node>
  </ItemCell>
);

export default view(
  BagSell,
  (self) => (
    <DialogPage size={[650, 800]} over={<Text node={self.nothing} text="没有可以出售的物品" y={60} />}>
      <VirtualList
        ref={self.list}
        render={self.renderCell}
        item={cell}
        lanes={5}
        laneGap={14}
        gap={4}
        size={[590, 580]}
        ground={<Card deep />}
        inset={10}
      />
      <Text ref={self.takings} />
      <Row gap={40}>
        <Btn name="weaker" form="l" tone="jade" text="选中较差装备" onTap={self.chooseWeaker} />
        <Btn name="sell" form="l" text="出售" onTap={self.sell} />
      </Row>
    </DialogPage>
  ),
  { title: '出售' },
);
