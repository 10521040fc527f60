/*
 * Shows the dropdowns in their several kinds, and the submenu. The option records differ in shape,
 * so props such as `optionTitleKey` tell a dropdown which field to read for what. Where a choice
 * has to be remembered, a Chooser surrounds the dropdown: it keeps the value and passes it, with
 * the function that changes it, to its function child. The other dropdowns get a fixed value or
 * none.
 */
import { type ReactNode, useState } from 'react';
import { ButtonBase } from '../ui/kit/base/ButtonBase.tsx';
import { DropdownBase } from '../ui/kit/overlays/dropdown/DropdownBase.tsx';
import {
  DropdownSection,
  DropdownSectionItem,
  DropdownSectionTitle,
} from '../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { SubmenuBase } from '../ui/kit/overlays/tabs/SubmenuBase.tsx';
import { Specimen } from './Specimen.tsx';

/**
 * The dropdowns find these fields by their names in strings, so renaming a field means changing
 * those strings too.
 */
interface Country {
  /**
   * Runs from 1 to 7 in the list; 0 is taken by `other`.
   */
  id: number;
  /**
   * Stands in the place of `title`, which is why dropdowns of countries pass `optionTitleKey`.
   */
  name: string;
  /**
   * Read for the flag, through `optionFlagKey`.
   */
  code: string;
  /**
   * Read through `optionSubValueKey`, in the first dropdown alone.
   */
  capital: string;
  /**
   * Named by `optionForDisabled` in the first dropdown. España has it; for the others it is
   * undefined.
   */
  closed?: boolean;
}
/**
 * One specimen takes its fixed value by position: `countries[4]` is Nederland, whose id is 5. A
 * country inserted above it would change that choice.
 */
const countries: Country[] = [
  { id: 1, name: 'België', code: 'be', capital: 'Brussels' },
  { id: 2, name: 'Deutschland', code: 'de', capital: 'Berlin' },
  { id: 3, name: 'España', code: 'es', capital: 'Madrid', closed: true },
  { id: 4, name: 'France', code: 'fr', capital: 'Paris' },
  { id: 5, name: 'Nederland', code: 'nl', capital: 'Amsterdam' },
  { id: 6, name: 'Polska', code: 'pl', capital: 'Warsaw' },
  { id: 7, name: 'Portugal', code: 'pt', capital: 'Lisbon' },
];
/**
 * Kept out of the list and passed as `fallbackOption`, so that the other dropdowns of countries do
 * not offer it.
 */
const other: Country = { id: 0, name: 'Another country', code: 'global', capital: '' };
/**
 * Options in groups, for the dropdowns with `nested`. The ids run on from one group to the next, 1
 * to 4, so they are unique over the whole list and not just within a group. `isNew` holds the text
 * of the label rather than a boolean, because `optionLabelKey` points to it.
 */
const subjects = [
  {
    section: 'Languages',
    body: [
      { id: 1, title: 'Dutch', icon: 'writing', isNew: 'New' },
      { id: 2, title: 'English', icon: 'translate' },
    ],
  },
  {
    section: 'Sciences',
    body: [
      { id: 3, title: 'Mathematics and everything that can be counted', icon: 'math' },
      { id: 4, title: 'Physics', icon: 'rocket', description: 'Forces, light and sound' },
    ],
  },
];
/**
 * Has a `title`, so unlike a country it needs no `optionTitleKey`; the description and the cover
 * are pointed out by key.
 */
interface Book {
  id: number;
  type: string;
  title: string;
  description: string;
  /**
   * Left out for the second book, so that an option with a picture and one without can be
   * compared.
   */
  cover?: string;
}
/**
 * The first one is shown as the value until something is chosen: its dropdown gets `value ??
 * books[0]`, while the Chooser still holds null.
 */
const books: Book[] = [
  { id: 1, type: 'content', title: 'Stepping Out', description: 'vwo 3 · 4th edition', cover: '/static/book.svg' },
  { id: 2, type: 'content', title: 'Neue Wege', description: 'havo 4 · 2nd edition' },
];
/**
 * `as const` keeps the literal types 'name', 'code' and 'country'; without it they would widen to
 * string. It is spread before the other props, so a prop of the same name written after it would
 * win.
 */
const flagged = { optionTitleKey: 'name', optionFlagKey: 'code', optionFlagProperty: 'country' } as const;

/**
 * A component and not a plain function, because `useState` needs one; every use therefore has a
 * choice of its own. The type has to be written out, as in `<Chooser<Country>>`, since the null it
 * starts with says nothing about the values to come.
 */
function Chooser<Value>({
  children,
}: {
  /**
   * The value is null until the first choice. `choose` does not accept null by its type, so the
   * simple dropdown resets with `null as never`; the setter behind it takes null and returns to
   * the state without a choice.
   */
  children: (value: Value | null, choose: (value: Value) => void) => ReactNode;
}) {
  // The setter is passed on as it is, and React calls a function given to it as an updater.
  // Records and arrays are fine as a Value, functions are not.
  const [value, setValue] = useState<Value | null>(null);
  return <div>{children(value, setValue)}</div>;
}

