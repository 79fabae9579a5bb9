// Loads the scripts that the page lists, each of which needs the one before it. They hold all later error handling.
(() => {
  const trouble = document.getElementById('trouble');
  trouble.hidden = true;
  trouble.className = '';

  // What the versioned ones leave on the page; an empty file is a whole script, too.
  const LEFT = { hashes: 'resHashMap', page: 'BlobPipe' };
  const hasRun = (address) => {
    const [, name] = /\/src\/([a-z]+)/.exec(address) ?? [];
    return !(name in LEFT) || LEFT[name] in window;
  };

  function load(scripts, failures) {
    if (scripts.length === 0) return;
    const [address, ...others] = scripts;
    const script = document.createElement('script');
    let isBroken = false;
    const notice = ({ error, filename }) => {
      isBroken ||= error instanceof SyntaxError && filename === address;
    };
    const end = (hasCome) => {
      removeEventListener('error', notice);
      if (hasCome && !isBroken && hasRun(address)) {
        load(others, 0);
        return;
      }
      script.remove();
      if (failures < 3) setTimeout(again, 500 * 2 ** failures);
      else trouble.hidden = false;
    };
    // The browser would keep half a file, or an error page in its place, for a year.
    const again = () =>
      fetch(address, { cache: 'reload' })
        .then((reply) => reply.arrayBuffer())
        .catch(() => {})
        .then(() => load(scripts, failures + 1));
    script.src = address;
    script.onload = () => end(true);
    script.onerror = () => end(false);
    addEventListener('error', notice);
    document.body.append(script);
  }

  const listed = document.querySelectorAll('link[as=script]:not(.engine)');
  load(
    [...listed].map((link) => link.href),
    0,
  );
})();
