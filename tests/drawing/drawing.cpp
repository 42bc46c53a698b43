/*
 * Checks how the renderer puts nodes on the screen, by drawing a scene and reading single pixels
 * back. A test paints small pictures into its own folder, places them in the scene of 100 x 100,
 * calls look() and compares colours through at(), which counts y from the bottom. at() reads the
 * last shot, so a change to the scene shows up only after another look(). Black stands for places
 * where nothing was drawn.
 */
#include "Drawn.h"

TEST_F(Drawn, clipsMayBeTurnedMirroredAndNested) {
	paint("red.png", colour::red);
	// Moved by 10, the stencil spans x -10 to 30 and y -5 to 5. Turn and mirroring together send
	// its x up and its y to the right, so it covers 45 to 55 across and 40 to 80 up. The point 48,
	// 75 is x 25, y -2 inside the clip.
	auto* clip = put(make<Clip>(), {50, 50});  // 40 wide and 10 high, standing upright after the turn
	clip->polygon({{-20, -5}, {20, -5}, {20, 5}, {-20, 5}});
	clip->stencil()->pos = {10, 0};
	clip->rotation = -90;
	clip->scaleY = -1;
	auto* inner = make<Clip>();
	// Keeps the half with y up to 0, which is the left one in the window. At 52, 60 the local y is
	// 2, so the inner clip removes it; without the mirroring it would be -2 and stay.
	inner->polygon({{-50, -50}, {50, -50}, {50, 0}, {-50, 0}});
	clip->add(inner);
	auto* picture = Picture::file("red.png");
	picture->setScale(5);
	inner->add(picture);
	auto* closed = put(make<Clip>(), {20, 20});
	closed->polygon({{0, 0}, {0, 0}, {0, 0}, {0, 0}});
	closed->add(Picture::file("red.png"));
	look();
	EXPECT_EQ(at(20, 20), black) << "inside a clip without extent";
	EXPECT_EQ(at(48, 75), red);
	EXPECT_EQ(at(48, 35), black) << "below the stencil, which was moved";
	EXPECT_EQ(at(42, 60), black) << "beside the clip";
	EXPECT_EQ(at(52, 60), black) << "cut by the inner one";
}

// Tints multiply down the tree: 255 x 128 / 255 gives 128 for red, 128 x 255 / 255 gives 128 for
// green, and blue is 0. The panel's opacity of 128 then halves both over black, to 64.
TEST_F(Drawn, tintAndOpacityReachAllBelow) {
	paint("white.png", {});
	auto* panel = put(make<Node>(), {50, 50});
	panel->tint = {255, 128, 0};
	panel->opacity = 128;
	auto* child = make<Node>();
	child->tint = {128, 255, 255};
	panel->add(child);
	child->add(Picture::file("white.png"));
	look();
	EXPECT_EQ(at(50, 50), "64 64 0");
}

TEST_F(Drawn, picturesLieInOrder) {
	paint("red.png", colour::red);
	paint("green.png", colour::green);
	paint("glow.png", colour::green);
	auto* parent = put(Picture::file("red.png"), {20, 50});
	auto* behind = Picture::file("green.png");
	// The parent spans 10 to 30 across, so this one is centred at 30, 50 and covers 20 to 40. They
	// overlap at 25, where red must win, and at 35 green stands alone.
	behind->pos = {20, 10};  // from the parent's lower left corner
	parent->add(behind, -1);
	// Added first and with z 0, it still has to cover the red one with z 99, since globalZ counts
	// before z.
	put(Picture::file("green.png"), {80, 50})->globalZ = 1;
	put(Picture::file("red.png"), {80, 50}, 99);
	put(Picture::file("red.png"), {50, 20});
	put(Picture::file("glow.png"), {50, 20})->additive = true;
	look();
	EXPECT_EQ(at(25, 50), red) << "a child with z below 0 lies behind its parent";
	EXPECT_EQ(at(35, 50), green);
	EXPECT_EQ(at(80, 50), green) << "raised above everything";
	EXPECT_EQ(at(50, 20), yellow) << "additive: the colours add up";
}

