import { art, Badge, BIG, BigPage, Btn, Card, COLOR, Heading, Plate, Row, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Help } from '#prefab/com/widgets';
import { CELL_SIDE } from '#s/com/item/BgItem';
import { BeastBox } from '#s/m/newAct/shenYu/v/beast/BeastBox';
import { SYSHSS } from '#s/m/newAct/shenYu/v/beast/SYSHSS';
import { GuardianStage, HealthBar, StrengthHint } from '../newAct/shenYu/guardian';

const WIDTH = 560;
const box = view(BeastBox, (self) => (
  <node name="dian0" size={[80, 90]}>
    <sprite node={self.hui} src={art('badge-dot')} color="#8a7a68" />
    <sprite node={self.liang} src={art('badge-dot')} />
    <sprite name="baoxiang" node={self.baoxiang} src="i/com/g/img_ditubaoxiang" size={[64, 64]} y={44} />
    <sprite node={self.img_ylq} src={art('check-mark')} y={44} />
    <Badge node={self.img_hongdian} x={30} y={68} />
    <Text name="value" ref={self.value} role="number" fontSize={18} y={-26} />
  </node>
));

export default view(SYSHSS, (self) => (
  <BigPage name="SYSHSS" grows="picture" gap={10}>
    <GuardianStage self={self} src="i/com/vista/storm" width={BIG.width} height={420} raised={56}>
      <Plate solid size={[270, 66]} y={-172}>
        <Text ref={self.beastName} role="title" fontSize={30} y={10} />
        <Text ref={self.opentime} role="count" fontSize={17} y={-20} />
      </Plate>
      <node name="Layout" node={self.Layout} x={250} y={124}>
        <node size={[CELL_SIDE, CELL_SIDE]}>
          <node name="cell" />
          <Plate name="plate" solid size={[104, 28]} y={-58}>
            <Text name="name" role="count" fontSize={19} />
          </Plate>
        </node>
      </node>
      <Plate solid size={[170, 40]} x={226} y={-178}>
        <StrengthHint self={self} />
      </Plate>
      <Help name="BtnHelp" msgId={123207} x={-290} y={176} />
    </GuardianStage>
    <Card height={170}>
      <node name="progress" node={self.node_progress} size={[WIDTH, 28]} y={-34}>
        {box}
      </node>
      <node y={-34} zIndex={-1} size={[WIDTH, 28]}>
        <HealthBar self={self} width={WIDTH} x={44 - WIDTH / 2} />
      </node>
    </Card>
    <Heading text="讨伐奖励" />
    <Card deep height={150}>
      <ItemRow name="LayoutR" node={self.LayoutR} side={92} gap={30} />
    </Card>
    <Row height={80} gap={26}>
      <Btn name="BtnSee" tone="jade" text="伤害排行" onTap={self.showRanks} />
      <Btn name="BtnAttack" form="l" text="讨伐" onTap={self.attack}>
        <Badge node={self.img_hongdian} x={106} y={28} />
      </Btn>
      <Row name="tips" node={self.tips} width={140} height={32}>
        <Text text="今日次数" color={COLOR.text} />
        <Text name="text1" ref={self.text1} role="number" />
      </Row>
    </Row>
  </BigPage>
));
