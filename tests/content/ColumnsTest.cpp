// Whether each column of the wide tables lands in its own field: a row in which all values differ tells.
#include <sstream>

#include "../ContentTest.h"
#include "app/BuildSettings.h"
#include "content/DB_TableList.h"
#include "player/ItemTables.h"

namespace {

// The tests change rows of the game's database and read them back through the game's own readers.
// Each needs an id that is already in the table, because an UPDATE adds no row.
class ColumnsTest : public ContentTest {
protected:
	ColumnsTest() {
		files::open(CONTENT_PACK, folder.path);
		g->_dbMgr = createDbMgrSqlite(FILE_DB, folder.path.c_str(), CONTENT_PASSWORD);
	}
	// Gives the columns of one row the values 1, 2, 3 ... (texts and real numbers alike) and reads them back.
	template <class Read>
	void expectOrder(const std::string& table, int id, const std::string& columns, Read read) {
		// For "name quality" this makes "`name` = 1, `quality` = 2". The quotes allow a column to
		// be named like an SQL word.
		std::string changes, column;
		std::vector<std::string> names;
		for (std::istringstream all(columns); all >> column;) {
			names.push_back(column);
			changes += (changes.empty() ? "`" : ", `") + column + "` = " + std::to_string(names.size());
		}
		const std::string where = " WHERE id = " + std::to_string(id);
		ASSERT_TRUE(g->_dbMgr->update(("UPDATE " + table + " SET " + changes + where).c_str()));

		std::ostringstream values;
		read(values);
		std::istringstream found(values.str());
		for (std::size_t i = 0; i < names.size(); ++i) {
			// It starts from 0 because no column is given that value: when the reader wrote too
			// little, the remaining columns fail, each under its own name.
			int value = 0;
			found >> value;
			EXPECT_EQ(value, static_cast<int>(i + 1)) << table << "." << names[i];
		}
	}
};

// The comma fold runs from left to right, so the fields come out in the order of the arguments.
// The space keeps 1 and 2 from being read back as 12.
template <class... Field>
void write(std::ostream& to, const Field&... fields) {
	((to << fields << ' '), ...);
}

// The order must be the one of itemColumns, as only the position links a field to its column:
// atk_init is tenth in both and has to hold 10. A new column goes into both at the same place. An
// empty text would shift all values after it.
void writeItem(std::ostream& to, const InfoItem& item) {
	write(to, item.name, item.id_item_type_type, item.quality, item.lev_limit, item.exp, item.skill, item.lock,
	      item.pointup_init, item.pointup_growth, item.atk_init, item.atk_growth, item.hp_init, item.hp_growth,
	      item.v_int, item.v_real, item.star, item.icon, item.dis, item.additional, item.sell_price,
	      item.sell_price_growth, item.type_dis, item.dps_init, item.dps_growth, item.usebag, item.in_section,
	      item.rare_dis, item.defense, item.defense_growth, item.crit, item.crit_growth, item.toughness,
	      item.toughness_growth, item.formulation);
}

// The pieces are joined without anything between them, so each but the last needs its space at the
// end.
constexpr char itemColumns[] =
    "name id_item_type_type quality lev_limit exp skill lock pointup_init pointup_growth atk_init atk_growth hp_init "
    "hp_growth v_int v_real star icon dis additional sell_price sell_price_growth type_dis dps_init dps_growth usebag "
    "in_section rare_dis defense defense_growth crit crit_growth toughness toughness_growth formulation";

TEST_F(ColumnsTest, ofItemTypesAreReadInBothWays) {
	expectOrder("item_type", 301001, itemColumns, [](std::ostream& to) {
		ItemTables tables;
		tables.init();
		writeItem(to, *tables.queryItemTypeById(301001));
	});
	// The same row goes through the second reader, so a column that is mixed up in only one of
	// them shows.
	expectOrder("item_type", 301001, itemColumns, [](std::ostream& to) {
		// The table is a temporary that lives until the whole statement ends, long enough for the
		// item found in it to be written.
		writeItem(to, *DB_TableContent<DB_Item_Type>("select * from item_type").FindItem(301001));
	});
}

TEST_F(ColumnsTest, ofGods) {
	expectOrder(
	    "god", 410504,
	    "name describe head_icon lev_limit star_cost grade_cost skill1 skill2 skill3 skill4 atk atk_growth hp "
	    "hp_growth "
	    "defense defense_growth crit crit_growth toughness toughness_growth body_icon suite rarity job_icon level_icon "
	    "hint formulation",
	    [](std::ostream& to) {
		    // The table needs a name here, since god refers to a row that it holds. The columns
		    // skill1 to skill4 are 7 to 10 and must land in skills[0] to skills[3].
		    const DB_TableContent<DB_God_Item> gods("select * from god");
		    const DB_God_Item& god = *gods.FindItem(410504);
		    write(to, god.name, god.describe, god.head_icon, god.lev_limit, god.star_cost, god.grade_cost,
		          god.skills[0], god.skills[1], god.skills[2], god.skills[3], god.atk, god.atk_growth, god.hp,
		          god.hp_growth, god.defense, god.defense_growth, god.crit, god.crit_growth, god.toughness,
		          god.toughness_growth, god.body_icon, god.suite, god.rarity, god.job_icon, god.level_icon, god.hint,
		          god.formulation);
	    });
}

}  // namespace
