// A figure of moving parts that plays named movements: planes, enemies, effects, show pieces.
#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/skeleton/SkeletonData.h"
#include "engine/stage/Node.h"

namespace eng {

struct BonePose {
	std::string name;
	Vec2 pos;  // in the skeleton's own space
};

// Its content size stays the same while it plays. Children count from its origin.
class Skeleton : public Node {
public:
	enum { started, complete, loopComplete };  // kinds of a movement's events

	static Skeleton* create(std::string_view name);  // loads its files when needed; null when there are none
	bool init(std::string_view name);
	void renew() override;  // it plays nothing, and tells nobody

	// Always from the first frame. -1 = as in the file; loop 0 once, 1 again and again.
	void play(std::string_view movement, int blend = -1, int loop = -1);
	void playIndex(int i, int blend = -1, int loop = -1);
	void stop();                        // the pose stays, and nobody is told
	void pausePlay() { _held = true; }  // its playback only
	void resumePlay() { _held = false; }
	void pauseAt(int frame);
	void finishNow();  // "complete" comes in the next pass

	std::string movement() const;  // kept after its end until the next play or stop
	bool isPlaying() const { return _playing; }
	int frames(std::string_view movement) const;  // 60 a second

	// One handler each; a new one replaces it, an empty one clears it, also from inside.
	void onMovement(std::function<void(Skeleton*, int kind, const std::string& movement)>);
	void onFrame(std::function<void(const BonePose&, const std::string& event, int original, int current)>);
	std::optional<Vec2> bone(std::string_view name) const;  // in its own space

	Vec2 origin() const override;
	Size size() const override;
	void draw(Painter&) override;
	void advance(float dt) override;  // advanceOn(true) asks the stage for it

private:
	struct Placed {  // a bone as it is drawn now
		Matrix at;
		RGBA tint;
		int picture = 0;
	};
	void start(const SkeletonData::Movement*, std::string_view name, int loop);
	void forward(float dt);
	void tell(int kind);
	const std::vector<Placed>& pose() const;

	std::shared_ptr<const SkeletonData> _data;
	const SkeletonData::Movement* _shown = nullptr;  // the pose is one of its frames
	std::string _movement;                           // as it was asked for
	float _at = 0;                                   // frames since its start
	std::size_t _told = 0;                           // so many of its events are over
	bool _playing = false, _held = false, _loops = false, _startDue = false;
	int _endDue = -1;     // the kind of end that the next pass reports
	unsigned _plays = 0;  // tells a callback's caller that the callback has played something else
	std::function<void(Skeleton*, int, const std::string&)> _onMovement;
	std::function<void(const BonePose&, const std::string&, int, int)> _onFrame;
	mutable std::vector<Placed> _bones;
	mutable bool _posed = false;
};

}  // namespace eng
