import type { NodeProps, Settings } from '#engine/markup';
import { Badge, BIG, Btn, boxOf, Card, COLOR, place, Row, Text, tappable, view } from '#kit';
import { BJCostItem } from '#s/m/newAct/bjys/v/BJCostItem';
import { CostItems } from '#s/m/newAct/bjys/v/CostItems';
import { UseItems } from '#s/m/newAct/bjys/v/UseItems';

const SIZE = [190, 176] as const;

const cell = view(BJCostItem, (self) =>
  tappable(
    <Card deep name="use" size={SIZE}>
      <sprite name="icon" ref={self.icon} size={[82, 82]} y={22} />
      <Text ref={self.effect} role="number" fontSize={20} color={COLOR.green} size={[176, 26]} y={72} />
      <Text ref={self.itemName} role="name" color={COLOR.text} size={[176, 28]} y={-38} />
      <Text name="count" ref={self.count} role="number" fontSize={21} y={-66} />
      <Badge node={self.dot} x={82} y={74} active={false} />
    </Card>,
    { onTap: self.tap },
  ),
);

type Bound = Parameters<Parameters<typeof view<CostItems>>[1]>[0];

const contents = (self: Bound, y = 0) => [
  <Row name="cells" node={self.cells} height={SIZE[1]} gap={12} y={y} />,
  place(cell, { node: self.cell, active: false }),
];

/** The items that an activity takes: rows of `Cfg_Worship_Cost`, up to three. Fill it with `fill(actId, ...)`. */
export function Costs({ ref, ...props }: NodeProps & Pick<Settings<CostItems>, 'ref'>) {
  const [width] = boxOf(props, [BIG.width, 0]);
  const items = view(
    CostItems,
    (self) => (
      <Card name="uses" size={[width, 200]}>
        {contents(self)}
      </Card>
    ),
    { ref },
  );
  return place(items, props);
}

/** The same, where a tap uses as many as the player has set. Fill it with `show(actId, { ... })`. */
export function Uses({ ref, ...props }: NodeProps & Pick<Settings<UseItems>, 'ref'>) {
  const [width] = boxOf(props, [BIG.width, 0]);
  const items = view(
    UseItems,
    (self) => (
      <Card name="uses" size={[width, 250]}>
        {contents(self, -26)}
        <Btn
          name="btnSet"
          node={self.btnSet}
          form="s"
          tone="paper"
          text="使用设置"
          x={width / 2 - 84}
          y={94}
          onTap={self.openSettings}
        />
        <Btn
          name="btnStop"
          node={self.btnStop}
          form="s"
          tone="red"
          text="停止"
          x={width / 2 - 214}
          y={94}
          onTap={self.stop}
        />
      </Card>
    ),
    { ref },
  );
  return place(items, props);
}
