import { type MouseEvent, type MouseEventHandler, type ReactNode, useContext } from 'react';
import { GlyphNames } from './GlyphNames.ts';
import { glyphClass } from './Icon.tsx';
import { joinClasses } from './joinClasses.ts';
import { Label, type LabelColor } from './Label.tsx';
import { Spinner } from './Spinner.tsx';
import { useTheme } from './ThemeProvider.tsx';
import './ButtonBase.css';
import './buttonTypes.css';

export type ButtonType =
  | 'primary'
  | 'secondary'
  | 'answer'
  | 'social'
  | 'menu'
  | 'link'
  | 'icon-link'
  | 'simple-link'
  | 'flat'
  | 'add'
  | 'char'
  | 'close'
  | 'filter'
  | 'social-ios'
  | 'question';

export type ButtonColor =
  | 'purple'
  | 'grey'
  | 'green'
  | 'white'
  | 'red'
  | 'blue'
  | 'black'
  | 'transparent'
  | 'transparent-white'
  | 'transparent-dark'
  | 'white-bg'
  | 'medium-grey'
  | 'light-grey'
  | 'dark'
  | 'whatsapp-btn'
  | 'inline-grey';

export interface ButtonBaseProps extends ElementAttributes {
  type?: ButtonType;
  color?: ButtonColor;
  className?: string;
  /** In a button that shows its glyph alone, the name that is read out. */
  title?: ReactNode;
  /** A glyph before the title, named with or without "icon-". */
  iconName?: string;
  /** Replaces the glyph's base class: "country" with `iconName` "country-nl" draws a flag. */
  iconClassName?: string;
  /** The character on a `char` button. */
  symbol?: string;
  /** A second line under the title. */
  description?: ReactNode;
  label?: ReactNode;
  labelColor?: LabelColor;
  loading?: boolean;
  disabled?: boolean;
  /** The pressed or selected state. */
  active?: boolean;
  /** The current choice in a menu. */
  activeDropDownItem?: boolean;
  /** Looks unavailable and still answers a click, which says why. */
  disabledDropdownItem?: boolean;
  small?: boolean;
  btnType?: 'button' | 'submit';
  dataName?: string;
  tabIndex?: number;
  name?: string;
  onClick?: MouseEventHandler<HTMLElement>;
  onMouseDown?: MouseEventHandler<HTMLElement>;
  /** An address outside the application, which opens beside it. */
  linkOutside?: string;
  /** The address is a file to keep. */
  download?: boolean | string;
  /** Draws the element in place of the kit, around the content and with the class list given. */
  customWrapComponent?: (content: ReactNode, className: string) => ReactNode;
  /** Draws what stands inside, in place of glyph, title and label. */
  customContentElement?: () => ReactNode;
  children?: ReactNode;
  defaultTheme?: string;
}

/** What goes to the element as it is, whichever element that is. */
interface ElementAttributes {
  'aria-label'?: string;
  'aria-pressed'?: boolean;
  'data-tooltip-id'?: string;
  'data-tooltip-content'?: string;
  'data-tooltip-disable'?: boolean;
}

/** Types drawn as a coloured layer on a darker one. */
const raisedTypes: ButtonType[] = ['primary', 'answer', 'social', 'menu'];

export function ButtonBase(props: ButtonBaseProps) {
  const { type = 'primary', disabled = false, loading = false, linkOutside, download, customWrapComponent } = props;
  const { theme } = useTheme();
  const content = (
    <>
      {raisedTypes.includes(type) ? (
        <span className="visual">
          <Content {...props} />
        </span>
      ) : (
        <Content {...props} />
      )}
      {loading && <Spinner />}
    </>
  );
  const className = joinClasses(
    'vorp-btn',
    `vorp-btn-${type}`,
    props.color,
    props.className,
    disabled && 'disabled',
    loading && 'loading',
    props.active && 'active',
    props.activeDropDownItem && 'active-dropdown-item',
    props.disabledDropdownItem && 'disabled-dropdown-item',
    props.small && 'small',
    props.defaultTheme ?? theme,
  );
  const shared = {
    ...pickElementAttributes(props),
    className,
    tabIndex: props.tabIndex,
    'data-name': props.dataName,
  };

  // A link cannot be disabled: while it leads nowhere, a button stands in its place.
  const isIdle = disabled || loading;
  if (customWrapComponent && !isIdle) return customWrapComponent(content, className);
  if (linkOutside && !isIdle)
    return (
      <a
        {...shared}
        href={linkOutside}
        target="_blank"
        rel="noopener noreferrer"
        download={download}
        onClick={props.onClick}
        onMouseDown={props.onMouseDown}
      >
        {content}
      </a>
    );
  return (
    <button
      {...shared}
      type={props.btnType}
      name={props.name}
      disabled={disabled}
      aria-busy={loading || undefined}
      aria-current={props.activeDropDownItem}
      onClick={loading ? refuse : props.activeDropDownItem ? undefined : props.onClick}
      onMouseDown={loading ? undefined : props.onMouseDown}
    >
      {content}
    </button>
  );
}

export const pickElementAttributes = (props: ElementAttributes): ElementAttributes => ({
  'aria-label': props['aria-label'],
  'aria-pressed': props['aria-pressed'],
  'data-tooltip-id': props['data-tooltip-id'],
  'data-tooltip-content': props['data-tooltip-content'],
  'data-tooltip-disable': props['data-tooltip-disable'],
});

/** A busy button keeps its focus, so it is not disabled; its click neither submits nor reaches the card around it. */
function refuse(event: MouseEvent) {
  event.preventDefault();
  event.stopPropagation();
}

function Content(props: ButtonBaseProps) {
  const { title, iconClassName, symbol, description, label, children } = props;
  const isAccepted = props.type === 'add' && props.className?.split(' ').includes('accept');
  const iconName = isAccepted ? 'check' : props.iconName;
  const glyphNames = useContext(GlyphNames);
  if (props.customContentElement)
    return (
      <>
        {props.customContentElement()}
        {children}
      </>
    );
  const text = title != null && title !== '' && <span className="text">{title}</span>;
  const spokenName = text || props['aria-label'] ? undefined : glyphNames[iconName?.replace('icon-', '') ?? ''];
  return (
    <>
      {iconName && (
        <i
          role="img"
          aria-hidden={!spokenName}
          aria-label={spokenName}
          className={iconClassName ? `${iconClassName} ${iconName}` : glyphClass(iconName)}
        />
      )}
      {symbol && (
        <span className="symbol" {...{ character: symbol }}>
          {symbol}
        </span>
      )}
      {description ? (
        <span className="text-with-desc">
          {text}
          <span className="desc">{description}</span>
        </span>
      ) : (
        text
      )}
      {label && <Label title={label} color={props.labelColor} />}
      {children}
    </>
  );
}
