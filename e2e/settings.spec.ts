/*
 * Goes through the settings of an account: details, picture, password, language, school and
 * notifications, up to its deletion. The tests save, make some calls fail or wait, and then check
 * that the page agrees with what the server holds. Where something is changed during a save, the
 * later choice must win and remain to be saved. The steps of a test build on each other, so a
 * password or language set early on is needed further down.
 */
import { button, expect, test } from './world.ts';

test('a user changes the account, and deletes it', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/settings-account?from=menu');
  // The bare address leads to the first section and keeps its query, which is still there after
  // the change of language below.
  await expect(page).toHaveURL('/en/learn/settings-account/account?from=menu');
  const details = page.getByRole('region', { name: 'Personal details' });
  const name = details.getByLabel('Public profile');
  const save = details.getByRole('button', { name: 'Save' });
  await name.fill('noor');
  await expect(details.getByText('This user name is already in use')).toBeVisible();
  await name.fill('emma_de_vries');
  await expect(save).toBeEnabled();
  // Two names were filled in, and each was looked up once.
  expect(await sandbox.requests('users/exists')).toHaveLength(2);
  await save.click();
  // The server stores the name without underscores, and the field takes over what was stored.
  // Nothing is left to save then, so the button is disabled again.
  await expect(name).toHaveValue('emmadevries');
  await expect(save).toBeDisabled();

  await page.getByRole('button', { name: 'Change profile picture' }).click();
  const dialog = page.getByRole('dialog', { name: 'Change profile picture' });
  // There is nothing to save until a colour is chosen.
  await expect(dialog.getByRole('button', { name: 'Save' })).toBeDisabled();
  await dialog.getByRole('button', { name: 'Colour 2 / 8' }).click();
  await dialog.getByRole('button', { name: 'Save' }).click();
  await expect(page.locator('.avatar-input .vorp-avatar')).toHaveCSS('background-color', 'rgb(41, 185, 102)');

  const login = page.getByRole('region', { name: 'Login details' });
  await login.getByRole('button').last().click();
  const password = page.getByRole('dialog', { name: 'Change password' });
  await password.getByLabel('New password').fill('secret word');
  await password.getByLabel('Current password').fill('wrong');
  await password.getByRole('button', { name: 'Save' }).click();
  await expect(password.getByText('This is not your password')).toBeVisible();
  // Only this field is filled in again. The new password has to survive the refusal, as the
  // account is deleted with it at the end.
  await password.getByLabel('Current password').fill('welcome');
  // What is saved is saved, and the page stays.
  await sandbox.set('faults', { path: 'get_user_data', status: 503, times: 1 });
  await password.getByRole('button', { name: 'Save' }).click();
  await expect(password).toBeHidden();
  await expect(page.getByText('Your password has been changed')).toBeVisible();

  const language = page.getByRole('region', { name: 'Language' });
  const chooseDutch = async () => {
    await language.getByRole('button', { name: 'English' }).click();
    await page.getByRole('button', { name: 'Nederlands' }).click();
  };
  // Saving the language fails once. The choice must then fall back to English, because the second
  // attempt looks for the button by that name.
  await sandbox.set('faults', { path: 'users/1', method: 'PUT', status: 500, times: 1 });
  await chooseDutch();
  await language.getByRole('button', { name: 'Save' }).press('Enter');
  await expect(page.getByText('went wrong')).toBeVisible();
  await chooseDutch();
  const scroller = page.locator('#scrollable');
  // A small distance that is easy to recognise: the page must still stand at 40 when it has
  // changed to Dutch, and not jump to the top.
  await scroller.evaluate((element) => element.scrollTo(0, 40));
  // A click would scroll away from the menu that is closing.
  await language.getByRole('button', { name: 'Save' }).press('Enter');
  await expect(page).toHaveURL('/nl/learn/settings-account/account?from=menu');
  await expect(page.getByRole('heading', { name: 'Instellingen' })).toBeVisible();
  await expect.poll(() => scroller.evaluate((element) => element.scrollTop)).toBe(40);
  // The record must be loaded after the new language is saved, or the next page would change back.
  const isLoadedAfterSaving = async () => {
    const all = await sandbox.requests(/get_user_data$|^PUT/);
    const saved = all.findIndex(({ body }) => JSON.stringify(body)?.includes('locale_code'));
    return saved >= 0 && saved < all.length - 1;
  };
  await expect.poll(isLoadedAfterSaving).toBe(true);

  // The language has been changed, so the texts are looked up in Dutch from here on.
  const remove = async (typed: string) => {
    await page.getByRole('button', { name: 'Ik wil mijn account verwijderen' }).click();
    await page.getByRole('dialog').locator('input').fill(typed);
    await page.keyboard.press('Enter');
  };
  // This was the password until the change above. That it is refused and the new one accepted
  // shows that the change has really taken effect.
  await remove('welcome');
  await expect(page.getByText('Dit is niet het juiste wachtwoord')).toBeVisible();
  await remove('secret word');
  await expect(page).toHaveURL(/sign-in/);
  await expect(page.getByText('Je account is verwijderd')).toBeVisible();
});

