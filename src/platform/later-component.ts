import { defineAsyncComponent, type AsyncComponentLoader, type Component } from 'vue'

const firstPause = 1000
const longestPause = 30_000

/**
 * A component whose file comes when it is first needed. What did not come is asked for again until it does; meanwhile
 * another component can stand there.
 */
export const laterComponent = <Part extends Component>(
  loader: AsyncComponentLoader<Part>,
  loadingComponent?: Component,
) =>
  defineAsyncComponent({
    loader,
    loadingComponent,
    onError: (_error, retry, _fail, attempts) =>
      void setTimeout(retry, Math.min(firstPause * attempts, longestPause)),
  })
