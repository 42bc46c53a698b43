#include "pvp/BossCarousel.h"

#include <utility>

#include "app/Global.h"
#include "content/MgrAnimation.h"
#include "pvp/MgrPVPBoss.h"

namespace {

constexpr int pages = 3, middle = 1;
constexpr Size viewSize{640, 500};

}  // namespace

void BossCarousel::standIn(Widget& place, std::function<void(int step)> turned) {
	_onTurned = std::move(turned);
	_view = DLPageView::create();
	_view->setSize(viewSize);
	_view->pos = {0, 455};
	_view->addEventListener([this](Object*, DLPageView::EventType) { this->turned(); });
	place.add(_view);
}

// A page that shows its boss already stays as it is.
void BossCarousel::show(const std::vector<int>& ids, std::size_t current) {
	if (ids.size() < pages) return;
	for (std::size_t i = 0; i < pages; ++i) {
		const int id = ids[(current + ids.size() + i - middle) % ids.size()];
		if (!_view->getPage(static_cast<long>(i))) _view->addPage(Layout::create(viewSize));
		Layout& page = *_view->getPage(static_cast<long>(i));
		if (std::exchange(page.userData, id) == id) continue;
		page.removeAll();
		if (Node* boss = createBoss(id)) page.add(boss);
	}
	_view->jumpToPage(middle);
}

bool BossCarousel::turn(int step) {
	if (!_view->getPage(middle + step)) return false;
	_view->scrollToPage(middle + step);
	return true;
}

// The page that was turned to becomes the middle one.
void BossCarousel::turned() {
	const int step = _view->getCurPageIndex() - middle;
	if (step != 0) {
		_view->removePage(_view->getPage(middle - step));
		_view->insertPage(Layout::create(viewSize), middle + step);
		_view->jumpToPage(middle);
	}
	_onTurned(step);
}

Node* BossCarousel::createBoss(int id) {
	constexpr float seconds = 0.3f;
	const InfoPVPBoss* row = g->_mgrPVPBoss->getPVPBossInfoById(id);
	const int animation = row ? row->animation : 0;
	const std::string& name = g->_mgrAnimation->findById(animation);
	if (name.empty()) {
		log("LayerPVPBossInfo::createBoss()\nCONFIG ERROR! Can NOT find BOSS ANIMATION NAME! %d", animation);
		return nullptr;
	}
	Skeleton* figure = Skeleton::create(name);
	if (!figure) {
		log("LayerPVPBossInfo::createBoss()\nWarning! Can NOT form armature of %s", name.c_str());
		return nullptr;
	}
	figure->onMovement([](Skeleton* boss, int kind, const std::string& movement) {
		if (kind == Skeleton::complete && movement == "Super") boss->play("Super_Stand2");
	});
	figure->play("Super");

	Node* boss = make<Node>();
	boss->pos = {240, 275};
	boss->setScale(1.2f);
	boss->opacity = 125;
	boss->add(figure);
	boss->run(act::all({act::fadeTo(seconds, 255), act::ease(act::Ease::bounceOut, act::scaleTo(seconds, 0.6f))}));
	return boss;
}
