// Brings each received message to its handler. So far it only has its place.
#pragma once

class MgrMsgProcess {};
