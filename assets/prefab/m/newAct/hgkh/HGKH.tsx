import { art, Badge, Bar, BIG, BigPage, Card, place, Text, tappable, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { TaskList } from '#prefab/com/activityLists';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { HGKH } from '#s/m/newAct/hgkh/v/HGKH';
import { HGKHPro } from '#s/m/newAct/hgkh/v/HGKHPro';

const point = view(HGKHPro, (self) => (
  <node name="HGKHPro" size={[84, 84]}>
    <ItemCell name="itemBox" node={self.itemBox} side={84} />
    <sprite name="hadGot" node={self.hadGot} src={art('seal-claimed')} scale={0.75} active={false} />
    <Badge node={self.redDot} x={38} y={38} active={false} />
    {tappable(<node name="clkNd" size={[84, 84]} />, { onTap: self.tap })}
    <Text name="txtPro" ref={self.txtPro} role="number" fontSize={20} y={-86} />
  </node>
));

export default view(HGKH, (self) => (
  <BigPage name="HGKH" grows="tasks/list" gap={8}>
    <ActivityHead ref={self.head} src="i/m/newAct/banner/homecoming" />
    <Card name="score" size={[BIG.width, 190]}>
      <Text text="欢聚值" x={-276} y={10} />
      <Text name="scoreTxt" ref={self.scoreTxt} role="number" fontSize={28} x={-276} y={-24} />
      <Bar ref={self.bar} tone="amber" width={470} x={14} y={-30} />
      <node name="points" node={self.points} size={[470, 84]} x={14} y={26} />
      {place(point, { node: self.point, active: false })}
    </Card>
    <TaskList ref={self.tasks} size={[BIG.width, 554]} />
  </BigPage>
));
