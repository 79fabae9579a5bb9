import { art, BIG, BigPage, Btn, Card, Text, VirtualList, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { FSTask } from '#s/m/newAct/fsPass/v/FSTask';
import taskRow from './com/FSTkIt';

export default view(FSTask, (self) => (
  <BigPage name="FSTask" gap={10} grows="tasks">
    <ActivityHead ref={self.head} src="i/m/newAct/banner/pass-tasks" />
    <Card name="box" size={[BIG.width, 104]}>
      <sprite src="i/m/newAct/fsPass/expBox" size={[92, 92]} x={-262} />
      <Text role="heading" fontSize={26} text="每日经验宝箱" align="left" x={-200} y={18} />
      <Text name="exp" ref={self.boxExp} role="caption" align="left" x={-200} y={-18} />
      <Btn name="open" node={self.box} form="m" text="领取" x={236} onTap={self.openBox} />
      <sprite name="taken" node={self.boxTaken} src={art('seal-claimed')} scale={0.7} x={236} />
    </Card>
    <VirtualList
      name="tasks"
      ref={self.list}
      render={self.renderTask}
      item={taskRow}
      size={[BIG.width, 630]}
      inset={8}
      ground={<Card deep />}
    />
  </BigPage>
));
