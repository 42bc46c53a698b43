#include "social/union/LayerUnionMain.h"

#include <utility>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/utils/DLArmatureHelper.h"
#include "content/MgrString.h"
#include "hub/LayerGuiMain.h"
#include "player/DataPlayer.h"
#include "social/MgrUnion.h"
#include "social/union/UnionPages.h"

namespace {

constexpr int menus = 3;
constexpr const char *success = "U01_Sfx_Success", *backdrop = "Panel_2_BgBlack";

// The buttons of the main pages, and the bars below these.
constexpr struct {
	const char *button, *bar;
} mainPages[] = {{"Panel_1_Bg>Panel_Label>Button_UnionList", "Panel_1_Bg>Panel_Button2"},
                 {"Panel_1_Bg>Panel_Label>Button_MyUnion", "Panel_MyUnion_Button"},
                 {"Panel_1_Bg>Panel_Label>Button_UnionWar", "Panel_1_Bg>Panel_Button3"}};

}  // namespace

LayerUnionMain::LayerUnionMain() = default;
LayerUnionMain::~LayerUnionMain() = default;

void LayerUnionMain::onEnter() {
	LayerBase::onEnter();
	DLArmatureHelper::registerArmature(success, 1);
	_root = addLayout("UI_Union.json", 100);
	_root->pos = {0, -93};  // below the hub's banner
	_root->visible = false;
	_pages = std::make_unique<UnionPages>(*this);
	_asked = &_pages->unions;
	bindBars();
	bindMenus();

	if (g->_dataPlayer->getunionId() < 1) {
		showMainUnion(true);
	} else {
		constexpr float patience = 3;
		_pages->mine.reload();
		after(patience, [this] { showMainUnion(true); });
	}
	setMainUnionButtonStatue(UnionList);
}

void LayerUnionMain::onExit() {
	LayerBase::onExit();
	DLArmatureHelper::unregisterArmature(success);
	if (auto* hub = findScreen<LayerGuiMain>()) hub->CallNewGuideStep();
}

void LayerUnionMain::onReturn() {
	if (writes()) return;
	_root->visible ? _asked->reload() : _pages->mine.reload();
}

void LayerUnionMain::showMainUnion(bool show) {
	if (!_root->visible) g->_mgrUnion->ReqUnionList(MSG_REQ_ALLYRANK::all, 0);
	_root->visible = show;
}

// ---- the main pages

void LayerUnionMain::GotoPage(MainUnionButton page, bool onlyIfCurrent) {
	constexpr int inNoUnion = 27202;
	if (onlyIfCurrent && page != _page) return;
	setMyUnoinBtnShowHide(0);
	_pages->unions.forgetSelection();
	_pages->unions.beginAnew();
	_pages->galaxies.forgetSelection();
	_pages->galaxies.beginAnew();
	if (page == UnionList) setMainUnionButtonStatue(UnionList);
	if (page != UnionList && g->_dataPlayer->getunionId() < 1) return LayerTip::OpenDialog(inNoUnion);
	UnionPage* const pages[] = {&_pages->unions, &_pages->mine, &_pages->galaxies};
	ask(*pages[page], page);
}

void LayerUnionMain::ask(UnionPage& page, MainUnionButton main) {
	_page = main;
	_asked = &page;
	page.reload();
}

void LayerUnionMain::askForGalaxies(int kind) {
	_pages->galaxies.beginAnew(kind);
	ask(_pages->galaxies, UnionWar);
}

void LayerUnionMain::setMainUnionButtonStatue(MainUnionButton page) {
	_page = page;
	for (int i = UnionList; i <= UnionWar; ++i)
		_root->ui<Button>(mainPages[i].button).look(i == page ? Button::highlighted : Button::normal);
}

void LayerUnionMain::initBottomButton() {
	for (int i = UnionList; i <= UnionWar; ++i) _root->ui<Widget>(mainPages[i].bar).visible = i == _page;
}

bool LayerUnionMain::writes() const { return _pages->entry.isShown() && _root->ui<Widget>(backdrop).visible; }

void LayerUnionMain::showPanel(Layout& panel) {
	if (panel.visible && writes()) return;  // only what lies below the pop-up is new
	for (UnionPage* page : std::initializer_list<UnionPage*>{&_pages->unions, &_pages->mine, &_pages->members,
	                                                         &_pages->news, &_pages->galaxies})
		page->panel().visible = &page->panel() == &panel;
	_pages->entry.panel().visible = false;
	if (&panel != &_pages->mine.panel()) _pages->donations.panel().visible = false;
	if (&panel != &_pages->galaxies.panel()) _pages->galaxies.forgetSelection();
	showBackdrop(_pages->donations.panel().visible);
}

void LayerUnionMain::showBackdrop(bool show) { _root->ui<Widget>(backdrop).visible = show; }

// ---- after purchases and fights

void LayerUnionMain::doNateLimitTimeFun() { _pages->donations.doNateLimitTimeFun(); }

void LayerUnionMain::doGlaxyLimitTimeFun() { _pages->galaxies.doGlaxyLimitTimeFun(); }

