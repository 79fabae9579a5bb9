import { art, Bar, Column, Heading, Row, Strip, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { PetPTp } from '#s/m/player/info/v/pets/PetPTp';

export default view(PetPTp, (self) => (
  <Popup self={self} name="PetPTp" size={[600, 470]} title="宠物属性" label={{ ref: self.titles[0] }}>
    <Heading text="宠物基础属性" line={150} label={{ ref: self.titles[1] }} />
    <Row height={44}>
      {['攻击', '防御', '生命'].map((text, at) => (
        <Strip size={[174, 44]}>
          <Text text={text} align="left" x={-76} />
          <Text ref={self.values[at]} role="number" size={[100, 30]} align="left" x={-22} />
        </Strip>
      ))}
    </Row>
    <Column name="nod2" node={self.nod2} width={540} gap={12}>
      <Heading text="宠物资质" line={170} label={{ ref: self.titles[2] }} />
      {['攻击资质', '防御资质', '生命资质', '成长'].map((text, at) => (
        <node size={[540, 40]}>
          <Text text={text} align="left" x={-260} />
          <Bar
            ref={self.bars[at]}
            label={{ ref: self.barTexts[at] }}
            size={[360, 28]}
            x={26}
            tone={at === 3 ? 'amber' : 'jade'}
          />
          <sprite name="full" node={self.fullMarks[at]} src={art('tag')} size={[44, 28]} x={240}>
            <Text role="count" fontSize={18} text="满" />
          </sprite>
        </node>
      ))}
    </Column>
  </Popup>
));
