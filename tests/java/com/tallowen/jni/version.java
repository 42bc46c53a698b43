package com.tallowen.jni;

// Knows its device, but not the app's version.
public class version {
	public static String getDeviceNameStr() {
		return "Tablet 平板";
	}
}
