#include "hub/MgrTollgate.h"

#include "app/Global.h"
#include "net/MgrNetMsg.h"

namespace {

#pragma pack(push, 1)
struct RequestStages : Message<RequestStages, 10202> {
	std::uint8_t list = 0, gap = 0;  // the campaign's
};
static_assert(sizeof(RequestStages) == 14);
#pragma pack(pop)

}  // namespace

void MgrTollgate::sendRequestStage() { g->_mgrNetMsg->sendMsg(RequestStages()); }
