/*
 * Turns the server's union news into a list with a date line for each new day and a row for each
 * item. A change of page calls reload(), which requests that page, and showUnionNews() takes the
 * answer and walks its records in the order they came. The wording comes from a table indexed by
 * the kind of news, so the table, the enum of pieces and getModelTypeNew() have to change
 * together.
 */
#include "social/union/UnionPageNews.h"

#include <algorithm>
#include <ctime>
#include <iterator>
#include <utility>

#include "app/Global.h"
#include "content/MgrConst.h"
#include "content/MgrSetting.h"
#include "content/MgrString.h"
#include "net/MsgReader.h"
#include "social/MgrUnion.h"
#include "social/union/LayerUnionMain.h"

namespace {

// What the text of each kind of news is filled with, in this order.
enum Piece : char { none, first, second, third, galaxy, value };
// The position in the table is the kind, so a silent kind must keep its place: {0} holds kind 3.
// Kind 7 takes text 27321 and fills it with second, galaxy and first, in that order.
constexpr struct {
	int text;  // 0: this kind says nothing
	Piece pieces[3] = {};
} kinds[] = {{27208, {first}},
             {27212, {first}},
             {27313, {first}},
             {0},
             {27226, {third}},
             {27361, {second, third}},
             {27289, {third}},
             {27321, {second, galaxy, first}},
             {27320, {galaxy, third, first}},
             {27280, {galaxy}},
             {27282, {galaxy, first}},
             {27296, {second, galaxy, value}},
             {27297, {value}},
             {27364, {second}},
             {27283, {second, galaxy, value}},
             {27285, {third}},
             {27207, {first}},
             {27290, {second, value}}};

// A piece that is none lands in the default as well, so format() gets three arguments however few
// the table names.
Arg pieceOf(const MsgAllyNews& news, Piece piece, const std::string& galaxyName) {
	switch (piece) {
		case first: return fieldText(news.first);
		case second: return fieldText(news.second);
		case third: return fieldText(news.third);
		case galaxy: return galaxyName;
		default: return static_cast<int>(news.value);
	}
}

int hoursAhead() {
	constexpr int zone = 100, byDefault = 8;
	return g->_mgrConst->integer(zone, byDefault);
}

std::tm partsOf(std::time_t time) {
	std::tm parts{};
	gmtime_r(&time, &parts);
	return parts;
}
// Shifting the time before the UTC split yields the parts of the shifted clock: with 8 hours,
// 20:00 UTC becomes 4:00 on the next day.
std::tm partsThere(std::time_t time) { return partsOf(time + hoursAhead() * 3600); }

// The record counts its seconds from now, so -3600 means an hour ago.
std::time_t timeOf(const MsgAllyNews& news) { return wallSeconds() + news.seconds; }

}  // namespace

UnionPageNews::UnionPageNews(LayerUnionMain& screen)
    : UnionPage(screen, "Panel_1_UnionNews"), _list(_panel.ui<Pages>("PageView_Box"), [this](int) { reload(); }) {}

void UnionPageNews::reload() { g->_mgrUnion->ReqUnionNews(_list.page()); }

// The days are those of the server's clock, their dates the player's.
void UnionPageNews::showUnionNews(const MSG_RESP_ALLY_NEWS& answer) {
	if (!isWanted()) return;
	light(MyUnion);
	show();
	List* rows = _list.open(0, answer.pages, answer.page);
	if (!rows) return;
	tellIfEmpty(answer.count);
	// No real date equals this pair, so the first record gets a date line before it.
	std::pair lastDay{-1, -1};
	for (const MsgAllyNews& news : arrived(answer, answer.news, answer.count)) {
		const std::tm parts = partsOf(timeOf(news));
		const std::pair day{parts.tm_mon, parts.tm_mday};
		// exchange() stores the new day and hands back the old one, so a run of news from one day
		// gets a single date line, ahead of its first row.
		if (std::exchange(lastDay, day) != day) rows->insert(dateLine(timeOf(news)));
		auto* row = _panel.ui<Layout>("Panel_Contents").clone<Layout>();
		initUnionNews(*row, news);
		rows->insert(row);
	}
}

Layout* UnionPageNews::dateLine(std::int64_t time) const {
	const std::tm parts = partsThere(time);
	char date[32];
	std::strftime(date, sizeof date, "%Y-%m-%d", &parts);
	const bool english = g->_mgrSetting->getLanguageCol() == "eng";
	auto* line = _panel.ui<Layout>("Panel_Titles").clone<Layout>();
	line->ui<TextBox>("Label_Time").set(english ? format("%s (GMT-%d)", {date, hoursAhead()}) : date);
	return line;
}

void UnionPageNews::initUnionNews(Layout& row, const MsgAllyNews& news) const {
	const std::tm parts = partsThere(timeOf(news));
	row.ui<TextBox>("Label_Time").set(format("%d:%d:%d", {parts.tm_hour, parts.tm_min, parts.tm_sec}));
	row.ui<TextBox>("Label_Contents").set(getModelTypeNew(news));
}

std::string UnionPageNews::getModelTypeNew(const MsgAllyNews& news) {
	constexpr std::uint32_t fight = 8;
	constexpr int won = 27363;
	// The range is checked first, since the kind comes from the message and is used as an index
	// right after.
	if (news.kind >= std::size(kinds) || !kinds[news.kind].text) return "";
	const auto& [text, pieces] = kinds[news.kind];
	const GlaxyData* place = g->_mgrUnion->getDataByGlaxyId(news.galaxyId);
	// An unknown galaxy silences the news only if its text names one; other kinds do without the
	// record, and place may then be null.
	const bool names = std::ranges::find(pieces, galaxy) != std::end(pieces);
	if (names && !place) return "";

	const std::string name = names ? g->_mgrString->findById(place->name) : "";
	const int pattern = news.kind == fight && news.flag == 1 ? won : text;
	return format(g->_mgrString->findById(pattern),
	              {pieceOf(news, pieces[0], name), pieceOf(news, pieces[1], name), pieceOf(news, pieces[2], name)});
}
