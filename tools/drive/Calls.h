// What a script can call by name, for what no button reaches yet: `do tip`.
#pragma once

#include <string>

// Throws a std::runtime_error for a name that isn't listed.
void callByName(const std::string& name);
