/*
 * Plays through the life of a group: it is made, joined, led, handed over, left and deleted.
 * Different people get browser contexts of their own, while pages that have grown old are tabs of
 * one context and so share a sign-in. `holdBack` keeps an answer waiting until the function it
 * returns is called, faults make a request fail, and `requests` shows what was sent. The first two
 * must be set up before the press that sends the request. Several tests then check that a late,
 * lost or refused answer leaves the page in a state that agrees with the server.
 */
import type { Page } from 'playwright/test';
import { button, expect, logIn, openByHistory, test } from './world.ts';

test('a teacher makes a group and hands on its link; a pupil signs in with it, is a member, and leaves', async ({
  page,
  sandbox,
  browser,
  baseURL,
}) => {
  await sandbox.signIn('noor');
  await page.goto('/en/learn/groups/active');
  await button(page, 'Create a new group').click();
  await page.getByRole('radio', { name: /For all students/ }).check();
  await button(page, 'Next').click();
  const dialog = page.getByRole('dialog', { name: 'Create a group' });
  // The type of education is filled in before anything was chosen. Label and value together form
  // the name of the button, so this one locator checks both.
  await expect(dialog.getByRole('button', { name: 'Type of education (optional) Voortgezet onderwijs' })).toBeVisible();
  await dialog.getByRole('button', { name: 'Subject', exact: true }).click();
  await button(page, 'Biology').click();
  await dialog.getByLabel('Name of your group').fill('Cell club');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('heading', { name: 'Cell club' })).toBeVisible();
  await expect(page).toHaveURL(/\/groups\/\d+\/exercises$/);

  await page.getByRole('link', { name: 'Members' }).click();
  await button(page, 'Add members').last().click();
  const link = await page.getByRole('dialog', { name: 'Invite members' }).getByRole('textbox').inputValue();
  // A new context has no cookies of the teacher, so the pupil arrives signed out. `baseURL` is
  // handed on so that relative addresses work there as well.
  const pupil = await (await browser.newContext({ baseURL })).newPage();
  await pupil.goto(link);
  // Nothing opens the link a second time after signing in, so the invitation has to outlast the
  // sign-in form.
  await logIn(pupil, 'emma');
  await expect(pupil.getByText("You're now a member of this group")).toBeVisible();
  await expect(pupil.getByRole('heading', { name: 'Cell club' })).toBeVisible();

  await button(pupil, 'More options').click();
  await button(pupil, 'Leave group').click();
  await button(pupil, 'Leave').click();
  await expect(pupil).toHaveURL(/\/groups\/active$/);
  // The other group has to be in the list first; while the list is loading, 'Cell club' would be
  // missing as well.
  await expect(pupil.getByRole('link', { name: 'V3b Engels' })).toBeVisible();
  await expect(pupil.getByRole('link', { name: 'Cell club' })).toHaveCount(0);
});

