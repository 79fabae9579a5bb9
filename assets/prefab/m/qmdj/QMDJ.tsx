import type { NodeProps } from '#engine/markup';
import {
  ArrowBtn,
  art,
  Badge,
  BigPage,
  Btn,
  type BtnProps,
  Card,
  Column,
  Picture,
  Plate,
  Rich,
  RoundBtn,
  Row,
  SingleList,
  Text,
  tappable,
  view,
} from '#kit';
import { Attrs, Cost } from '#prefab/com/growth';
import { ARROWS, Edge, ListArrows, StageBtn } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { AtTop, ButtonBadge } from '#prefab/m/grade/marks';
import { STRIP } from '#s/com/v/SkinStrip';
import { QMActI } from '#s/m/qmdj/v/QMActI';
import { QMDJ } from '#s/m/qmdj/v/QMDJ';
import { QMDJIt } from '#s/m/qmdj/v/QMDJIt';
import { Diagram } from './diagram';

const STAGE = 560;

const listItem = view(QMDJIt, (self) => (
  <node name="QMDJIt" size={[STRIP.cell, 116]}>
    <sprite name="bg" ref={self.bg} size={[84, 84]} y={12} />
    <sprite name="icon" ref={self.icon} size={[70, 70]} y={12} />
    <sprite name="sel" node={self.sel} src={art('cell-chosen')} size={[84, 84]} y={12} />
    <Plate solid name="inUse" node={self.inUse} size={[72, 24]} y={-17}>
      <Text role="light" fontSize={17} color="#8dff9e" text="幻化中" />
    </Plate>
    <Text name="tName" ref={self.tName} role="name" fontSize={21} y={-45} />
    <Badge node={self.red} x={38} y={48} />
  </node>
));

const position = view(QMActI, (self) => (
  <node name="icon" size={[84, 96]}>
    <node name="look">
      <node name="eff" node={self.eff} />
      <sprite name="frame" ref={self.frame} size={[72, 72]} />
      <sprite name="head" ref={self.head} size={[62, 62]} />
      <sprite name="noActive" node={self.noActive} src={art('lock')} size={[28, 28]} x={24} y={24} />
      <Plate solid size={[108, 26]} y={-46}>
        <Text name="LabelName" ref={self.LabelName} role="light" fontSize={18} size={[100, 24]} />
      </Plate>
      <node name="canActive" node={self.canActive}>
        <Text role="count" fontSize={19} color="#8dff9e" text="可解锁" y={-19} />
        <Badge x={32} y={32} />
      </node>
      <node name="eff1" node={self.eff1} />
    </node>
  </node>
));

type StepProps = Pick<NodeProps, 'node' | 'x'> & { top?: string; button: BtnProps };

function Step({ top, button, ...props }: StepProps) {
  return (
    <node {...props}>
      <Column name="step" width={320} gap={0}>
        <Cost text="" />
        <Btn form="l" {...button}>
          <ButtonBadge on={236} />
        </Btn>
      </Column>
      <AtTop text={top} scale={0.8} />
    </node>
  );
}

export default view(
  QMDJ,
  (self) => (
    <node name="QMDJ">
      <BigPage name="formation" node={self.page} grows="picture" gap={6}>
        <Card deep height={132}>
          <SingleList
            horizontal
            name="topList"
            ref={self.topList}
            render={self.renderItem}
            item={tappable(listItem, { onTap: self.onItem })}
            size={[STRIP.width, 120]}
            gap={STRIP.gap}
            padding={STRIP.padding}
            list={ARROWS}
          >
            <ListArrows />
          </SingleList>
        </Card>
        <Picture src="i/m/qmdj/top" height={STAGE}>
          <Diagram node={self.diagram} />
          <node name="positions" node={self.positions} y={4}>
            {tappable(position, { onTap: self.onPosition })}
          </node>
          <ArrowBtn to="left" name="centerLeft" node={self.centerLeft} x={-286} onTap={self.onLeft} />
          <ArrowBtn to="right" name="centerRight" node={self.centerRight} x={286} onTap={self.onRight} />
          <Edge side="top" height={STAGE}>
            <Plate solid size={[280, 52]} y={244}>
              <Text name="ZSName" ref={self.ZSName} role="title" fontSize={34} />
            </Plate>
            <StageBtn name="btnTips" src="i/m/qmdj/btn_tips" text="详情" x={-268} y={218} onTap={self.showTip} />
            <RoundBtn kind="help" name="btnHelp" x={284} y={240} onTap={self.showRules} />
            <Btn
              name="changeShow"
              node={self.changeShow}
              form="s"
              tone="jade"
              text="幻化"
              x={254}
              y={182}
              onTap={self.onUse}
            />
            <Plate solid name="changeShowQX" node={self.changeShowQX} size={[110, 40]} x={256} y={182}>
              <Text role="count" fontSize={23} color="#48ff39" text="幻化中" />
            </Plate>
          </Edge>
          <Edge side="bottom" height={STAGE}>
            <Power ref={self.fightValue} y={-246} />
            <StageBtn
              name="btnDJZH"
              src="i/m/qmdj/btn_po"
              text="遁甲之魄"
              plate={104}
              x={-260}
              y={-214}
              onTap={self.showPills}
            >
              <Badge node={self.redPills} x={30} y={36} />
            </StageBtn>
            <StageBtn
              name="btnQMZH"
              src="i/m/qmdj/btn_hun"
              text="奇门之魂"
              plate={104}
              x={260}
              y={-214}
              onTap={self.showSoul}
            />
          </Edge>
        </Picture>
        <Card height={158}>
          <Row name="layoutStar" node={self.layoutStar} gap={8} y={50}>
            <sprite src="i/com/b/star-0" size={[34, 34]} />
          </Row>
          <Rich name="ZSDesc" ref={self.ZSDesc} width={620} y={6} />
          <Attrs ref={self.ZSAttr} columns={3} width={624} y={-44} />
        </Card>
        <node name="foot" size={[652, 130]}>
          <Step
            node={self.activation}
            button={{ name: 'btnAct', label: { ref: self.btnActLabel }, onTap: self.onActivate }}
          />
          <Step node={self.levelling} x={-164} button={{ name: 'btnLvUp', text: '升级', onTap: self.onLevelUp }} />
          <Step
            node={self.starring}
            x={164}
            top="已满星"
            button={{ name: 'btnStaUp', text: '升星', tone: 'jade', onTap: self.onStarUp }}
          />
        </node>
      </BigPage>
    </node>
  ),
  { defultTitle: '奇门遁甲' },
);
