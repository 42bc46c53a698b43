package com.tallowen.jni;

import java.util.Hashtable;

// Sends every message back under the next id, with what it saw in it; one with the key "aside" from another thread.
public class JNIMsgHandler {
	static {
		System.load(System.getProperty("wrapper"));
	}

	public static native void SendMessageToNative(int id, Hashtable<String, String> table);

	public static void ReceiveMessage(int id, Hashtable<String, String> table) throws InterruptedException {
		if (id < 0) throw new IllegalArgumentException("below 0");
		String name = table.get("name");
		if (name != null) table.put("length", "" + name.codePointCount(0, name.length()));
		Thread answer = new Thread(() -> SendMessageToNative(id + 1, table));
		if (table.containsKey("aside")) {
			answer.start();
			answer.join();
		} else {
			answer.run();
		}
	}
}
