package com.zupzup.VANTORELLE;

/** What the library asks of the platform, answered for a desktop. */
public final class JNIDrxMgr {
    private JNIDrxMgr() {}

    static String getClientVersion() {
        return "1.0.0";
    }
}
