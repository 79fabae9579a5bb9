import type { Samples } from '#m/ui/samples';
import { TaskQueue } from '#m/uts/TaskQueue';
import { Score } from './v/Score';

export default {
  Score: { query: { veteran: 1 }, open: () => Score.Show() },
  'Score-form': {
    query: { veteran: 1 },
    open: () => {
      Score.Show();
      TaskQueue.I.setTimeout(() => Score.I?.write(), 1000);
    },
  },
} satisfies Samples;
