import type { NodeProps, Settings } from '#engine/markup';
import { art, Btn, Plate, place, Rich, Text, view } from '#kit';
import { WarBO } from '#s/m/com/v/ladder/WarBO';

const FIGURE_SCALE = 0.9;

type PlaceProps = NodeProps & Pick<Settings<WarBO>, 'ref'> & { text: string; kind: number; position?: number };

/** A place on the ladder's line-up stage. It stands on its origin. */
export function WarPlace({ ref, text, kind, position = 0, ...props }: PlaceProps) {
  const element = view(
    WarBO,
    (self) => (
      <node size={[150, 150]}>
        <sprite src={art('dais')} size={[144, 42]} y={-4} />
        <node name="aniNd" node={self.aniNd} scale={FIGURE_SCALE} />
        <node name="pair" scale={FIGURE_SCALE}>
          <node name="aniNd_Girl" node={self.aniNd_Girl} />
          <node name="aniNd_Boy" node={self.aniNd_Boy} />
        </node>
        <sprite name="n_Head" ref={self.n_Head} size={[90, 90]} y={52} active={false} />
        <sprite name="lodImg" node={self.lodImg} src={art('arrow-down')} size={[36, 36]} y={36} active={false} />
        <sprite name="lockIg" node={self.lockIg} src={art('lock')} y={26} active={false} />
        <Rich
          name="desc"
          ref={self.desc}
          role="light"
          fontSize={18}
          lineHeight={21}
          width={150}
          y={78}
          active={false}
        />
        <Plate name="caption" node={self.caption} size={[80, 28]} y={-28}>
          <Text role="light" fontSize={18} text={text} />
        </Plate>
        <Btn
          name="btnBat"
          node={self.btnBat}
          form="s"
          width={104}
          text="上阵"
          onTap={self.deploy}
          y={-30}
          active={false}
        >
          <sprite node={self.redDeploy} src={art('badge')} scale={0.8} x={46} y={16} />
        </Btn>
        <Btn
          name="btnChg"
          node={self.btnChg}
          form="s"
          tone="jade"
          width={104}
          text="替换"
          onTap={self.change}
          y={-30}
          active={false}
        >
          <sprite node={self.redChange} src={art('badge')} scale={0.8} x={46} y={16} />
        </Btn>
        <Btn
          name="btnDwn"
          node={self.btnDwn}
          form="s"
          tone="paper"
          width={104}
          text="下阵"
          onTap={self.withdraw}
          y={-30}
          active={false}
        />
      </node>
    ),
    { ref, UnitType: kind, PosIdx: position },
  );
  return place(element, props);
}
