/*
 * Lets the player pick one of four equipment slots and wear a piece from the list below. A tap on
 * a slot goes to `pickSlot`, the list draws its pieces through `renderPiece`, and the bottom
 * button leads to the sources of equipment.
 */
import { art, Btn, Card, COLOR, DialogPage, Row, Text, tappable, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { DegEqp } from '#s/m/grade/v/equip/DegEqp';
import Slot from '../grade/com/DeBEqI';
import { ButtonBadge } from '../grade/marks';

/**
 * All four slots share one handler and the same Slot piece, and differ by name and by their index
 * in `self.slots`, both counted from 0. In the row, 已穿戴 and the wear button occupy the same x of
 * 208, so just one of them should be visible at a time.
 */
export default view(DegEqp, (self) => (
  <DialogPage name="DegEqp" size={[650, 733]}>
    <Row name="slots" gap={24}>
      {[0, 1, 2, 3].map((at) =>
        tappable(
          <node name={`slot${at}`} node={self.slots[at]} size={[120, 136]}>
            <sprite name="chosen" src={art('cell-chosen')} size={[102, 102]} y={18} />
            {Slot}
          </node>,
          { onTap: self.pickSlot },
        ),
      )}
    </Row>
    <VirtualList
      ref={self.list}
      render={self.renderPiece}
      size={[590, 420]}
      inset={10}
      ground={<Card deep />}
      item={
        <Card size={[566, 116]}>
          <ItemCell side={88} x={-224} />
          <Text name="name" role="name" fontSize={25} align="left" x={-166} y={22} />
          <Text name="power" fontSize={21} align="left" x={-10} y={22} />
          <Text name="attrs" fontSize={19} color={COLOR.green} align="left" x={-166} y={-22} size={[300, 28]} />
          <Text name="worn" role="heading" text="已穿戴" color={COLOR.green} x={208} />
          <Btn name="wear" text="穿戴" width={124} x={208} onTap={self.wear}>
            <ButtonBadge on={124} />
          </Btn>
        </Card>
      }
    >
      <Text name="nothing" node={self.nothing} role="caption" fontSize={23} text="背包中没有该部位的装备" />
    </VirtualList>
    <Btn name="sources" tone="jade" text="获取装备" onTap={self.showSources} />
  </DialogPage>
));
