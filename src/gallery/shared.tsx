/*
 * Shows the parts that are built on top of the kit: cards, banners, menus, tooltips, dialogs,
 * empty states and the QR code. The two dialogs stand at the end without props and are steered
 * through the store: a button dispatches an action that describes the dialog. The confetti and the
 * bubbles follow local state instead. The Provider has to enclose the whole section, since the
 * dialogs are connected to the buttons through nothing but this store.
 */
import { configureStore } from '@reduxjs/toolkit';
import { useState } from 'react';
import { Provider } from 'react-redux';
import { Button } from '../ui/buttons/Button.tsx';
import { Submenu } from '../ui/buttons/Submenu.tsx';
import { Card } from '../ui/cards/Card.tsx';
import { CompactBanner } from '../ui/cards/CompactBanner.tsx';
import { Cover } from '../ui/cards/Cover.tsx';
import { EmptyState } from '../ui/cards/EmptyState.tsx';
import { WarningBanner } from '../ui/cards/WarningBanner.tsx';
import { BubbleBG } from '../ui/celebration/BubbleBG.tsx';
import { Confetti } from '../ui/celebration/Confetti.tsx';
import { toggleConfirmModal } from '../ui/dialogs/confirmation/actions.ts';
import ConfirmationModal from '../ui/dialogs/confirmation/ConfirmationModal.tsx';
import { confirmationReducer } from '../ui/dialogs/confirmation/reducer.ts';
import { setImagePreviewModal } from '../ui/dialogs/imagePreview/actions.ts';
import ImagePreviewModal from '../ui/dialogs/imagePreview/ImagePreviewModal.tsx';
import { imagePreviewReducer } from '../ui/dialogs/imagePreview/reducer.ts';
import { ActionCardDropdown } from '../ui/dropdowns/ActionCardDropdown.tsx';
import { bookIcon, couchIcon, jetpackIcon } from '../ui/pictures/illustrations.ts';
import { QRCode } from '../ui/pictures/QRCode.tsx';
import { RTooltip } from '../ui/tooltips/RTooltip.tsx';
import { Tooltip } from '../ui/tooltips/Tooltip.tsx';
import { Specimen } from './Specimen.tsx';

/**
 * The shorthand turns the reducer names into state keys, so `confirmationReducer` is also the name
 * of its slice. Renaming an import here would move the state away from where selectors look for
 * it. The store is made once per page load, outside the component, so that `closeModal` can reach
 * it too.
 */
const store = configureStore({
  reducer: { confirmationReducer, imagePreviewReducer },
  // The confirmation action below is given functions, `closeModal` and `submitModal`. Functions
  // cannot be serialized, so in development the default check would warn about them; the remaining
  // default middleware is kept.
  middleware: (defaults) => defaults({ serializableCheck: false }),
});
/**
 * Talks to the store directly, without a hook, so it can live outside a component. The dialog gets
 * it for closing as well as for submitting: here a confirmation has no effect beyond closing the
 * dialog, whatever password was filled in.
 */
const closeModal = () => store.dispatch(toggleConfirmModal({ isOpenConfirmationModal: false }));
/**
 * Shared by the card and both dropdowns. The handlers are empty, so choosing an item carries out
 * no action of its own.
 */
const options = [
  { name: 'Edit', icon_name: 'create', handler: () => {} },
  { name: 'Remove', icon_name: 'trash-can', handler: () => {} },
];
/**
 * One entry has an availability label and one does not, so the menu is seen with and without it.
 */
const exerciseTypes = [
  { code: 'learn', name: 'Learn', icon_name: 'academic', availability_label: 'New' },
  { code: 'dictate', name: 'Dictation', icon_name: 'hearing' },
];
/**
 * One function for all the buttons that need a handler but have nothing to do in the gallery.
 */
const noop = () => {};

