import type { Settings } from '#engine/markup';
import { art, Bar, BIG, BigPage, Btn, Card, COLOR, Picture, Plate, Row, Tabs, Text, VirtualList, view } from '#kit';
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
        <sprite src={art('rays')} color={COLOR.gold} size={[300, 300]} y={96} />
        <ItemRow node={self.prop} side={130} y={96} />
        <sprite name="discount" src={art('tag')} size={[92, 42]} x={96} y={160}>
          <Text ref={self.count} role="count" fontSize={24} />
        </sprite>
        <Plate size={[380, 46]} y={-6}>
          <Text ref={self.itemName} role="name" fontSize={26} />
        </Plate>
        <Text name="limit" ref={self.limit} role="light" fontSize={20} y={-52} />
        <Plate solid name="price" size={[420, 48]} y={-100}>
          <Row gap={6} height={40}>
            <Text role="light" text="原价" />
            <sprite ref={self.icons[0]} size={[30, 30]} />
            <Text name="num1" ref={self.num1} role="light" />
            <Text role="light" text="　现价" />
            <sprite ref={self.icons[1]} size={[34, 34]} />
            <Text name="num2" ref={self.num2} role="count" fontSize={26} color={COLOR.gold} />
          </Row>
        </Plate>
        <Btn name="buy" node={self.BtnBuy} form="l" text="购买" y={-172} onTap={self.buy} />
        <sprite name="soldOut" node={self.Geted} src="i/m/newAct/com/sold-out" y={-172} />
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
        <Text name="points" ref={self.points} role="number" fontSize={24} x={-282} y={10} />
        <node name="cells" node={self.milestones} y={6} />
        <OpHItem node={self.milestone} active={false} />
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
