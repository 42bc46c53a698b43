// Receives what the app's Java side sends. So far it knows the back key and the closing window.
#pragma once

class MgrJNI {
public:
	MgrJNI();
	~MgrJNI();
};
