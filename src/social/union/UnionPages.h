// The pages and pop-ups of the union screen. A new one gets its line here.
#pragma once

#include "social/union/UnionDonations.h"
#include "social/union/UnionPageGalaxies.h"
#include "social/union/UnionPageList.h"
#include "social/union/UnionPageMembers.h"
#include "social/union/UnionPageMine.h"
#include "social/union/UnionPageNews.h"
#include "social/union/UnionTechs.h"
#include "social/union/UnionTextEntry.h"

// Holds the pages by value, all built on the same screen. They are constructed in the order of the
// members below, not of the initializer list, so keep both alike. UnionTechs draws on the panel of
// members, reached through the screen.
struct UnionPages {
	explicit UnionPages(LayerUnionMain& screen)
	    : unions(screen),
	      mine(screen),
	      members(screen),
	      techs(screen),
	      news(screen),
	      galaxies(screen),
	      donations(screen),
	      entry(screen) {}

	UnionPageList unions;
	UnionPageMine mine;
	UnionPageMembers members;
	UnionTechs techs;
	UnionPageNews news;
	UnionPageGalaxies galaxies;
	UnionDonations donations;
	UnionTextEntry entry;
};
