import { AppConstants } from '../../../app/constants/AppConstants';

const { HPC_HTML_START, HPC_HTML_END } = AppConstants.FREEDOMPAY;

const FORM_HEIGHT = 580;
/** With its margins, so that the page has nothing to scroll itself. */
export const PAGE_HEIGHT = FORM_HEIGHT + 24;

export const PAGE_LOADED = 'WEBVIEW_LOADED';
export const FORM_ERRORS = 1;
export const PAYMENT_KEYS = 3;

export type FormMessage = { type?: number; paymentKeys?: string[]; errors?: unknown[] };

export const pageAround = (form: string) => HPC_HTML_START + form + HPC_HTML_END;

/** Forwards messages from the form's own frame only. Android may run this script more than once per page. */
export const freedomPayRequestInterceptor = `
  (function () {
    var form = document.querySelector('iframe');
    if (!form || window.isRelaying) return;
    window.isRelaying = true;
    form.style.width = 'calc(100vw - 15px)';
    form.style.height = '${FORM_HEIGHT}px';
    form.style.border = '0';
    window.addEventListener('load', function () {
      ReactNativeWebView.postMessage('${PAGE_LOADED}');
    });
    window.addEventListener('message', function (event) {
      var message = event.data;
      if (event.source !== form.contentWindow || !message) return;
      if (message.type === ${FORM_ERRORS} || message.type === ${PAYMENT_KEYS})
        ReactNativeWebView.postMessage(JSON.stringify(Object.assign({}, message.data, { type: message.type })));
    });
  })();`;

export function readMessage(text: string): FormMessage {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
}
