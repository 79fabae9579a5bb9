/*
 * Shows a grid of materials to choose from, a line with the current selection and a confirm
 * button. The dialog's own class renders the cells and handles their taps, so the selection is
 * held in one place until confirm runs.
 */
import { art, Btn, Card, DialogPage, Row, Text, tappable, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { MrsMtS } from '#s/m/mars/v/star/MrsMtS';

/**
 * The cell template has no class of its own, so its parts carry names instead of refs: self is the
 * one dialog and could not point at the parts of many cells. The empty pick node comes last and
 * covers the full 132 by 134 cell, so a tap lands on it and not on the ItemCell below. Four lanes
 * of 132 take 528 of the 590 width.
 */
export default view(MrsMtS, (self) => (
  <DialogPage name="MrsMtS" size={[650, 750]}>
    <VirtualList
      ref={self.m_scroll}
      render={self.onRender}
      item={
        <node size={[132, 134]}>
          <ItemCell name="NodeProp" named />
          <sprite name="SpriteSel" src={art('cell-chosen')} size={[98, 98]} y={15}>
            <sprite src={art('check-mark')} x={30} y={30} />
          </sprite>
          {tappable(<node name="pick" size={[132, 134]} />, { onTap: self.toggle })}
        </node>
      }
      lanes={4}
      size={[590, 520]}
      inset={14}
      padding={10}
      ground={<Card deep />}
    >
      <Text name="noCon" node={self.noCon} role="caption" fontSize={24} text="暂无可用的星变材料" />
    </VirtualList>
    <Row height={36}>
      <Text text="已选择：" />
      <Text name="selLab" ref={self.selLab} role="number" fontSize={25} />
    </Row>
    <Btn name="selBtn" form="l" text="确定" onTap={self.confirm} />
  </DialogPage>
));
