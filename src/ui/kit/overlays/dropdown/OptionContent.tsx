import { Icon } from '../../base/Icon.tsx';
import { IconImage } from '../../base/IconImage.tsx';
import { Label } from '../../base/Label.tsx';
import type { OptionKeys, OptionView } from './options.ts';
import './options.css';

/** What stands before an option's title: its picture, flag or glyph. */
export function OptionPicture({
  option: { image, flag, icon },
  flagProperty,
}: {
  option: OptionView;
  flagProperty: OptionKeys['optionFlagProperty'];
}) {
  if (image) return <IconImage url={image} />;
  if (icon) return <Icon name={icon} />;
  return flag ? <IconImage type={flagProperty} name={flag} /> : null;
}

/** The cover of a book, or the place where it would be. */
export const OptionCover = ({ option: { image } }: { option: OptionView }) => (
  <span className="option-cover">{image ? <img src={image} alt="" /> : <Icon name="menu-book-outline" />}</span>
);

/** An option's title with all that belongs behind it. */
export function OptionTitle({ option }: { option: OptionView }) {
  return (
    <>
      <span className="option-title">{option.title}</span>
      {option.subValues.map((text) => (
        <span key={text} className="option-sub-value">
          {`• ${text}`}
        </span>
      ))}
      {option.label && <Label title={option.label} />}
      {option.additionalLabel && <Label title={option.additionalLabel} color="blue" />}
    </>
  );
}
