// Shows a web page with news, or the text of an update with the choice to get it.
#pragma once

#include <string>

#include "app/frame/LayerBase.h"

enum EnumNoticeType : int {
	NoticePage = 0,
	NoticeCanUpdate = 1,
	NoticeForceUpdate = 2,  // without the update the game ends
	NoticeMaintain = 3,     // a page, after which the game ends
};

class LayerNotice : public ScreenOf<LayerNotice, TypeLayerNotice> {
public:
	void onEnter() override;

	void show(EnumNoticeType, const std::string& text);  // an address for the kinds with a page

private:
	void showPage(const std::string& url);
	void known();
	void skip();

	Layout* _frame = nullptr;
	EnumNoticeType _kind = NoticePage;
};
