/*
 * Logs and shows a message box when a file is missing, and does nothing when it exists.
 */
#include "app/utils/checkFileIsExist.h"

#include "app/utils/logAt.h"
#include "engine/Engine.h"

void checkFileIsExist(const char* text, int id, const std::string& path) {
	constexpr char WARN_FORMAT_TITLE[] = "开发警告";
	if (files::exists(path)) return;
	logAt("IF_NOT", "checkFileIsExist", 29);
	messageBox(format(text, {id, path}), WARN_FORMAT_TITLE);
}
