// Long lists go out in pages of ten rows, counted from 0. An empty list has one, too.
#pragma once

#include <algorithm>
#include <vector>

inline constexpr std::size_t rowsOfPage = 10;

template <class Row>
int pagesOf(const std::vector<Row>& rows) {
	return static_cast<int>(std::max<std::size_t>(1, (rows.size() + rowsOfPage - 1) / rowsOfPage));
}

template <class Row>
std::vector<Row> pageOf(const std::vector<Row>& rows, int page) {
	const std::size_t begin = std::min(rows.size(), static_cast<std::size_t>(std::max(0, page)) * rowsOfPage);
	return {rows.begin() + begin, rows.begin() + std::min(rows.size(), begin + rowsOfPage)};
}
