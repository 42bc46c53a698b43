// A stage. So far only what leads to it on the stage map.
#pragma once

struct InfoTollgateSection {
	int id_tollgate = 0;  // its number within its mode
	int type = 0;         // which kind of fight it starts, a TypeTollgate
};

class DataTollgate {
public:
	const InfoTollgateSection section;
};
