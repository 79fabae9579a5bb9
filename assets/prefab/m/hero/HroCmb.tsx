import { art, Btn, Card, DialogPage, Picture, Plate, Rich, Row, Text, tappable, view } from '#kit';
import { Attrs } from '#prefab/com/growth';
import { AtTop, ButtonBadge } from '#prefab/m/grade/marks';
import { HroCmb } from '#s/m/hero/v/bond/HroCmb';

export default view(HroCmb, (self) => (
  <DialogPage name="HroCmb" size={[660, 880]} gap={10}>
    <Picture src="i/com/top/storm" size={[600, 240]}>
      <sprite src={art('rays')} size={[220, 200]} color="#ffe6a0" y={10} />
      <sprite src={art('cell-5')} size={[116, 116]} y={28}>
        <sprite name="skillNode" ref={self.skillNode} size={[98, 98]} />
        <Text name="lv" ref={self.lv} role="count" align="right" x={52} y={-40} />
      </sprite>
      <Plate solid size={[220, 48]} y={-66}>
        <Text name="skillNameNode" ref={self.skillNameNode} role="title" fontSize={32} />
      </Plate>
      <Btn name="btnShowMC" form="s" tone="jade" text="预览" x={222} y={-66} onTap={self.onPreview} />
    </Picture>
    <Card size={[600, 236]}>
      <Rich name="skillDesc" ref={self.skillDesc} align="left" width={560} lineHeight={34} x={-280} />
    </Card>
    <Row name="addAtrr" height={128}>
      <Attrs name="NodeL" ref={self.NodeL} columns={1} width={264} />
      <sprite name="Node" node={self.arrow} src={art('arrow')} />
      <Attrs name="NodeR" ref={self.NodeR} columns={1} width={264} />
    </Row>
    <node size={[600, 180]}>
      <Row height={44} gap={20} y={62}>
        <Row name="skillUpDesc" node={self.skillUpDesc} height={44} gap={6}>
          <Text text="消耗" />
          <sprite name="SpriteProp" ref={self.SpriteProp} size={[34, 34]} />
          <Text name="LabelProp" ref={self.LabelProp} role="number" fontSize={23} />
        </Row>
        {tappable(
          <node name="needLinkDesc" node={self.needLinkDesc} size={[110, 48]}>
            <Text role="name" fontSize={22} text="获取途径" />
            <sprite src={art('white')} color="#17741a" size={[88, 2]} y={-15} />
          </node>,
          { onTap: self.onSources },
        )}
      </Row>
      <Btn name="btnUp" node={self.btnUp} form="l" text="升级" y={-4} onTap={self.onUp}>
        <ButtonBadge on={236} />
      </Btn>
      <Btn name="btnActive" node={self.btnActive} form="l" text="激活" y={-4} onTap={self.onUp} />
      <Rich name="tips" ref={self.tips} fontSize={20} y={-68} />
      <AtTop node={self.full} />
    </node>
  </DialogPage>
));
