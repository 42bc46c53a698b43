// Shots: how they fly, whom they hit and when they go.
#include "GameTest.h"
#include "app/frame/LayerBase.h"
#include "content/DbMgrSqlite.h"
#include "entities/InfoEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"
#include "weapons/bullets/MgrBullet.h"

namespace {

constexpr float FRAME = 1 / 60.0f;

class BulletsTest : public GameTest {
protected:
	BulletsTest() {
		run(make<SceneRoot>());
		EXPECT_TRUE(g->init());
		g->initPart();
		g->_dataPlayer->setSceneKind(InFight);
		pictures::loadSheet("Animation/bulletPvr.plist", "Animation/bulletPvr.pvr.ccz");
		field = make<Field>();
		stage->running()->add(field);
		for (const int type : {301001, 401001, 501001, 601001}) {
			Props props{};
			props.resType = ResEquip;
			props.typeId = type;
			props.id = type;
			props.usedBy = Group1;
			props.level = 1;
			g->_mgrItem->createItem(props);
		}
		g->_dataPlayer->getFighterPlaneForceManager().Save();
		plane = g->_mgrPlane->createPlane(1);
		field->add(plane->getNode());
		plane->getNode()->pos = {0, -300};
	}
	~BulletsTest() override {
		g->_mgrBullet->resetBullet();
		g->_mgrPlane->resetPlane();
	}

	struct Field : LayerBase {
		Field() : LayerBase(TypeLayerBulletPlane) {}
	};

	void play(float seconds) {
		for (int frame = 0; frame < std::lround(seconds * 60); ++frame) {
			g->_mgrBullet->onUpdateBegin(FRAME);
			g->_mgrBullet->onUpdateEnd(FRAME);
			stage->step();
		}
	}

	const InfoEnemy enemy;
	// A shot of the content's wave, as if an enemy had fired it from this place.
	DataBullet* fire(int wave, Vec2 from) {
		const InfoBulletWave* row = g->_mgrBullet->findInfoBulletWaveById(wave);
		DataBullet* shot = g->_mgrBullet->createChildBullet(
		    {CampEnemy, 1, 1, 1, &enemy}, *g->_mgrBullet->findInfoBulletById(row->bulletIds[0]), *row, from);
		if (shot) shot->appear(*field);
		return shot;
	}

	Field* field;
	DataPlane* plane;
};

TEST_F(BulletsTest, FlyOffTheFieldAndGo) {
	plane->doBullet(BulletNormal);
	plane->weapon1st.openFireByAvatar(FRAME, field, plane->weapon1st.shooter(CampPlayer));
	const int id = g->_mgrBullet->getLiveBullets(false).at(0)->id;
	play(0.5f);
	ASSERT_TRUE(g->_mgrBullet->findDataBullet(id));
	EXPECT_NEAR(g->_mgrBullet->findDataBullet(id)->getNode()->pos.x, 0, 0.01f);
	EXPECT_GT(g->_mgrBullet->findDataBullet(id)->getNode()->pos.y, 100);
	play(1);
	EXPECT_FALSE(g->_mgrBullet->findDataBullet(id));
	EXPECT_EQ(field->children().size(), 1u) << "only the plane should be left";
}

TEST_F(BulletsTest, HurtThePlaneTheyMeet) {
	constexpr int rain = 2003;
	const int hp = plane->hp;
	fire(rain, {0, 0});
	fire(rain, {100, 0});
	play(1.5f);
	EXPECT_LT(plane->hp, hp);
	EXPECT_EQ(g->_mgrBullet->getLiveBullets(true).size(), 1u);
}

}  // namespace
