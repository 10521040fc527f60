import { fillText, findText } from '../../src/core/translation/lookup.ts';
import de from '../../src/texts/deLocale.json' with { type: 'json' };
import en from '../../src/texts/enLocale.json' with { type: 'json' };
import es from '../../src/texts/esLocale.json' with { type: 'json' };
import fr from '../../src/texts/frLocale.json' with { type: 'json' };
import nl from '../../src/texts/nlLocale.json' with { type: 'json' };
import pl from '../../src/texts/plLocale.json' with { type: 'json' };
import pt from '../../src/texts/pt-brLocale.json' with { type: 'json' };
import type { Viewer } from './request.ts';

const tables = { 'en-GB': en, 'nl-NL': nl, 'de-DE': de, 'fr-FR': fr, 'es-ES': es, 'pl-PL': pl, 'pt-BR': pt };

/** What the client calls the same thing. */
export const textFor = ({ locale }: Viewer, key: string, values: { count?: number } = {}) =>
  fillText(findText(tables[locale], locale, key, values) ?? key, values);
