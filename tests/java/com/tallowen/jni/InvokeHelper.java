package com.tallowen.jni;

// Records one word, which it counts wrongly in every way, and plays by sending what it got back from another thread.
public class InvokeHelper {
	public static native void SendVoiceData(byte[] data, int length, int seconds);
	public static native void PlayVoiceEndCallback();
	public static native void PassVolume(int volume);

	private static byte[] recording;

	public static void StartRecordVoice() {
		recording = "hello".getBytes();
		PassVolume(7);
	}

	public static void EndRecordVoice(int flag) {
		SendVoiceData(recording, 4, 3 + flag);
		SendVoiceData(recording, 1000000, 3);
		SendVoiceData(recording, -1, -1);
		SendVoiceData(null, 5, 3);
	}

	public static void PlayVoice(byte[] data, int length) throws InterruptedException {
		Thread player = new Thread(() -> {
			SendVoiceData(data, length, 2);
			PlayVoiceEndCallback();
		});
		player.start();
		player.join();
	}
}
