#include "app/MgrJNI.h"

#include "app/Global.h"
#include "app/MgrActiveView.h"
#include "java/Channel.h"

namespace {

constexpr int quit = 345921, backKey = 393218;

void receive(int id, Table&) {
	if (id == quit) Stage::get()->end();
	if (id == backKey) g->_mgrActiveView->closeCurrentView();
}

}  // namespace

MgrJNI::MgrJNI() { java::onMessage(receive); }
MgrJNI::~MgrJNI() { java::onMessage({}); }
