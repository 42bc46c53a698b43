#include "hub/guide/GuideScript.h"

#include <tinyxml2.h>

#include <cstdlib>

namespace {

using tinyxml2::XMLElement;

int number(const XMLElement& element, const char* name, int missing = 0) {
	const char* text = element.Attribute(name);
	return text ? std::atoi(text) : missing;
}

std::string text(const XMLElement& element, const char* name) {
	const char* text = element.Attribute(name);
	return text ? text : "";
}

Vec2 point(const XMLElement& element, const char* x, const char* y) {
	return {static_cast<float>(number(element, x)), static_cast<float>(number(element, y))};
}

GuideStep readStep(const XMLElement& element, int node) {
	GuideStep step;
	step.node = node;
	step.id = number(element, "stepID", -1);
	step.next = number(element, "nextStepID", -1);
	step.screen = text(element, "viewID");
	step.widget = text(element, "controlName");
	step.parent = text(element, "parentControlName");
	step.list = text(element, "tableName");
	step.row = number(element, "tableIdx", -1);
	step.message = number(element, "MsgID");
	step.demands = text(element, "requireCheck");
	step.touch = static_cast<GuideTouch>(number(element, "bSwallAndDoNext"));
	step.skipped = number(element, "bSpecial") >= 1;
	step.closesScreen = number(element, "isCloseCurView") >= 1;
	step.alsoCloses = text(element, "closeView");
	step.cityPage = number(element, "goToSceen");
	step.arrow = number(element, "ArrowDirect") != 0;
	step.arrowOffset = point(element, "arrowOffetX", "arrowOffetY");
	step.tip = number(element, "tipID", -1);
	step.tipPlace = point(element, "tipPosX", "tipPosY");
	step.pilot = number(element, "isNpcImg");
	step.pilotPlace = point(element, "npcPosX", "npcPosY");
	return step;
}

}  // namespace

GuideScript readGuide(const std::string& xml) {
	GuideScript script;
	tinyxml2::XMLDocument document;
	if (document.Parse(xml.data(), xml.size()) != tinyxml2::XML_SUCCESS || !document.RootElement()) return script;
	for (auto* element = document.RootElement()->FirstChildElement(); element;
	     element = element->NextSiblingElement()) {
		const int id = number(*element, "nodeID");
		const auto [node, isNew] = script.try_emplace(id);
		if (!isNew) continue;
		node->second.next = number(*element, "nextNode");
		node->second.sleeps = text(*element, "type") == "Intercept";
		for (auto* child = element->FirstChildElement(); child; child = child->NextSiblingElement()) {
			const GuideStep step = readStep(*child, id);
			node->second.steps.emplace(step.id, step);
		}
	}
	return script;
}
