/*
 * Fills three tables by id, groups, waves and lines, and hands out pointers into them. Groups name
 * their waves by id only, while each wave also gets the list of its lines once all are read. The
 * looks of shots must be loaded before, because waves fetch theirs while they are read.
 */
#include "entities/InfoBullet.h"

#include "app/Global.h"
#include "content/MgrLook.h"
#include "content/readTable.h"

const InfoBulletGroup* BulletTables::findInfoBulletGroupById(int id) const { return findRow(_groups, id); }
const InfoBulletWave* BulletTables::findInfoBulletWaveById(int id) const { return findRow(_waves, id); }
const InfoBullet* BulletTables::findInfoBulletById(int id) const { return findRow(_lines, id); }

void BulletTables::readBullets() {
	readGroups();
	readWaves();
	readLines();
	log("DbReaderBullet: BulletGroup.size=%d BulletWave.size=%d BulletData.size=%d", static_cast<int>(_groups.size()),
	    static_cast<int>(_waves.size()), static_cast<int>(_lines.size()));
	// Needs both tables filled. The map runs by rising id, so each wave's bulletIds come out
	// sorted; a line whose wave is missing is left out. The ids are appended, so a second run
	// would list them twice.
	for (const auto& [id, line] : _lines)
		if (const auto wave = _waves.find(line.id_wave); wave != _waves.end()) wave->second.bulletIds.push_back(id);
}

void BulletTables::readGroups() {
	std::string sql = "SELECT `id`,";
	// Ten slots with four columns each, in the order in which they are read below.
	for (int slot = 0; slot < 10; ++slot) {
		const std::string wave = "`id_wave" + std::to_string(slot);
		if (slot > 0) sql += "\t\t\t\t\t\t ,";
		sql += wave + "`," + wave + "_offset_x`," + wave + "_offset_y`," + wave + "_delay`";
	}
	readTable("DbReaderBulletGroup", sql + "\t\t\t\t\t\t FROM `bullet_group`", [this](int id, IdbEnumerator& columns) {
		InfoBulletGroup& group = _groups[id];
		group.id = id;
		for (int slot = 0; slot < 10; ++slot) {
			InfoWaveInGroup& wave = group.waves[slot];
			int x = 0, y = 0;
			// Column 0 is the id, so slot 3 starts at column 1 + 3 * 4 = 13.
			readColumns(columns, 1 + slot * 4, wave.id_wave, x, y, wave.delay);
			wave.offset = {static_cast<float>(x), static_cast<float>(y)};
		}
	});
}

void BulletTables::readWaves() {
	readTable(
	    "DbReaderBulletWave",
	    "SELECT `id`,`id_bullet_type`,`atk_init`,`atk_growth`,`v_integer1`,`v_integer2`,`v_integer3`,`v_integer4`,"
	    "`v_integer5`,`v_integer6`,`v_float1`,`v_float2`,`v_float3`,`v_float4`,`v_float5`,`v_float6`,`create_type`,"
	    "`buff` FROM `bullet_wave`",
	    [this](int id, IdbEnumerator& columns) {
		    InfoBulletWave& wave = _waves[id];
		    wave.id = id;
		    int kind = 0;
		    readColumns(columns, 1, kind, wave.atk_init, wave.atk_growth);
		    // A number outside the enum is never cast; the wave then stays NoBullet.
		    if (kind >= StraightBullet && kind <= SuckbloodBullet) wave.id_bullet_type = static_cast<TypeBullet>(kind);
		    for (int i = 1; i <= 6; ++i) {
			    // Index 0 stays unused: v_integer1 is column 4 and v_float1 column 10.
			    readColumns(columns, 3 + i, wave.v_integer[i]);
			    readColumns(columns, 9 + i, wave.v_float[i]);
		    }
		    readColumns(columns, 16, wave.create_type, wave.buff);
		    // The look has the wave's own id. The wave is kept without one.
		    wave.look = g->_mgrLook->findById(id, LookBullet);
		    if (!wave.look) log("Note for planner, database the `look` data does not exist, id=%d", id);
	    });
}

void BulletTables::readLines() {
	readTable(
	    "DbReaderBulletData",
	    "SELECT `id`,`id_wave`,`frequency`,`delay`,`speed`,`angle_open_fire`,`x_offset`,`y_offset` FROM `bullet_data`",
	    [this](int id, IdbEnumerator& columns) {
		    InfoBullet& line = _lines[id];
		    line.id = id;
		    int speed = 0;
		    readColumns(columns, 1, line.id_wave, line.frequency, line.delay, speed, line.angle_open_fire,
		                line.offset.x, line.offset.y);
		    if (speed > 0) line.speed = speed;  // else its shots would never arrive
	    });
}