test('who leads a group lets people in, invites only those who exist, and shares exercises', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('noor');
  // With both names empty the username is all there is to show, which is why the link below is
  // called exactly 'sem'.
  await sandbox.set('accounts', { username: 'sem', first_name: '', last_name: '' });
  await page.goto('/en/learn/groups/1/members');
  const members = page.getByRole('link', { name: /^Members/ });
  // The text of the tab and its counter run together. The number counts those who wait to be let
  // in, not the members: accepting one brings it from 2 down to 1.
  await expect(members).toHaveText('Members2');
  // The address of a member is not the owner's to see.
  const nameless = page.getByRole('link', { name: 'sem', exact: true });
  // The markup of the element around the link is searched and not just its text, so an address in
  // an attribute would be found too.
  expect(await nameless.locator('xpath=..').innerHTML()).not.toContain('@');
  // Exercises that could not be loaded leave the members in sight, to whom the teacher has gone back.
  const answerExercises = await sandbox.holdBack('groups/1/practiceable_items');
  await sandbox.set('faults', { path: 'groups/1/practiceable_items', status: 500, times: 1 });
  await page.getByRole('link', { name: 'Exercises' }).click();
  await members.click();
  // Listening starts before the answer is released. The other way round the response could pass
  // unnoticed, and the wait for it would end in a timeout.
  const answer = page.waitForResponse(/practiceable_items$/);
  answerExercises();
  await answer;
  await button(page, 'Accept').first().click();
  await expect(page.getByText(/is now a member of this group/)).toBeVisible();
  await expect(members).toHaveText('Members1');

  await sandbox.set('faults', { path: 'groups/1', method: 'PATCH', status: 500, times: 1 });
  const isOpenToAll = page.getByRole('switch', { name: 'Automatically admit everyone with a group link' });
  await isOpenToAll.click();
  // The switch is on before and after, so its state says something only once the PATCH has gone
  // out: the refused change has been taken back.
  await expect.poll(() => sandbox.requests('PATCH groups/1')).toHaveLength(1);
  await expect(isOpenToAll).toBeChecked();

  await button(page, 'Or invite via e-mail').click();
  const dialog = page.getByRole('dialog', { name: 'Invite members' });
  const fields = dialog.getByLabel('E-mail address or username');
  await fields.fill('tess@pelmora.test');
  await button(page, 'Add another user').click();
  await fields.last().fill('nobody');
  await button(page, 'Invite').click();
  await expect(dialog.getByText('Username not found')).toBeVisible();
  // One unknown name blocks the whole invitation, also for the valid address beside it, until its
  // row is removed.
  await expect(button(page, 'Invite')).toBeDisabled();
  await dialog.getByRole('button', { name: 'Remove' }).last().click();
  await button(page, 'Invite').click();
  await expect(dialog).toBeHidden();
  await expect(page.getByText('tess@pelmora.test')).toBeVisible();
  const [sent, ...others] = await sandbox.requests(/invite_by_email$/);
  // The first press, with the unknown name among the entries, must not have sent any invitation,
  // so `others` is empty. What was typed is sorted by kind: the address goes into `emails`, and
  // `user_names` stays empty.
  expect([sent?.body, others]).toEqual([{ emails: ['tess@pelmora.test'], user_names: [] }, []]);

  await page.getByRole('link', { name: 'Exercises' }).click();
  const topic = page.getByRole('listitem').filter({ hasText: 'The past simple' });
  await topic.getByRole('button', { name: 'Options' }).click();
  await button(page, 'Delete from group').click();
  await expect(page.getByText('The set has been removed from your group')).toBeVisible();
  await expect(topic).toHaveCount(0);
});

test('a change in a group shows that it is under way, and then wherever it counts', async ({ page, sandbox }) => {
  await sandbox.signIn('noor');
  await page.goto('/en/learn/groups/1/members');
  const main = page.getByRole('main');
  const row = main.getByRole('listitem').filter({ hasText: 'Aleksander Nowak' });
  const menu = row.getByRole('button', { name: 'Options' });
  // The star stands for the id of the member, which the test does not need to know.
  const release = await sandbox.holdBack('groups/1/users/*');
  // The removal is done with the keyboard because the test also follows the focus, from this menu
  // to the place where it ends up.
  await menu.focus();
  await page.keyboard.press('Enter');
  await button(page, 'Remove from group').press('Enter');
  // Given without a value, `toHaveAttribute` asks just whether the attribute is there. While the
  // answer is held back the row is marked as busy and the count stays at 18, so nothing is counted
  // off before the server has agreed.
  await expect(menu).toHaveAttribute('aria-busy');
  await expect(main.getByText('18 members')).toBeVisible();
  release();
  await expect(row).toBeHidden();
  await expect(main.getByText('17 members')).toBeVisible();
  // The button that had the focus went away with its row. The focus must land on another member,
  // or a keyboard user would have to start again from the top of the page.
  await expect(main.getByRole('link', { name: 'Fenna Hoekstra' })).toBeFocused();

  // Not what the group has already, though this tab does not show it.
  await button(page, 'Add exercises').first().click();
  const dialog = page.getByRole('dialog', { name: 'Add exercises' });
  await dialog.getByRole('button').filter({ hasText: 'Choose' }).click();
  await button(page, 'Created').click();
  // Once this list is offered the choices have loaded, so the absence of the other one means that
  // it was left out.
  await expect(dialog.getByText('Music of the eighties')).toBeVisible();
  await expect(dialog.getByText('Unit 3: travelling')).toBeHidden();

  await page.goto('/en/learn/groups/5');
  await button(page, 'More options').click();
  await button(page, 'Edit').click();
  const school = page.getByLabel('School (optional)');
  await expect(school).toHaveValue('Lyceum Utrecht');
  // A school that is typed and not picked: nobody knows the first one, and the second is taken without waiting for it.
  await school.fill('Hogwarts');
  await school.press('Enter');
  await expect(page.getByText("No results found for 'Hogwarts'")).toBeVisible();
  // A school that is not found does not replace the old one. As nothing has changed, there is
  // nothing to save, and Enter has not sent the form either.
  await expect(school).toHaveValue('Lyceum Utrecht');
  await expect(button(page, 'Save')).toBeDisabled();
  expect(await sandbox.requests('PATCH groups/5')).toEqual([]);
  await school.fill('lyceum zwolle');
  // No press of 'Save' follows: Enter takes the matching school, in spite of the small letters,
  // and also sends the change.
  await school.press('Enter');
  await expect(main.getByText('Lyceum Zwolle')).toBeVisible();

  await button(page, 'More options').click();
  await button(page, 'Edit').click();
  await school.press('Control+A');
  await school.press('Backspace');
  // Emptying the field must not throw the user out of it. The school is optional, so the empty
  // value can be saved like any other.
  await expect(school).toBeFocused();
  await button(page, 'Save').click();
  await expect(page.getByText('Your changes have been saved').first()).toBeVisible();
  // The number of members shows that the details of the group are in view, and only then does the
  // missing school count as removed.
  await expect(main.getByText('1 member')).toBeVisible();
  await expect(main.getByText('Lyceum Zwolle')).toBeHidden();
});

