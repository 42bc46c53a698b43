#include "app/frame/LayerBase.h"

#include "app/Global.h"
#include "app/frame/MgrActiveView.h"
#include "app/frame/MgrLayer.h"
#include "app/utils/uiText.h"
#include "engine/input/TouchRouter.h"
#include "hub/guide/NewGuideManager.h"

void LayerBase::onEnter() {
	// Before the children enter: they look this screen up.
	g->_mgrLayer->setLayer(_id, this);
	Layer::onEnter();
	anchor = {0.5f, 0.5f};
	if (_id == TypeLayerTollgate && NewGuideManager::getNewGuideState() != GuideOver)
		NOTIFICATION_NEWGUIDEMGR::Notify(GuideEnter, this, 0, false);
}

void LayerBase::onExit() {
	const bool guided = _id == TypeLayerBackpack || _id == TypeLayerSetting || _id == TypeLayerHelpPlot;
	if (guided && NewGuideManager::getNewGuideState() == GuideIdle)
		NOTIFICATION_NEWGUIDEMGR::Notify(GuideExit, this, 0, false);
	// A new screen may already stand under the same id.
	if (g->_mgrLayer->registered(_id) == this) {
		g->_mgrLayer->setLayer(_id, nullptr);
		g->_mgrActiveView->removeActiveLayer(_id);
	}
	// Whoever holds it may put it back.
	_closing = false;
	if (_closingShield) _closingShield->removeFromParent();
	_closingShield = nullptr;
	Layer::onExit();
}

void LayerBase::update(float dt) {
	Layer::update(dt);
	if (!_closing) return;
	updateOn(false);
	removeFromParent();
}

void LayerBase::closeNextTime() {
	_closing = true;
	updateOn(true);
}

bool LayerBase::beginClosing() {
	if (_closingShield) return false;
	constexpr int aboveAll = 10000;
	_closingShield = addShield(aboveAll);
	Stage::get()->touches().dropTouches(this);  // other fingers may rest on it
	g->_mgrActiveView->removeActiveLayer(_id);
	return true;
}

void LayerBase::closeAfter(Layout* root, const char* animation) {
	if (beginClosing()) root->play(animation, [this] { closeNextTime(); });
}

void LayerBase::closeAfter(float seconds) {
	if (beginClosing()) after(seconds, [this] { closeNextTime(); });
}

void LayerBase::onMenuClose(Object*) { Stage::get()->end(); }

Layout* LayerBase::addLayout(const char* file, int z) {
	Layout* root = Layout::load(std::string(DIR_UI) + file);
	if (!root) root = Layout::create();
	root->anchor = {0.5f, 0.5f};
	uiGlobalReplace(root);
	add(root, z);
	return root;
}

Layout* LayerBase::addShield(int z) {
	Layout* shield = Layout::create(SIZE_DESIGN_RESOURCE);
	shield->anchor = {0.5f, 0.5f};
	shield->touchEnabled = true;
	add(shield, z);
	return shield;
}

void openScreen(int id) {
	NOTIFICATION_UI screen(id);
	notice::post("start_show_ui", &screen);
}

void closeScreen(int id) {
	NOTIFICATION_UI screen(id);
	notice::post("finish_close_ui", &screen);
}

LayerBase* findScreen(int id) { return dynamic_cast<LayerBase*>(g->_mgrLayer->getLayer(static_cast<TypeLayer>(id))); }
