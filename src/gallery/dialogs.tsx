/*
 * Shows the dialogs, each behind a button that opens it. A table pairs the title of the button
 * with the props of a Modal, and every entry becomes an Opener, which holds the state and supplies
 * the handlers. Submitting such a dialog opens a second, small one while the first stays open.
 */
import { useState } from 'react';
import { ButtonBase } from '../ui/kit/base/ButtonBase.tsx';
import { Input } from '../ui/kit/inputs/Input.tsx';
import { DropdownBase } from '../ui/kit/overlays/dropdown/DropdownBase.tsx';
import { Modal, type ModalProps } from '../ui/kit/overlays/modal/Modal.tsx';
import { Specimen } from './Specimen.tsx';

/**
 * The markup stands here unencoded, which works as long as it has no '#': that would begin the
 * fragment and cut the image data short. Hence a colour by name.
 */
const picture =
  "data:image/svg+xml,<svg xmlns='http://www.w3.org/2000/svg' width='160' height='120'><rect width='160' height='120' rx='16' fill='teal'/></svg>";
/**
 * The space at the end keeps the sentences apart when `repeat` joins the copies.
 */
const paragraph = 'Words that you know well come back less often, and words that you get wrong come back soon. ';
/**
 * The scrollable kind starts with `activeTabIndex` 0, the `index` of 'Sets'.
 */
const tabs = [
  { title: 'Sets', index: 0 },
  { title: 'Topics', index: 1, notificationCount: 2 },
];

/**
 * The key is both the React key and the title of the button. An entry without `children` gets the
 * form in Opener. Setting `isOpen`, `onClose`, `onCancelClick`, `onSubmitClick` or `clearState`
 * here has no effect, because Opener passes its own after the spread.
 */
const kinds: Record<string, ModalProps> = {
  'Default, with a dialog on top': { title: 'New folder', submitBtnTitle: 'Create', cancelBtnTitle: 'Cancel' },
  Small: {
    className: 'small',
    title: 'Are you sure?',
    cancelBtnTitle: 'Cancel',
    submitBtnTitle: 'Remove',
    submitBtnIcon: 'trash-can',
    deleteBtn: true,
  },
  Scrollable: {
    type: 'scrollable',
    title: 'Add exercises',
    menuItems: tabs,
    activeTabIndex: 0,
    showCancel: false,
    submitBtnTitle: 'Add',
    selectedItemsCount: 3,
    selectionBtnTitle: '3 exercises selected',
    children: paragraph.repeat(60),
  },
  Image: { type: 'image', title: 'Create a quiz', imgModalUrl: picture, showCancel: false, showSubmit: false },
  Expanded: {
    expandedHeader: true,
    headerImg: picture,
    subtitle: 'Biology',
    title: 'Cells and tissues',
    headerDesc: 'A test over two paragraphs',
    toggleAction: { title: 'Save the choice', checked: true, label: 'New' },
    submitBtnTitle: 'Start',
    cancelBtnTitle: 'Back',
    additionalBtn: { type: 'link', title: 'Preview', icon: 'visibility' },
  },
  'Busy, with a message': {
    title: 'Import',
    footerMessage: '24 words found',
    submitBtnTitle: 'Import',
    submitLoading: true,
    cancelBtnTitle: 'Cancel',
    disabledCancel: true,
  },
  'Taller than the window': { title: 'Terms', showSubmit: false, showCancel: false, children: paragraph.repeat(99) },
};

/**
 * React does not hand `key` to the component, so the name is passed a second time as a prop.
 */
export default function Dialogs() {
  return (
    <Specimen name="Modal">
      {Object.entries(kinds).map(([name, props]) => (
        <Opener key={name} name={name} {...props} />
      ))}
    </Specimen>
  );
}

/**
 * `name` is taken out because it is meant for the button, and `children` because a missing one is
 * replaced by the form.
 */
function Opener({ name, children, ...props }: ModalProps & { name: string }) {
  const [isOpen, setIsOpen] = useState(false);
  // Apart from `isOpen`, so that 'Yes' closes the upper dialog and leaves the lower one as it was.
  const [isConfirming, setIsConfirming] = useState(false);
  // Kept here rather than in the form, so that `clearState` can empty it from outside.
  const [text, setText] = useState('');
  const close = () => setIsOpen(false);
  return (
    <>
      <ButtonBase type="flat" title={name} onClick={() => setIsOpen(true)} />
      <Modal
        {...props}
        isOpen={isOpen}
        onClose={close}
        onCancelClick={close}
        onSubmitClick={() => setIsConfirming(true)}
        clearState={() => setText('')}
      >
        {children ?? (
          <div className="specimen-column">
            <Input type="text" label="Name" floatingLabel color="grey" value={text} onChange={setText} focusOnMount />
            <DropdownBase
              type="form"
              color="grey"
              label="Subject"
              floatingLabel
              options={[
                { id: 1, title: 'Biology' },
                { id: 2, title: 'History' },
              ]}
            />
          </div>
        )}
      </Modal>
      <Modal
        className="small"
        title="Are you sure?"
        isOpen={isConfirming}
        onClose={() => setIsConfirming(false)}
        showCancel={false}
        submitBtnTitle="Yes"
        onSubmitClick={() => setIsConfirming(false)}
      >
        <div className="desc">The folder below stays as it is.</div>
      </Modal>
    </>
  );
}
