import { art, Card, Heading, Picture, Plate, Rich, Row, Scroll, Text, tappable, view } from '#kit';
import { Attrs } from '#prefab/com/growth';
import { Popup } from '#prefab/com/popup';
import PetHead from '#prefab/m/com/PetHed';
import { PTotem } from '#s/m/player/info/v/pets/PTotem';

const WIDTH = 590;

export default view(PTotem, (self) => (
  <Popup self={self} name="PTotem" size={[650, 1040]} title="图腾" gap={8}>
    <Scroll horizontal centred name="totems" content={self.tabs} size={[600, 52]}>
      {tappable(
        <sprite src={art('button-paper-s-up')} size={[140, 46]}>
          <sprite name="on" src={art('button-amber-s-up')} size={[140, 46]} />
          <Text role="heading" fontSize={26} />
        </sprite>,
      )}
    </Scroll>
    <Picture src="i/m/pet/totem_top" size={[WIDTH, 500]}>
      <node y={-20} scale={0.85}>
        <sprite name="figure" node={self.figure} />
      </node>
      <Plate solid size={[240, 40]} y={216}>
        <Text ref={self.totemName} role="light" fontSize={24} />
      </Plate>
      <Row name="seats" node={self.seats} height={110} y={-196} gap={0}>
        {PetHead}
      </Row>
    </Picture>
    <Attrs ref={self.attrs} width={WIDTH} />
    <Heading text="图腾之力" />
    <Card deep size={[WIDTH, 250]}>
      <Scroll size={[WIDTH - 30, 230]}>
        <Rich ref={self.powers} width={WIDTH - 30} align="left" fontSize={20} lineHeight={30} />
      </Scroll>
    </Card>
  </Popup>
));
