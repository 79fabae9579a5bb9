import type { Settings } from '#engine/markup';
import { art, Card, DialogPage, Heading, Plate, Rich, Row, Text, view } from '#kit';
import { PCmSkl } from '#s/m/player/info/v/zorvan/PCmSkl';
import { PGhSkI } from '#s/m/player/info/v/zorvan/PGhSkI';

function Skill({ ref }: Pick<Settings<PGhSkI>, 'ref'>) {
  return view(
    PGhSkI,
    (self) => (
      <sprite name="PGhSkI" ref={self.skBg} src={art('cell-5')} size={[100, 100]} active={false}>
        <sprite ref={self.iconBg} size={[84, 84]} />
        <Plate solid node={self.levlNd} size={[36, 28]} x={32} y={-36}>
          <Text ref={self.levlLb} role="count" />
        </Plate>
      </sprite>
    ),
    { ref },
  );
}

export default view(PCmSkl, (self) => (
  <DialogPage name="PCmSkl" size={[650, 560]} gap={10}>
    <Row height={104} gap={24}>
      {[0, 1, 2, 3].map((at) => (
        <Skill ref={self.btn_skills[at]} />
      ))}
    </Row>
    <Card size={[590, 160]}>
      <Text name="txtName" ref={self.txtName} role="name" fontSize={28} y={48} />
      <Rich name="txtNameDesc" ref={self.txtNameDesc} width={550} y={-20} />
    </Card>
    <Heading text="激活效果" line={180} label={{ ref: self.txtCurrEffectTitle }} />
    <Card deep size={[590, 84]}>
      <Rich name="txtCurrEffect" ref={self.txtCurrEffect} width={550} />
    </Card>
    <Rich name="txtLimit" ref={self.txtLimit} />
  </DialogPage>
));
