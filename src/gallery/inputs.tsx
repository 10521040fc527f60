/*
 * Puts the text inputs, the autocomplete and the textarea side by side in their types and states,
 * without a store. The callbacks that are wired up feed one line of text at the top, so a
 * maintainer can see what a field hands back. Two tables drive the larger part: the types and the
 * states are drawn once with a floating label and once without. Apart from the autocomplete, the
 * values passed in are constants, and a report does not change them.
 */
import { useState } from 'react';
import { Autocomplete } from '../ui/kit/inputs/Autocomplete.tsx';
import { Input, type InputProps, type InputType } from '../ui/kit/inputs/Input.tsx';
import { Textarea } from '../ui/kit/inputs/Textarea.tsx';
import { Specimen } from './Specimen.tsx';

/**
 * Eight types times two label styles gives sixteen inputs. The type doubles as label and React
 * key, so it may stand here once. The number type gets 12 as its value, the others a word.
 */
const formTypes: InputType[] = ['text', 'password', 'email', 'copy', 'editable', 'delete', 'number', 'tel'];
/**
 * Pairs of a specimen name and the props that make the state. The props are spread last in the
 * JSX, so an entry may also override the type, the label or the label style. The name is the React
 * key and has to be unique. An error can be a text or just `true`, which is why both are listed.
 */
const states: [string, Partial<InputProps>][] = [
  ['Empty', {}],
  ['Filled', { value: 'kattenkwaad' }],
  ['Wrong', { value: 'kat', error: 'Use at least five letters' }],
  ['Wrong without a text', { value: 'kat', error: true }],
  ['Loading', { value: 'kattenkwaad', loading: true }],
  ['Disabled', { value: 'kattenkwaad', disabled: true }],
  ['Address', { url: 'pelmora.example', value: 'sanne', deletable: true }],
];

export default function Inputs() {
  // One string for all fields, so a new report replaces the last one. Empty means that nothing has
  // been reported yet, and the hint is shown instead.
  const [reported, setReported] = useState('');
  // Called while rendering, it returns the handler: `report('search')` gives a function that turns
  // 'kat' into "search: kat". The value is optional so that the handler also fits callbacks
  // without an argument, which then read "edit: undefined".
  const report = (what: string) => (value?: unknown) => setReported(`${what}: ${String(value)}`);
  return (
    <>
      <p>{reported || 'What the fields report shows here.'}</p>
      <Specimen name="Input default and simple" wide>
        <Input type="default" placeholder="Your answer" onChange={report('default')} />
        <Input type="simple" color="light-grey" value="On grey" noBlurWithoutValue onKeyDown={report('Enter')} />
      </Specimen>
      <Specimen name="The same on a card" wide onCard>
        <Input type="default" color="grey" value="On the grey surface" />
        <Input type="simple" placeholder="Enter locks it" onChange={report('simple')} onKeyDown={report('Enter')} />
        <Input type="simple" value="Locked" isSetDisabled />
      </Specimen>
      <Specimen name="Input search" wide>
        <Input type="search" placeholder="Search" onChange={report('search')} />
        <Input type="search" placeholder="Search" value="katten" size="small" goBack={report('back')} />
      </Specimen>
      <Specimen name="Input search on a card" wide onCard>
        <Input type="search" placeholder="Search" value="katten" color="grey" />
      </Specimen>
      {[true, false].map((floatingLabel) => (
        <div key={String(floatingLabel)} className="specimen-fields">
          {formTypes.map((type) => (
            <Specimen key={type} name={`Input ${type}`} wide>
              <Input
                type={type}
                label={type}
                floatingLabel={floatingLabel}
                value={type === 'number' ? 12 : 'kattenkwaad'}
                onCopy={report('copy failed')}
                onEdit={report('edit')}
                onDelete={report('delete')}
              />
            </Specimen>
          ))}
          {states.map(([name, props]) => (
            <Specimen key={name} name={name} wide>
              <Input type="text" label="First name" floatingLabel={floatingLabel} {...props} />
            </Specimen>
          ))}
          <Specimen name="Grey" wide onCard>
            <Input type="text" label="First name" floatingLabel={floatingLabel} color="grey" value="kattenkwaad" />
          </Specimen>
        </div>
      ))}
      <div className="specimen-fields">
        <Specimen name="Autocomplete" wide>
          <Schools />
        </Specimen>
        <Specimen name="Textarea" wide>
          <Textarea label="Description" onChange={report('text')} />
        </Specimen>
        <Specimen name="Textarea with a floating label" wide>
          <Textarea label="Description" floatingLabel value={'Chapter 3\nAnimals'} />
        </Specimen>
        <Specimen name="Textarea that grows" wide>
          <Textarea
            label="Description"
            floatingLabel
            className="auto-height"
            value={'One\ntwo\nthree\nfour\nfive\nsix'}
          />
        </Specimen>
        <Specimen name="Textarea, grey, wrong, loading" wide onCard>
          <Textarea label="Description" color="grey" loading value="Animals" />
          <Textarea label="Description" floatingLabel error="Say a little more" value="Animals" />
        </Specimen>
      </div>
    </>
  );
}

/**
 * The last two share a name and differ by city, so the subtitle is needed to tell them apart. The
 * first name is also the beginning of the second, so 'baken' finds two schools, while 'gym' finds
 * the other three.
 */
const schools = [
  { id: 1, name: 'Het Baken', city: 'Almere' },
  { id: 2, name: 'Het Baken Trinitas Gymnasium', city: 'Almere' },
  { id: 3, name: 'Stedelijk Gymnasium', city: 'Leiden' },
  { id: 4, name: 'Stedelijk Gymnasium', city: 'Haarlem' },
];

/**
 * Does the search itself and hands the autocomplete the finished list. Both sides are put in lower
 * case, so 'LEI' and 'lei' behave alike; the city is not searched. Nothing typed gives an empty
 * list on purpose of the condition: `includes('')` is true for any name and would offer all four.
 */
function Schools() {
  const [typed, setTyped] = useState('');
  // Undefined until a school is picked, and then the whole record, of which the name goes back in
  // as the value. It is kept apart from the typed text, which decides the options.
  const [school, setSchool] = useState<(typeof schools)[number]>();
  return (
    <Autocomplete
      type="form"
      label="Your school"
      floatingLabel
      value={school?.name}
      onChange={setTyped}
      options={typed ? schools.filter(({ name }) => name.toLowerCase().includes(typed.toLowerCase())) : []}
      itemSelect={setSchool}
      optionTitleKey="name"
      optionSubTitleKey="city"
    />
  );
}
