import { Btn, Card, COLOR, DialogPage, Heading, Picture, Plate, Row, Tabs, Text, VirtualList, view } from '#kit';
import { ROW_WIDTH, TeamSlot } from '#prefab/m/com/createTeam/pieces';
import { ZJZFIT } from '#s/m/kuaFu/zzjz/v/ZJZFIT';
import { ZZHire } from '#s/m/kuaFu/zzjz/v/ZZHire';

const THREE = [0, 1, 2];

const hireling = view(ZZHire, (self) => (
  <Card name="ZZHire" size={[150, 226]}>
    <TeamSlot node={self.slot} y={28} />
    <Btn name="hire" text="雇佣" tone="jade" form="s" y={-80} onTap={self.hire} />
  </Card>
));

export default view(ZJZFIT, (self) => (
  <DialogPage name="ZJZFIT" size={[650, 931]} gap={8}>
    <Picture src="i/com/vista/ember" size={[ROW_WIDTH, 296]}>
      <node node={self.aniBox} scale={0.8} x={150} y={-116} />
      <Text ref={self.bossLab} role="title" x={-124} y={102} />
      <Plate solid size={[270, 40]} x={-124} y={44}>
        <Text ref={self.fvLab} role="count" color={COLOR.gold} fontSize={22} />
      </Plate>
      <Tabs
        name="stars"
        texts={['1星', '2星', '3星']}
        tabWidth={94}
        refs={THREE.map((at) => self.starTabs[at])}
        x={-124}
        y={-24}
        onChange={self.onStars}
      />
      <Btn name="rewards" text="关卡奖励" tone="jade" form="s" width={150} x={-124} y={-96} onTap={self.showRewards} />
    </Picture>
    <Card deep name="team" size={[ROW_WIDTH, 176]}>
      {THREE.map((seat) => (
        <TeamSlot node={self.slots[seat]} x={(seat - 1) * 180} y={-8} />
      ))}
    </Card>
    <Heading line={90} label={{ ref: self.hireLab, fontSize: 25 }} />
    <VirtualList horizontal ref={self.hireList} render={self.renderHire} item={hireling} size={[ROW_WIDTH, 230]} />
    <Row node={self.withoutTeam} gap={30}>
      <Btn name="find" text="寻找队伍" tone="jade" form="l" onTap={self.showTeams} />
      <Btn name="create" text="创建队伍" form="l" onTap={self.create} />
    </Row>
    <Row node={self.withTeam} gap={16}>
      <Btn name="exit" text="退出队伍" tone="paper" width={160} onTap={self.exit} />
      <Btn name="details" text="招募队友" tone="jade" width={160} onTap={self.showTeams} />
      <Btn name="start" text="开始征战" form="l" width={220} onTap={self.fight} />
    </Row>
  </DialogPage>
));
