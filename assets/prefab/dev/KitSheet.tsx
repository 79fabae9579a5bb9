import {
  ArrowBtn,
  Badge,
  Bar,
  Btn,
  Card,
  Cell,
  Check,
  COLOR,
  Column,
  DropDown,
  Field,
  Heading,
  Line,
  Paper,
  Picture,
  Plate,
  Ribbon,
  Rich,
  RoundBtn,
  Row,
  Scroll,
  Slide,
  Stars,
  StepBtn,
  Strip,
  Switch,
  TabFaces,
  Tabs,
  Text,
  TitlePlate,
} from '#kit';

/** Every piece of the kit on one sheet: `npm run shot -- p/dev/KitSheet`. */
export default (
  <Paper size={[712, 1272]}>
    <Column gap={9}>
      <Row gap={64}>
        <TitlePlate text="组件总表" width={260} />
        <TitlePlate text="每日修行" width={260} tone="red" />
      </Row>
      {(['amber', 'jade', 'red', 'paper'] as const).map((tone) => (
        <Row gap={24}>
          <Btn tone={tone} form="l" text="突破" sub={tone === 'jade' ? '5秒后自动领取' : undefined} />
          <Btn tone={tone === 'paper' ? 'off' : tone} text="一键领取" />
          <Btn tone={tone} form="s" text="确定">
            {tone === 'amber' && <Badge alert x={56} y={19} />}
          </Btn>
        </Row>
      ))}
      <Row gap={0}>
        {(['close', 'back', 'plus', 'minus', 'help'] as const).map((kind) => (
          <RoundBtn kind={kind} />
        ))}
        <ArrowBtn to="left" />
        <ArrowBtn to="right" />
        <StepBtn kind="minus" />
        <StepBtn kind="plus" />
      </Row>
      <Row>
        <Tabs texts={['境界', '功法']} tabWidth={110} />
        <Switch checked />
        <Switch />
        <Check checked />
        <Check text="勾选" />
      </Row>
      <Row gap={24}>
        <Bar width={300} progress={0.62} label={{ text: '620/1000' }} />
        <Slide width={300} progress={0.6} />
      </Row>
      <Row>
        <Bar size={[200, 20]} tone="amber" progress={0.35} label={{ text: '35%' }} />
        <Bar size={[200, 14]} tone="red" progress={0.8} />
        <Bar size={[200, 14]} tone="blue" progress={0.03} />
      </Row>
      <Row>
        <Field placeholder="请输入道号" width={240} />
        <DropDown width={200} />
        <TabFaces text="洞府" />
      </Row>
      <Heading text="今日奖励" />
      <Scroll horizontal size={[640, 104]} ground={<Card deep />} inset={6} gap={12} padding={8}>
        {[0, 1, 2, 3, 4, 5, 6, 7, 8].map((quality) => (
          <Cell side={80} quality={quality} count={quality ? `${quality * 7}` : ''} chosen={quality === 2} />
        ))}
      </Scroll>
      <Card size={[640, 56]}>
        <Row>
          <Text text="正文" />
          <Text role="caption" text="注释" />
          <Text role="name" text="物品名" />
          <Text role="number" text="12,480" />
          <Rich text={`需要 <color=${COLOR.red}>5,000</c>`} />
          <Stars lit={3} />
        </Row>
      </Card>
      <Picture src="i/com/land/day-hall" size={[380, 166]} />
      <Line width={640} />
      <Row>
        <Ribbon text="恭喜获得" width={330} />
        <Plate width={140}>
          <Text role="light" text="暗板" />
        </Plate>
        <Strip width={140}>
          <Text text="属性" />
        </Strip>
      </Row>
    </Column>
  </Paper>
);
