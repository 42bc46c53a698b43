#include "engine/core/Log.h"

int main() { eng::log("Dust Lance"); }
