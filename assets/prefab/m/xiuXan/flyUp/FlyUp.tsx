import { ToggleContainer } from '#engine';
import { prefab } from '#engine/markup';
import {
  art,
  Badge,
  BigPage,
  Btn,
  Card,
  Column,
  Heading,
  Picture,
  Row,
  Text,
  toggling,
  turning,
  use,
  view,
} from '#kit';
import { Help, Power } from '#prefab/com/widgets';
import { FlyUp } from '#s/m/xiuXan/v/flyUp/FlyUp';
import { Band, Emblem, Hover, Stat } from '../parts';

const RULES = 20123;
const STEPS = ['一重', '二重', '三重', '四重', '五重', '六重'];

export default view(
  FlyUp,
  (self) => (
    <BigPage name="FlyUp" gap={9} grows="picture">
      <Picture src="i/m/xiuXan/flyUp/top" height={470}>
        <sprite src={art('rays')} size={[420, 420]} color="#ffb838" y={10} with={[turning(40)]} />
        <Hover>
          <sprite ref={self.sprRole} />
        </Hover>
        <node name="sky" height={470} pin={{ top: 0 }}>
          <Text ref={self.labLevel} role="title" fontSize={50} text="凡尘" align="left" x={-304} y={188} />
          <Text ref={self.labStage} role="title" fontSize={30} text="未飞升" align="left" x={-302} y={136} />
          <Emblem icon={self.n_JN} x={-260} y={68} onTap={self.openDetail} />
          <Help name="btnHelp" msgId={RULES} x={286} y={196} />
        </node>
        <node name="ground" height={470} pin={{ bottom: 0 }}>
          <Power ref={self.zhanNd} y={-196} />
        </node>
      </Picture>
      <Heading label={{ ref: self.labTl }} />
      <Row>
        <Stat value={self.labHp} gain={self.hpAdd} arrow={self.attNode2[0]} />
        <Stat value={self.labAtt} gain={self.attAdd} arrow={self.attNode2[1]} />
        <Stat value={self.labDef} gain={self.defAdd} arrow={self.attNode2[2]} />
      </Row>
      <Card deep height={110}>
        <sprite src={art('bar-track')} size={[530, 14]} />
        <Row name="steps" gap={16} with={[use(ToggleContainer, { checkEvent: self.togClickData })]}>
          {STEPS.map((text, index) =>
            toggling(
              <node name={`Tog${index + 1}`} size={[90, 90]}>
                <sprite name="off" src={art('medal-teal')} />
                <sprite name="on" src={art('medal-red')} scale={1.2} />
                <Text role="title" fontSize={26} text={text} />
                <sprite name="SpriteMark" src={art('check-mark')} x={26} y={-26} />
                <Badge node={self.redlist[index]} x={30} y={30} />
              </node>,
              { ref: self.toggleList[index], checked: index === 0 },
            ),
          )}
        </Row>
      </Card>
      <Column name="contet" node={self.contet} size={[652, 208]} />
      <node name="foot" size={[652, 90]}>
        <Btn name="btnOk" node={self.btnOk} form="l" text="飞升" onTap={self.ascend}>
          <Badge node={self.btnokRed} x={104} y={28} />
        </Btn>
        <Band node={self.spriFS}>
          <Text role="title" fontSize={30} text="此重已飞升" />
        </Band>
        <sprite name="sprMax" node={self.sprMax} src="i/m/xiuXan/full" />
      </node>
    </BigPage>
  ),
  { taskRow: prefab('p/m/xiuXan/rebirt/com/TskItm') },
);
