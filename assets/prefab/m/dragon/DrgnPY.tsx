/*
 * Builds the page for raising a dragon with experience items and advancing it to the next rank.
 * The shared stage shows the dragon with links to skins and a preview; beneath it are the skills,
 * the attributes and the raising area. That area has three faces, for feeding, advancing and the
 * top rank, and DrgnPY gets the node of each to switch between them. The stage is driven by its
 * own controller, so DrgnPY holds no ref to it here.
 */
import { BigPage, Btn, Card, Column, Heading, Row, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { ExpItems } from '#prefab/com/expStrip';
import { Attrs, Cost } from '#prefab/com/growth';
import { StageBtn } from '#prefab/com/skinParts';
import { SmoothBar } from '#prefab/com/widgets';
import Skill from '#prefab/m/fairy/com/FSkItm';
import { AtTop } from '#prefab/m/grade/marks';
import { Dot } from '#prefab/m/redDot/RedDot';
import { DRAGON_RULES } from '#s/m/dragon/ids';
import { DrgnPY } from '#s/m/dragon/v/DrgnPY';
import { RId } from '#s/m/redDot/RId';
import { MarkedBtn, Stage } from './parts';

/**
 * btnHuanHua and btnCancel occupy the same spot, so no more than one of them may be visible at a
 * time. The raising column has a fixed height of 270 and centres its content, which keeps the page
 * steady when its faces change; noFull2 starts hidden and noFull does not. The bar's built-in
 * label is off because upText is drawn over it instead.
 */
export default view(DrgnPY, (self) => (
  <BigPage name="DrgnPY" grows="picture">
    <Stage src="i/m/dragon/sky" height={456} figure={{ y: -140, scale: 1.1 }} rules={DRAGON_RULES.cultivation}>
      <StageBtn name="skin" src="i/m/hero/btn_skin" text="皮肤" onTap={self.onSkins} x={272} pin={{ top: 72 }}>
        <Dot id={RId.Red_SL_Skin} x={30} y={38} />
      </StageBtn>
      <StageBtn
        name="showFight"
        src="i/m/dragon/btn_preview"
        text="预览"
        onTap={self.onPreview}
        x={272}
        pin={{ top: 180 }}
      />
      <Btn
        name="btnHuanHua"
        node={self.btnHuanHua}
        form="s"
        tone="jade"
        text="幻化"
        onTap={self.onWear}
        x={250}
        pin={{ bottom: 16 }}
      />
      <Btn
        name="btnCancel"
        node={self.btnCancel}
        form="s"
        tone="paper"
        text="取消幻化"
        onTap={self.onTakeOff}
        x={250}
        pin={{ bottom: 16 }}
      />
    </Stage>
    <Card height={112}>
      <Text role="heading" text={'技\n能'} x={-286} />
      <Row name="skillContent" node={self.skillContent} gap={30}>
        {Skill}
      </Row>
    </Card>
    <Heading label={{ ref: self.attrTitle }} />
    <Attrs ref={self.skillAttrs} />
    <Column name="raising" size={[652, 270]} gap={12} justify="center">
      <Row name="progress" node={self.progress} height={32} gap={14}>
        <Text name="level" ref={self.level} role="number" fontSize={26} />
        <node size={[500, 28]}>
          <SmoothBar name="upBar" ref={self.upBar} size={[500, 28]} label={{ active: false }} />
          <Text name="lb" ref={self.upText} role="count" />
        </node>
      </Row>
      <Column name="noFull" node={self.noFull} gap={12}>
        <ExpItems ref={self.upNeed} />
        <Row gap={40}>
          <Btn name="btnUse" form="l" tone="jade" text="使用" onTap={self.onUse} />
          <MarkedBtn name="btnUseOneKey" node={self.btnUseOneKey} text="一键使用" onTap={self.onOneKey} />
        </Row>
      </Column>
      <Column name="noFull2" node={self.noFull2} gap={6} active={false}>
        <Row height={46} gap={14}>
          <Text name="upDesc" ref={self.upDesc} />
          <Btn name="labelGo" node={self.labelGo} form="s" tone="jade" text="前往" onTap={self.onGo} />
        </Row>
        <Row gap={14}>
          <ItemCell name="NodeProp" ref={self.NodeProp} side={80} />
          <Cost ref={self.cost} />
        </Row>
        <MarkedBtn name="btnUpGrade" node={self.btnUpGrade} text="进阶" onTap={self.onAdvance} />
      </Column>
      <AtTop node={self.full} text="已满阶" />
    </Column>
  </BigPage>
));
