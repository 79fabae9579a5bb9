/*
 * Shows the details of one medal: its picture in front of turning rays, four attribute lines and a
 * text that tells where it comes from. The popup's title label is bound as medalName, so the class
 * can replace the fixed title with the name of the medal.
 */
import { art, Column, Heading, Strip, Text, turning, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { HnTips } from '#s/m/medal/v/HnTips';

/**
 * Each key is also the file name of the icon under i/com/attr, and the order decides which value a
 * line shows, so neither can be changed alone.
 */
const LINES = Object.entries({ power: '战力', hp: '生命', atk: '攻击', def: '防御' });

/**
 * The first line binds to fightValue and the rest to amounts, shifted by one: hp at index 1 takes
 * amounts[0] and def at index 3 takes amounts[2].
 */
export default view(HnTips, (self) => (
  <Popup self={self} name="HnTips" size={[560, 440]} title="勋章" label={{ ref: self.medalName }}>
    <node size={[490, 230]}>
      <sprite src={art('rays')} size={[270, 270]} color="#ffc850" opacity={170} x={-132} with={[turning(30)]} />
      <sprite name="medal" ref={self.icon} size={[180, 180]} x={-132} />
      <Column width={240} x={122}>
        {LINES.map(([icon, text], index) => (
          <Strip size={[240, 42]}>
            <sprite src={`i/com/attr/${icon}`} x={-96} />
            <Text text={text} align="left" x={-76} />
            <Text ref={index ? self.amounts[index - 1] : self.fightValue} role="number" align="right" x={106} />
          </Strip>
        ))}
      </Column>
    </node>
    <Heading text="获取途径" line={150} />
    <Text name="LabelLink" ref={self.source} fontSize={24} />
  </Popup>
));
