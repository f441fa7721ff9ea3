/*
 * Builds the pages that only inform: terms, ticket prices and placeholders for the operator's
 * pages elsewhere. The visa terms and the prices are read from the stored settings at each
 * request, while the other texts are fixed here. Everything goes through html, which escapes the
 * texts, and then sendPage.
 */
import type { RequestHandler, ServerContext } from '../context';
import type { PlainRecord } from '../documents/types';
import { html, sendPage } from './html';

/** For a browser's language code, the ending of the record fields that hold texts in this language. */
const languages: Record<string, string> = { km: 'kh', zh: 'ch', ja: 'japan', ko: 'korea', th: 'thai', vi: 'viet', fr: 'fr', es: 'es' };

export const visaTerms =
  ({ documents }: ServerContext): RequestHandler =>
  (request, response) => {
    // Only the first two letters of the header count: "fr-CH,en" gives "fr", and "zh-TW" gives
    // "ch", the ending of description_ch. A missing header or an unlisted language gives "en".
    const language = languages[request.headers['accept-language']?.slice(0, 2).toLowerCase() ?? ''] ?? 'en';
    // Compares as numbers, so that 10 comes after 9 even if the order is stored as a text.
    const terms = documents.find('settings/eform/terms_conditions').sort((a, b) => Number(a.order) - Number(b.order));
    // A term without a text in the chosen language appears in English, so no term drops out of the
    // list.
    const lines = terms.map((term: PlainRecord) => html`<li>${term[`description_${language}`] ?? term.description_en}</li>`);
    const styles = 'ol { margin: 0; padding-left: 20px; display: grid; gap: 12px; }';
    sendPage(
      response,
      'Visa terms and conditions',
      html`<h1>Visa terms and conditions</h1>
        <div class="card">
          <ol>
            ${lines}
          </ol>
        </div>`,
      { styles },
    );
    return true;
  };

const paragraphs = [
  ['What you send', 'You declare that what you enter is true and complete. A wrong declaration can lead to a refusal at the border.'],
  ['Who sees it', 'Your declarations, applications and documents are read by the officers who decide on your entry, and by nobody else.'],
  ['Fees', 'A visa fee is for the work on your application. It is not paid back when the application is refused.'],
  ['Your copy', 'Keep your QR code ready when you arrive. It also opens without a connection.'],
];

export const terms: RequestHandler = (_request, response) => {
  const sections = paragraphs.map(
    ([title, text]) =>
      html`<section class="card">
        <h2>${title}</h2>
        <p>${text}</p>
      </section>`,
  );
  sendPage(
    response,
    'Terms and conditions',
    html`<h1>Terms and conditions</h1>
      ${sections}`,
  );
  return true;
};

export const tickets =
  ({ documents }: ServerContext): RequestHandler =>
  (_request, response) => {
    // Without settings or prices the page still opens, with an empty card.
    const prices = (documents.get('settings/eform')?.eVisaZezodePrices ?? []) as string[];
    const rows = prices.map((line) => {
      // Splits at the colon and any spaces after it: "3 days: 62" becomes "3 days" and "62".
      const [days, price] = line.split(/:\s*/);
      return html`<dt>${days}</dt>
        <dd>${price}</dd>`;
    });
    const content = html`<h1>Zezode tickets</h1>
      <p>One ticket opens all temples of the park, from sunrise to sunset.</p>
      <dl class="card">${rows}</dl>
      <p class="quiet">Tickets are sold at the park’s entrance. Bring your passport.</p>`;
    sendPage(response, 'Zezode tickets', content);
    return true;
  };

/** Takes the place of one of the operator's pages on another site. */
export const operatorPage =
  (name: string): RequestHandler =>
  (_request, response) => {
    sendPage(
      response,
      name,
      html`<h1>${name}</h1>
        <p>The operator’s own page opens here.</p>`,
    );
    return true;
  };