// The main page is chosen at once: a list of unions that is still on its way must not cover the galaxies.
void LayerUnionMain::openGlaxyList() {
	constexpr float delay = 0.25f;
	setMainUnionButtonStatue(UnionWar);
	_asked = &_pages->galaxies;
	after(delay, [] { g->_mgrUnion->ReqGlaxyList(MSG_REQ_KINGDOMRANK::all, 0); });
}

// ---- buttons

void LayerUnionMain::bind(const char* button, std::function<void()> action) {
	_root->ui<Button>(button).onClick([this, action = std::move(action)] {
		setMyUnoinBtnShowHide(0);
		action();
	});
}

void LayerUnionMain::bindBars() {
	_root->ui<Widget>("Panel_1_Bg>Panel_Bg").onClick([this] { setMyUnoinBtnShowHide(0); });
	_root->ui<Button>("Panel_1_Bg>Panel_Bg>Button_Close").onClick([] { closeScreen(ID); });
	for (int i = UnionList; i <= UnionWar; ++i)
		bind(mainPages[i].button, [this, i] { GotoPage(static_cast<MainUnionButton>(i), false); });

	bind("Panel_Button2>Button_1", [this] { GotoPage(UnionList, false); });
	bind("Panel_Button2>Button_2", [] { UnionPageList::CreateUnion(); });
	bind("Panel_Button2>Button_3", [this] { _pages->entry.showFindUnionPop(UnionTextEntry::search); });

	constexpr struct {
		const char* button;
		MSG_REQ_KINGDOMRANK::Kind kind;
	} galaxies[] = {{"Panel_Button3>Button_1", MSG_REQ_KINGDOMRANK::all},
	                {"Panel_Button3>Button_2", MSG_REQ_KINGDOMRANK::own},
	                {"Panel_Button3>Button_4", MSG_REQ_KINGDOMRANK::atWar}};
	for (const auto& [button, kind] : galaxies) bind(button, [this, kind] { askForGalaxies(kind); });
}

void LayerUnionMain::bindMenus() {
	for (int menu = 1; menu <= menus; ++menu)
		_root->ui<Button>(format("Panel_MyUnion_Button>Button_%d", {menu})).onClick([this, menu] {
			setMyUnoinBtnShowHide(menu);
		});
	for (const char* button : {"Panel_Add_2>Panel_Box>Button_2_3", "Panel_Add_3>Panel_Box>Button_3_1"})
		_root->ui<Button>(button).ui<Image>("Image_Hint").visible = false;

	bind("Panel_Add_1>Panel_Box>Button_1_1", [this] { ask(_pages->mine, MyUnion); });
	bind("Panel_Add_1>Panel_Box>Button_1_2", [this] { _pages->members.askFor(UnionPageMembers::members); });
	bind("Panel_Add_1>Panel_Box>Button_3_3", [this] {
		_pages->news.beginAnew();
		ask(_pages->news, MyUnion);
	});
	bind("Panel_Add_1>Panel_Box>Button_3_2_0", [this] { _pages->techs.showUnionTech(); });
	bind("Panel_Add_2>Panel_Box>Button_2_3", [this] { _pages->members.askFor(UnionPageMembers::requests); });
	_root->ui<Button>("Panel_Add_2>Panel_Box>Button_2_2").onClick([this] { askToLeave(); });
	_root->ui<Button>("Panel_Add_2>Panel_Box>Button_2_1").onClick([this] { askToDissolve(); });

	constexpr struct {
		const char* button;
		MSG_REQ_ALLYRANK::Kind kind;
	} relations[] = {{"Panel_Add_3>Panel_Box>Button_3_3", MSG_REQ_ALLYRANK::friends},
	                 {"Panel_Add_3>Panel_Box>Button_3_2", MSG_REQ_ALLYRANK::enemies},
	                 {"Panel_Add_3>Panel_Box>Button_3_1", MSG_REQ_ALLYRANK::requests}};
	for (const auto& [button, kind] : relations)
		bind(button, [this, kind] {
			_pages->unions.beginAnew(kind);
			_pages->unions.show();
			ask(_pages->unions, MyUnion);
		});
}

void LayerUnionMain::setMyUnoinBtnShowHide(int menu) {
	const int before = std::exchange(_openMenu, menu == _openMenu ? 0 : menu);
	if (before) _root->play(format("Button_%d_Down", {before}));
	if (_openMenu) _root->play(format("Button_%d_Up", {_openMenu}));
}

void LayerUnionMain::askToLeave() {
	constexpr int leadsIt = 27314, question = 27315;
	if (MgrUnion::isLeader()) return LayerTip::OpenDialog(leadsIt);
	setMyUnoinBtnShowHide(0);
	LayerTip::OpenConfirmDialog(text(question),
	                            [] {
		                            const int player = static_cast<int>(g->_dataPlayer->playerId);
		                            g->_mgrUnion->ReqUnionMemberOperator(
		                                player, player, MSG_REQ_ALLYMEMBER_OPER::remove, g->_dataPlayer->getunionId());
	                            },
	                            {});
}

void LayerUnionMain::askToDissolve() {
	constexpr int onlyLeader = 27316, question = 27317;
	if (!MgrUnion::isLeader()) return LayerTip::OpenDialog(onlyLeader);
	setMyUnoinBtnShowHide(0);
	LayerTip::OpenConfirmDialog(text(question), [] { g->_mgrUnion->ReqUnionDel(); }, {});
}
