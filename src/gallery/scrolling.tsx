/*
 * Tries out the swiper, the scroll bar, drag and drop, and loading while scrolling, with enough
 * content to make them work. The last three have a small component each, which holds the state its
 * part asks it to change: the length of a list, or the order of the words. The parts report
 * through callbacks and the new state comes back to them as props or children.
 */
import { useRef, useState } from 'react';
import { ButtonBase } from '../ui/kit/base/ButtonBase.tsx';
import { Icon } from '../ui/kit/base/Icon.tsx';
import { Checkbox } from '../ui/kit/display/Checkbox.tsx';
import { Input } from '../ui/kit/inputs/Input.tsx';
import { DropdownBase } from '../ui/kit/overlays/dropdown/DropdownBase.tsx';
import { DragAndDrop, type DragItemProps } from '../ui/kit/scrolling/DragAndDrop.tsx';
import { InfiniteLoad } from '../ui/kit/scrolling/InfiniteLoad.tsx';
import { ScrollBar, type ScrollBarHandle } from '../ui/kit/scrolling/ScrollBar.tsx';
import { Swiper } from '../ui/kit/scrolling/Swiper.tsx';
import { Specimen } from './Specimen.tsx';

/**
 * Counts from 1, so `count(3)` is [1, 2, 3]. The numbers serve as React keys and as visible
 * labels, and a longer list keeps the keys of the rows already there.
 */
const count = (length: number) => Array.from({ length }, (_, index) => index + 1);
const subjects = ['Biology', 'Chemistry', 'Dutch', 'Economics', 'English', 'French', 'Geography', 'German', 'History'];

export default function Scrolling() {
  return (
    <>
      <Specimen name="Swiper" wide>
        <Swiper
          items={[...subjects, ...subjects].map((subject, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: every subject is there twice
            <ButtonBase key={index} type="filter" title={subject} />
          ))}
        />
      </Specimen>
      <Specimen name="ScrollBar" wide>
        <Notices />
      </Specimen>
      <Specimen name="DragAndDrop" wide>
        <Words />
      </Specimen>
      <Specimen name="InfiniteLoad" wide>
        <Pages />
      </Specimen>
    </>
  );
}

/**
 * Starts with 20 notices and adds 20 when the scroll bar asks for more. At 100 the guard is false
 * and further requests do nothing, so the list ends there.
 */
function Notices() {
  const [length, setLength] = useState(20);
  const bar = useRef<ScrollBarHandle>(null);
  return (
    <>
      <ScrollBar
        autoHeightMax={240}
        thumbHeight={60}
        getScrollBar={(handle) => {
          // The handle arrives through a callback and goes into a ref, so storing it causes no new
          // render. Until then the ref is null, and the button's `?.` makes a click do nothing.
          bar.current = handle;
        }}
        getNewDataPortion={() => length < 100 && setLength(length + 20)}
      >
        {count(length).map((number) => (
          <p key={number}>Notice {number}</p>
        ))}
      </ScrollBar>
      <div>
        <ButtonBase type="link" title="To the end" onClick={() => bar.current?.scrollToBottom()} />
      </div>
    </>
  );
}

interface Word {
  id: number;
  term: string;
  /**
   * `Words` passes this field's name to the list as the string "isFixed", so a rename has to be
   * made in both places.
   */
  isFixed?: boolean;
}

function Words() {
  // The order of this array is the order on screen. The list gets the setter itself and can
  // replace the whole array.
  const [words, setWords] = useState<Word[]>([
    { id: 1, term: 'kat' },
    { id: 2, term: 'hond' },
    { id: 3, term: 'stays here', isFixed: true },
    { id: 4, term: 'paard' },
  ]);
  const [report, setReport] = useState('Nothing moved yet');
  return (
    <>
      <DragAndDrop
        list={words}
        setList={setWords}
        disabledListOptionName="isFixed"
        onChange={(id, place) => setReport(`Word ${id} went to place ${place}`)}
        listComponent={<WordRow />}
      />
      <p>{report}</p>
    </>
  );
}

/**
 * `Words` writes this element without props and leaves it to the list to supply them. That is why
 * they are partial, why the index has a default, and why `data` is read with `?.`. The index
 * counts from 0 and the row shows it from 1.
 */
function WordRow({ data, index = 0 }: Partial<DragItemProps<Word>>) {
  return (
    <div className="gallery-row">
      {index + 1}
      <Icon name="drag" />
      <Input type="default" value={data?.term} />
    </div>
  );
}

const TOTAL = 500;
const menu = [
  { id: 1, title: 'Edit' },
  { id: 2, title: 'Remove' },
];

/** As heavy as the longest lists of the application: each row has a checkbox and a menu button. */
function Pages() {
  // Forty rows to begin with and forty more per request. With "all" anywhere in the query string
  // the full 500 are drawn at once, which shows how the page copes with the heaviest case.
  const [length, setLength] = useState(location.search.includes('all') ? TOTAL : 40);
  // Keyed by row number. A row that was never touched has no entry, so `Boolean` turns undefined
  // into false before it reaches the checkbox. A change copies the record, because React needs a
  // new object to see it.
  const [chosen, setChosen] = useState<Record<number, boolean>>({});
  return (
    <InfiniteLoad resultsLength={length} totalCount={TOTAL} handlePagination={() => setLength(length + 40)}>
      {count(length).map((number) => (
        <div key={number} className="gallery-row">
          <Checkbox
            checked={Boolean(chosen[number])}
            onChange={(isChosen) => setChosen({ ...chosen, [number]: isChosen })}
            text={`List ${number}`}
          />
          <ButtonBase title="Practise" />
          <DropdownBase
            menuPosition="left"
            customHeader={<ButtonBase type="icon-link" color="medium-grey" iconName="more-vert" />}
            options={menu}
            value={{}}
          />
        </div>
      ))}
    </InfiniteLoad>
  );
}
