/** A further part of `ListView`, which no screen uses: the nodes that show its rows. */
import type { ListView } from '../ListView.ts'

export const getItems = <Row>(list: ListView<Row>) => [...list.scrollView.content.children]
