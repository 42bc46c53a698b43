// Addresses of web pages, which come as patterns from the content or from a service.
#pragma once

#include <initializer_list>
#include <string>

// Puts the values, percent-encoded, where the pattern says "%s"; all else stays as it is. An address may hold the login
// key: it is never logged.
std::string webAddress(const std::string& pattern, std::initializer_list<std::string> values);
