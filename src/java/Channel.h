// The two-way channel to the app's Java side: a message is a number and a table of texts.
#pragma once

#include <functional>
#include <map>
#include <string>

namespace eng {

using Table = std::map<std::string, std::string>;

// Who takes the game's messages: the wrapper over the virtual machine, the desktop's stand-in, or a test.
struct JavaSide {
	virtual ~JavaSide() = default;
	virtual void receive(int id, const Table&) = 0;
};

namespace java {

void use(JavaSide*);
void send(int id, const Table& = {});

// Messages to the game are handled completely before deliver() returns; main thread only. A stand-in that answers from
// inside receive() uses answerLater(): the main loop delivers it.
void deliver(int id, Table);
void answerLater(int id, Table);
void deliverAnswers();
void onMessage(std::function<void(int id, Table&)>);

}  // namespace java
}  // namespace eng
