/** The lists of activity pages, which fill themselves after `show(actId)`. In a tall page: `grows="tasks/list"` or "goods/list". */
import type { Bindings, Children, Element, NodeProps, Settings } from '#engine/markup';
import { art, BIG, BigPage, Btn, boxOf, Card, COLOR, place, Rich, Row, Strip, Text, VirtualList, view } from '#kit';
import { ActivityHead, type HeadParts } from '#prefab/com/activity';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { TaskRow } from '#prefab/com/widget/ActTaskItem';
import { RowChoice } from '#prefab/com/widget/prizeCells';
import { ActGfIt } from '#s/m/newAct/com/v/ActGfIt';
import { ActGoodsList } from '#s/m/newAct/com/v/ActGoodsList';
import { ActScIt } from '#s/m/newAct/com/v/ActScIt';
import { ActTaskList } from '#s/m/newAct/com/v/ActTaskList';
import type { TaskPage } from '#s/m/newAct/com/v/TaskPage';

type Bound = Parameters<Parameters<typeof view<ActGfIt>>[1]>[0];

function buying(self: Bound, x: number, y: number, width: number) {
  return [
    <Btn name="buy" node={self.buyBtn} width={width} x={x} y={y} onTap={self.buy}>
      <Row gap={4} height={40} y={2}>
        <sprite ref={self.costIcon} size={[34, 34]} />
        <Text ref={self.price} role="number" fontSize={25} color="#7c3408" />
      </Row>
    </Btn>,
    <sprite name="soldOut" node={self.soldOut} src="i/m/newAct/com/sold-out" x={x} y={y + 6} scale={0.8} />,
    <Text name="condition" ref={self.condition} fontSize={21} color={COLOR.red} size={[width + 10, 56]} x={x} y={y} />,
  ];
}

export function discountTag(self: Bound, x: number, y: number) {
  return (
    <sprite name="discount" src={art('tag')} size={[62, 30]} x={x} y={y}>
      <Text ref={self.discount} role="count" fontSize={18} />
    </sprite>
  );
}

/** It has room for five items, in a dialog four. Fill it with `stData(goods)`. */
export function GoodsRow({ width = BIG.width }: { width?: number }) {
  const left = 18 - width / 2;
  return view(ActGfIt, (self) => (
    <Card name="ActGfIt" size={[width, 150]}>
      <Strip size={[width - 24, 38]} y={47} />
      <Text name="title" ref={self.title} role="name" color={COLOR.text} align="left" x={left + 8} y={47} />
      <Rich name="limit" ref={self.limit} fontSize={20} align="right" x={-left - 8} y={47} />
      <ItemRow node={self.cells} side={82} gap={10} anchor={[0, 0.5]} x={left} y={-21} />
      {buying(self, width / 2 - 94, -24, 152)}
      {discountTag(self, width / 2 - 44, 9)}
    </Card>
  ));
}

export function GoodsTile() {
  return view(ActScIt, (self) => (
    <Card name="ActScIt" size={[208, 252]}>
      <Strip size={[188, 36]} y={98} />
      <Text name="title" ref={self.title} role="name" color={COLOR.text} size={[180, 32]} y={98} />
      <ItemRow node={self.cells} side={92} y={26} />
      <Rich name="limit" ref={self.limit} fontSize={19} y={-38} />
      {buying(self, 0, -85, 164)}
      {discountTag(self, 70, -56)}
    </Card>
  ));
}

interface GoodsListProps extends NodeProps, Pick<Settings<ActGoodsList>, 'ref'> {
  /** Three side by side, for goods of one item each. */
  tiles?: boolean;
  /** A row of the page's own. */
  row?: Element;
}

export function GoodsList({ ref, tiles, row, ...props }: GoodsListProps) {
  const size = boxOf(props, [BIG.width, 748]);
  const item = row ?? (tiles ? <GoodsTile /> : <GoodsRow width={size[0]} />);
  const list = view(
    ActGoodsList,
    (self) => (
      <node name="goods" size={size}>
        <VirtualList
          ref={self.list}
          render={self.renderRow}
          item={item}
          lanes={tiles ? 3 : 1}
          stretch={0.35}
          size={size}
          gap={8}
          pin="parent"
        />
      </node>
    ),
    { ref },
  );
  return place(list, props);
}

export function TaskList({ ref, ...props }: NodeProps & Pick<Settings<ActTaskList>, 'ref'>) {
  const size = boxOf(props, [BIG.width, 748]);
  const list = view(
    ActTaskList,
    (self) => (
      <node name="tasks" size={size}>
        <VirtualList
          ref={self.list}
          render={self.renderRow}
          item={<TaskRow width={size[0]} choice={<RowChoice />} />}
          stretch={0.35}
          size={size}
          gap={8}
          pin="parent"
        />
      </node>
    ),
    { ref },
  );
  return place(list, props);
}

interface TaskSheetProps extends Pick<HeadParts, 'counts' | 'time'> {
  self: Pick<Bindings<TaskPage>, 'head' | 'm_scroll' | 'offer'>;
  name: string;
  /** Its banner. */
  src: string;
  /** Stands between the banner and the list, this high. */
  children?: Children;
  taken?: number;
  /** With an advertising strip below the list. */
  offers?: boolean;
}

/** The whole page of a `TaskPage`. */
export function TaskSheet({ self, name, src, children, taken = 0, offers, counts, time }: TaskSheetProps) {
  return (
    <BigPage name={name} grows="tasks/list">
      <ActivityHead ref={self.head} src={src} counts={counts} time={time} />
      {children}
      <TaskList ref={self.m_scroll} height={748 - (taken && taken + 12) - (offers ? 132 : 0)} />
      {offers && <node name="offer" node={self.offer} size={[BIG.width, 120]} />}
    </BigPage>
  );
}
