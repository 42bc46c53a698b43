// Registers the messages that need no screen or manager of their own.
#pragma once

class MgrMsgProcess;

void registerOwnMessages(MgrMsgProcess&);  // of the game to itself
void registerLoginMessages(MgrMsgProcess&);
void registerPlayerMessages(MgrMsgProcess&);
void registerItemMessages(MgrMsgProcess&);
