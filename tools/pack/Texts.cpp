/*
 * Packs the layouts first, because their captions become table rows.
 */
#include "pack.h"

void packTexts(const Path& data, const Path& content) { packTables(data, packLayouts(data, content), content); }
