import { art, COLOR, Plate, Text, use, view } from '#kit';
import { LobUI } from '#s/m/main/LobUI';
import { LobyBa } from '#s/m/main/LobyBa';
import { Nearby } from '#s/m/main/Nearby';
import { Edge } from './parts';

const SHADE = { src: art('fade'), color: '#082632', opacity: 120, size: [960, 260] } as const;

const nearby = view(Nearby, (self) => (
  <node name="Nearby" with={[use(LobyBa)]}>
    <node name="holder" node={self.holder} x={260} y={-560} active={false} />
  </node>
));

export default view(LobUI, (self) => (
  <node name="LobUI" pin="screen">
    <sprite name="shade" {...SHADE} pin={{ top: 0 }} />
    <sprite
      name="bg0"
      node={self.bg0}
      src={art('white')}
      color={COLOR.veil}
      opacity={150}
      pin="screen"
      active={false}
    />
    <node name="UIDefault" node={self.UIDefault} />
    <node name="UIOther" node={self.UIOther} />
    <node name="UIDing" node={self.UIDing} active={false} />
    <node name="fight" node={self.fightHolder} />
    <node name="UI">
      <node name="AniPrkNode" y={120} />
      {nearby}
      <Edge side="bottom">
        <Plate name="cooldown" node={self.cooldown} size={[260, 40]} y={-130} active={false}>
          <Text ref={self.cooldownText} role="light" />
        </Plate>
      </Edge>
    </node>
  </node>
));
