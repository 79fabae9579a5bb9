import type { Bindings, Children } from '#engine/markup';
import { COLOR, Picture, Plate, Text } from '#kit';
import type { CmpBse } from '#m/ui/CmpBse';
import { Popup } from '#prefab/com/popup';

type Props = {
  self: Pick<Bindings<CmpBse>, 'colse'>;
  name: string;
  vista: string;
  title: string;
  /** Large, on the picture, with a smaller line below. */
  words: string;
  line: string;
  children?: Children;
  stays?: boolean;
};

/** A panel that comes with a turn of the season: a picture with large words, and its own pieces below. */
export function SeasonNotice({ self, name, vista, title, words, line, stays, children }: Props) {
  return (
    <Popup self={self} name={name} size={[650, 620]} title={title} gap={14} stays={stays}>
      <Picture src={`i/com/vista/${vista}`} size={[590, 290]}>
        <Text role="title" fontSize={60} text={words} y={20} />
        <Plate solid size={[420, 42]} y={-64}>
          <Text role="light" fontSize={22} color={COLOR.gold} text={line} />
        </Plate>
      </Picture>
      {children}
    </Popup>
  );
}