test('whoever adds a hidden list hears of it, and a member who cannot open it goes back to the group', async ({
  page,
  sandbox,
  browser,
  baseURL,
}) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/lists/5');
  await button(page, 'Add to folder or group').click();
  await button(page, 'Add to group').first().click();
  await page
    .getByRole('dialog')
    .getByRole('checkbox', { name: /V3b Engels/ })
    .check();
  await button(page, 'Add').click();
  const warning = page.getByRole('alert').filter({ hasText: 'This study set is not public' });
  await expect(warning).toContainText('La playa');

  await page.goto('/en/learn/groups/2');
  await button(page, 'Add exercises').first().click();
  const dialog = page.getByRole('dialog', { name: 'Add exercises' });
  await dialog.getByRole('button').filter({ hasText: 'Choose' }).click();
  await button(page, 'Created').click();
  for (const name of [/La playa/, /Outdoors/]) await dialog.getByRole('checkbox', { name }).check();
  await button(page, 'Add').click();
  await expect(warning).toContainText('La playa');
  // Both lists were added in one go, but the warning names just the one that others cannot open.
  await expect(warning).not.toContainText('Outdoors');

  const teacher = await (await browser.newContext({ baseURL })).newPage();
  // The address is opened while signed out, so that signing in has to lead back to this group.
  // Here the form also asks for a code, which `sandbox.signIn` does not need in the other tests.
  await teacher.goto('/en/learn/groups/1/exercises');
  await logIn(teacher, 'noor');
  await teacher.getByLabel('Code').fill('123456');
  await teacher.keyboard.press('Enter');
  await teacher.getByRole('link', { name: 'La playa' }).click();
  await expect(teacher.getByRole('heading', { name: 'This study set is not public' })).toBeVisible();
  await button(teacher, 'Back').last().click();
  await expect(teacher).toHaveURL(/\/groups\/1\/exercises$/);
});

test('a group of an institute gets its managers from the teachers there, and then a new owner', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('noor');
  await page.goto('/en/learn/groups/active');
  await page.getByRole('link', { name: 'Aardrijkskunde 2C' }).click();
  const openDialog = async () => {
    await button(page, 'More options').click();
    await button(page, 'Add co-managers').click();
  };
  await openDialog();
  const dialog = page.getByRole('dialog', { name: 'Add managers' });
  await expect(dialog).toBeVisible();
  // The page is left with the dialog still open. Coming back to the same group must not bring it
  // up again; it opens when `openDialog` asks for it.
  await page.goBack();
  await page.getByRole('link', { name: 'Aardrijkskunde 2C' }).click();
  await page.getByRole('link', { name: 'Members' }).click();
  await expect(dialog).toBeHidden();
  await openDialog();
  await dialog.getByRole('checkbox', { name: /Tess/ }).check();
  await dialog.getByPlaceholder('Search').fill('ruben');
  await expect(dialog.getByRole('checkbox')).toHaveCount(1);
  await dialog.getByRole('checkbox', { name: /Ruben/ }).check();
  // The search hides the first teacher, but the choice is kept: one checked before the search and
  // one after it make two.
  await expect(dialog.getByRole('button', { name: '2 teachers selected' })).toBeVisible();
  await dialog.getByRole('button', { name: 'Add', exact: true }).click();
  const row = (name: string) => page.getByRole('main').getByRole('listitem').filter({ hasText: name });
  await expect(row('Tess')).toContainText('MANAGER');
  await expect(row('Ruben')).toContainText('MANAGER');

  // `row` looks for any text in a row, so it finds the owner by the label of the role without
  // knowing the name.
  await row('OWNER').getByRole('button', { name: 'Options' }).click();
  await button(page, 'Remove from group').click();
  // A group cannot be left without an owner, so a successor has to be chosen before the button
  // works. Afterwards the former owner is not even a member, hence the refusal at the end.
  await expect(button(page, 'Remove yourself')).toBeDisabled();
  await page.getByRole('button', { name: 'Choose a new owner' }).click();
  await page.getByRole('button', { name: /^Tess/ }).click();
  await button(page, 'Remove yourself').click();
  await expect(page.getByRole('heading', { name: 'You do not have access to this group' })).toBeVisible();
});

