/*
 * Fills places of a layout with copies of template images, chosen by rank from one table that also
 * holds the icon numbers. Each place is emptied first, so another rank can be shown there without
 * leaving the former medal behind. The rays come from a skeleton instead.
 */
#include "app/widgets/medals.h"

namespace {

constexpr struct {
	const char *medal, *word;
	int icon;
} medals[] = {{"Image_Gold", "Image_GoldWord", 7002},
              {"Image_Silver", "Image_SilverWord", 7001},
              {"Image_Bronze", "Image_BronzeWord", 7000}};

// Ranks count from 1, the table from 0: place 3 reads medals[2], and 0 or 4 reads nothing.
bool isMedal(int place) { return place >= 1 && place <= static_cast<int>(std::size(medals)); }

}  // namespace

void putCopy(Layout& root, const char* of, Layout& into) {
	into.removeAll();
	auto* copy = root.ui<Layout>("Panel_Templates").ui<Image>(of).clone();
	copy->anchor = copy->pos = {};
	into.add(copy);
}

void showMedal(Layout& root, int place, Layout& medal, Layout& word) {
	medal.removeAll();
	word.removeAll();
	if (!isMedal(place)) return;
	putCopy(root, medals[place - 1].medal, medal);
	putCopy(root, medals[place - 1].word, word);
}

int medalIcon(int place) { return isMedal(place) ? medals[place - 1].icon : 0; }

void showRays(Layout& into) {
	into.removeAll();
	Skeleton* rays = Skeleton::create("U02_UI_LastweekEndless");
	if (!rays) return;
	into.add(rays);
	rays->play("Stand", -1, 1);
}
