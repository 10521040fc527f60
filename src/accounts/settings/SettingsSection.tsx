import { type ReactNode, useId } from 'react';

/** A card of the settings, with its heading beside what can be changed. */
export function SettingsSection({ title, children }: { title: string; children: ReactNode }) {
  const id = useId();
  return (
    <section className="settings-section" aria-labelledby={id}>
      <h2 id={id}>{title}</h2>
      <div className="settings-content">{children}</div>
    </section>
  );
}
