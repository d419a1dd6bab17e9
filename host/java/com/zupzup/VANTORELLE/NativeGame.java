package com.zupzup.VANTORELLE;

import java.nio.file.Path;

/** The game's native library, as the owner of its surface sees it. */
final class NativeGame {
    private NativeGame() {}

    static void load(Path library) {
        System.load(library.toAbsolutePath().toString());
    }

    /** First of all: where things are and how to play. */
    static native void configure(String name, String value);

    /** Once all is configured, and before anything else of the library: from here on it knows its files. */
    static native void prepare();

    /** The first surface launches the game, a later one means that the old one was lost. */
    static native void surfaceCreated(int width, int height);

    /** Plays one frame. False when the game has ended. */
    static native boolean frame();

    /** Stops what is still running and answers the exit status. */
    static native int finish();
}
