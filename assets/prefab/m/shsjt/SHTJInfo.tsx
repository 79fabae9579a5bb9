import type { Label } from '#engine';
import type { NodeProps, Settings } from '#engine/markup';
import { art, Btn, Card, COLOR, Column, Heading, Rich, RoundBtn, Row, Text, view } from '#kit';
import { Attrs } from '#prefab/com/growth';
import { Popup } from '#prefab/com/popup';
import { FullMark } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { SHTJInfo } from '#s/m/shsjt/v/SHTJInfo';

type LabelRef = Settings<Label>['ref'];

function Step({
  level,
  head,
  title,
  ...props
}: NodeProps & { level: LabelRef; head: NodeProps['node']; title: LabelRef }) {
  return (
    <node size={[190, 180]} {...props}>
      <Text ref={level} role="number" fontSize={26} color={COLOR.green} y={72} />
      <sprite src={art('cell-0')} size={[104, 104]} />
      <node name="head" node={head} />
      <Text ref={title} role="heading" size={[190, 34]} y={-72} />
    </node>
  );
}

export default view(SHTJInfo, (self) => (
  <Popup self={self} name="SHTJInfo" size={[650, 790]} title="图鉴激活" label={{ ref: self.titleLab }} gap={8}>
    <Power ref={self.fvBox} />
    <Card deep size={[590, 200]}>
      <Row gap={20}>
        <Step level={self.currLvLab} head={self.currHeadBox} title={self.currNameLab} />
        <sprite node={self.arrowNd} src={art('arrow')} />
        <Step node={self.nextNd} level={self.nextLvLab} head={self.nextHeadBox} title={self.nextNameLab} />
      </Row>
    </Card>
    <Heading text="图鉴属性" line={180} />
    <Attrs ref={self.protoBox} width={590} />
    <Column name="bonus" node={self.bonusNd} height={92} gap={0}>
      <Heading text="属性加成" line={180} />
      <Row height={56}>
        <Rich name="addAttrRT" ref={self.addAttrRT} />
        <sprite node={self.addAttrArrow} src={art('arrow-up')} size={[22, 26]} />
        <Rich name="nextAddAttrRT" ref={self.nextAddAttrRT} />
        <RoundBtn kind="help" name="addAttrTip" onTap={self.explainBonus} />
      </Row>
    </Column>
    <Column height={172} gap={12} justify="center">
      <Rich name="actTxtRT" ref={self.actTxtRT} />
      <Rich name="upTxtRT" ref={self.upTxtRT} />
      <Rich name="upTipRT" ref={self.upTipRT} role="caption" fontSize={20} />
      <Btn name="actBtn" node={self.actBtn} form="l" text="激活" onTap={self.activate} />
      <Btn name="upBtn" node={self.upBtn} form="l" text="升级" onTap={self.raise} />
      <Btn name="getPointBtn" node={self.getPointBtn} form="l" tone="jade" text="获取点数" onTap={self.getPoints} />
      <FullMark node={self.hadMaxLv} text="已满级" />
    </Column>
  </Popup>
));
