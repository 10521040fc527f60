/*
 * Shows the parts that display something: avatars, switches, checkboxes, a slider, progress bars,
 * accordions, banners and toasts. Display lays out the specimens and writes the fixed examples in
 * place. Examples that must respond to a press or a drag are small components further down, which
 * keep their own state, so a change in one does not render the rest of the page again. They have
 * no data in common but the constant picture.
 */
import { useRef, useState } from 'react';
import { ButtonBase } from '../ui/kit/base/ButtonBase.tsx';
import { Accordion, type AccordionHandle } from '../ui/kit/display/Accordion.tsx';
import { Avatar, type AvatarSize } from '../ui/kit/display/Avatar.tsx';
import { Banner, type BannerProps } from '../ui/kit/display/Banner.tsx';
import { Checkbox } from '../ui/kit/display/Checkbox.tsx';
import { ProgressBar } from '../ui/kit/display/ProgressBar.tsx';
import { RangeSlider } from '../ui/kit/display/RangeSlider.tsx';
import { Switch } from '../ui/kit/display/Switch.tsx';
import { Toast } from '../ui/kit/display/Toast.tsx';
import { Specimen } from './Specimen.tsx';

/**
 * Encoding is needed because the colours contain '#', which would otherwise begin the fragment and
 * cut off the image: '#fd6dfc' becomes '%23fd6dfc'.
 */
const picture = `data:image/svg+xml,${encodeURIComponent(
  "<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 48 48'><rect width='48' height='48' fill='#fd6dfc'/><circle cx='24' cy='20' r='9' fill='#fff'/><ellipse cx='24' cy='44' rx='16' ry='12' fill='#fff'/></svg>",
)}`;
/**
 * Drawn in this order with the same letter and background, so that the size is the one difference
 * between them.
 */
const sizes: AvatarSize[] = ['small', 'small-x', 'middle', 'medium', 'large', 'large-x'];
/**
 * The type is borrowed from the props of Banner, so a colour that is dropped there stops compiling
 * here. The colour also decides which extras a banner shows: blue has a second button, green the
 * picture and the 'Live' label, red an icon, and white a grey main button and no shape.
 */
const bannerColors: BannerProps['color'][] = ['blue', 'green', 'red', 'white', 'grey'];

/**
 * The empty functions given as `onDelete` and `handleClose` supply a handler without changing
 * anything on this page.
 */
export default function Display() {
  return (
    <>
      <Specimen name="Avatar">
        {sizes.map((size) => (
          <Avatar key={size} size={size} letter="s" backgroundColor="#20b6f8" />
        ))}
        <Avatar size="medium" image={picture} letter="s" />
        <Avatar size="medium" image={picture} bordered />
        <Avatar size="medium" letter="s" color="grey" />
        <Avatar size="medium" letter="s" color="yellow" backgroundColor="#ffd600" />
        <Avatar size="medium" icon="icon-business" color="grey" />
        <Avatar size="medium" letter="s" loading />
        <Avatar size="medium" letter="s" onDelete={() => {}} aria-label="Take Sanne out" />
      </Specimen>
      <Specimen name="Switch" wide>
        <Switches />
      </Specimen>
      <Specimen name="Checkbox">
        <Checkboxes />
      </Specimen>
      <Specimen name="RangeSlider" wide>
        <Grade />
      </Specimen>
      <Specimen name="ProgressBar" wide>
        <ProgressBars />
      </Specimen>
      <Specimen name="ProgressBar circle">
        <ProgressBar circle value={0} />
        <ProgressBar circle value={40} />
        <ProgressBar circle value={100} />
        <ProgressBar circle value={70} size={72} strokeWidth={6} image={picture} />
      </Specimen>
      <Specimen name="Accordion" wide>
        <Accordions />
      </Specimen>
      <Specimen name="Banner" wide>
        {bannerColors.map((color) => (
          <Banner
            key={color}
            color={color}
            withShape={color !== 'white'}
            image={color === 'green' ? picture : undefined}
            imageDimensions={{ width: 96, height: 96 }}
            iconName={color === 'red' ? 'alert' : undefined}
            title={`Practise this list with a song (${color})`}
            description="Choose the words that you find difficult, and they become a song that you remember."
            label={color === 'green' ? 'Live' : undefined}
            labelColor="red"
            labelClassName="with-dot"
            primaryBtnTitle="How does it work?"
            primaryBtnColor={color === 'white' ? 'grey' : 'white'}
            secondaryBtnTitle={color === 'blue' ? 'Close' : undefined}
            handleClose={() => {}}
          />
        ))}
        <Banner
          color="blue"
          withShape
          image={picture}
          imagePosition="bottom"
          slimOnPhones
          title="Is your lesson not listed?"
          description="Request one for a chapter that you will soon be tested on."
          primaryBtnTitle="Request a lesson"
        />
      </Specimen>
      <Specimen name="Banner video" wide>
        <Banner type="video" title="Watch the video" description="Our teacher takes you through the chapter." />
        <Banner type="video" title="Watch the video" subTitle="3 min" thumbnailUrl={picture} />
        <Banner type="video" title="Watch the video" description="This one is for everybody." isFreeVideo />
        <Banner type="video" title="Watch the video" description="Compact" thumbnailUrl={picture} compact />
      </Specimen>
      <Specimen name="Toast" wide>
        <Toasts />
      </Specimen>
    </>
  );
}

/**
 * The last two switches have a fixed `checked` and no handler, so they stay out of the shared
 * state.
 */
