package com.tallowen.jni;

public class DeviceUuidFactory {
	public static byte[] getUuidToByte() {
		return "device-7\0\0".getBytes();
	}
}
