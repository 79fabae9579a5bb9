// Loads the scripts that the page lists, each of which needs the one before it. They hold all later error handling.
(() => {
  const trouble = document.getElementById('trouble');
  trouble.hidden = true;
  trouble.className = '';

  function load(scripts, failures) {
    if (scripts.length === 0) return;
    const script = document.createElement('script');
    script.src = scripts[0];
    script.onload = () => load(scripts.slice(1), 0);
    script.onerror = () => {
      script.remove();
      if (failures < 3) setTimeout(() => load(scripts, failures + 1), 500 * 2 ** failures);
      else trouble.hidden = false;
    };
    document.body.append(script);
  }

  const listed = document.querySelectorAll('link[as=script]:not(.engine)');
  load(
    [...listed].map((link) => link.href),
    0,
  );
})();