/**
 * In the simple dropdown with a Chooser, `selected` follows from the value: choosing Polska makes
 * it true, and the reset to null makes it false again. In the multi dropdown the value is an array
 * of records, and null before the first choice.
 */
export default function Dropdowns() {
  return (
    <>
      <Specimen name="DropdownBase form: floating label, flags and search" wide>
        <Chooser<Country>>
          {(value, choose) => (
            <DropdownBase
              type="form"
              {...flagged}
              label="Country"
              drawerTitle="Choose a country"
              floatingLabel
              options={countries}
              value={value}
              onChange={choose}
              optionSubValueKey="capital"
              optionForDisabled="closed"
              withSearch
              searchFocusOnMount
              searchPlaceholder="Search"
              noResultsTitle="No results found!"
              fallbackOption={other}
              menuHeight={300}
            />
          )}
        </Chooser>
        <DropdownBase type="form" {...flagged} label="Country" floatingLabel options={countries} value={countries[4]} />
      </Specimen>
      <Specimen name="DropdownBase form on a card: groups, loading, disabled" wide onCard>
        <DropdownBase type="form" label="Subject" color="grey" nested options={subjects} value={subjects[0]?.body[0]} />
        <DropdownBase type="form" label="Loading" color="grey" floatingLabel loading options={[]} />
        <DropdownBase type="form" label="Disabled" color="grey" floatingLabel disabled options={subjects} />
      </Specimen>
      <Specimen name="DropdownBase multi" wide onCard>
        <Chooser<{ id: number; title: string }[]>>
          {(value, choose) => (
            <DropdownBase
              type="multi"
              label="Topics (optional)"
              floatingLabel
              color="grey"
              nested
              options={subjects}
              optionLabelKey="isNew"
              optionDescriptionKey="description"
              value={value}
              onChange={choose}
              withSearch
              searchPlaceholder="Search"
              noResultsTitle="No results found!"
            />
          )}
        </Chooser>
      </Specimen>
      <Specimen name="DropdownBase form with books" wide onCard>
        <Chooser<Book>>
          {(value, choose) => (
            <DropdownBase
              type="form"
              label="Book"
              color="grey"
              floatingLabel
              options={books}
              optionDescriptionKey="description"
              optionImageKey="cover"
              value={value ?? books[0]}
              onChange={choose}
            />
          )}
        </Chooser>
      </Specimen>
      <Specimen name="DropdownBase simple">
        <Chooser<Country>>
          {(value, choose) => (
            <DropdownBase
              type="simple"
              label="Country"
              selected={value !== null}
              optionTitleKey="name"
              options={countries}
              value={value}
              onChange={choose}
              resetSelectedValue={() => choose(null as never)}
              resetSelectedValueBtnTitle="All"
            />
          )}
        </Chooser>
        <DropdownBase type="simple" label="Selected" selected options={subjects} />
        <DropdownBase type="simple" label="Disabled" disabled options={subjects} />
        <DropdownBase
          type="simple"
          label="Drawer"
          showDrawer
          drawerTitle="A drawer at every width"
          options={countries}
          optionTitleKey="name"
        />
        <DropdownBase
          type="simple"
          label="Above"
          menuPosition="top"
          positioningBottomIfNotFitInTop
          options={countries}
          optionTitleKey="name"
        />
      </Specimen>
      <Specimen name="DropdownBase with a header and a menu of its own">
        <DropdownBase
          closeOnSelectItem
          drawerTitle="Irregular verbs"
          customHeader={<ButtonBase type="icon-link" iconName="more-vert" title="More" />}
          foldoutCustomElements={<ButtonBase type="link" iconName="shuffle" title="Mixed" />}
        >
          <DropdownSection>
            <DropdownSectionTitle>practise as</DropdownSectionTitle>
            <DropdownSectionItem>
              <ButtonBase type="link" iconName="writing" title="Full word" label="Plus" labelColor="blue" />
            </DropdownSectionItem>
          </DropdownSection>
          <DropdownSection>
            <DropdownSectionTitle>options</DropdownSectionTitle>
            <DropdownSectionItem>
              <ButtonBase type="link" iconName="create" title="Edit" />
            </DropdownSectionItem>
            <DropdownSectionItem>
              <ButtonBase type="link" iconName="trash-can" title="Remove" />
            </DropdownSectionItem>
          </DropdownSection>
        </DropdownBase>
      </Specimen>
      <Specimen name="SubmenuBase" wide>
        <SubmenuBase
          focusItemIndex={1}
          menuItems={[
            { title: 'Created', index: 0 },
            { title: 'Folders', index: 1, notificationCount: 3, notificationRegularType: true },
            { title: 'Questions', index: 2, notificationCount: 12, notificationPriorityType: true },
            { title: 'Answers', index: 3, notificationCount: 0 },
            { title: 'Achievements', index: 4 },
          ]}
        />
      </Specimen>
    </>
  );
}
