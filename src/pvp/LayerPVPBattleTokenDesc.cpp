#include "pvp/LayerPVPBattleTokenDesc.h"

#include "app/Global.h"
#include "app/widgets/putIcon.h"
#include "content/MgrString.h"

void LayerPVPBattleTokenDesc::onEnter() {
	constexpr int tokenIcon = 151, title = 29003;
	constexpr int lines[] = {29006, 29007, 29008, 29009};
	LayerBase::onEnter();
	Layout* root = addLayout("UI_SkillMessage.json", 1000);
	auto& frame = root->ui<Layout>("Panel_BottomFrame");
	auto& close = frame.ui<Button>("Button_Close");
	close.z = 999;
	close.onClick([] { closeScreen(ID); });
	putIcon(tokenIcon, frame.ui<Image>("Panel_Image>Image_IconFrame>Image_Icon"));

	for (const char* ofSkills : {"Label_Tips", "Label_Character", "Label_CharacterValue", "Button_Refurbish",
	                             "Label_Refurbish", "Label_RefurbishValue", "Image_Gold_0", "Image_Diamond_0"})
		root->ui<Widget>(ofSkills).visible = false;
	std::string words;
	for (const int line : lines) words += (words.empty() ? "" : "\n") + text(line);
	frame.ui<TextBox>("Panel_Value>Label_Name").set(text(title));
	frame.ui<TextBox>("Panel_Value>Label_IntroduceValue").set(words);
}
