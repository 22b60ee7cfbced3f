import { ChatMockUp } from '../../common/ChatMockUp';

/** No screen opens it. */
export const ItemWiseCSChat = () => (
  <ChatMockUp senders={['Purchaser', 'Supplier', 'Purchaser', 'Supplier']} />
);
