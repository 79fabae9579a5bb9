const MOST_ENTRIES = 0x7fff;
const RECORD_BYTES = 2 + 4 + 4;

/** Writes texts, by entry name, in the format that `#page/container` reads. */
export function packContainer(entries: Record<string, string>): Buffer {
  const names = Object.keys(entries);
  if (names.length > MOST_ENTRIES) throw new Error(`a container holds at most ${MOST_ENTRIES} entries`);
  const unfit = names.find((name) => !/^[!-~]+$/.test(name) || name.split('.').length > 2);
  if (unfit) throw new Error(`"${unfit}" cannot name a container entry: ASCII and one dot only`);

  const contents = names.map((name) => Buffer.from(entries[name]));
  const directory = Buffer.alloc(names.reduce((size, name) => size + RECORD_BYTES + name.length, 2));
  let at = directory.writeInt16BE(names.length);
  let begin = directory.length;
  names.forEach((name, index) => {
    at = directory.writeInt16BE(name.length, at);
    at += directory.write(name, at, 'latin1');
    at = directory.writeUInt32BE(begin, at);
    at = directory.writeUInt32BE(contents[index].length, at);
    begin += contents[index].length;
  });
  return Buffer.concat([directory, ...contents]);
}
