/** The script before this one did not run at all: the browser is too old for its syntax. Itself it is in old JavaScript. */
if (!window.prefetched) window.tellFailure!('这个浏览器太老了，请换一个新的')
