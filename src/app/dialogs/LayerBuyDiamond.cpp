#include "app/dialogs/LayerBuyDiamond.h"

#include "content/MgrString.h"
#include "events/shop/offerShop.h"

void LayerBuyDiamond::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_MessageConfirm_3.json", 1000);
	const Layout& panel = _root->ui<Layout>("Panel_Confirm_2");
	for (const char* button : {"Panel_Button>Button_Cancel", "Panel_Button>Button_Close"})
		panel.ui<Button>(button).onClick([this] { closeScreen(id()); });
	panel.ui<Button>("Panel_Button>Button_Confirm").onClick([this] {
		if (closing()) return;
		closeScreen(id());
		openShop(ShopDiamonds);
	});
	showBuyDiamond();
}

void LayerBuyDiamond::showBuyDiamond() {
	_root->ui<Layout>("Panel_Confirm_1").visible = false;
	Layout& panel = _root->ui<Layout>("Panel_Confirm_2");
	panel.visible = true;
	panel.ui<TextBox>("Label_Confirm").set(text(1047));
	_root->play("Confirm_2_Show");
}
