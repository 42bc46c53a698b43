// The shop: gold and energy for diamonds, and diamonds for money. Whoever opens it says what is to be sold.
#pragma once

#include <functional>

#include "app/frame/LayerBase.h"
#include "app/utils/ToggleButtonGroupUtils.h"
#include "events/shop/MgrShop.h"

class LayerShop : public ScreenOf<LayerShop, TypeLayerShop> {
public:
	void onShow(ShopType);
	void onShowPayList() { fillList(); }  // the packs have come
	void setBuyResult(bool bought) { _bought = bought; }
	// Called when the shop closes after a purchase. Without it the endless lobby is refreshed.
	void setCallBack(std::function<void()> bought) { _afterPurchase = std::move(bought); }
	void onHide();

	void onEnter() override;
	void onExit() override;

private:
	void fillList();
	void addRow(const InfoShop&);
	void addPack(const InfoQvItem&);
	Layout* newRow(int icon, const std::string& name, const char* shownPrice, const char* hiddenPrice);

	Layout* _root = nullptr;
	List* _list = nullptr;
	ToggleButtonGroupUtils _tabs;
	ShopType _type = ShopNone;
	bool _bought = false;
	std::function<void()> _afterPurchase;
};
