import { BIG, BigPage, Picture, Text, VirtualList, view } from '#kit';
import { MarTsk } from '#s/m/marry/v/home/MarTsk';
import Task from './com/MrTkIt';

export default view(
  MarTsk,
  (self) => (
    <BigPage
      name="MarTsk"
      grows="list"
      over={<Text name="noData" node={self.noData} role="heading" text="任务已全部完成" y={-100} />}
    >
      <Picture src="i/m/marry/tasks" size={[BIG.width, 240]} />
      <VirtualList ref={self.list} render={self.render} item={Task} size={[BIG.width, 748]} />
    </BigPage>
  ),
  { BtnStrs: '每日任务,情缘历程' },
);