test('a pupil declines, withdraws and asks anew; what the server refuses stays', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  await page.goto('/en/learn/groups/invited');
  await page.getByRole('main').getByRole('button', { name: 'Options' }).click();
  await button(page, 'Delete invitation').click();
  await sandbox.set('faults', { path: 'groups/6/reject_invite', status: 500, times: 1 });
  await button(page, 'Decline').click();
  await expect(page.getByText('Something went wrong').first()).toBeVisible();
  // The fault was used up by the first press. That the button can be pressed again shows that the
  // invitation stayed when the server refused.
  await button(page, 'Decline').click();
  await expect(page).toHaveURL('/en/learn/groups/active');
  // It was the last invitation, so the tab for invitations goes too.
  await expect(page.getByRole('link', { name: 'Invited' })).toHaveCount(0);

  await page.goto('/en/learn/groups/3');
  // As if the owner had answered meanwhile.
  await sandbox.set('faults', { path: 'groups/3/revoke_request', status: 404, times: 1 });
  await button(page, 'Withdraw request').click();
  // The first GET came with opening the page, the second follows the 404. The page asks for the
  // group again instead of taking the 404 to mean that the group itself is gone.
  await expect.poll(() => sandbox.requests('GET groups/3')).toHaveLength(2);
  await expect(page.getByText('This page no longer exists')).toBeHidden();
  await button(page, 'Withdraw request').click();
  // This refusal comes with status 200 and is found in the body alone. Going by the status, the
  // page would report a request that was not accepted.
  await sandbox.set('faults', {
    path: 'groups/3/request_to_join',
    status: 200,
    body: { success: false, error: 'This group is full' },
    times: 1,
  });
  await button(page, 'Request access').click();
  await expect(page.getByText('This group is full')).toBeVisible();
  await button(page, 'Request access').click();
  await expect(page.getByRole('heading', { name: "You've requested access to this group" })).toBeVisible();

  // An unknown group is met in two ways: a link to join leads to the overview with a message,
  // while a page within the group gives way to the page for missing addresses.
  await page.goto('/en/learn/groups/99/join');
  await expect(page.getByText('The group was not found')).toBeVisible();
  await expect(page).toHaveURL('/en/learn/groups/active');

  await page.goto('/en/learn/groups/99/members');
  await expect(page.getByRole('heading', { name: 'Oops! This page no longer exists' })).toBeVisible();
  // The page for missing addresses must take the place of the group's page, not stand inside it
  // with a second `main`.
  await expect(page.getByRole('main')).toHaveCount(1);
});

for (const isStored of [false, true])
  test(`an invitation is accepted once when the page changes to the language of the account${
    isStored ? ', which another tab has stored already' : ''
  }`, async ({ page, sandbox }) => {
    await page.goto('/en/learn/groups/6/accept');
    // The language of the account arrives with the user data. Held back, it comes when the English
    // page for accepting is already open, and the change to Dutch then happens in the middle of
    // accepting.
    const nameUser = await sandbox.holdBack('get_user_data');
    await logIn(page, 'sem');
    await expect(page).toHaveURL(/accept$/);
    // Tabs of one site share `localStorage`, so writing to it here leaves what another tab would
    // have left. It has to be done before the user data is released, so that the page finds the
    // language stored when it comes to change it.
    if (isStored)
      await page.evaluate(() => Object.assign(localStorage, { selectedLanguage: 'nl', selectedLocale: 'nl-NL' }));
    nameUser();
    await expect(page).toHaveURL('/nl/learn/groups/6/exercises');
    await expect(page.getByRole('link', { name: 'Leden' })).toBeVisible();
    // Changing the address to the other language could set the page up anew and accept a second
    // time, which this count rules out.
    expect(await sandbox.requests(/accept_invite$/)).toHaveLength(1);
  });

