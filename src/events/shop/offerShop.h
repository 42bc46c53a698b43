// The ways into the shop: at once, or asked first because the player can't pay.
#pragma once

#include <functional>
#include <string>

#include "events/shop/MgrShop.h"
#include "hub/city/MgrBuilds.h"

void openShop(ShopType page);
void offerShop(const std::string& text, ShopType page, std::function<void()> cancel = {});
void offerEnergy(int needed, Enum_NewStepHint hint);  // says how much; who declines gets the guide's hint
