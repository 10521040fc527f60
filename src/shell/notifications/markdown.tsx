import { lexer, type Token } from 'marked';
import { Fragment, type ReactNode } from 'react';
import { isWebAddress } from '../../core/addresses/links.ts';
import { CustomLink } from '../../ui/buttons/CustomLink.tsx';
import { decodeEntities } from './decodeEntities.ts';

/**
 * Renders the Markdown of a message. Messages contain names that users have chosen, so HTML shows as text, a picture as
 * its description, and a link only works when it leads to the web or to a page of the application.
 */
export const renderMarkdown = (message: string) => renderTokens(lexer(message));

/** The same as plain text. */
export const readMarkdown = (message: string) => readTokens(lexer(message)).trim();

const renderTokens = (tokens: Token[] = []): ReactNode[] =>
  // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text never change places
  tokens.map((token, index) => <Fragment key={index}>{renderToken(token)}</Fragment>);

function renderToken(token: Token): ReactNode {
  const children = 'tokens' in token && token.tokens ? renderTokens(token.tokens) : readToken(token);
  switch (token.type) {
    case 'paragraph':
      return <p>{children}</p>;
    case 'strong':
    case 'heading':
      return <strong>{children}</strong>;
    case 'em':
      return <em>{children}</em>;
    case 'del':
      return <del>{children}</del>;
    case 'br':
      return <br />;
    case 'list':
      return <ul>{renderTokens(token.items)}</ul>;
    case 'list_item':
      return <li>{children}</li>;
    case 'link':
      return renderLink(token.href, children);
    default:
      return children;
  }
}

function renderLink(address: string, children: ReactNode) {
  const isOutside = isWebAddress(address);
  // Two slashes would lead to another host.
  if (!isOutside && !/^\/(?![/\\])/.test(address)) return children;
  return (
    <CustomLink to={address} linkOutside={isOutside} className="message-link">
      {children}
    </CustomLink>
  );
}

const readTokens = (tokens: Token[] = []): string => tokens.map(readToken).join('');

function readToken(token: Token): string {
  if (token.type === 'list') return readTokens(token.items);
  if (token.type === 'br' || token.type === 'space') return ' ';
  if ('tokens' in token && token.tokens) return readTokens(token.tokens);
  return 'text' in token ? decodeEntities(token.text) : '';
}
