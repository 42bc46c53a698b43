// Medals and their words for the first three of a ranking.
#pragma once

#include "engine/Engine.h"

// From the layout's templates into two places; both stay empty beyond the third.
void showMedal(Layout& root, int place, Layout& medal, Layout& word);
void putCopy(Layout& root, const char* of, Layout& into);  // of a template, in place of what is there
int medalIcon(int place);                                  // 0 beyond the third
void showRays(Layout& into);                               // that turn behind it
