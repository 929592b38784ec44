import type { ContentFeed } from '../../config/feedFilters';
import { ContentFilter, type ContentFilterProps } from './ContentFilter';

type Options<Kind extends string> = ContentFilterProps<Kind>;

/** Collects step by step what a filter offers. */
export class ContentFilterBuilder<Kind extends string = ContentFeed> {
  private readonly props: Partial<Options<Kind>> = {};

  private with<Name extends keyof Options<Kind>>(name: Name, value: Options<Kind>[Name]) {
    this.props[name] = value;
    return this;
  }

  withContentTypeFiltersDataSource = (list: Options<Kind>['contentTypeFiltersDataSource']) =>
    this.with('contentTypeFiltersDataSource', list);
  withContentPropertyFiltersDataSource = (list: Options<Kind>['contentPropertyFiltersDataSource']) =>
    this.with('contentPropertyFiltersDataSource', list);
  withSelectedContentTypeFilters = (ids: Options<Kind>['selectedContentTypeFilters']) =>
    this.with('selectedContentTypeFilters', ids);
  withSelectedContentPropertyFilters = (ids: Options<Kind>['selectedContentPropertyFilters']) =>
    this.with('selectedContentPropertyFilters', ids);
  withMode = (mode: Options<Kind>['mode']) => this.with('mode', mode);
  withType = (type: Options<Kind>['type']) => this.with('type', type);
  withOnSubmit = (onSubmit: Options<Kind>['onSubmit']) => this.with('onSubmit', onSubmit);

  /** Later steps don't change it. */
  build = () => <ContentFilter<Kind> onSubmit={() => {}} {...this.props} />;
}
