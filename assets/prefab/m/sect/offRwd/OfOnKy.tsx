/*
 * Lists the tasks that can be started together, then cancels or submits them as a group.
 */
import { Btn, COLOR, DialogPage, Row, Text, VirtualList, view } from '#kit';
import { OfOnKy } from '#s/m/sect/offRwd/v/OfOnKy';
import Task from './com/OfOKIt';

/**
 * The message for an empty list starts inactive, so it does not flash up before the controller
 * knows whether there are tasks.
 */
export default view(OfOnKy, (self) => (
  <DialogPage
    name="OfOnKy"
    size={[690, 860]}
    over={<Text node={self.nothing} role="heading" color={COLOR.caption} text="没有可以派遣的任务" active={false} />}
  >
    <VirtualList ref={self.list} render={self.listRender} item={Task} size={[630, 700]} gap={4} />
    <Row gap={60}>
      <Btn name="cancel" tone="paper" text="取消" onTap={self.colse} />
      <Btn name="submit" text="开始任务" onTap={self.submit} />
    </Row>
  </DialogPage>
));
