import type { Label } from '#engine';
import type { Bindings, NodeProps } from '#engine/markup';
import { art, BIG, Btn, Card, COLOR, DialogPage, Ribbon, Rich, Strip, Text } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Cost } from '#prefab/com/growth';
import type { MakeUpDialog } from '#s/m/newAct/welfre/v/MakeUpDialog';
import type { CountedRow } from '#s/m/newAct/welfre/v/tasks/CountedRow';

/** What the welfare pages and their kin share. */
export function Claimed(props: NodeProps) {
  return <sprite name="taken" src={art('seal-claimed')} active={false} {...props} />;
}

/** The left end of a line of cumulative rewards. */
export function SignedCount({ count, x }: { count: Bindings<{ label: Label }>['label']; x: number }) {
  return (
    <node name="signed" x={x}>
      <Text role="heading" text="累计签到" fontSize={24} y={22} />
      <Text ref={count} role="number" fontSize={32} y={-16} />
    </node>
  );
}

export function makeUpPage(
  self: Pick<Bindings<MakeUpDialog>, 'descLb' | 'itemNd' | 'cost' | 'free' | 'makeUp'>,
  name: string,
  note: string,
) {
  return (
    <DialogPage name={name} size={[650, 594]} gap={20}>
      <Text ref={self.descLb} role="heading" fontSize={32} />
      <Card deep size={[560, 170]}>
        <ItemRow node={self.itemNd} side={98} />
      </Card>
      <Cost ref={self.cost} />
      <Text node={self.free} role="name" text="本次补签免费" />
      <Btn name="makeUp" text="补签" form="l" onTap={self.makeUp} />
      <Text role="caption" fontSize={20} text={note} />
    </DialogPage>
  );
}

export function countedRow(self: Bindings<CountedRow>, name: string, more?: NodeProps['children']) {
  return (
    <Card name={name} size={[BIG.width, 150]}>
      <Strip size={[BIG.width - 24, 38]} y={47} />
      <Rich name="title" ref={self.titleD} fontSize={23} align="left" x={-300} y={47} />
      <ItemRow node={self.itemNd} anchor={[0, 0.5]} x={-308} y={-21} />
      <Btn name="get" node={self.btnGet} text="领取" width={152} x={232} y={-22} onTap={self.claim} />
      <Text
        name="noGet"
        node={self.noGet}
        role="heading"
        text="未达成"
        color={COLOR.caption}
        x={232}
        y={more ? -4 : -22}
      />
      <Claimed node={self.getSp} scale={0.75} x={232} y={-20} />
      {more}
    </Card>
  );
}

export function Tally({ count }: { count: Bindings<{ label: Label }>['label'] }) {
  return <Ribbon name="tally" tone="teal" size={[480, 72]} label={{ ref: count, fontSize: 30 }} />;
}
