import type { NodeProps } from '#engine/markup';
import {
  art,
  BIG,
  BigPage,
  Btn,
  Card,
  CELL,
  COLOR,
  Field,
  place,
  RoundBtn,
  Row,
  Text,
  tappable,
  use,
  VirtualList,
  view,
} from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Bag } from '#s/m/bag/v/Bag';
import { BagPg, STRIP_GAP } from '#s/m/bag/v/BagPg';

const STRIP = [BIG.width, 52] as const;
/** Without a strip above it. */
const GRID_HEIGHT = 848;
const SUB_TAB_WIDTH = 128;

/** Its child "btn2" is the chosen look. */
function MainTab({ text, ...props }: NodeProps & { text: string }) {
  const face = (name: string, tone: string, color: string) => (
    <sprite name={name} src={art(`button-${tone}-m-up`)} size={[155, 62]}>
      <Text role="heading" text={text} fontSize={31} color={color} />
    </sprite>
  );
  return tappable(
    <node size={[155, 62]} {...props}>
      {face('btn1', 'paper', COLOR.text)}
      {face('btn2', 'amber', '#7c3408')}
    </node>,
  );
}

function SubTab({ text, at, ...props }: NodeProps & { text: string; at: number }) {
  return (
    <node size={[SUB_TAB_WIDTH, STRIP[1]]} x={(at - 2) * SUB_TAB_WIDTH} {...props}>
      <Text role="name" text={text} color={COLOR.text} />
    </node>
  );
}

const foot = { width: 150, tone: 'jade' } as const;

const page = view(BagPg, (self) => (
  <BigPage name="BagPg" grows="bagGrid" gap={STRIP_GAP}>
    <Row name="tabs" gap={10}>
      <MainTab name="btnEqp" node={self.btnEqp} text="装备" />
      <MainTab name="btnItm" node={self.btnItm} text="道具" />
      <MainTab name="btnShH" node={self.btnShH} text="宝石" />
      <MainTab name="btnGrade" node={self.btnGrade} text="进阶" />
    </Row>
    <Card deep name="nEqp" node={self.nEqp} size={STRIP}>
      <Card name="n_slt" node={self.n_slt} size={[SUB_TAB_WIDTH - 4, 42]} />
      <SubTab name="bNEqp" node={self.bNEqp} at={0} text="角色" />
      <SubTab name="btnBeast" node={self.btnBeast} at={1} text="凶兽" />
      <SubTab name="btnTX" node={self.btnTX} at={2} text="伙伴" />
      <SubTab name="btnZV" node={self.btnZV} at={3} text="Zorvan" />
      <SubTab name="bKEqp" node={self.bKEqp} at={4} text="王者" />
    </Card>
    <node name="nItem" node={self.nItem} size={STRIP}>
      <Field
        name="eSrch"
        ref={self.eSrch}
        placeholder="输入道具名称"
        box={{ maxLength: 12 }}
        size={[516, 50]}
        x={-68}
      />
      <RoundBtn kind="close" name="Bx" node={self.Bx} onTap={self.clearSearch} scale={0.66} x={162} />
      <Btn name="bSrch" form="s" tone="jade" text="搜索" onTap={self.search} x={264} />
    </node>
    <VirtualList
      name="bagGrid"
      ref={self.bagSW}
      render={self.renderCell}
      item={<ItemCell side={CELL.bag} named />}
      lanes={5}
      laneGap={20}
      gap={0}
      padding={8}
      size={[BIG.width, GRID_HEIGHT]}
    />
    <node name="foot" size={[BIG.width, 66]}>
      <Row name="volume" node={self.volume} anchor={[0, 0.5]} x={BIG.left + 6} gap={4}>
        <Text text="容量 " />
        <Text name="tVol" role="number" ref={self.tVol} fontSize={23} />
        <RoundBtn kind="plus" name="bAddVol" node={self.bAddVol} onTap={self.addVol} />
      </Row>
      <Row name="buttons" anchor={[1, 0.5]} x={BIG.right} gap={14}>
        <Btn {...foot} name="sellBtn" node={self.sellBtn} tone="paper" text="出售" onTap={self.sell} />
        <Btn {...foot} name="bSml" node={self.bSml} text="熔炼" />
        <Btn {...foot} name="bFen1" node={self.bFen1} text="分解" />
        <Btn {...foot} name="bFen2" node={self.bFen2} text="分解" />
        <Btn {...foot} name="bFen3" node={self.bFen3} text="分解" />
        <Btn name="bOneK" node={self.bOneK} text="一键使用" onTap={self.useAll} />
      </Row>
    </node>
  </BigPage>
));

export default view(
  Bag,
  (self) => (
    <node size={[720, 1280]}>{place(page, { node: self.tabs[0], with: [use(BagPg, { ref: self.page })] })}</node>
  ),
  {
    BtnStrs: '背包,邮件,合成,炼化',
  },
);
