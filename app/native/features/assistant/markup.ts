import {deliverFromPage} from '#/platform/ownLinks';
import {openExternalLink} from '#/services/analytics/urls';
import {isWebAddress} from '#/services/webPages';

type LineItem = {type: 'link'; text: string; url: string} | {type: 'text'; text: string};

const APP_LINK = /\[(.*?)\]\((kovantra:\/\/.*?)\)/;
const WEB_LINK = /\[(.*?)\]\((https?:\/\/.*?)\)/;

/** A line with a link is that link alone. */
export const preprocessMessage = (message: string) =>
  message.split('\n').map((line): LineItem => {
    const [, text = '', url] =
      (line.includes('kovantra://go') && line.match(APP_LINK)) || line.match(WEB_LINK) || [];
    return url ? {type: 'link', text, url} : {type: 'text', text: line.trim()};
  });

/** Escapes nothing: its result is for `spansOf`, never for a page. */
export const processTextToHTML = (line: string) => line.replace(/\*\*(.*?)\*\*/g, '<b>$1</b>');

type Span = {text: string; isBold: boolean; url?: string};

/** Bold and anchors are understood; any other markup stays the text that it is. */
export function spansOf(html: string) {
  const spans: Span[] = [];
  let isBold = false;
  let url: string | undefined;
  for (const [place, text] of html.split(/(<\/?b>|<a href="[^"]*">|<\/a>)/).entries()) {
    const isTag = place % 2 === 1;
    if (!isTag && text) spans.push({text, isBold, url});
    else if (text === '<b>' || text === '</b>') isBold = text === '<b>';
    else if (isTag) url = text.split('"')[1];
  }
  return spans;
}

const unescaped = (url: string) =>
  url.replace(/%([\da-f]{2})/gi, (_, code) => String.fromCharCode(Number.parseInt(code, 16)));

/** A reply is trusted no more than a web page, and never replaces the session with a manager's. */
export function openChatLink(url: string) {
  if (/impersonate/i.test(unescaped(url))) return;
  if (url.startsWith('kovantra://')) deliverFromPage(url);
  else if (isWebAddress(url)) openExternalLink(url);
}
