// Drives the channel through a real Java virtual machine, with small classes in place of the app's.
#include <gtest/gtest.h>
#include <jni.h>

#include <fstream>
#include <iterator>
#include <string>

#include "java/Channel.h"
#include "java/Voice.h"

namespace {

using eng::Table;

JNIEnv* startMachine() {
	std::string path = "-Djava.class.path=" JAVA_CLASSES, wrapper = "-Dwrapper=" JAVA_WRAPPER;
	JavaVMOption options[] = {{path.data(), nullptr}, {wrapper.data(), nullptr}};
	JavaVMInitArgs arguments{JNI_VERSION_1_6, 2, options, JNI_FALSE};
	JavaVM* machine = nullptr;
	void* env = nullptr;
	JNI_CreateJavaVM(&machine, &env, &arguments);
	return static_cast<JNIEnv*>(env);
}

struct Ear : RecevieMsgFromJavaHandler {
	void OnReceiveMessageFromJava(int id, Table& data) override { heard.emplace_back(id, data); }
	std::vector<std::pair<int, Table>> heard;
};

class MachineTest : public testing::Test {
protected:
	// The first use of the class loads the wrapper.
	static void SetUpTestSuite() {
		env = startMachine();
		ASSERT_TRUE(env);
		jclass handler = env->FindClass("com/tallowen/jni/JNIMsgHandler");
		ASSERT_TRUE(handler && env->GetStaticMethodID(handler, "ReceiveMessage", "(ILjava/util/Hashtable;)V"));
		eng::java::deliverAnswers();  // this is the main thread
	}
	MachineTest() {
		ear.addInterestID(8);
		sharedRecevieMsgFromJavaMgr()->addHandler(&ear);
	}
	~MachineTest() override { purgeRecevieMsgFromJavaMgr(); }

	static inline JNIEnv* env = nullptr;
	Ear ear;
};

TEST_F(MachineTest, TablesTravelBothWays) {
	SendMessageToJava(7, {{"name", "Ada 李雷 😀"}, {"empty", ""}});
	SendMessageToJava(7);
	SendMessageToJava(100);  // comes back under an id that nobody wants
	ASSERT_EQ(ear.heard.size(), 2U);
	EXPECT_EQ(ear.heard[0], std::pair(8, Table({{"name", "Ada 李雷 😀"}, {"empty", ""}, {"length", "8"}})));
	EXPECT_EQ(ear.heard[1], std::pair(8, Table()));
}

TEST_F(MachineTest, OtherThreadsWaitForTheMainOne) {
	SendMessageToJava(7, {{"aside", ""}});
	EXPECT_TRUE(ear.heard.empty());
	eng::java::deliverAnswers();
	EXPECT_EQ(ear.heard.size(), 1U);
}

TEST_F(MachineTest, VoicesTravelBothWays) {
	using Recordings = std::vector<std::pair<std::string, int>>;
	Recordings heard;
	int played = 0;
	eng::java::onRecording([&](const std::string& bytes, int seconds) { heard.emplace_back(bytes, seconds); });
	eng::java::onPlayed([&] { ++played; });

	android_StartRecordVoice();
	android_EndRecordVoice(false);
	EXPECT_EQ(heard, (Recordings{{"hell", 3}, {"hello", 3}, {"", 0}, {"", 3}}));

	heard.clear();
	android_PlayVoice("a\0b", 3);
	EXPECT_EQ(played, 0);
	eng::java::deliverAnswers();
	EXPECT_EQ(heard, (Recordings{{std::string("a\0b", 3), 2}}));
	EXPECT_EQ(played, 1);
	eng::java::onRecording({});
	eng::java::onPlayed({});
}

TEST_F(MachineTest, KnowsItsDevice) {
	EXPECT_EQ(getDeviceNameStr(), "Tablet 平板");
	EXPECT_EQ(getVersionStr(), "") << "this app can't tell";
}

TEST_F(MachineTest, SurvivesWhatTheAppLacksOrThrows) {
	std::string id = "none";
	EXPECT_FALSE(identifier::uniqueDeviceIdentifier(id));
	SendMessageToJava(-1);
	SendMessageToJava(7);
	EXPECT_EQ(ear.heard.size(), 1U);
	EXPECT_EQ(id, "none");

	// The missing class turns up.
	std::ifstream file(JAVA_CLASSES "/later/com/tallowen/jni/DeviceUuidFactory.class", std::ios::binary);
	const std::string code(std::istreambuf_iterator<char>(file), {});
	jclass loaders = env->FindClass("java/lang/ClassLoader");
	jmethodID system = env->GetStaticMethodID(loaders, "getSystemClassLoader", "()Ljava/lang/ClassLoader;");
	env->DefineClass("com/tallowen/jni/DeviceUuidFactory", env->CallStaticObjectMethod(loaders, system),
	                 reinterpret_cast<const jbyte*>(code.data()), static_cast<jsize>(code.size()));
	EXPECT_TRUE(identifier::uniqueDeviceIdentifier(id));
	EXPECT_EQ(id, "device-7");
}

}  // namespace
