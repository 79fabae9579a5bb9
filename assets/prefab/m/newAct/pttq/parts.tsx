import type { Bindings, NodeProps } from '#engine/markup';
import { art, BIG, Btn, Card, Cell, COLOR, Grid, Row, Text, tappable, VirtualList } from '#kit';
import type { CelebrationPage } from '#s/m/newAct/pttq/v/CelebrationPage';
import { SignedCount } from '../welfre/parts';

export function claimRow(self: Bindings<CelebrationPage>) {
  return (
    <Row name="buttons" gap={24} height={66}>
      <Btn name="repair" node={self.repairBtn} tone="jade" text="补签" active={false} onTap={self.repair} />
      <Btn name="get" node={self.BtnGet} text="领取" label={{ ref: self.BtnGetLabel }} onTap={self.claim}>
        <node node={self.BtnAim} active={false} />
      </Btn>
    </Row>
  );
}

const total = tappable(
  <node name="total" size={[92, 116]}>
    <Cell quality={5} side={78} y={14} />
    <sprite name="SpriteProp" size={[64, 64]} y={14} />
    <Text name="count" role="count" fontSize={18} align="right" x={34} y={-10} />
    <sprite name="SpriteGet" src={art('check-mark')} scale={1.4} y={16} />
    <Text name="Label" role="heading" fontSize={24} y={-42} />
  </node>,
);

export function cumulativeRow(self: Bindings<CelebrationPage>) {
  return (
    <Card deep name="total" size={[BIG.width, 134]}>
      <SignedCount count={self.signed} x={-250} />
      <sprite src={art('line')} size={[380, 4]} x={62} y={14} />
      <VirtualList
        name="totals"
        ref={self.totals}
        render={self.renderTotal}
        item={total}
        horizontal
        gap={32}
        size={[480, 120]}
        x={68}
      />
    </Card>
  );
}

/** Seven days: four above three. `fillDaySlot` fills one. */
export function DaySlots({ slots }: { slots: readonly NodeProps['node'][] }) {
  return (
    <Grid name="days" size={[BIG.width, 332]} gap={8} justify="center" align="stretch">
      {[0, 1, 2, 3, 4, 5, 6].map((index) =>
        tappable(
          <Card name={`day${index + 1}`} node={slots[index]} size={[154, 162]} active={false}>
            <Text name="day" role="heading" fontSize={25} text={`第${index + 1}天`} y={63} />
            <Cell quality={index === 6 ? 6 : 4} side={82} />
            <sprite name="SpriteIcon" size={[68, 68]} />
            <sprite name="SpriteMark" src={art('white')} color={COLOR.veil} opacity={120} size={[78, 78]} />
            <sprite name="SpriteGet" src={art('check-mark')} scale={1.5} />
            <sprite name="SpriteSel" src={art('cell-chosen')} size={[82, 82]}>
              <node name="glow" scale={0.74} />
            </sprite>
            <Text name="Label" role="name" fontSize={20} size={[140, 26]} y={-62} />
          </Card>,
        ),
      )}
    </Grid>
  );
}
