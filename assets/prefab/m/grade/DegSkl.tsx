import {
  art,
  Btn,
  Card,
  COLOR,
  Column,
  DialogPage,
  Heading,
  Picture,
  place,
  Rich,
  Row,
  Text,
  tappable,
  view,
} from '#kit';
import { Cost } from '#prefab/com/growth';
import { DegSkl } from '#s/m/grade/v/skills/DegSkl';
import SkillSlot from './com/DeSkIt';
import { AtTop, ButtonBadge } from './marks';

export default view(DegSkl, (self) => (
  <DialogPage name="DegSkl" size={[650, 772]}>
    <Picture src="i/com/top/moon" size={[590, 170]}>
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
    <Card size={[590, 340]}>
      <Column name="effects" size={[550, 320]} justify="center" gap={12}>
        <Text name="txtName" ref={self.txtName} role="name" fontSize={30} />
        <Rich name="txtNameDesc" ref={self.txtNameDesc} width={540} fontSize={20} />
        <Heading line={160} label={{ ref: self.txtCurrEffectTitle }} />
        <Rich name="txtCurrEffect" ref={self.txtCurrEffect} width={540} fontSize={23} />
        <Column name="next" node={self.nextBlock} width={550} gap={12}>
          <Heading line={160} label={{ ref: self.txtNextEffectTitle }} />
          <Rich name="txtNextEffect" ref={self.txtNextEffect} width={540} fontSize={23} />
        </Column>
      </Column>
    </Card>
    <Column name="foot" size={[590, 140]} justify="center">
      <Cost ref={self.cost} />
      <Btn name="actNd" node={self.actNd} form="l" onTap={self.onLevelUp}>
        <ButtonBadge on={236} />
      </Btn>
      <Btn name="btnUp" node={self.btn_ShengJie} form="l" text="升级" onTap={self.onLevelUp}>
        <ButtonBadge on={236} />
      </Btn>
      <AtTop node={self.nodeMax} />
      <Text name="richTips" ref={self.richTips} color={COLOR.red} />
    </Column>
  </DialogPage>
));
