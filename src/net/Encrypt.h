// Digests of texts, as the servers expect them beside results and trace reports.
#pragma once

#include <string>

class Encrypt {
public:
	// Type 0: the MD5 digest in 32 lower-case hexadecimal digits. Other types leave the output as it is.
	void ASymEncryptStr(const std::string& input, std::string& output, int type) const;
};
