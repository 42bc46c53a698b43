// Local notices that bring the player back. So far it only has its place.
#pragma once

class MgrPostMessage {};