test('whoever has gone on when the servers answer stays there', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  // Waiting for the heading makes sure that the user has really arrived elsewhere before the held
  // answer is released.
  const goOn = async () => {
    await page.getByRole('link', { name: 'Start', exact: true }).click();
    await expect(page.getByRole('heading', { name: 'Recent' })).toBeVisible();
  };
  // The message comes first because it proves that the answer was dealt with. An address checked
  // before that could still change.
  const expectToStay = async (news: string) => {
    await expect(page.getByText(news)).toBeVisible();
    await expect(page).toHaveURL(/\/recent$/);
  };
  await page.goto('/en/learn/groups/invited');
  const accept = await sandbox.holdBack('groups/6/accept_invite');
  await button(page, /^Accept/).click();
  await goOn();
  accept();
  await expectToStay("You've accepted the invitation");

  const refuse = await sandbox.holdBack('groups/99/request_to_join');
  await openByHistory(page, '/groups/99/join');
  await goOn();
  refuse();
  await expectToStay('The group was not found');

  // A dialog that was closed opens nothing.
  await openByHistory(page, '/groups/active');
  await button(page, 'Create a new group').click();
  const dialog = page.getByRole('dialog', { name: 'Create a group' });
  await dialog.getByRole('button', { name: 'Subject', exact: true }).click();
  await button(page, 'Biology').click();
  await dialog.getByLabel('Name of your group').fill('Cell club');
  const create = await sandbox.holdBack('groups');
  await page.keyboard.press('Enter');
  // Escape closes the dialog while the request is under way. The group is made all the same and
  // turns up in the list, but the page does not move to it as it does when the dialog stays open.
  await page.keyboard.press('Escape');
  await expect(dialog).toBeHidden();
  create();
  const group = page.getByRole('main').getByRole('link', { name: 'Cell club' });
  await expect(group).toBeVisible();
  await expect(page).toHaveURL(/\/groups\/active$/);

  await group.click();
  await button(page, 'More options').click();
  await button(page, 'Edit').click();
  await page.getByLabel('Name of your group').fill('Root club');
  // The id of the new group is not known here, so the pattern takes any group.
  const change = await sandbox.holdBack('groups/*');
  await page.keyboard.press('Enter');
  await page.keyboard.press('Escape');
  await button(page, 'Add members').first().click();
  await page.getByRole('button', { name: 'Via e-mail' }).click();
  const invited = page.getByLabel('E-mail address or username');
  await invited.fill('sem');
  // The late answer belongs to a dialog that is closed by now. It has to change the heading
  // without closing the dialog that was opened since or emptying what was typed there.
  change();
  await expect(page.getByRole('heading', { name: 'Root club' })).toBeVisible();
  await expect(invited).toHaveValue('sem');
});

/** The servers do what they are asked for, and only their answer does not arrive. */
const lostReply = { status: 0, isCarriedOut: true, times: 1 };

test('nobody loses more than a role on an old page, or after a lost reply', async ({ page, sandbox }) => {
  await sandbox.signIn('noor');
  const old = await page.context().newPage();
  const card = (tab: Page) => tab.getByRole('main').getByRole('listitem').filter({ hasText: 'Lotte' });
  const choose = async (tab: Page, option: string) => {
    await card(tab).getByRole('button', { name: 'Options' }).click();
    await button(tab, option).click();
  };
  const isPlainMember = async (tab: Page) => {
    await expect(tab.getByText(/^Lotte is now no longer a manager/)).toBeVisible();
    await expect(card(tab)).not.toContainText('MANAGER');
  };
  // Both tabs load the member as a manager before either acts. From the next loop on, `old`
  // therefore shows a role that the other tab has already taken away.
  for (const tab of [page, old]) {
    await tab.goto('/en/learn/groups/1/members');
    await tab.getByRole('main').getByRole('searchbox').fill('Lotte');
    await expect(card(tab)).toContainText('MANAGER');
  }
  for (const tab of [page, old]) {
    await choose(tab, 'Remove manager role');
    await isPlainMember(tab);
  }
  await choose(page, 'Make co-manager');
  await expect(card(page)).toContainText('MANAGER');
  // The role is removed on the server but the reply is lost. The page must still find out how
  // things stand and report success, as it did with a reply.
  await sandbox.set('faults', { path: 'groups/1/users/4', ...lostReply });
  await choose(page, 'Remove manager role');
  await isPlainMember(page);
  // The entry was pressed three times, yet two requests went out. The same address also serves to
  // remove a member from the group, so sending it again for somebody without a role could cost the
  // membership as well.
  expect(await sandbox.requests('DELETE groups/1/users/4')).toHaveLength(2);
});

