import { art, BigPage, Card, Scroll, Text, tappable, view } from '#kit';
import { WZTZ } from '#s/m/role/WZTZ/v/WZTZ';
import { SUIT_LIST } from './stage';

export default view(
  WZTZ,
  (self) => (
    <node name="WZTZ">
      {['suit', 'life', 'wing', 'forge'].map((name, tab) => (
        <node name={name} node={self.tabs[tab]} />
      ))}
      <BigPage name="suits" node={self.suitList}>
        <Scroll horizontal centred name="list" content={self.layContent} size={[652, SUIT_LIST]} gap={8} padding={0}>
          {tappable(
            <Card deep name="entry" size={[212, SUIT_LIST]}>
              <Card name="chosen" size={[212, SUIT_LIST]}>
                <sprite src={art('cell-chosen')} size={[216, SUIT_LIST + 4]} />
              </Card>
              <sprite name="icon" size={[66, 66]} x={-62} />
              <sprite name="lock" src={art('lock')} size={[24, 27]} x={-40} y={-20} />
              <Text name="Label" role="heading" size={[118, 36]} x={36} />
            </Card>,
          )}
        </Scroll>
      </BigPage>
    </node>
  ),
  { BtnStrs: '套装,命格,羽翼,打造' },
);
