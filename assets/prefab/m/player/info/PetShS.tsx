import { Card, DialogPage, Line, Picture, place, Rich, Row, Text, tappable, view } from '#kit';
import { SkillCell } from '#prefab/com/growth';
import { SkinList, SkinName, Stand } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import FairySkill from '#prefab/m/fairy/com/FSkItm';
import BoySkill from '#prefab/m/fayBoy/com/FyBySk';
import StarSkill from '#prefab/m/grade/com/DSnSkI';
import { PetShS } from '#s/m/player/info/v/skins/PetShS';
import { Tag, TransformSkill, WarGodSkills } from '../com/pageParts';

export default view(PetShS, (self) => (
  <DialogPage name="PetShS" size={[700, 930]} gap={8}>
    <Picture ref={self.backdrop} size={[640, 470]}>
      <Stand y={-116}>
        <node name="gradEfNd" node={self.gradEfNd} />
        <node name="nde_liHui" node={self.nde_liHui} />
      </Stand>
      <SkinName ref={self.nameNd} y={194} />
      <Power ref={self.nde_fgtV} y={-194} />
      <Tag name="notOwned" node={self.notOwned} text="未激活" x={250} y={-194} />
    </Picture>
    <SkinList ref={self.m_scroll_li} scale={0.98} />
    <Card size={[640, 212]}>
      <Rich name="lblAtt" ref={self.lblAtt} fontSize={21} width={610} y={68} />
      <Line width={600} y={32} />
      <node name="skilNd" node={self.skilNd} y={-36}>
        <Row name="stars" gap={20}>
          {StarSkill}
        </Row>
        <Row name="fairy" gap={12}>
          <node size={[112, 124]}>{place(FairySkill, { y: 13, scale: 0.92 })}</node>
        </Row>
        <Row name="boy" gap={2}>
          {BoySkill}
        </Row>
        <WarGodSkills name="warGod" />
        <Row name="companion" gap={14}>
          {tappable(<SkillCell side={82} named />)}
        </Row>
        {tappable(
          <node name="YJNd" node={self.YJNd} size={[112, 120]}>
            <SkillCell side={88} named />
            <Tag name="mark" text="甲" x={-30} y={46} />
          </node>,
        )}
        <Text name="none" role="caption" fontSize={20} text="该外观没有专属技能" />
      </node>
      <TransformSkill name="BtnSkillLeft" node={self.BtnSkillLeft} x={-252} y={-36} />
      <TransformSkill name="BtnSkillRight" node={self.BtnSkillRight} x={252} y={-36} />
    </Card>
  </DialogPage>
));
