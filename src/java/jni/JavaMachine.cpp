// The channel over a real Java virtual machine. The machine finds these functions by their names when Java loads this
// library; nothing else calls them.
#include <jni.h>

#include <algorithm>

#include "engine/core/Log.h"
#include "java/Channel.h"
#include "java/Voice.h"

using eng::Table;

namespace {

// Kept for the whole process, because a JNIEnv is valid only on its own thread and has to be asked
// for anew by each.
JavaVM* machine = nullptr;

// The calling thread's way into the machine. Every Java object that was touched through it goes with it.
class Java {
public:
	// Opens a frame for local references, with room for at least 16. The destructor releases all
	// that were made since, so no jobject may be used after its Java is gone; what must last is
	// copied into C++ values first.
	explicit Java(JNIEnv* env) : _env(env) { _env->PushLocalFrame(16); }
	~Java() { _env->PopLocalFrame(nullptr); }
	Java(const Java&) = delete;
	Java& operator=(const Java&) = delete;
	JNIEnv* operator->() const { return _env; }
	JNIEnv* env() const { return _env; }

	// Java's exceptions end here: the game knows none.
	bool failed() const {
		// Must follow a call that may throw before other Java code is called, since JNI allows
		// hardly anything while an exception is pending. It also clears the exception, so a second
		// question answers false.
		const bool thrown = _env->ExceptionCheck();
		_env->ExceptionClear();
		return thrown;
	}

	// By way of bytes, since the machine's own UTF-8 differs from everybody else's outside of the common characters.
	jobject string(const std::string& text) const {
		jclass type = _env->FindClass("java/lang/String");
		// This signature picks the constructor that takes bytes and the name of their encoding.
		// The name itself is plain ASCII, where both kinds of UTF-8 agree, so NewStringUTF() will
		// do for it.
		jmethodID make = _env->GetMethodID(type, "<init>", "([BLjava/lang/String;)V");
		return _env->NewObject(type, make, array(text), _env->NewStringUTF("UTF-8"));
	}
	std::string text(jobject string) const {
		jclass type = _env->FindClass("java/lang/String");
		// Null needs its own test, since IsInstanceOf() counts it as an instance of every class.
		// Any object that isn't a string reads as an empty text.
		if (!string || !_env->IsInstanceOf(string, type)) return "";
		jmethodID getBytes = _env->GetMethodID(type, "getBytes", "(Ljava/lang/String;)[B");
		return bytes(_env->CallObjectMethod(string, getBytes, _env->NewStringUTF("UTF-8")));
	}
	jbyteArray array(const std::string& bytes) const {
		const auto length = static_cast<jsize>(bytes.size());
		jbyteArray array = _env->NewByteArray(length);
		_env->SetByteArrayRegion(array, 0, length, reinterpret_cast<const jbyte*>(bytes.data()));
		return array;
	}
	// Takes a byte array that isn't null; the cast checks neither. Zero bytes in the middle are
	// kept, as the length comes from the array.
	std::string bytes(jobject array) const {
		auto* source = static_cast<jbyteArray>(array);
		std::string bytes(static_cast<std::size_t>(_env->GetArrayLength(source)), '\0');
		_env->GetByteArrayRegion(source, 0, static_cast<jsize>(bytes.size()), reinterpret_cast<jbyte*>(bytes.data()));
		return bytes;
	}

	// A static method of the app; null when it lacks it.
	jmethodID method(const char* of, const char* name, const char* signature, jclass& type) const {
		// A failed lookup returns null and leaves an exception behind, which failed() clears, so
		// the caller can simply give up. The class is handed out too, because a static call needs
		// it beside the method.
		type = _env->FindClass(of);
		jmethodID found = type ? _env->GetStaticMethodID(type, name, signature) : nullptr;
		if (failed() || !found) eng::log("getStaticMethodInfo = null.............");
		return found;
	}

private:
	JNIEnv* _env;
};

JNIEnv* currentThread() {
	void* env = nullptr;
	// GetEnv() fails on a thread that the machine doesn't know yet, such as one started by the
	// game; only then is it attached.
	if (machine->GetEnv(&env, JNI_VERSION_1_6) != JNI_OK) machine->AttachCurrentThread(&env, nullptr);
	return static_cast<JNIEnv*>(env);
}

jobject hashtable(const Java& java, const Table& data) {
	jclass type = java->FindClass("java/util/Hashtable");
	jobject table = java->NewObject(type, java->GetMethodID(type, "<init>", "()V"));
	jmethodID put = java->GetMethodID(type, "put", "(Ljava/lang/Object;Ljava/lang/Object;)Ljava/lang/Object;");
	for (const auto& [key, value] : data) {
		// A frame for each pair keeps a long table from piling up references. Each string() makes
		// four: the class, the bytes, the encoding's name and the string. Two of them and the
		// result of put() come to nine at most, within the 16.
		const Java pair(java.env());
		pair->CallObjectMethod(table, put, pair.string(key), pair.string(value));
	}
	return table;
}

Table read(const Java& java, jobject table) {
	Table data;
	if (!table) return data;
	jclass type = java->FindClass("java/util/Hashtable"), walk = java->FindClass("java/util/Enumeration");
	jobject keys = java->CallObjectMethod(table, java->GetMethodID(type, "keys", "()Ljava/util/Enumeration;"));
	jmethodID get = java->GetMethodID(type, "get", "(Ljava/lang/Object;)Ljava/lang/Object;");
	jmethodID more = java->GetMethodID(walk, "hasMoreElements", "()Z");
	jmethodID next = java->GetMethodID(walk, "nextElement", "()Ljava/lang/Object;");
	while (java->CallBooleanMethod(keys, more)) {
		const Java pair(java.env());
		jobject key = pair->CallObjectMethod(keys, next);
		// text() copies into C++ strings, so the pair outlives its frame.
		data[pair.text(key)] = pair.text(pair->CallObjectMethod(table, get, key));
	}
	return data;
}

class JavaMachine : public eng::JavaSide {
public:
	// The Java method runs on the calling thread and is done before this returns.
	void receive(int id, const Table& data) override {
		const Java java(currentThread());
		jclass type = nullptr;
		jmethodID receive =
		    java.method("com/tallowen/jni/JNIMsgHandler", "ReceiveMessage", "(ILjava/util/Hashtable;)V", type);
		if (!receive) return;
		java->CallStaticVoidMethod(type, receive, id, hashtable(java, data));
		if (java.failed()) eng::log("The Java side threw message %d back", id);
	}

