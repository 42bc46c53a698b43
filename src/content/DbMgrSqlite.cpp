#include "content/DbMgrSqlite.h"

std::unique_ptr<IdbMgrSqlite> createDbMgrSqlite(const char*, const char*, const char*) { return nullptr; }
