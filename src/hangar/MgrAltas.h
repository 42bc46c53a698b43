// The handbook of all items. So far it only has its place.
#pragma once

class MgrAltas {};
