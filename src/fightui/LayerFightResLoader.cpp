#include "fightui/LayerFightResLoader.h"

#include "app/Global.h"
#include "hub/MgrTollgate.h"

void LayerFightResLoader::doLoad(DataTollgate*) {
	after(0, [] { g->_mgrTollgate->doFight(); });
}
