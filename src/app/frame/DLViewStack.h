// Remembers in which order the screens of a group were opened, so that going back shows the one before.
#pragma once

#include <functional>
#include <vector>

#include "app/frame/TypeLayer.h"
#include "engine/Engine.h"

enum class DLViewStackType {
	layered,    // a new view opens over those below it
	exclusive,  // only the top one is open
};

class DLViewStack : public Object {
public:
	using ViewFn = std::function<void(TypeLayer)>;

	static DLViewStack* create(DLViewStackType);
	bool init(DLViewStackType);

	void pushView(TypeLayer);                                       // opens it, unless it is on top already
	void popView();                                                 // closes the top one
	void reset() { _views.clear(); }                                // closes nothing
	const std::vector<TypeLayer>& views() const { return _views; }  // the top one last

	// Called once the view has been opened, or closed.
	const ViewFn& getOnPushViewCallback() const { return _onPush; }
	void setOnPushViewCallback(ViewFn callback) { _onPush = std::move(callback); }
	const ViewFn& getOnPopViewCallback() const { return _onPop; }
	void setOnPopViewCallback(ViewFn callback) { _onPop = std::move(callback); }

private:
	DLViewStackType _kind = DLViewStackType::layered;
	std::vector<TypeLayer> _views;
	ViewFn _onPush, _onPop;
};
