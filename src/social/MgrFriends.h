// The player's friends. So far it only has its place.
#pragma once

class MgrFriends {};
