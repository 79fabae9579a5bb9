/*
 * Lays out a task page: a fixed banner above a virtual list whose rows are Task cards filled
 * through self.render.
 */
import { BIG, BigPage, COLOR, Picture, Plate, pulsing, Text, VirtualList, view } from '#kit';
import { MarTsk } from '#s/m/marry/v/home/MarTsk';
import Task from './com/MrTkIt';

/**
 * The text for an empty list goes in through over rather than among the children, and its node is
 * bound so that the component can toggle it.
 */
export default view(
  MarTsk,
  (self) => (
    <BigPage
      name="MarTsk"
      grows="list"
      over={<Text name="noData" node={self.noData} role="heading" text="任务已全部完成" y={-100} />}
    >
      <Picture src="i/com/vista/festival" size={[BIG.width, 240]}>
        <sprite src="i/m/marry/heart" size={[130, 130]} x={190} with={[pulsing()]} />
        <Text role="title" fontSize={76} text="比翼同行" outline={[COLOR.redInk, 4]} x={-100} y={26} />
        <Plate solid size={[270, 40]} x={-100} y={-54}>
          <Text role="light" text="两人的进度合并计算" />
        </Plate>
      </Picture>
      <VirtualList ref={self.list} render={self.render} item={Task} stretch={0.5} size={[BIG.width, 748]} />
    </BigPage>
  ),
  { BtnStrs: '每日任务,情缘历程' },
);
