/*
 * Puts a header's content on the brand gradient and, while the model says so, mounts the search
 * form beside it. The one `direction` serves both gradients and also picks the status bar style
 * left after closing: light for 'down', dark for 'diagonal'.
 */
import type { ReactNode } from 'react';
import { GradientBackgroud, headerColors } from './GradientBackground';
import type { ListingHeaderModel } from './useListingHeader';
import { WidgetModal } from './WidgetModal';

type HeaderFrameProps = {
  model: ListingHeaderModel;
  currPage: string;
  direction?: 'diagonal' | 'down';
  children: ReactNode;
};

/** Background and search form that both headers share. */
export const HeaderFrame = ({ model, currPage, direction = 'diagonal', children }: HeaderFrameProps) => (
  <>
    <GradientBackgroud colors={headerColors()} direction={direction}>
      {children}
    </GradientBackgroud>
    {model.showWidget && (
      <WidgetModal
        currPage={currPage}
        onClose={model.closeWidget}
        barStyle={direction === 'down' ? 'light-content' : 'dark-content'}
        direction={direction}
      />
    )}
  </>
);
