import { type FormEvent, useEffect, useState } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Input } from '../../../ui/kit/inputs/Input.tsx';
import type { ScheduledLesson } from '../records.ts';

interface EnterFormProps {
  lesson: Partial<ScheduledLesson>;
  fullName: string;
  onEnter: (name: string) => void;
}

/** The way into the room. Only a tutor can choose a name. */
export function EnterForm({ lesson, fullName, onEnter }: EnterFormProps) {
  const { t } = useTranslation();
  const [typed, setTyped] = useState<string>();
  const name = typed ?? fullName;
  const isRoomOpen = useIsRoomOpen(lesson);
  const enter = (event: FormEvent) => {
    event.preventDefault();
    onEnter(name);
  };
  return (
    <form className="lesson-enter" onSubmit={enter}>
      <Input
        type="text"
        name="name"
        label={t('tutoring.welcome_screen.placeholder')}
        floatingLabel
        disabledError
        value={name}
        disabled={!lesson.tutor}
        onChange={setTyped}
      />
      <Button
        color="green"
        btnType="submit"
        tabIndex={0}
        title={t('tutoring.welcome_screen.btn')}
        disabled={!isRoomOpen}
      />
    </form>
  );
}

const minuteMs = 60_000;
/** So many minutes before the class. */
const opensBefore = 10;

/** Follows the clock from the minutes that the class had left when it came. */
function useIsRoomOpen({
  minutes_until_start: minutes = Number.POSITIVE_INFINITY,
  lesson_ended,
}: Partial<ScheduledLesson>) {
  const [passed, setPassed] = useState(0);
  useEffect(() => {
    const begin = Date.now();
    // The difference also counts the time in which the device has slept.
    const timer = setInterval(() => setPassed(Math.round((Date.now() - begin) / minuteMs)), minuteMs);
    return () => clearInterval(timer);
  }, []);
  return !lesson_ended && minutes - passed <= opensBefore;
}
