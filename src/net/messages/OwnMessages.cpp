// What the game tells itself through the queue of received messages.
#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "login/MgrLogin.h"
#include "net/MgrMsgProcess.h"
#include "net/messages/messages.h"

void registerOwnMessages(MgrMsgProcess& messages) {
	messages.handle(MSG_CLIENT_CONNECTERR, [](const MsgHead&) {
		log("==============_MSG_CLIENT_CONNECTERR=====================");
		MgrLogin& login = *g->_mgrLogin;
		// Whose login was cut short isn't known well enough to come back.
		if (login.getLoginState() == LoginDone) login.setLoginState(login.awaitsAnswer() ? LoginNoServer : LoginLost);
		login.setReState(1);
		login.onHandlerNetState();
	});
	messages.handle(MSG_CLIENT_PAUSE, [](const MsgHead&) { openScreen(TypeLayerStop); });
	messages.handle(MSG_CLIENT_RELOGIN, [](const MsgHead&) { g->switchSceneLogin(); });
	messages.handle(MSG_CLIENT_QUIT, [](const MsgHead&) { openScreen(TypeLayerGameEnd); });
}
