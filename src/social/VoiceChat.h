// Voice messages between players. So far there are none.
#pragma once

struct T_USER_VOICECHAT {
	static inline int nCurIndex = 0;  // of the next packet
};

struct T_USER_VOICECHAT_LIST {};
