#include "Sayings.h"

#include <algorithm>
#include <iterator>

#include "People.h"
#include "engine/core/Clock.h"

namespace {

constexpr std::uint32_t answers = 2, lines = 5;

// The first two fit whatever he was told.
constexpr struct {
	std::uint32_t person;
	Saying lines[::lines];
} sayings[] = {
    {101,
     {{"I just nodded. You could not see that, could you?", "我刚才点头了。你看不见，对吧？"},
      {"Yes. No. Wait, something is beeping.", "对。不对。等等，有东西在响。"},
      {"Is it supposed to smoke like that?", "它本来就会这样冒烟吗？"},
      {"Page one of the manual: do not panic. Page two is missing.", "手册第一页：别慌。第二页不见了。"},
      {"New dent today. I think it suits her.", "今天又多一个坑。我觉得挺配她。"}}},
    {102,
     {{"My left wingman said the same. Then he was gone.", "我的左僚机也这么说过。然后他就不见了。"},
      {"One moment. I am counting wingmen.", "等一下，我在数僚机。"},
      {"Has anybody seen my left wingman?", "有人看见我的左僚机吗？"},
      {"Found him. Now the right one is gone.", "找到了。现在右边那架没了。"},
      {"I painted an arrow on him. It points home.", "我在他身上画了个箭头，指着回家的方向。"}}},
    {103,
     {{"Sit down first. Everything sounds better with tea.", "先坐下。有茶喝，什么话都好听些。"},
      {"I heard you. So did the kettle.", "我听见了。水壶也听见了。"},
      {"Tea is on. Bring your own cup.", "茶泡好了，自己带杯子。"},
      {"Whoever borrowed the kettle: it is not a helmet.", "谁借走了水壶：那不是头盔。"},
      {"Four cups, three pilots. I can wait.", "四个杯子，三个飞行员。我可以等。"}}},
    {104,
     {{"Good point. Is it still today?", "有道理。现在还是今天吗？"},
      {"I would answer, but my shift is over. Or starts.", "我想回答，可我下班了。也可能刚上班。"},
      {"Good morning. Or evening. Who can tell.", "早上好。或者晚上好。谁知道呢。"},
      {"Breakfast is at midnight. Bring a torch.", "午夜吃早饭。带上手电。"},
      {"I slept in the hangar. The hangar did not mind.", "我在机库里睡了一觉。机库没意见。"}}},
    {105,
     {{"Noted. Right under the lamps.", "记下了。就写在灯的下面。"},
      {"I lost count now. Never mind, I like counting.", "这下我数乱了。没事，我喜欢数。"},
      {"Who counted the lamps today?", "今天谁数过灯了？"},
      {"Four hundred and twelve lamps. One of them is a spoon.", "四百一十二盏灯。其中一盏是勺子。"},
      {"One lamp short. Nobody sleeps until it turns up.", "少了一盏灯。找到之前谁也别睡。"}}},
    {106,
     {{"Good to hear you. Come home in one piece.", "听到你的声音真好。平安回来。"},
      {"Whatever happens, I leave a lamp on for you.", "不管怎样，我都给你留一盏灯。"},
      {"The light stays on until the last one is home.", "最后一个人到家之前，灯一直亮着。"},
      {"Somebody left a lamp at my door. Thank you, whoever.", "有人在我门口放了一盏灯。不管是谁，谢谢。"},
      {"Two came home late and loud. Just how I like it.", "有两个回来得又晚又吵。我就喜欢这样。"}}},
    {107,
     {{"I was about to say that! Nearly.", "我正想这么说！差一点。"},
      {"Copy that! What does copy mean?", "收到！收到是什么意思？"},
      {"I hit something! It was our own gate.", "我打中了！是我们自己的大门。"},
      {"Three raiders fled from me. Or they were late for lunch.", "三个掠袭者见我就跑。也可能是赶着吃午饭。"},
      {"Bram let me hold a wrench. Then he took it back.", "布拉姆让我拿了扳手。然后又收回去了。"}}},
    {108,
     {{"Fine by me. Wake me if that changes.", "我没意见。有变化再叫醒我。"},
      {"Slowly, please. I have been up since yesterday.", "慢点说。我从昨天起就没睡。"},
      {"Swap: one Coil for one night's sleep.", "交换：一个线圈换一晚好觉。"},
      {"Two Vanes for a pillow. A clean one, if possible.", "两片尾翼换一个枕头。最好是干净的。"},
      {"I slept through the alarm. It was a good alarm.", "警报响了我都没醒。那警报其实挺好听。"}}},
    {109,
     {{"Was I asleep? I agree with everything.", "我睡着了吗？我全都同意。"},
      {"I say that in my sleep, too. Ask anybody.", "我说梦话也是这么讲的。随便问谁。"},
      {"I hardly snore. Any union?", "我几乎不打呼噜。有联盟收人吗？", true},
      {"That noise last night was the engine. Mostly.", "昨晚那声音是引擎。大部分是。"},
      {"My neighbours moved out. Nice people, always awake.", "我的邻居搬走了。人挺好，就是总醒着。"}}},
    {110,
     {{"Hm. That was almost a conversation.", "嗯。这差点就算聊天了。"},
      {"I fly alone. But go on talking.", "我习惯一个人飞。不过你接着说。"},
      {"Flies alone, eats alone, open to offers.", "一个人飞，一个人吃，条件可谈。", true},
      {"It was quiet today. I liked it until noon.", "今天很安静。中午以前我挺喜欢。"},
      {"I waved at a raider. He waved back. Then we fought.", "我向掠袭者挥手，他也挥了挥。然后我们就开打了。"}}},
    {111,
     {{"Maybe. Did a cloud tell you that?", "也许吧。是云告诉你的吗？"},
      {"Not so loud. It can hear us.", "小声点。它听得见。"},
      {"Never trust a cloud that hums.", "别相信会哼歌的云。"},
      {"I lost a sock in the Dust. It came back warm.", "我在尘埃里丢了只袜子。回来时还是热的。"},
      {"Same cloud as yesterday. It has come closer.", "还是昨天那朵云。它靠近了。"}}},
    {112,
     {{"I knew you would say that. I checked.", "我就知道你会这么说。我查过。"},
      {"Well said. Nearly as well as I would have.", "说得不错。差一点就有我说得好了。"},
      {"Second place is free. I checked.", "第二名还空着。我查过。"},
      {"I raced my own shadow today. It was close.", "我今天和自己的影子比赛。差距很小。"},
      {"My cups need a bigger shelf. Has anybody got wood?", "我的奖杯需要个大点的架子。谁有木头？"}}},
};

constexpr Saying calls[] = {{"Please help to repair my hall!", "请帮我维修大厅！"},
                            {"Please help to repair my hangar!", "请帮我维修机库！"},
                            {"Please help to repair my planets!", "请帮我维修星球！"},
                            {"Please help my engineer!", "请帮帮我的工程师！"}};

// What unions are called and stand for, and who defends what belongs to nobody.
constexpr Saying written[] = {{"Lamplighters", "点灯小队"},
                              {"We leave the light on.", "灯，我们留着。"},
                              {"Night Shift", "夜班小组"},
                              {"Sleep is for planets.", "睡觉是星球的事。"},
                              {"Odd Socks", "单只袜子"},
                              {"One got lost in the Dust.", "另一只丢在尘埃里了。"},
                              {"Built yesterday, flies today.", "昨天刚造好，今天就能飞。"},
                              {"The kettle is still packed.", "水壶还没拆箱。"},
                              {"Gatekeeper", "守门者"}};

constexpr std::uint32_t keyOf(std::uint32_t person, std::uint32_t line) { return person * 10 + line; }

}  // namespace

