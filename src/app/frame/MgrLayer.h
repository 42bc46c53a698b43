// Finds open screens by their id.
#pragma once

#include <map>
#include <string>

#include "app/frame/TypeLayer.h"
#include "engine/Engine.h"

class MgrLayer {
public:
	int init();

	void setLayer(TypeLayer id, Layer* layer);
	Layer* getLayer(TypeLayer id) const;             // null when it isn't open, or is about to close
	Layer* getLayer(const std::string& name) const;  // "TypeLayerTask"
	Layer* registered(TypeLayer id) const;           // also while it closes
	bool fightIsHeld() const;                        // by a dialog, which stands in for the pause screen

	void tellReturn() const;  // calls onReturn() of all that are open

	// Closes every screen but the hub's own ones.
	void closeAllLayerForAssemblyMessage();

private:
	std::map<TypeLayer, Layer*> _layers;  // ids stay, with null, when their screen has gone
};
