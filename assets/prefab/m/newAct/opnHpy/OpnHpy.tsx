import type { Settings } from '#engine/markup';
import {
  art,
  Bar,
  BIG,
  BigPage,
  Btn,
  Card,
  COLOR,
  Picture,
  Plate,
  Rich,
  Row,
  Tabs,
  Text,
  VirtualList,
  view,
} from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { TaskList } from '#prefab/com/activityLists';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { OpnGds } from '#s/m/newAct/opnHpy/v/OpnGds';
import { OpnHpy } from '#s/m/newAct/opnHpy/v/OpnHpy';
import { OpHItem } from './com/OpHItem';
import { OpTab } from './com/OpTab';

const REST = 466;
const BAR = 600;

function Bargain({ ref }: Pick<Settings<OpnGds>, 'ref'>) {
  return view(
    OpnGds,
    (self) => (
      <Picture name="goods" src="i/com/vista/festival" size={[BIG.width, REST]} active={false}>
        <sprite src={art('rays')} color={COLOR.gold} size={[300, 300]} y={76} />
        <ItemRow node={self.cells} side={130} y={76} />
        <sprite name="discount" src={art('tag')} size={[92, 42]} x={96} y={140}>
          <Text ref={self.discount} role="count" fontSize={24} />
        </sprite>
        <Plate size={[380, 46]} y={-26}>
          <Text ref={self.itemName} role="name" fontSize={26} />
        </Plate>
        <Plate size={[260, 36]} y={-76}>
          <Rich name="limit" ref={self.limit} role="light" fontSize={20} />
        </Plate>
        <Text ref={self.title} role="title" fontSize={40} pin={{ top: 18 }} />
        <node name="price" size={[300, 36]} y={-116}>
          <Text ref={self.oldPrice} role="light" fontSize={20} />
        </node>
        <Btn name="buy" node={self.buyBtn} form="l" y={-172} onTap={self.buy}>
          <Row gap={6} height={44} y={2}>
            <sprite ref={self.costIcon} size={[38, 38]} />
            <Text ref={self.price} role="number" fontSize={30} color="#7c3408" />
          </Row>
        </Btn>
        <sprite name="soldOut" node={self.soldOut} src="i/m/newAct/com/sold-out" y={-166} />
        <Text name="condition" ref={self.condition} role="light" fontSize={22} size={[400, 40]} y={-166} />
      </Picture>
    ),
    { ref },
  );
}

export default view(
  OpnHpy,
  (self) => (
    <BigPage name="OpnHpy" grows="tasks/list" gap={8}>
      <ActivityHead ref={self.head} src="i/m/newAct/opnHpy/bg_kfkh" size={[BIG.width, 240]}>
        <sprite name="caption" ref={self.caption} x={-190} y={-36} />
        <sprite src={art('pedestal')} x={200} y={-76} scale={0.5} />
        <node name="showcase" node={self.showcase} x={200} y={-66} scale={0.66} />
      </ActivityHead>
      <Card deep name="milestones" size={[BIG.width, 154]}>
        <Bar ref={self.bar} tone="amber" size={[BAR, 20]} y={-24} />
        <node name="cells" node={self.milestones} y={6} />
        <OpHItem node={self.milestone} active={false} />
        <Text ref={self.points} role="caption" fontSize={19} y={-62} />
      </Card>
      <VirtualList
        name="themes"
        ref={self.themes}
        render={self.renderTheme}
        item={<OpTab />}
        horizontal
        size={[BIG.width, 62]}
      />
      <Tabs
        texts={['每日福利', '限时挑战', '超值特惠']}
        tabWidth={200}
        gap={8}
        refs={[0, 1, 2].map((at) => self.parts[at])}
        onChange={self.choosePart}
      />
      <TaskList ref={self.tasks} height={REST} />
      <Bargain ref={self.goods} />
    </BigPage>
  ),
  { BtnStrs: '开服狂欢' },
);
