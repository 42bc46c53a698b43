// A pop-up over the own union in which members give it energy.
#pragma once

#include "net/messages/UnionRecords.h"
#include "social/union/UnionPage.h"

class UnionDonations : public UnionPage {
public:
	explicit UnionDonations(LayerUnionMain&);
	void showDonate();
	void DonateRespInfo(const MSG_RESP_ALLY_DONATE&);
	void doNateLimitTimeFun();  // one more was bought: donates what couldn't be donated before

private:
	void donate(int option);

	int _option = 0;  // that was chosen last; 0: none
};
