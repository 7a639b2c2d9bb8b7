/**
 * Builds the HTML page in which reCAPTCHA runs, by putting each value in place of the `{{name}}`
 * that matches its field, so fields and placeholders must be spelled alike. The page looks for the
 * service once a second, renders the widget, sets `window.rnRecaptcha` and only then posts `load`.
 * After that it waits for the challenge's frame and reports `open` when the opacity becomes 1 and
 * `close` when it becomes 0.
 */
export interface TemplateValues {
  /**
   * The page appends `?hl=` to it, so it must not bring a query string of its own.
   */
  scriptUrl: string;
  siteKey: string;
  /**
   * With 'invisible' nothing happens until `execute` is called from outside.
   */
  size: 'invisible' | 'compact' | 'normal';
  theme: 'light' | 'dark';
  /**
   * Used twice: as the language of the page and as that of the service.
   */
  lang: string;
}

/** The service shows and hides its challenge by the opacity of an element two levels above its frame. */
const template = `<!doctype html>
<html lang="{{lang}}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title></title>
<script src="{{scriptUrl}}?hl={{lang}}" async defer></script>
<style>html, body, .container { width: 100%; height: 100%; margin: 0; background: transparent }
.container { display: flex; align-items: center }</style>
</head>
<body>
<div class="container"><span id="recaptcha-container"></span></div>
<script>
const post = (name) => (...values) => window.ReactNativeWebView.postMessage(JSON.stringify({ [name]: values }));
const once = (look, then) => {
  const found = look();
  if (found) then(found);
  else setTimeout(once, 1000, look, then);
};

function watch(frame) {
  const { style } = frame.parentNode.parentNode;
  let last = Number(style.opacity);
  new MutationObserver(() => {
    const now = Number(style.opacity);
    if (now !== last && now === 1) post('open')();
    if (now !== last && now === 0) post('close')();
    last = now;
  }).observe(frame.parentNode.parentNode, { attributeFilter: ['style'] });
}

once(() => window.grecaptcha?.render, () => {
  const widget = grecaptcha.render('recaptcha-container', {
    sitekey: '{{siteKey}}', size: '{{size}}', theme: '{{theme}}',
    callback: post('verify'), 'expired-callback': post('expire'), 'error-callback': post('error'),
  });
  window.rnRecaptcha = { execute: () => grecaptcha.execute(widget), reset: () => grecaptcha.reset(widget) };
  post('load')();
  once(() => document.querySelector('iframe[src*="/recaptcha/api2/bframe"]'), watch);
});
</script>
</body>
</html>`;

/** The values come from the configuration, never from a customer. */
export const getTemplate = (values: TemplateValues): string =>
  template.replace(/{{(\w+)}}/g, (_, name: keyof TemplateValues) => values[name]);
