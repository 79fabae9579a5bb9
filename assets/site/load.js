// Loads the scripts that the page lists, each of which needs the one before it. They hold all later error handling.
(() => {
  const trouble = document.getElementById('trouble');
  trouble.hidden = true;
  trouble.className = '';

  // What the last of them leaves on the page.
  const hasStarted = () => 'BlobPipe' in window;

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
      if (hasCome && !isBroken && (others.length > 0 || hasStarted())) {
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