const Saying* Sayings::next(const Person& person, bool isAnswer, bool isInUnion) {
	constexpr std::int64_t tenMinutes = 600;
	const auto* own = std::ranges::find_if(sayings, [&](const auto& one) { return one.person == person.id; });
	if (own == std::end(sayings)) return nullptr;
	const std::int64_t now = eng::wallSeconds();
	std::erase_if(_said, [now](const auto& one) { return one.second > now; });  // the clock was set back since
	const Saying* next = nullptr;
	std::int64_t* saidAt = nullptr;
	for (std::uint32_t i = isAnswer ? 0 : answers; i < (isAnswer ? answers : lines); ++i) {
		std::int64_t& at = _said[keyOf(person.id, i)];
		if ((own->lines[i].seeksUnion && isInUnion) || (next && at >= *saidAt)) continue;
		next = &own->lines[i];
		saidAt = &at;
	}
	if (now - *saidAt < tenMinutes) return isAnswer ? this->next(person, false, isInUnion) : nullptr;
	*saidAt = now;
	return next;
}

std::int64_t Sayings::lastOf(std::uint32_t person) const {
	std::int64_t last = 0;
	for (std::uint32_t i = 0; i < lines; ++i)
		if (const auto one = _said.find(keyOf(person, i)); one != _said.end()) last = std::max(last, one->second);
	return last;
}

const Person* Sayings::quietest(const std::vector<const Person*>& speakers) const {
	const auto found = std::ranges::min_element(speakers, {}, [this](const Person* one) { return lastOf(one->id); });
	return found == speakers.end() ? nullptr : *found;
}

const Saying& callForHelp(int kind) { return calls[static_cast<std::size_t>(kind - 101)]; }

const Saying* findSaying(const std::string& english) {
	const auto isIt = [&](const Saying& one) { return one.english == english; };
	if (const auto* one = std::ranges::find_if(written, isIt); one != std::end(written)) return one;
	for (const auto& own : sayings)
		if (const auto* one = std::ranges::find_if(own.lines, isIt); one != std::end(own.lines)) return one;
	return nullptr;
}

// Each Chinese character begins with such a byte.
bool isChinese(const std::string& text) {
	return std::ranges::any_of(text, [](char byte) { return byte >= '\xE4' && byte <= '\xE9'; });
}
