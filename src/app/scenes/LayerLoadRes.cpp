#include "app/scenes/LayerLoadRes.h"

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "app/scenes/SceneGuiMain.h"
#include "app/utils/DLArmatureHelper.h"
#include "app/utils/getRand.h"
#include "app/utils/supportPage.h"
#include "content/MgrConst.h"
#include "content/MgrSound.h"
#include "content/MgrString.h"
#include "login/MgrLogin.h"

namespace {

constexpr int segmentCount = 25, segmentWidth = 18;
constexpr int loadingSound = 105, tipCount = 1208, firstTip = 10000, versionText = 2016;
constexpr int funnelLoading = 1001, funnelLoaded = 1002;
constexpr char logoSkeleton[] = "U02_Logo_LG", headSkeleton[] = "U02_ProgressBarA", glowSkeleton[] = "U02_ProgressBarB";

}  // namespace

void showLoading(int percent) {
	if (auto* loading = findScreen<LayerLoadRes>()) loading->updateProgress(percent);
}

void LayerLoadRes::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_Login.json", 1000);

	DLArmatureHelper::registerArmature(headSkeleton, 1);
	DLArmatureHelper::registerArmature(glowSkeleton, 1);
	DLArmatureHelper::registerArmature(logoSkeleton, 2);
	fill();
	updateOn(true);
	postLoginStep(LoadSounds);
	_sound = g->_mgrSound->playEffect(loadingSound, true);
}

void LayerLoadRes::fill() {
	if (Skeleton* logo = Skeleton::create(logoSkeleton)) {
		_root->ui<Layout>("Panel_UI_Login>Panel_Logo").add(logo);
		logo->playIndex(0);
	}
	_head = Skeleton::create(headSkeleton);
	if (_head) {
		_root->ui<Layout>("Panel_UI_Login>Panel_Effect1").add(_head);
		_head->play("Stand");
	}

	const std::string version = format(text(versionText), {g->getCurVersion()});
	const int tips = g->_mgrConst->integer(tipCount, 1);
	const std::string& tip = text(firstTip + getRangRandom(0, tips - 1));
	for (const char* shadow : {"", "_0"}) {
		_root->ui<TextBox>(std::string("Label_Version") + shadow).set(version);
		_root->ui<TextBox>(std::string("Label_Info") + shadow).set(tip);
	}
	_root->ui<Button>("Button_Chat").onClick([] { openSupportPage(); });
	_root->ui<TextBox>("Label_Countdown").set("0");
	_root->ui<TextBox>("Label_Loading").set("");
	buildSegments();
}

void LayerLoadRes::buildSegments() {
	Layout& first = _root->ui<Layout>("Panel_UI_Login>Panel_Progress");
	_segments = {&first};
	for (int i = 1; i < segmentCount; ++i) {
		auto* segment = first.clone<Layout>();
		segment->pos.x += static_cast<float>(i * segmentWidth);
		first.parent()->add(segment);
		_segments.push_back(segment);
	}
}

void LayerLoadRes::update(float dt) {
	if (!_started) {
		_started = g->initPart() == 1;
		if (!_started) return;
	}
	LayerBase::update(dt);
}

void LayerLoadRes::doLoadRes() {
	g->_mgrLogin->postTraceLog(funnelLoading);
	after(0.5f, [] {
		g->_mgrSound->preloadAllEffects();
		postLoginStep(LogIn);
	});
}

void LayerLoadRes::updateProgress(int percent) {
	const int target = std::min(percent / 4, segmentCount);
	for (int wait = 0; _requested < target; ++wait, ++_requested)
		after(static_cast<float>(wait * FPS), [this] { lightNext(); });
}

void LayerLoadRes::lightNext() {
	if (_lit >= static_cast<int>(_segments.size())) return;
	Layout& segment = *_segments[_lit];
	segment.ui<Image>("Image_Part2").takeFrom(_root->ui<Image>("Image_Part2_1"));
	_root->ui<TextBox>("Label_Countdown").set(format("%d", {4 * _lit + 4}));

	if (!_glow) {
		_glow = Skeleton::create(glowSkeleton);
		if (_glow) _glow->play("Stand");
	}
	if (_glow) {
		_glow->removeFromParent(false);
		segment.ui<Layout>("Panel_Effect").add(_glow);
	}
	if (++_lit < segmentCount) return;
	if (_head) _head->play("End");
	after(0.5f, [this] { full(); });
}

void LayerLoadRes::full() {
	if (_glow) _glow->removeFromParent();
	_glow = nullptr;
	stopSound();
	g->_mgrLogin->postTraceLog(funnelLoaded);
	postLoginStep(CloseLoading);
}

void LayerLoadRes::stopSound() {
	g->_mgrSound->stopEffect(_sound);
	_sound = 0;
}

void LayerLoadRes::onExit() {
	stopSound();  // the login may be left before the bar is full
	LayerBase::onExit();
	DLArmatureHelper::unregisterArmature(headSkeleton);
	DLArmatureHelper::unregisterArmature(glowSkeleton);
	audio::volume(1);
}
