// Items as the screens of the hangar show them, made from the pieces that each screen's layout brings along in its
// "Panel_Templates".
#pragma once

#include "engine/Engine.h"

class Item;
struct InfoItem;

// The template for a quality, from 0, white, to 4, orange. Null for others.
const char* frameOf(int quality);
// A copy of it with a picture, without badge and lock.
Layout* itemFrame(Widget& templates, int quality, int icon);
// The same with the type's picture and badge, and with the lock of an item that the player has locked.
Layout* itemIcon(Widget& templates, const InfoItem&, bool locked = false);
Layout* itemIcon(Widget& templates, const Item&);
// The item's lock has changed. On these pages its row is the one with its id as `userData`.
void showLock(const Pages&, const Item&);

void showStars(Widget& slots, const Widget& star, int quality);  // one more than the quality, from "Image_Star5" down
void fillStars(Widget& slots, const Widget& star, int quality);  // the same from "Image_Star_1" up
void lightStars(Widget& slots, int quality);  // the same with the slots' own images, from "Image_Star1" up
void colourName(TextBox&, int quality);       // white for an unknown one

// What shines round an item that is being improved. Null when the content has none.
Skeleton* addGlow(Layout& holder, const char* name);
void flash(Skeleton* glow);  // once, and then it glows on
