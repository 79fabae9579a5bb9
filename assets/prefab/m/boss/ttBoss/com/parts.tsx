import type { Toggle } from '#engine';
import type { Settings } from '#engine/markup';
import { Tabs } from '#kit';
import { SKY_STAGES } from '#s/m/boss/ttBoss/ids';

const NAMES = Object.values(SKY_STAGES).map((stage) => stage?.name ?? '');

interface StageTabsProps extends Pick<Parameters<typeof Tabs>[0], 'onChange' | 'tabWidth'> {
  refOf(index: number): Settings<Toggle>['ref'];
}

export function StageTabs({ refOf, ...props }: StageTabsProps) {
  return <Tabs name="stages" texts={NAMES} height={56} refs={NAMES.map((_, index) => refOf(index))} {...props} />;
}