	bool deviceId(std::string& out) override {
		const Java java(currentThread());
		jclass type = nullptr;
		jmethodID get = java.method("com/tallowen/jni/DeviceUuidFactory", "getUuidToByte", "()[B", type);
		jobject id = get ? java->CallStaticObjectMethod(type, get) : nullptr;
		// failed() comes first, so that an exception is cleared even when there is no id. In both
		// cases out stays as it was.
		if (java.failed() || !id) return false;
		out = java.bytes(id).c_str();  // it ends with the first zero byte
		return true;
	}

	std::string deviceName() override { return aboutApp("getDeviceNameStr"); }
	std::string appVersion() override { return aboutApp("getVersionStr"); }

	// The temporary Java lives to the end of the whole statement, so its frame is open during the
	// call.
	void startRecording() override { callVoices(Java(currentThread()), "StartRecordVoice", "()V"); }
	void endRecording(bool flag) override {
		callVoices(Java(currentThread()), "EndRecordVoice", "(I)V", static_cast<jint>(flag));
	}
	void playVoice(const std::string& bytes) override {
		const Java java(currentThread());
		callVoices(java, "PlayVoice", "([BI)V", java.array(bytes), static_cast<jint>(bytes.size()));
	}

private:
	// A missing method, an exception and a null result all give an empty text.
	static std::string aboutApp(const char* method) {
		const Java java(currentThread());
		jclass type = nullptr;
		jmethodID get = java.method("com/tallowen/jni/version", method, "()Ljava/lang/String;", type);
		jobject text = get ? java->CallStaticObjectMethod(type, get) : nullptr;
		return java.failed() ? "" : java.text(text);
	}

	// The values pass through C's variable arguments, which nobody checks against the signature:
	// "([BI)V" needs exactly an array and a jint, in this order.
	template <class... Values>
	static void callVoices(const Java& java, const char* method, const char* signature, Values... values) {
		jclass type = nullptr;
		jmethodID found = java.method("com/tallowen/jni/InvokeHelper", method, signature, type);
		if (found) java->CallStaticVoidMethod(type, found, values...);
		if (java.failed()) eng::log("The Java side threw at %s", method);
	}
};

}  // namespace

extern "C" {

JNIEXPORT jint JNICALL JNI_OnLoad(JavaVM* loader, void*) {
	// Static, because use() keeps only the pointer. The machine is set before the side is put in
	// use, since the side's methods reach Java through it.
	static JavaMachine side;
	machine = loader;
	eng::java::use(&side);
	return JNI_VERSION_1_6;
}

JNIEXPORT void JNICALL Java_com_tallowen_jni_JNIMsgHandler_SendMessageToNative(JNIEnv* env, jclass, jint id,
                                                                               jobject table) {
	const Java java(env);
	// The table is read here, on Java's thread: its reference ends with this call, while the
	// message may wait for the next frame.
	eng::java::deliver(id, read(java, table));
}

JNIEXPORT void JNICALL Java_com_tallowen_jni_InvokeHelper_SendVoiceData(JNIEnv* env, jclass, jbyteArray data,
                                                                        jint count, jint seconds) {
	std::string voice = data ? Java(env).bytes(data) : "";
	// The count may be less than the array holds, and is never trusted beyond it: of 4096 bytes, a
	// count of 1000 keeps 1000, 5000 keeps 4096, and -1 keeps none.
	voice.resize(std::min<std::size_t>(std::max(count, 0), voice.size()));
	eng::java::deliverRecording(std::move(voice), std::max(seconds, 0));
}

JNIEXPORT void JNICALL Java_com_tallowen_jni_InvokeHelper_PlayVoiceEndCallback(JNIEnv*, jclass, ...) {
	eng::java::deliverPlayed();
}

// Does nothing, but has to exist: Java throws an UnsatisfiedLinkError when it calls a native
// method that it can't find.
JNIEXPORT void JNICALL Java_com_tallowen_jni_InvokeHelper_PassVolume(JNIEnv*, jclass, ...) {}

}  // extern "C"
