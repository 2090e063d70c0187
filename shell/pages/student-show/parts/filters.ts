/** Which works are listed (`QueryType`), and in which order (`SortType`). */
export const queryOptions = ['全部', '已点赞', '已评论'].map((text, value) => ({ text, value }));
export const sortOptions = ['最热', '最新'].map((text, value) => ({ text, value }));
