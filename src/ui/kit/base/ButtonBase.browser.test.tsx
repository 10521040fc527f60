/*
 * Checks in a real browser that `ButtonBase` ignores mouse and keys while loading or disabled,
 * gives up its link when disabled, and names a lone glyph for screen readers. Each test mounts its
 * own tree through `draw`.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { ButtonBase, type ButtonBaseProps } from './ButtonBase.tsx';
import { draw } from './draw.tsx';
import { GlyphNames } from './GlyphNames.ts';

test.each<ButtonBaseProps>([{ loading: true }, { disabled: true }])(
  'neither mouse nor keys do anything while %o',
  async (state) => {
    const [onClick, onSubmit, onCardClick] = [vi.fn(), vi.fn((event) => event.preventDefault()), vi.fn()];
    draw(
      // biome-ignore lint/a11y: a card that can be clicked
      <div onClick={onCardClick}>
        <form onSubmit={onSubmit}>
          <input aria-label="Name" />
          <ButtonBase title="Save" onClick={onClick} {...state} />
        </form>
      </div>,
    );
    const button = page.getByRole('button').element() as HTMLButtonElement;
    button.focus();
    // Enter and then a space: the two keys that press a focused button.
    await userEvent.keyboard('{Enter} ');
    // `force` skips the wait for an enabled button, which would never end for the disabled one.
    await userEvent.click(button, { force: true });
    expect(onCardClick).not.toHaveBeenCalled();
    // Comes after the check on the card, since a click into the input does bubble up to it. Enter
    // in a text field submits by way of the form's submit button, which this one is without a
    // `btnType`.
    await userEvent.type(page.getByLabelText('Name'), 'x{Enter}');
    expect(onClick).not.toHaveBeenCalled();
    expect(onSubmit).not.toHaveBeenCalled();
  },
);

test('a link that leads nowhere for now is a button that does nothing', () => {
  const asLink = (content: React.ReactNode, className: string) => (
    <a href="/lists" className={className}>
      {content}
    </a>
  );
  const { host, redraw } = draw(<ButtonBase title="Lists" customWrapComponent={asLink} />);
  expect(host.querySelector('a')?.className).toContain('vorp-btn-primary');
  redraw(<ButtonBase title="Lists" customWrapComponent={asLink} disabled />);
  expect(host.querySelector('a')).toBeNull();
});

test('a glyph alone has a name for those who listen', async () => {
  draw(
    <GlyphNames value={{ close: 'Close' }}>
      <ButtonBase type="icon-link" iconName="icon-close" />
    </GlyphNames>,
  );
  await expect.element(page.getByRole('button', { name: 'Close' })).toBeInTheDocument();
});
