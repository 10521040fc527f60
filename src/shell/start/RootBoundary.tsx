import { t } from 'i18next';
import { Component, type ReactNode } from 'react';
import { reportFailure } from '../../core/errorReporting.ts';
import { ButtonBase } from '../../ui/kit/base/ButtonBase.tsx';

/** Catches what nothing below it could, reports it and offers a way back. It stands outside of the store. */
export class RootBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  state = { hasFailed: false };
  static getDerivedStateFromError = () => ({ hasFailed: true });
  componentDidCatch(failure: unknown) {
    reportFailure(failure);
  }
  render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <main className="main page-wrap blocking-page">
        <div className="error-page">
          <h1>{t('500.title')}</h1>
          <p>{t('500.description')}</p>
          <ButtonBase title={t('500.back_to_home')} onClick={() => location.assign('/')} />
        </div>
      </main>
    );
  }
}
