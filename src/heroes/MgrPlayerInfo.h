// Other players' profiles. So far it only has its place.
#pragma once

class MgrPlayerInfo {};
