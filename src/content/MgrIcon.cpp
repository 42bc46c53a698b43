/*
 * Puts the folder before each path once, at loading, so that look-ups can return references to
 * finished paths.
 */
#include "content/MgrIcon.h"

#include "app/Global.h"
#include "content/MgrString.h"
#include "content/readTable.h"

bool MgrIcon::init() {
	if (!DbReaderStrings(_paths).query("icon", "file_name")) return false;
	for (auto& [id, path] : _paths) path.insert(0, DIR_ICON);
	return true;
}

const std::string& MgrIcon::findById(int id) const {
	const std::string* path = findRow(_paths, id);
	return path ? *path : STR_EMPTY;
}
