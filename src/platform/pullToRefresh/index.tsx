// ".tsx" like its twin: the bundler would take a ".ts" file before a ".web.tsx" one.
export { RefreshControl as PullToRefresh } from 'react-native';