test('what is changed while settings are being saved stays as it is, and is still to be saved', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/settings-account/school');
  const save = button(page, 'Save');
  const year = page.getByRole('button', { name: 'School year' });
  const choose = async (option: string) => {
    await year.click();
    await button(page, option).click();
  };
  await expect(year).toContainText('3');
  // The save of year 1 waits here while the user goes back to year 3.
  const letSchoolPass = await sandbox.holdBack('users/1');
  await choose('1');
  await save.click();
  await choose('3');
  letSchoolPass();
  await expect(page.getByText('Your changes have been saved')).toBeVisible();
  // The server now holds 1 and the field shows 3, so there is something to save, although 3 is
  // also the value the page began with. A comparison with that first value would disable the
  // button.
  await expect(save).toBeEnabled();
  await expect(year).toContainText('3');

  await page.getByRole('link', { name: 'Account' }).click();
  const details = page.getByRole('region', { name: 'Personal details' });
  const name = page.locator('[name=first_name]');
  // The former hold has been let go, so the save of the name needs one of its own.
  const letNamePass = await sandbox.holdBack('users/1');
  await name.fill('Em');
  await details.getByRole('button', { name: 'Save' }).click();
  // "Em" is on its way when "Emma" is typed. The reply must not put the shorter name back.
  await name.fill('Emma');
  letNamePass();
  await expect(details.getByRole('button', { name: 'Save' })).toBeEnabled();
  const language = page.getByRole('region', { name: 'Language' });
  await language.getByRole('button', { name: 'English' }).click();
  await button(page, 'Nederlands').click();
  // Saves the language alone, while the name is still unsaved.
  await language.getByRole('button', { name: 'Save' }).press('Enter');
  await expect(page.getByRole('heading', { name: 'Instellingen' })).toBeVisible();
  // The whole page has changed to Dutch, and the name that was typed but not saved is still in its
  // field.
  await expect(name).toHaveValue('Emma');
});

test('a notification switch goes back when it cannot be saved, and stays as it was last turned', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('emma');
  // Applies to the first click only, so the second one is saved.
  await sandbox.set('faults', { path: 'users/notification_preferences/toggle', status: 500, times: 1 });
  await page.goto('/en/learn/settings-account/notifications');
  await page.getByRole('button', { name: 'On Pelmora All' }).click();
  const news = page.getByRole('switch', { name: 'News and tips' }).first();
  await news.click();
  await expect(page.getByText('went wrong')).toBeVisible();
  // The click had turned the switch off. After the failure it shows again what the server holds.
  await expect(news).toBeChecked();
  await news.click();
  await expect(page.getByRole('button', { name: 'On Pelmora Some' })).toBeVisible();
  await page.reload();
  // After loading anew the state comes from the server, so the second click was really saved.
  await expect(page.getByRole('button', { name: 'On Pelmora Some' })).toBeVisible();

  await page.getByRole('button', { name: 'On Pelmora Some' }).click();
  // Slows down the first of two quick clicks. The switch is off, goes on and then off again; if
  // the slow call were handled last, it would end up on.
  await sandbox.set('faults', { path: 'users/notification_preferences/toggle', delayMs: 500, times: 1 });
  await news.click();
  await news.click();
  // One failed call, one that was saved, and the two quick ones make four. Loading anew before the
  // last is sent could lose it.
  await expect.poll(() => sandbox.requests(/toggle$/)).toHaveLength(4);
  await page.reload();
  await expect(page.getByRole('button', { name: 'On Pelmora Some' })).toBeVisible();
});

test('a user finds a profile picture, and moves to another school', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/settings-account/account');
  const picture = page.locator('.avatar-input img');
  const dialog = page.getByRole('dialog', { name: 'Change profile picture' });
  // Chooses a picture but leaves the dialog open, so that the same steps can end in Cancel and
  // then in Save.
  const find = async () => {
    await button(page, 'Change profile picture').click();
    await dialog.getByRole('button', { name: 'Search' }).click();
    await page.getByRole('dialog').getByRole('searchbox').fill('tree');
    await button(page, '1 / 7').click();
    await expect(dialog.locator('img')).toBeVisible();
  };
  await find();
  await dialog.getByRole('button', { name: 'Cancel' }).click();
  await expect(dialog).toBeHidden();
  // A cancelled choice leaves no trace outside the dialog.
  await expect(picture).toHaveCount(0);
  await find();
  await dialog.getByRole('button', { name: 'Save' }).click();
  await expect(picture).toBeVisible();

  await page.getByRole('link', { name: 'School' }).click();
  await page.getByRole('button', { name: 'School year' }).click();
  await button(page, '4').click();
  // Typed, not picked: nobody knows the first one, and the new year is saved all the same.
  const school = page.getByLabel('School', { exact: true });
  // Kept for comparison: a school that nobody knows must give way to this name.
  const former = await school.inputValue();
  await school.fill('Hogwarts');
  await school.press('Enter');
  await expect(page.getByText("No results found for 'Hogwarts'")).toBeVisible();
  await expect(school).toHaveValue(former);
  // The first of these saved the picture and the second the school year. Enter has sent the form
  // despite the unknown school.
  await expect.poll(() => sandbox.requests(/^PUT users/)).toHaveLength(2);
  await expect(page.getByRole('button', { name: 'Save' })).toBeDisabled();
  await school.fill('Hogwarts');
  await school.press('Enter');
  // This time there is nothing else to save, and the unknown name has to give way all the same.
  await expect(school).toHaveValue(former);
  await school.fill('Lyceum Zwolle');
  // The list of schools lies over the button until it is closed.
  await expect(page.getByRole('option', { name: /^Lyceum Zwolle/ })).toBeVisible();
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Save' }).click();
  // The third is that of the school. Waiting for it keeps the page from loading anew before the
  // change is sent.
  await expect.poll(() => sandbox.requests(/^PUT users/)).toHaveLength(3);
  await page.reload();
  await expect(school).toHaveValue('Lyceum Zwolle');
  // The year was saved along with an unknown school, and saving the school later has not changed
  // it back.
  await expect(page.getByRole('button', { name: 'School year' })).toContainText('4');
});
