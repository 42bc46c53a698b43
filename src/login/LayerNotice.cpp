#include "login/LayerNotice.h"

#include "app/Global.h"
#include "java/Channel.h"
#include "login/ControlWebView.h"
#include "login/MgrLogin.h"

namespace {

constexpr std::size_t longestUrl = 149;

void openStore() {
	const std::string url = g->_mgrLogin->account.getStringData("MessageUrl");
	log("google play url=======%s", url.c_str());
	openPlatformURL(url);
}

}  // namespace

void LayerNotice::onEnter() {
	log("b4 LayerNotice::onEnter");
	LayerBase::onEnter();
	_frame = &addLayout("UI_Notice.json")->ui<Layout>("Panel_BottomFrame");
	_frame->ui<Button>("Button_IKnown").onClick([this] { known(); });
	_frame->ui<Button>("Button_Update").onClick(openStore);
	_frame->ui<Button>("Button_Skip").onClick([this] { skip(); });
	log("af LayerNotice::onEnter");
}

void LayerNotice::show(EnumNoticeType kind, const std::string& text) {
	_kind = kind;
	const bool update = kind == NoticeCanUpdate || kind == NoticeForceUpdate;
	const bool page = !update && isWebAddress(text);  // a service may also send plain words
	_frame->ui<Button>("Button_IKnown").visible = !update;
	_frame->ui<Button>("Button_Update").visible = update;
	_frame->ui<Button>("Button_Skip").visible = update;
	_frame->ui<Layout>("Panel_NoticeContent").visible = page;
	_frame->ui<TextBox>("Label_NoticeContent").visible = !page;
	if (page) {
		showPage(text);
	} else {
		_frame->ui<TextBox>("Label_NoticeContent").set(text);
	}
}

void LayerNotice::showPage(const std::string& url) {
	Layout& place = _frame->ui<Layout>("Panel_NoticeContent");
	const Size size = place.size();
	ControlWebView* view = ControlWebView::create({40, 200, size.width, size.height});
	place.add(view);
	if (url.size() <= longestUrl) {
		view->updateURL(url);
	} else {
		log("The notice's address is too long");
	}
}

void LayerNotice::known() {
	if (_kind == NoticeMaintain) return Stage::get()->end();
	closeScreen(TypeLayerNotice);
}

void LayerNotice::skip() {
	closeNextTime();
	if (_kind == NoticeForceUpdate) return Stage::get()->end();
	g->_mgrLogin->goToLoadResScene();
}