function Switches() {
  // Drives three switches at once. The second shows the opposite and therefore turns its news
  // around: while this is true it stands off, a press reports true, and `setIsOn(false)` flips all
  // three.
  const [isOn, setIsOn] = useState(true);
  return (
    <>
      <Switch checked={isOn} onChange={setIsOn} title="Show pictures" />
      <Switch checked={!isOn} onChange={(next) => setIsOn(!next)} title="Ask capitals" label="New" />
      <Switch checked={isOn} onChange={setIsOn} title="Toggle first on phones, too" type="default" />
      <Switch checked={false} title="Only for teachers" disabled />
      <Switch checked title="Always on" disabled />
    </>
  );
}

function Checkboxes() {
  // The names of the ticked boxes. The box 'group' is drawn with a fixed false, so its name in
  // this list changes nothing on the page.
  const [chosen, setChosen] = useState(['animals']);
  // Expects the new state of the box and its name. From ['animals'], ticking 'plants' gives
  // ['animals', 'plants'], and unticking 'animals' then leaves ['plants']. A new array is made
  // each time, since React skips the render when it gets the same one back. `String` is there for
  // the type, in which the name is optional; the boxes that use this function all have one.
  const toggle = (isChosen: boolean, name?: string) =>
    setChosen(isChosen ? [...chosen, String(name)] : chosen.filter((other) => other !== name));
  // A single value instead of a list, so choosing one radio button releases the other. The handler
  // takes it from the third argument, not from the name, which both buttons share.
  const [color, setColor] = useState('red');
  return (
    <>
      <Checkbox name="animals" checked={chosen.includes('animals')} onChange={toggle} text="Animals" />
      <Checkbox name="plants" checked={chosen.includes('plants')} onChange={toggle} text="Plants" />
      <Checkbox name="group" checked={false} onChange={toggle} className="partly-checked" text="Partly" />
      <Checkbox name="round" checked={chosen.includes('round')} onChange={toggle} rounded text="Round" />
      <Checkbox name="white" checked={chosen.includes('white')} onChange={toggle} className="white-bg" text="White" />
      <Checkbox checked disabled text="Disabled" />
      <Checkbox checked={false} disabled text="Disabled" />
      {['red', 'green'].map((value) => (
        <Checkbox
          key={value}
          type="radio"
          name="color"
          value={value}
          checked={color === value}
          onChange={(_isChosen, _name, chosenColor) => setColor(chosenColor)}
          text={value}
        />
      ))}
      <Checkbox type="radio" checked disabled text="Disabled" />
    </>
  );
}

function Grade() {
  // Starts on a step of the slider: 5.5 plus 4 times 0.5. A new starting value should also be the
  // minimum plus whole steps, and no more than 10.
  const [grade, setGrade] = useState(7.5);
  return <RangeSlider label="Your goal" minValue={5.5} maxValue={10} step={0.5} value={grade} onChange={setGrade} />;
}

function ProgressBars() {
  // Goes round: the bar reports the selected position through `getSelectedPosition`, and it comes
  // back as its `value`.
  const [position, setPosition] = useState(30);
  // Used as the `key` of the animated bar. A press turns 0 into 1, and React then discards the old
  // bar and mounts a new one, whose clock starts afresh. Without the new key the props would be
  // the same as before, and nothing would restart.
  const [round, setRound] = useState(0);
  return (
    <>
      <ProgressBar value={0} />
      <ProgressBar value={30} secondValue={55} />
      <ProgressBar value={100} lineSize="medium" />
      <ProgressBar value={60} lineSize="small" />
      <ProgressBar value={position} getSelectedPosition={setPosition} aria-label="Position in the song" />
      <ProgressBar key={round} value={100} animationTime={10} />
      <div>
        <ButtonBase type="link" title="Start the clock again" onClick={() => setRound(round + 1)} />
      </div>
    </>
  );
}

function Accordions() {
  // Null until the accordion is mounted, hence the `?.` in the click handler, which then skips the
  // argument as well. Whether it is open is known to the accordion, not to this component: the
  // handler asks for the state and passes the opposite, so false leads to `toggleAccordion(true)`.
  const handle = useRef<AccordionHandle>(null);
  return (
    <div>
      <Accordion bordered section="A chapter" content={<p>Its paragraphs</p>} />
      <Accordion bordered section="Another chapter" content={<ButtonBase title="Practise" />} />
      <Accordion bordered disabled section="A chapter without content" content="" />
      <Accordion
        ref={handle}
        disabledAction
        section="Opened by its owner"
        content={<p>Here it is</p>}
        onClick={() => handle.current?.toggleAccordion(!handle.current.getExpandState())}
      />
    </div>
  );
}

function Toasts() {
  // The ids of the toasts that have been closed. They are added through an updater function, so
  // that a callback from an earlier render, such as one kept by a timer, extends the newest list
  // and does not bring back a toast closed in the meantime.
  const [closed, setClosed] = useState<string[]>([]);
  // The `id` is the React key and also the mark in `closed`, so two toasts with the same one would
  // vanish together.
  const toasts = [
    { id: 'plain', title: 'The link has been copied' },
    { id: 'failure', title: 'Something went wrong', subtitle: 'Try it again in a moment', error: true },
    {
      id: 'link',
      title: 'Sanne shared a list with you',
      image: picture,
      link: '/lists/1',
      linkTitle: 'Go to the list',
    },
    { id: 'click', title: 'New achievement', subtitle: 'Ten days in a row', onClick: () => {} },
    { id: 'short', title: 'This one leaves after five seconds', timeout: 5000 },
  ];
  // A closed toast is left out and so unmounted. Nothing takes an id off the list again, so the
  // toasts return when this component is mounted anew.
  return (
    <div style={{ maxWidth: 380 }}>
      {toasts
        .filter(({ id }) => !closed.includes(id))
        .map((toast) => (
          <Toast key={toast.id} {...toast} onClose={() => setClosed((others) => [...others, toast.id])} />
        ))}
    </div>
  );
}
