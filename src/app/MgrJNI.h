// The game's ear for the app's Java side: takes each message to whom it concerns.
#pragma once

#include "java/Channel.h"

class MgrJNI : public RecevieMsgFromJavaHandler {
public:
	MgrJNI();
	~MgrJNI() override;
	void OnReceiveMessageFromJava(int id, eng::Table& data) override;
};
