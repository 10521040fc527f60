/*
 * Draws the page of basic controls: buttons, labels, icons, spinners and skeletons. The button
 * part is driven by a table. A row names a button type with the colours and class names worth
 * seeing, and the component turns it into one Specimen with the plain button, its variants and its
 * four states. What does not fit the table, such as the char buttons, is written out by hand below
 * it. The page keeps no state, so what it shows follows from the constants and the markup alone.
 */
import { ButtonBase, type ButtonColor, type ButtonType } from '../ui/kit/base/ButtonBase.tsx';
import { Icon } from '../ui/kit/base/Icon.tsx';
import { IconImage } from '../ui/kit/base/IconImage.tsx';
import { Label, type LabelColor } from '../ui/kit/base/Label.tsx';
import { Skeleton } from '../ui/kit/base/Skeleton.tsx';
import { SkeletonList } from '../ui/kit/base/SkeletonList.tsx';
import { Spinner } from '../ui/kit/base/Spinner.tsx';
import { Specimen } from './Specimen.tsx';

/**
 * A row of the button table. With nothing but `type`, as in the row for 'menu', it still gives
 * five buttons: the plain one, then small, active, disabled and loading.
 */
interface Kind {
  /**
   * Also the React key and the caption of the specimen, so a type may have one row at most.
   */
  type: ButtonType;
  /**
   * Adds a button per colour, with the colour as its title and key; a colour listed twice would
   * give two equal keys.
   */
  colors?: ButtonColor[];
  /**
   * Adds a button per class name. `usualClass` is not joined to it, so the name has to give the
   * look by itself: 'apple' is drawn without 'facebook'.
   */
  classNames?: string[];
  /** The class without which this type has no look. */
  usualClass?: string;
  /**
   * Handed on to Specimen, which then adds the class 'specimen-card'.
   */
  onCard?: boolean;
}
/**
 * The order here is the order on the page. The row for 'link' gives 13 buttons: 1 plain, 6
 * colours, 2 class names and 4 states. Types and colours are checked by the compiler against
 * ButtonBase, but class names are plain strings, so a misspelt one goes unnoticed until somebody
 * looks.
 */
const buttons: Kind[] = [
  {
    type: 'primary',
    onCard: true,
    colors: ['green', 'purple', 'grey', 'white', 'red', 'blue', 'black', 'whatsapp-btn'],
  },
  { type: 'answer', onCard: true, classNames: ['default', 'correct', 'incorrect', 'selected'] },
  { type: 'social' },
  { type: 'menu' },
  {
    type: 'link',
    onCard: true,
    colors: ['black', 'purple', 'white', 'red', 'white-bg', 'inline-grey'],
    classNames: ['divided', 'expand-more-btn'],
  },
  {
    type: 'icon-link',
    onCard: true,
    colors: [
      'black',
      'medium-grey',
      'light-grey',
      'transparent-white',
      'transparent-dark',
      'white',
      'purple',
      'grey',
      'green',
    ],
    classNames: ['large'],
  },
  { type: 'simple-link' },
  {
    type: 'flat',
    onCard: true,
    colors: ['grey', 'green', 'purple', 'red', 'white', 'blue'],
    classNames: ['only-icon'],
  },
  { type: 'add', classNames: ['default', 'accept'] },
  { type: 'close' },
  { type: 'filter' },
  { type: 'social-ios', classNames: ['apple'], usualClass: 'facebook' },
  { type: 'question' },
];
/** Made for pictures and coloured panels. */
const lightColors: ButtonColor[] = ['white', 'transparent-white', 'transparent-dark'];
/**
 * One label is drawn per colour, with the colour as its title and key.
 */
const labelColors: LabelColor[] = ['purple', 'grey', 'orange', 'red', 'green', 'yellow', 'blue', 'white'];

export default function Base() {
  // The defaults of `[]` let rows leave out their lists, as `map` would fail on undefined. A
  // colour is compared as a whole with `lightColors`: 'white' gets the dark 'specimen-picture'
  // behind it, 'white-bg' does not.
  return (
    <>
      {buttons.map(({ type, onCard, colors = [], classNames = [], usualClass }) => (
        <Specimen key={type} name={`ButtonBase ${type}`} onCard={onCard}>
          <ButtonBase type={type} className={usualClass} title="Practise" iconName="add" />
          {colors.map((color) => (
            <span key={color} className={lightColors.includes(color) ? 'specimen-picture' : undefined}>
              <ButtonBase type={type} color={color} title={color} iconName="icon-check" />
            </span>
          ))}
          {classNames.map((className) => (
            <ButtonBase key={className} type={type} className={className} title={className} iconName="check" />
          ))}
          <ButtonBase type={type} className={usualClass} title="Small" iconName="add" small />
          <ButtonBase type={type} className={usualClass} title="Active" iconName="add" active />
          <ButtonBase type={type} className={usualClass} title="Disabled" iconName="add" disabled />
          <ButtonBase type={type} className={usualClass} title="Loading" iconName="add" loading />
        </Specimen>
      ))}
      <Specimen name="ButtonBase char">
        <ButtonBase type="char" symbol="é" />
        <ButtonBase type="char" symbol="ß" disabled />
      </Specimen>
      <Specimen name="ButtonBase: label, description, flag, menu entries, outside address">
        <ButtonBase title="Study song" label="New" labelColor="blue" />
        <ButtonBase type="link" iconName="music-note" title="Study song" description="Learn by listening" label="New" />
        <ButtonBase type="link" iconClassName="country" iconName="country-nl" title="Nederlands">
          <Icon name="expand-more" />
        </ButtonBase>
        <ButtonBase type="link" iconName="create" title="Current choice" activeDropDownItem />
        <ButtonBase type="link" iconName="create" title="Unavailable" disabledDropdownItem />
        <ButtonBase type="link" iconName="open-in-new" title="Help centre" linkOutside="https://example.com" />
      </Specimen>
      <Specimen name="Label" onCard>
        {labelColors.map((color) => (
          <Label key={color} title={color} color={color} />
        ))}
        <Label title="With dot" color="grey" className="with-dot" />
      </Specimen>
      <Specimen name="Icon">
        <Icon name="add" />
        <Icon name="icon-verified" />
      </Specimen>
      <Specimen name="IconImage">
        <IconImage url="data:image/svg+xml,<svg xmlns='http://www.w3.org/2000/svg'><rect width='99' height='99' fill='teal'/></svg>" />
        <IconImage type="country" name="nl" />
        <IconImage type="icon" name="math" />
        <IconImage loading />
      </Specimen>
      <Specimen name="Spinner">
        <Spinner />
        <Spinner classname="medium" />
        <Spinner classname="large" />
        <span className="specimen-picture">
          <Spinner classname="white medium" />
        </span>
      </Specimen>
      <Specimen name="Skeleton" wide>
        <Skeleton type="title" />
        <Skeleton type="desc" />
        <Skeleton type="image" />
        <Skeleton type="card" />
        <div className="specimen-row">
          {['small', 'medium', 'medium-x', 'large'].map((size) => (
            <Skeleton key={size} type="circle" className={size} />
          ))}
        </div>
        <div>
          <SkeletonList count={3} type="dropdown-form" />
        </div>
      </Specimen>
    </>
  );
}
