import { art, Btn, Card, Cell, DialogPage, Picture, Plate, Rich, Text, view } from '#kit';
import { Attrs } from '#prefab/com/growth';
import { PHCbSk } from '#s/m/player/info/v/heroes/PHCbSk';

export default view(PHCbSk, (self) => (
  <DialogPage name="PHCbSk" size={[660, 720]} gap={10}>
    <Picture src="i/com/top/storm" size={[600, 240]}>
      <sprite src={art('rays')} size={[220, 200]} color="#ffe6a0" y={10} />
      <Cell quality={5} side={116} y={28}>
        <sprite name="skillNode" ref={self.skillNode} size={[98, 98]} />
        <Text name="lv" ref={self.lv} role="count" align="right" x={52} y={-40} />
      </Cell>
      <Btn name="btnShowMC" form="s" text="预览" x={222} y={-66} onTap={self.onPreview} />
      <Plate solid size={[220, 48]} y={-66}>
        <Text name="skillTitle" ref={self.skillTitle} role="title" fontSize={32} />
      </Plate>
    </Picture>
    <Card size={[600, 250]}>
      <Rich name="skillDesc" ref={self.skillDesc} align="left" width={560} lineHeight={34} x={-280} />
    </Card>
    <Attrs ref={self.addAtrr} width={600} />
  </DialogPage>
));
