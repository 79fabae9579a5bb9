import { art, Btn, Picture, Plate, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { Head } from '#prefab/com/widgets';
import { TTiEndRnk } from '#s/m/newAct/crosTTi/v/TTiEndRnk';

const PLACES = [
  { x: 0, y: 20 },
  { x: -186, y: -40 },
  { x: 186, y: -40 },
];

export default view(TTiEndRnk, (self) => (
  <Popup self={self} name="TTiEndRnk" size={[630, 640]} title="赛季结束">
    <Picture src="i/com/vista/festival" size={[572, 440]}>
      <sprite src="i/m/newAct/crosTTi/top3" y={166} />
      {PLACES.map((place, at) => (
        <node name={`place${at + 1}`} {...place}>
          <sprite src={art('dais')} scale={0.42} y={-66} />
          <Head ref={self.n_head[at]} side={at ? 100 : 122} />
          <sprite src={`i/com/g/paiming${at + 1}`} size={[50, 50]} x={-56} y={44} />
          <Plate solid size={[182, 38]} y={-104}>
            <Text ref={self.lbl_name[at]} role="light" fontSize={19} size={[166, 28]} text="虚位以待" />
          </Plate>
        </node>
      ))}
    </Picture>
    <Btn name="sp_User" form="l" text="前往观礼" onTap={self.goto} />
  </Popup>
));
