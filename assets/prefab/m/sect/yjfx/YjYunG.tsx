/*
 * Shows a dialog that offers an action for a price, with its gain on top, a list of members in the
 * middle and the cost with its button at the foot. Cost, button and the done notice start
 * inactive, so the foot stays empty until the component picks a state.
 */
import { Btn, Card, DialogPage, Rich, Row, Text, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { YjYunG } from '#s/m/sect/yjfx/v/race/YjYunG';
import entry from './com/YjYGIt';

/**
 * The light comes before the icon at the same x, so it lies behind it. The button and the done
 * notice overlap, at y -18 and -6, so they have to take turns.
 */
export default view(YjYunG, (self) => (
  <DialogPage name="YjYunG" size={[660, 660]} gap={10}>
    <Card size={[596, 170]}>
      <node name="light" node={self.aniBox} x={-210} />
      <sprite src="i/com/medal/skill" size={[74, 74]} x={-210} />
      <Rich ref={self.richTxt} x={70} y={52} />
      <Text role="caption" text="并获得" x={-60} y={-26} />
      <ItemRow node={self.itemBox} side={74} x={90} y={-26} />
    </Card>
    <node name="members" size={[596, 250]}>
      <VirtualList
        ref={self.list1}
        render={self.render}
        item={entry}
        size={[596, 250]}
        gap={2}
        inset={8}
        ground={<Card deep />}
      />
    </node>
    <node name="foot" size={[596, 104]}>
      <Row name="cost" node={self.cost} gap={6} y={36} active={false}>
        <Text text="消耗" />
        <sprite ref={self.costSp} size={[34, 34]} />
        <Text ref={self.costLab} role="number" />
      </Row>
      <Btn name="channel" node={self.btnState1} text="运功" y={-18} active={false} onTap={self.channel} />
      <Text name="done" node={self.btnState2} role="heading" text="已运功" y={-6} active={false} />
    </node>
  </DialogPage>
));