TEST_F(Drawn, moreThanOneTextureHoldsKeepsItsColours) {
	for (int i = 0; i < 9; ++i) {
		const std::string name = std::to_string(i) + ".png";
		// Big pictures are shrunk to 7 wide, so that nine fit side by side. Plain shapes added in
		// between make sure that changing textures spoils neither the pictures nor the flat
		// colours.
		paint(name, i % 2 ? colour::red : colour::green, 700);
		auto* picture = put(Picture::file(name), {10.0f * i + 5, 50});
		picture->setScale(0.01f);
		auto* plain = put(make<Shape>(), {10.0f * i, 20});
		plain->polygon({{0, 0}, {10, 0}, {10, 10}, {0, 10}}, colour::yellow, 0, {});
	}
	look();
	for (int i = 0; i < 9; ++i) {
		EXPECT_EQ(at(10 * i + 5, 50), i % 2 ? red : green) << i;
		EXPECT_EQ(at(10 * i + 5, 25), yellow) << i;
	}
}

TEST_F(Drawn, smallPicturesKeepTheirLines) {
	const Surface lines(SDL_CreateRGBSurfaceWithFormat(0, 80, 80, 32, SDL_PIXELFORMAT_RGBA32));
	SDL_FillRect(lines.get(), nullptr, SDL_MapRGBA(lines->format, 0, 0, 0, 255));
	for (int x = 0; x < 80; x += 4) {
		const SDL_Rect line{x, 0, 1, 80};
		SDL_FillRect(lines.get(), &line, SDL_MapRGBA(lines->format, 200, 0, 0, 255));
	}
	IMG_SavePNG(lines.get(), (folder.path + "lines.png").c_str());
	// 80 pixels shrink to 20, so a drawn pixel stands for four columns, one of them with 200 of
	// red: 200 / 4 = 50. Taking a single column would give 0 or 200.
	put(Picture::file("lines.png"), {50, 50})->setScale(0.25f);
	look();
	for (const int x : {43, 46, 49, 52, 55}) EXPECT_EQ(at(x, 50), "50 0 0") << x;
}

TEST_F(Drawn, progressShowsAPartOfItsPicture) {
	paint("red.png", colour::red);
	struct {
		Progress* progress;
		float percent;
		bool mirrored;
		// Radial progress runs clockwise from the top, so 25 percent is the upper right quarter,
		// and mirrored the upper left one. A bar grows from its first point along the axes set to
		// 1 in the second: {0.5, 1} with {0, 1} at 50 percent fills the upper half.
		std::string upperLeft, upperRight, lowerLeft, lowerRight;
	} cases[] = {
	    {Progress::radial(Picture::file("red.png")), 25, false, black, red, black, black},
	    {Progress::radial(Picture::file("red.png")), 75, false, black, red, red, red},
	    {Progress::radial(Picture::file("red.png")), 25, true, red, black, black, black},
	    {Progress::bar(Picture::file("red.png"), {0.5f, 1}, {0, 1}), 50, false, red, red, black, black},
	    {Progress::bar(Picture::file("red.png"), {0, 0}, {1, 0}), 50, false, red, black, red, black},
	    {Progress::bar(Picture::file("red.png"), {0, 0}, {1, 0}), 0, false, black, black, black, black},
	};
	for (const auto& each : cases) {
		put(each.progress, {50, 50})->percent = each.percent;
		each.progress->mirrored = each.mirrored;
		look();
		// Taken out again, or the next case would be drawn over this one.
		each.progress->removeFromParent();
		const std::string seen = at(45, 55) + ", " + at(55, 55) + ", " + at(45, 45) + ", " + at(55, 45);
		EXPECT_EQ(seen, each.upperLeft + ", " + each.upperRight + ", " + each.lowerLeft + ", " + each.lowerRight)
		    << "case " << &each - cases;
	}
}

TEST_F(Drawn, framesOfASheetOutliveTheCaches) {
	paint("red.png", colour::red);
	folder.write("X0.plist",
	             "texture red.png\nframe a b.png 10 0 10 20\nframe outside.png 15 0 10 20\nframe broken.png 1 2\n");
	// Loading the same sheet twice must do no harm. The texture is 20 wide, so "outside.png" would
	// reach to 25 and is refused, and "broken.png" lacks two of its four numbers.
	ASSERT_TRUE(pictures::loadSheet("X0.plist", "red.png"));
	ASSERT_TRUE(pictures::loadSheet("X0.plist", "red.png"));
	auto* picture = put(Picture::frame("a b.png"), {50, 50});
	EXPECT_EQ(picture->size(), (Size{10, 20}));
	EXPECT_EQ(Picture::frame("outside.png"), nullptr);
	pictures::dropSheet("X0.plist");
	pictures::purge();
	// New frames can't be had after the purge, but the picture in the scene keeps its texture and
	// is still drawn, 10 wide from 45 to 55.
	EXPECT_EQ(Picture::frame("a b.png"), nullptr);
	look();
	EXPECT_EQ(at(50, 50), red);
	EXPECT_EQ(at(57, 50), black);
}

