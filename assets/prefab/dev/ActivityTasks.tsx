/*
 * Lays out the task page of ActivitySheet: a titled picture, a bar with milestones and a virtual
 * list whose rows are filled by the sheet's `renderTask`.
 */
import { Bar, BIG, BigPage, Picture, Text, VirtualList, view } from '#kit';
import { TaskRow } from '#prefab/com/widget/ActTaskItem';
import { Milestone } from '#prefab/com/widget/prizeCells';
import { ActivitySheet } from '../../script/dev/ActivitySheet';

/**
 * Milestones stand at -200, -50, 100 and 250 on a bar that reaches from -300 to 300.
 */
export default view(ActivitySheet, (self) => (
  <BigPage grows="list">
    <Picture src="i/com/top/festival" size={[BIG.width, 160]}>
      <Text role="title" fontSize={56} text="积分豪礼" />
    </Picture>
    <node size={[BIG.width, 150]}>
      <Bar tone="amber" size={[600, 18]} progress={0.45} y={-30} />
      {[0, 1, 2, 3].map((index) => (
        <Milestone ref={self.milestones[index]} x={-200 + index * 150} />
      ))}
    </node>
    <VirtualList ref={self.tasks} render={self.renderTask} item={<TaskRow />} size={[BIG.width, 666]} />
  </BigPage>
));
