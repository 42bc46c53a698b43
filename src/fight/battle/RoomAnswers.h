// What the server tells about the room of an endless run: kept for the display, and shown at once when it is open.
#pragma once

void hearRoom();
