/*
 * Replaces the content of a place with one icon, drawn at the place's own size.
 */
#include "app/widgets/putIcon.h"

#include "app/Global.h"
#include "content/MgrIcon.h"

void putIcon(int icon, Widget& place) {
	place.removeAll();
	if (!icon) return;
	Image* image = Image::create(g->_mgrIcon->findById(icon));
	image->anchor = {};
	image->setSize(place.size());
	place.add(image);
}
