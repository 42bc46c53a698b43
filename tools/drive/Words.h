// A line of a script, cut into words. Quotes hold words with blanks together; # begins a remark.
#pragma once

#include <string>
#include <vector>

std::vector<std::string> wordsOf(const std::string& line);