TEST_F(Drawn, damagedPicturesShowNothing) {
	paint("whole.png", colour::red);
	std::string bytes = files::read("whole.png");
	// The first half of a PNG still holds the size, so a picture is made, unlike for the three
	// names below, which give null.
	folder.write("cut.pvr.ccz", bytes.substr(0, bytes.size() / 2));
	folder.write("noise.png", "no picture at all");
	EXPECT_EQ(Picture::file(""), nullptr);
	EXPECT_EQ(Picture::file("absent.png"), nullptr);
	EXPECT_EQ(Picture::file("noise.png"), nullptr);
	put(Picture::file("cut.pvr.ccz"), {50, 50});  // its size is known: found out when it is drawn
	put(Picture::file("whole.png"), {20, 20});
	look();
	EXPECT_EQ(at(50, 50), black);
	EXPECT_EQ(at(20, 20), red);
}

// A picture that is red on its left half and green on its right one.
Picture* halves(const TestFolder& folder, int size) {
	const Surface surface(SDL_CreateRGBSurfaceWithFormat(0, size, size, 32, SDL_PIXELFORMAT_RGBA32));
	const SDL_Rect left{0, 0, size / 2, size};
	// The whole surface turns green first; the red half is then laid over it.
	SDL_FillRect(surface.get(), nullptr, SDL_MapRGBA(surface->format, 0, 255, 0, 255));
	SDL_FillRect(surface.get(), &left, SDL_MapRGBA(surface->format, 255, 0, 0, 255));
	const std::string name = "halves" + std::to_string(size) + ".png";
	IMG_SavePNG(surface.get(), (folder.path + name).c_str());
	return Picture::file(name);
}

TEST_F(Drawn, turnedPicturesMayBeCutOnAllSides) {
	auto* clip = put(make<Clip>(), {50, 50});
	clip->polygon({{-15, -15}, {15, -15}, {15, 15}, {-15, 15}});
	auto* picture = halves(folder, 40);
	clip->add(picture);
	// Follows a point of the picture to its present place in the window, so the expected colour
	// stays the same whatever the turn.
	const auto seen = [&](Vec2 inPicture) {
		const Vec2 point = picture->toWindow(inPicture);
		return at(static_cast<int>(point.x), static_cast<int>(point.y));
	};
	for (const float turn : {0, 45, 90, 180, 270}) {
		picture->rotation = turn;
		look();
		// Both points lie 10 from the centre, within the clip's 15 at any angle, while the
		// picture's corners reach out to about 28 and are cut.
		EXPECT_EQ(seen({10, 20}), red) << turn;
		EXPECT_EQ(seen({30, 20}), green) << turn;
	}
}

TEST_F(Drawn, turnedPicturesMayFillALargeWindow) {
	constexpr int width = 640, height = 1136, step = 40;
	screen.view("test", {width, height}, {width, height});
	auto* picture = put(halves(folder, 1000), {width / 2, height / 2});
	picture->setScale(0.9f);
	picture->rotation = 30;
	look();
	for (int x = step; x < width; x += step)
		for (int y = step; y < height; y += step) {
			const Vec2 inPicture = picture->toNode({static_cast<float>(x), static_cast<float>(y)});
			// The rectangles stop 10 short of the outer edges and of the middle line, where
			// colours may blend. Points in neither are skipped.
			const bool isLeft = Rect{10, 10, 480, 980}.contains(inPicture);
			if (!isLeft && !Rect{510, 10, 480, 980}.contains(inPicture)) continue;
			// at() turns y around for a height of 100. Adding 100 - height makes its row height -
			// 1 - y, as the taller shot needs.
			ASSERT_EQ(at(x, y + 100 - height), isLeft ? red : green) << x << ' ' << y;
		}
}

TEST_F(Drawn, turnedPicturesMayBeMuchLargerThanTheWindow) {
	auto* picture = put(halves(folder, 1000), {50, 50});
	for (const float turn : {30, 200}) {
		picture->rotation = turn;
		look();
		// Past a quarter turn the halves change sides, so at 200 degrees red is looked for on the
		// right of the centre.
		const int side = turn < 90 ? 20 : -20;
		EXPECT_EQ(at(50 - side, 50), red) << turn;
		EXPECT_EQ(at(50 + side, 50), green) << turn;
	}
}
