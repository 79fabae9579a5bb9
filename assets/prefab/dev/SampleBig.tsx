/*
 * Builds two sample pages side by side in one node: a forge page with attributes, progress,
 * buttons and a bag, and a daily page with a task list. Both roots go into `self.pages`, and each
 * list pairs one template with a render method of the script.
 */
import { SampleBig } from '#dev/SampleBig';
import {
  art,
  Bar,
  BIG,
  BigPage,
  Btn,
  Card,
  CELL,
  Cell,
  COLOR,
  Grid,
  Heading,
  Picture,
  Plate,
  Rich,
  Row,
  Stars,
  Strip,
  Text,
  VirtualList,
  view,
} from '#kit';

/**
 * Used directly as a `map` callback, so it takes the name and ignores the index. Right alignment
 * at 34 and 152 keeps the digits of both numbers in line, with the arrow between them at 52.
 */
const attribute = (name: string) => (
  <Strip>
    <Text text={name} align="left" x={-146} />
    <Text role="number" text="12,480" align="right" x={34} />
    <sprite src={art('arrow-up')} x={52} />
    <Text role="number" text="13,960" align="right" x={152} />
  </Strip>
);

/**
 * One element that serves as the template for the rows of the task list. The nodes `name` and `go`
 * carry names by which they can be looked up, so keep those in step with the script.
 */
const task = (
  <Card>
    <Cell side={CELL.row} quality={4} x={-274} icon="i/m/bag/itIcon/4" count="6" />
    <Text name="name" role="name" align="left" x={-222} y={24} />
    <Rich align="left" fontSize={19} x={-218} y={-6} text={`灵气经验 <color=${COLOR.green}>+1,200</c>`} />
    <Bar size={[352, 14]} x={-42} y={-32} />
    <Btn name="go" form="s" tone="jade" text="前往" x={250} />
  </Card>
);

/**
 * The index in `pages` ties each page to the script, so the order matters. Both forge buttons call
 * the same `refine`.
 */
export default view(
  SampleBig,
  (self) => (
    <node>
      <BigPage name="forge" node={self.pages[0]} grows="list">
        <Picture src="i/com/land/day-peaks">
          <Plate x={-232} y={110}>
            <Text role="title" fontSize={30} text="青霜剑" />
          </Plate>
          <Stars lit={3} x={-240} y={68} />
          <sprite src={art('pedestal')} y={-76} />
        </Picture>
        <Grid width={BIG.width}>{['攻击', '气血', '防御', '身法'].map(attribute)}</Grid>
        <Row>
          <Text text="淬炼进度" />
          <Bar ref={self.bar} label={{ ref: self.barText }} />
          <Rich text={`需要 <color=${COLOR.red}>5,000</c>`} />
        </Row>
        <Row gap={84}>
          <Btn form="l" tone="jade" text="一键淬炼" onTap={self.refine} />
          <Btn form="l" text="升阶" onTap={self.refine} />
        </Row>
        <Heading text="法宝囊" />
        <VirtualList
          ref={self.bag}
          render={self.renderCell}
          item={<Cell side={CELL.bag} icon="i/m/bag/itIcon/1101" />}
          lanes={5}
          gap={12}
          laneGap={21.5}
          height={430}
        />
      </BigPage>
      <BigPage name="daily" node={self.pages[1]} grows="tasks">
        <VirtualList name="tasks" ref={self.tasks} render={self.renderTask} item={task} height={BIG.height} />
      </BigPage>
    </node>
  ),
  { BtnStrs: '法宝,每日修行,图鉴,重铸,洗炼' },
);
