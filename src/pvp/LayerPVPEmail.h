// The reports of raids, the newest first. From one the player can raid back, or help who was raided.
#pragma once

#include "app/frame/LayerBase.h"

struct EmailContent;
struct PvpContent;

class LayerPVPEmail : public ScreenOf<LayerPVPEmail, TypeLayerPVPEmail> {
public:
	void onEnter() override;
	void initPVPMailList();

private:
	static std::string tell(const EmailContent&, const PvpContent&);
	static void offerAnswers(Layout& row, const EmailContent&);
	void addHelpButton();

	Layout* _root = nullptr;
};
