// A pop-up of the union screen with one line of text: the number of a union to search for, or the name, declaration or
// notice of the own one.
#pragma once

#include "net/messages/UnionRecords.h"
#include "social/union/UnionPage.h"

class UnionTextEntry : public UnionPage {
public:
	enum Kind : int { search = 0, name = 1, declaration = 2, notice = 3 };

	explicit UnionTextEntry(LayerUnionMain&);
	void showFindUnionPop(Kind);
	void myUnionChangeInfo(const MSG_RESP_ALLY_CHANGENAME&);  // the text is changed

private:
	void done();
	void cut(Input&);

	Kind _kind = search;
};
