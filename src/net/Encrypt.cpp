#include "net/Encrypt.h"

#include <openssl/evp.h>

void Encrypt::ASymEncryptStr(const std::string& input, std::string& output, int type) const {
	if (type != 0) return;

	unsigned char digest[EVP_MAX_MD_SIZE];
	unsigned length = 0;
	if (!EVP_Digest(input.data(), input.size(), digest, &length, EVP_md5(), nullptr)) return;

	constexpr char digits[] = "0123456789abcdef";
	output.clear();
	for (unsigned i = 0; i < length; ++i) {
		output += digits[digest[i] >> 4];
		output += digits[digest[i] & 15];
	}
}
