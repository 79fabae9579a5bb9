import type { Work } from '#look/make/Work';
import type { Output } from '#look/workshop/index';

/** For a skeleton that is fetched from the resource host, where its data lie in a plain ".json". */
export const remote = (work: Work): Work => ({
  args: work.args,
  async make(path, ...args) {
    const files = await Promise.all((await work.make(path, ...args)) as Output[]);
    return files.flat().map(({ file, data }) => ({ file: file.replace('.skeleton', ''), data }));
  },
});
