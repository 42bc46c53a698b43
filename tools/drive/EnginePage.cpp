#include "EnginePage.h"

std::unique_ptr<App> enginePage() { return nullptr; }
