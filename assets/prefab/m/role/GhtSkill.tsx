import { art, Btn, Card, COLOR, Column, DialogPage, Grid, Picture, place, Rich, Row, Text, tappable, view } from '#kit';
import { Cost } from '#prefab/com/growth';
import SkillSlot from '#prefab/m/grade/com/DeSkIt';
import { AtTop, ButtonBadge } from '#prefab/m/grade/marks';
import { GhtSkill } from '#s/m/role/ghost/v/skins/GhtSkill';

export default view(GhtSkill, (self) => (
  <DialogPage name="GhtSkill" size={[650, 905]} gap={10}>
    <Picture src="i/com/top/heaven" size={[590, 150]}>
      <Row name="skills" gap={30}>
        {[0, 1, 2, 3].map((at) =>
          tappable(
            <node name={`skill${at}`} node={self.btn_skills[at]} size={[108, 108]}>
              <sprite name="chosen" node={self.node_selected[at]} src={art('cell-chosen')} size={[116, 116]} />
              {place(SkillSlot, { scale: 1.14 })}
            </node>,
            { onTap: self.onClickSkill },
          ),
        )}
      </Row>
    </Picture>
    <Card size={[590, 270]}>
      <Column size={[560, 254]} justify="center" gap={10}>
        <Text name="txtName" ref={self.txtName} role="name" fontSize={30} />
        <Rich name="txtNameDesc" ref={self.txtNameDesc} width={550} fontSize={20} />
        <Text ref={self.txtCurrEffectTitle} role="heading" fontSize={24} />
        <Rich name="txtCurrEffect" ref={self.txtCurrEffect} width={550} />
        <Column name="next" node={self.nextBlock} width={550} gap={10}>
          <Text ref={self.txtNextEffectTitle} role="heading" fontSize={24} />
          <Rich name="txtNextEffect" ref={self.txtNextEffect} width={550} />
        </Column>
      </Column>
    </Card>
    <Card deep size={[590, 196]}>
      <Grid name="steps" node={self.steps} width={572} gap={4}>
        <node name="step" size={[284, 88]}>
          <sprite name="icon" size={[58, 58]} x={-108} y={10} />
          <Text name="Label" fontSize={18} x={-108} y={-30} />
          <Rich name="text" align="left" fontSize={19} width={214} x={-72} />
        </node>
      </Grid>
    </Card>
    <Column name="foot" size={[590, 170]} justify="center" gap={6}>
      <Cost ref={self.cost} />
      <Btn name="actNd" node={self.actNd} form="l" onTap={self.onLevelUp}>
        <ButtonBadge on={236} />
      </Btn>
      <Btn name="btnUp" node={self.btn_ShengJie} form="l" text="升级" onTap={self.onLevelUp}>
        <ButtonBadge on={236} />
      </Btn>
      <AtTop node={self.nodeMax} />
      <Text name="richTips" ref={self.richTips} />
      <Text name="skinTip" ref={self.skinTip} fontSize={20} color={COLOR.red} />
    </Column>
  </DialogPage>
));