/** What the application builds on the kit. */
export default function Shared() {
  // The Celebrate button sets this to true, and the confetti gets both the value and the setter,
  // so it can switch itself off again. While the value is still true, another click sets the same
  // state and starts nothing new.
  const [isParty, setIsParty] = useState(false);
  // Goes from false to true and is not set back here, so the bubbles stay until the section is
  // unmounted. They are not mounted at all before the first click.
  const [hasBubbles, setHasBubbles] = useState(false);
  return (
    <Provider store={store}>
      <Specimen name="Card, Cover">
        <Card
          link="/folders/1"
          title="English and everything else for the summer"
          infoContent="3 sets"
          iconUrl={bookIcon}
          cardContent={<img src={couchIcon} alt="" width="160" height="100" />}
          displayActions
          drawerTitle="English"
          options={options}
        />
        {['', 'medium', 'small', 'extra-small'].map((size) => (
          <Cover key={size} classname={size} coverPicture={size === 'medium' ? jetpackIcon : null} />
        ))}
      </Specimen>
      <Specimen name="CompactBanner, WarningBanner" wide>
        <CompactBanner title="Summary" desc="Read it before the test" image={bookIcon} onClick={noop} />
        <CompactBanner title="7.4" desc="Your average" image={couchIcon} className="stats" />
        <CompactBanner title="Test" desc="Not yet" image={bookIcon} disabled linkTo="/recent" />
        <CompactBanner loading />
        <WarningBanner text="This list has not been saved yet." />
        <WarningBanner classname="hint" icon="icon-lightbulb-on" text="Add a picture to remember a word better." />
      </Specimen>
      <Specimen name="ActionCardDropdown, Submenu">
        <ActionCardDropdown title="English" options={options} exerciseTypes={exerciseTypes} />
        <ActionCardDropdown title="English" options={options} loading />
        <Submenu
          menuItems={[
            { title: 'Words', index: 0, link: '?tab=words' },
            { title: 'Results', index: 1, link: '?tab=results' },
          ]}
        />
      </Specimen>
      <Specimen name="Tooltip, RTooltip">
        {(['top', 'bottom'] as const).map((position) => (
          <Tooltip key={position} title="Words that you know" position={position}>
            <Button type="flat" title={position} />
          </Tooltip>
        ))}
        <Button type="flat" title="anchored" data-tooltip-id="gallery" data-tooltip-content="Three pupils" />
        <RTooltip id="gallery" />
      </Specimen>
      <Specimen name="ConfirmationModal, ImagePreviewModal, Confetti, BubbleBG">
        <Button
          type="flat"
          title="Ask"
          onClick={() =>
            store.dispatch(
              toggleConfirmModal({
                isOpenConfirmationModal: true,
                title: 'Are you sure?',
                description: 'Your account and all your lists will be gone.',
                withPassword: true,
                classnames: 'small',
                closeModal,
                submitModal: closeModal,
              }),
            )
          }
        />
        <Button
          type="flat"
          title="Look"
          onClick={() => store.dispatch(setImagePreviewModal({ open: true, imageSrc: jetpackIcon }))}
        />
        <Button type="flat" title="Celebrate" onClick={() => setIsParty(true)} />
        <Button type="flat" title="Bubbles" onClick={() => setHasBubbles(true)} />
        {hasBubbles && <BubbleBG />}
      </Specimen>
      <Specimen name="EmptyState" wide>
        <EmptyState
          image={couchIcon}
          title="You don't have any sets yet"
          description="Make your first set, or look for one of your school book."
          handleOnClick={noop}
          btnTitle="Create a set"
          showExtraBtn
          extraBtnTitle="Search"
          extraBtnIcon="search"
          extraBtnOnClick={noop}
        />
        <EmptyState
          compact
          image={jetpackIcon}
          title="Nearly there"
          description="Two more sets to go."
          showProgress
          progress={60}
          handleOnClick={noop}
          btnTitle="Practise"
          hideIcon
          label="New"
        />
        <EmptyState loading handleOnClick={noop} btnTitle="Wait" />
      </Specimen>
      <Specimen name="QRCode">
        <QRCode url="https://pelmora.example/live" width={210} />
        <QRCode loading width={120} />
      </Specimen>
      <Confetti classname="fixed" confettiShow={isParty} setConfettiShow={setIsParty} />
      <ConfirmationModal />
      <ImagePreviewModal />
    </Provider>
  );
}
