// The exchange that a god offers when he is talked to: four spare parts for one of his own, or two of his chips for one
// of another god's. What is missing can be paid for, and for more the player strikes out what he doesn't want.
#pragma once

#include <string>
#include <vector>

#include "app/frame/LayerBase.h"
#include "net/messages/ExchangeRecords.h"

class LayerCompose : public ScreenOf<LayerCompose, TypeLayerCompose> {
public:
	void showFormula(int kind, int god);
	void refreshFormula();  // after the player's items have changed
	void onRespConverSation(const MSG_RESP_CONVERSATION&);

	void onEnter() override;

private:
	void emptySlots();
	void showCandidates(const std::vector<int>& types);
	void strikeOut(int candidate);
	void showPrice();
	int owned(int type) const;
	int priceOf(int type, int missing) const;

	void showReward(int type);
	void letOut();

	Layout* _root = nullptr;
	Widget* _panel = nullptr;  // holds all that is shown
	int _kind = 0, _god = 0;
	std::string _formula;  // "item type id,count" joined by "|"
	int _candidates = 0;
	int _struck = 0, _removals = 0;            // which of them, and how many
	int _removalPrice = 0, _missingPrice = 0;  // in diamonds

	Ptr<Skeleton> _chest;  // null before the first reward
	Ptr<Node> _backdrop, _reward;
};