test('whoever was let in stays, though an old page still offers to reject', async ({ page, sandbox }) => {
  await sandbox.signIn('noor');
  const old = await page.context().newPage();
  for (const tab of [page, old]) {
    await tab.goto('/en/learn/groups/1/members');
    await expect(tab.getByText('18 members')).toBeVisible();
  }
  // Only those who wait have an 'Accept' button, which tells their rows from those of the members.
  const asking = (tab: Page) => tab.getByRole('listitem').filter({ has: button(tab, 'Accept') });
  await asking(page).first().getByRole('button', { name: 'Accept' }).click();
  await expect(page.getByText(/is now a member of this group/)).toBeVisible();
  await asking(old).first().getByRole('button', { name: 'Options' }).click();
  await button(old, 'Reject').click();
  // 18 members and the one just let in make 19. Of the two who were waiting one is left, so the
  // rejection from the old page took nobody out of the group.
  await expect(old.getByText('19 members')).toBeVisible();
  await expect(asking(old)).toHaveCount(1);
});

test('whoever has handed a group over sees it as a member, also when the reply got lost', async ({ page, sandbox }) => {
  await sandbox.signIn('noor');
  await page.goto('/en/learn/groups/1/members');
  await sandbox.set('faults', { path: 'groups/1/promote_to_owner', ...lostReply });
  // The row is found by its role and looked up anew at each use. Before the change it is the
  // teacher's own, afterwards that of the new owner.
  const owner = page.getByRole('listitem').filter({ hasText: 'OWNER' });
  await owner.getByRole('button', { name: 'Options' }).click();
  await button(page, 'Remove manager role').click();
  await button(page, 'Choose a new owner').click();
  await button(page, /^Lotte/).click();
  await button(page, 'Remove role').click();
  await expect(owner).toContainText('Lotte');
  await expect(page.getByRole('dialog')).toBeHidden();
  // The former owner may no longer manage anybody, so the menus are gone from the rows without a
  // reload.
  await expect(page.getByRole('listitem').getByRole('button', { name: 'Options' })).toHaveCount(0);
});

test('an invitation that was accepted in another tab leads into the group on every old page', async ({
  page,
  sandbox,
}) => {
  await sandbox.signIn('emma');
  const old = await page.context().newPage();
  const overview = await page.context().newPage();
  // All three tabs are loaded before the first press, so two of them go on to offer an invitation
  // that has been used. A refusal for that reason must lead into the group just as accepting does.
  for (const tab of [page, old]) await tab.goto('/en/learn/groups/6');
  await overview.goto('/en/learn/groups/invited');
  for (const tab of [page, old, overview]) await expect(button(tab, /^Accept/)).toBeVisible();
  for (const tab of [page, old, overview]) {
    await button(tab, /^Accept/).click();
    await expect(tab.getByRole('heading', { name: 'Friends of history' })).toBeVisible();
    await expect(tab.getByRole('link', { name: 'Members' })).toBeVisible();
  }
});

test('a group that was left or deleted without a reply is left with the next press', async ({ page, sandbox }) => {
  await sandbox.signIn('emma');
  // One group is left and the other deleted, with the same course of events. `as const` keeps the
  // rows as tuples, so each part has its own type when it is taken apart.
  for (const [groupId, path, entry, answer] of [
    [1, 'groups/1/leave_group', 'Leave group', 'Leave'],
    [2, 'groups/2', 'Delete group', 'Delete'],
  ] as const) {
    await page.goto(`/en/learn/groups/${groupId}`);
    await sandbox.set('faults', { path, method: 'DELETE', ...lostReply });
    const press = async () => {
      await button(page, 'More options').click();
      await button(page, entry).click();
      await button(page, answer).click();
    };
    await press();
    // The message has to appear before the second press, which shows that the first one has ended
    // without a reply.
    await expect(page.getByText('Something went wrong')).toBeVisible();
    // By now the server has carried out the first request, so this one concerns a group that is
    // already left or gone. That has to count as done and not as another error.
    await press();
    await expect(page).toHaveURL(/groups\/active$/);
  }
});
