/*
 * Announces a dragon soul's new level on a sheet under a banner: the old and new level, the
 * attribute lines and the skill text. DrgTUp fills them through refs, and each attribute line has
 * its own controller.
 */
import { art, Btn, Column, Heading, Rich, Row, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Banner, Hanging, Rays, Sheet, TapVeil, TITLE_Y } from '#prefab/com/batRst/parts';
import { DrgTUp } from '#s/m/dragon/v/raise/DrgTUp';
import Line from './com/DrgTUI';

/**
 * The veil and the confirm button share one handler, so both ways out behave alike. A single Line
 * stands in add_Attr without a ref; the controller gets the column around it.
 */
export default view(DrgTUp, (self) => (
  <node name="DrgTUp">
    <TapVeil onTap={self.colse} />
    <node name="panel" y={70}>
      <Rays />
      <Hanging>
        <Sheet>
          <ItemCell name="SpriteIcon" ref={self.SpriteIcon} named side={104} />
          <Row gap={24} height={40}>
            <Text name="lab_curLv" ref={self.lab_curLv} role="heading" fontSize={36} />
            <sprite src={art('arrow')} />
            <Text name="lab_netLv" ref={self.lab_netLv} role="heading" fontSize={36} color="#12a710" />
          </Row>
          <Column name="add_Attr" node={self.add_Attr} gap={6}>
            {Line}
          </Column>
          <Heading text="龙魂技能" line={180} />
          <Rich name="skillDesc" ref={self.skillDesc} width={560} />
          <Btn name="btnSure" text="确定" onTap={self.colse} />
        </Sheet>
      </Hanging>
      <Banner text="升级成功" y={TITLE_Y} />
    </node>
  </node>
));
