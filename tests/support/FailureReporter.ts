/*
 * Gathers the failures of a run into one flat list for `tellFailures`. Failed tests, errors of
 * suites and files, and files that never ended come from the modules; errors outside of any test
 * are added, with their file where it is known.
 */
import type { Reporter, SerializedError, TestModule } from 'vitest/node';
import { type Failure, firstLine, tellFailures } from '../../tools/lib/failures';

/** Tells `npm test` which tests failed, and with which error. */
export class FailureReporter implements Reporter {
  onTestRunEnd(modules: readonly TestModule[], unhandled: readonly SerializedError[]): void {
    const loose = unhandled.map((error) => {
      const module = modules.find(({ moduleId }) => moduleId === error.VITEST_TEST_PATH);
      return { file: module?.relativeModuleId, what: `outside of any test: ${firstLine(error.message)}` };
    });
    // Each process that ends early leaves one file unfinished, and an error that names none.
    const nameless = loose.filter(({ file }) => !file).slice(modules.filter(isUnfinished).length);
    // An unfinished file is already told of by `failuresOf`, so as many nameless errors are
    // dropped: with two such files and three nameless errors, one is left.
    tellFailures([...modules.flatMap(failuresOf), ...loose.filter(({ file }) => file), ...nameless]);
  }
}

function failuresOf(module: TestModule): Failure[] {
  const { relativeModuleId: file, children } = module;
  // Empty parts fall out before joining, so an error of the file itself reads "file > message"
  // with no gap for a name.
  const tell = (name: string, errors: readonly { message: string }[] = []) => ({
    file,
    what: [file, name, firstLine(errors[0]?.message)].filter(Boolean).join(' > '),
  });
  const failures = [...children.allTests('failed')].map((test) => tell(test.fullName, test.result().errors));
  // The module is looked at along with its suites, since an error while the file loads belongs to
  // no suite within it.
  for (const suite of [module, ...children.allSuites()]) {
    const errors = suite.errors();
    if (errors.length > 0) failures.push(tell(suite.type === 'suite' ? suite.fullName : '', errors));
  }
  if (isUnfinished(module)) failures.push(tell('', [{ message: 'it never ended' }]));
  return failures;
}

function isUnfinished(module: TestModule): boolean {
  return ['queued', 'pending'].includes(module.state());
}
