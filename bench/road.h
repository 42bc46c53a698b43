// Measurements of the road from the start to the hub.
#pragma once

void messages();    // through both queues and a connection
void startToHub();  // the machine's time, without waiting
