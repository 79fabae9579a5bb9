import { ArrowBtn, art, Card, COLOR, DialogPage, Heading, place, Row, Scroll, Text, view } from '#kit';
import { FamPgl } from '#s/m/sect/fam/v/FamPgl';
import Grade from './com/FamSkil';
import { Grades } from './com/famParts';

export default view(FamPgl, (self) => (
  <DialogPage name="FamPgl" size={[650, 780]}>
    <Row gap={12}>
      <Card name="n_left" size={[256, 240]}>
        <Text ref={self.l_left} role="heading" fontFamily="serif" y={86} />
        <Text ref={self.nl_Attr} align="left" lineHeight={38} x={-84} y={-24} />
      </Card>
      <sprite node={self.arrow} src={art('arrow')} />
      <Card name="n_right" node={self.n_right} size={[256, 240]}>
        <Text ref={self.l_right} role="heading" fontFamily="serif" color={COLOR.greenInk} y={86} />
        <Text ref={self.nr_Attr} color={COLOR.greenInk} align="left" lineHeight={38} x={-84} y={-24} />
      </Card>
    </Row>
    <Heading text="家族技能" />
    <Card deep size={[590, 160]}>
      <Grades node={self.nF_Skill} />
    </Card>
    <Heading text="家族光环" />
    <Card deep size={[590, 160]}>
      <Scroll horizontal ref={self.Scr_list} content={self.nF_Halo} size={[496, 140]} gap={14}>
        {place(Grade, { active: false })}
      </Scroll>
      <ArrowBtn name="btn_L" node={self.btn_L} to="left" onTap={self.toLeft} x={-272} active={false} />
      <ArrowBtn name="btn_R" node={self.btn_R} to="right" onTap={self.toRight} x={272} />
    </Card>
  </DialogPage>
));
