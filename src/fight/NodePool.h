// Keeps nodes of the fight for use again. So far it only has its place.
#pragma once

class NodePool {};
